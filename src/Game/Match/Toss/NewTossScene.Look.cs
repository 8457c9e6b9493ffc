/*
 * Puts the toss on the screen, reading on each pass how far it has got. An open panel comes first,
 * then the fallen coin, then the greeting before the call; between the call and the fall no news
 * is shown. Ask gives two cards and runs the action of the one pressed, while Tell slides in two
 * lines of news.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Toss;

// Two questions and two answers, over the picture.
public sealed partial class NewTossScene
{
    const float Width = 460,
        Height = 236,
        Top = 776;

    /// <summary>
    /// Here won == IsHeads tells how the coin fell: a call of tails that lost gives false == false,
    /// so it was heads.
    /// </summary>
    protected override void OnShow(Ui ui)
    {
        if (Shown == Panel.ChoosePlay)
            Ask(ui, "CALL THE TOSS", TossPicture.Heads, "HEADS", Heads, TossPicture.Tails, "TAILS", Tails);
        else if (Shown == Panel.TossWon)
            Ask(ui, "YOU WON THE TOSS", TossPicture.Bat, "BAT", Bat, TossPicture.Ball, "BOWL", Bowl);
        else if (Shown != Panel.None)
            Tell(ui, Theirs, $"{Theirs.country} WON THE TOSS", $"THEY {teamIdWhoWonTossDecision}");
        else if (TossWon is { } won)
            Tell(ui, won ? Mine : Theirs, won == IsHeads ? "IT'S HEADS" : "IT'S TAILS", $"{(won ? Mine : Theirs).country} WON THE TOSS");
        else if (!hasCalled)
            Tell(ui, default, "THE TOSS", $"{Mine.country} VS {Theirs.country}");
        // While next is null no step is waiting and there is nothing to skip. The single | asks
        // both the button and Back on each pass.
        if (next != null && (ui.NextButton("SKIP", width: 260) | ui.Back()))
            Skip();
    }

    void Ask(
        Ui ui,
        string question,
        TossPicture first,
        string firstText,
        Action chooseFirst,
        TossPicture second,
        string secondText,
        Action chooseSecond
    )
    {
        const float gap = Space.Near,
            left = Ui.Width / 2 - Width - gap / 2;
        var (away, seen) = Ease.Enter(ui.Since(question), 0, 160);
        ui.Show(new TossQuestion(question), Ui.Width / 2 - 420, Top - 104 + away, 840, 80, seen);
        // The second card starts Height * Space.Lean further left, so that its slanted side lies
        // along the first one's. With else if, one pass makes one choice at most.
        if (Choice(ui, first, firstText, left, away, seen))
            chooseFirst();
        else if (Choice(ui, second, secondText, left + Width + gap - Height * Space.Lean, away, seen))
            chooseSecond();
    }

    static bool Choice(Ui ui, TossPicture picture, string text, float x, float away, float seen)
    {
        var state = ui.Control(text, x, Top, Width, Height, out bool clicked, first: true);
        ui.Show(new TossChoice(picture, text, state), x, Top + away, Width, Height, seen);
        return clicked;
    }

    void Tell(Ui ui, Foundation.Squads.XMLGamePlayers.Team team, string first, string second)
    {
        var (away, seen) = Ease.Enter(ui.Since(first), 0, 240);
        ui.Show(new TossNews(TeamBadge.Of(Host, team.flag), first, second), Space.Margin - away, 868, 1240, 156, seen);
    }
}
