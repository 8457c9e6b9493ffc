/*
 * Draws the toss for the player and passes his answers on, while the state of the toss itself
 * stays in TossSequence on the same object. Each Draw reads it anew: Shown decides between the two
 * questions and the news, and the buttons lead to Call, Decide, SkipToDecision or Leave. The news
 * is kept between frames and rebuilt just when the step or the result changes.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The questions and the news of the toss.</summary>
sealed class TossPanel() : Screen(ScreenLayer.Page)
{
    const float ChoiceHeight = 236;
    const float ChoicesWidth = 890;
    const float NewsHeight = 156;
    const float NewsWidth = 1240;

    // The step for which the news was made.
    (TossSequence.Panel Shown, bool? Won)? newsOf;
    TossNewsLook news;

    TossSequence Toss => field ??= Object.Require<TossSequence>();

    public override void GoBack()
    {
        if (Toss.CanSkip)
            Toss.SkipToDecision();
        else
            AskToLeave();
    }

    protected override void Draw(Ui ui)
    {
        if (Toss.HasDecided)
            return;
        if (ui.IconButton("leave", Icon.Home, HudLayout.Tool(ui, 0), Weight.Quiet, meaning: "Leave the match"))
            AskToLeave();
        // Null differs from every step, so the first Draw makes the news too. EnterAgain starts
        // the entrance over, for a question as well as for news.
        if (newsOf != (Toss.Shown, Toss.TossWon))
        {
            newsOf = (Toss.Shown, Toss.TossWon);
            news = News();
            EnterAgain();
        }
        // While the coin is in the air, HasCalled is true and TossWon is null, so none of these
        // branches draws anything.
        if (Toss.Shown == TossSequence.Panel.ChoosePlay)
        {
            // The pattern fails only on null, so false, the second answer, is passed on as well.
            if (Ask(ui, "CALL THE TOSS", (TossPicture.Heads, "HEADS"), (TossPicture.Tails, "TAILS")) is { } isHeads)
                Toss.Call(isHeads);
        }
        else if (Toss.Shown == TossSequence.Panel.TossWon)
        {
            if (Ask(ui, "YOU WON THE TOSS", (TossPicture.Bat, "BAT"), (TossPicture.Ball, "BOWL")) is { } bats)
                Toss.Decide(bats);
        }
        else if (!Toss.HasCalled || Toss.TossWon != null)
            using (Enter(from: -240))
                ui.Show(news, Layout.Hud(ui).AtBottom(NewsHeight).AtLeft(NewsWidth));
        if (Toss.CanSkip && Require<SkipPrompt>().Button(ui))
            Toss.SkipToDecision();
    }

    void AskToLeave() =>
        MessageBox
            .Ask(Host, "LEAVE THE MATCH?", "No ball has been bowled yet.", Toss.Leave, yes: "LEAVE", no: "STAY", loses: true)
            .HoldingTime();

    TossNewsLook News()
    {
        var squads = Require<XMLGamePlayers>();
        var mine = squads.GetMyCurrentTeam();
        var theirs = squads.GetMyOpponentTeam();
        if (Toss.TossWon is not { } won)
            return new(TeamBadge.Of(Host, ""), "THE TOSS", $"{mine.country} VS {theirs.country}");
        var winner = won ? mine : theirs;
        var badge = TeamBadge.Of(Host, winner.flag);
        string winnerLine = $"{winner.country} WON THE TOSS";
        // The fallen side follows from the result and the call: tails called and lost makes both
        // false, which are equal, so it was heads.
        return Toss.Shown switch
        {
            TossSequence.Panel.OpponentBats => new(badge, winnerLine, "THEY BAT FIRST"),
            TossSequence.Panel.OpponentBowls => new(badge, winnerLine, "THEY BOWL FIRST"),
            _ => new(badge, won == Toss.IsHeads ? "IT'S HEADS" : "IT'S TAILS", winnerLine),
        };
    }

    /// <summary>Returns true for the first answer, false for the second, and null until the player gives one.</summary>
    bool? Ask(Ui ui, string question, (TossPicture Picture, string Text) first, (TossPicture Picture, string Text) second)
    {
        const float gap = Space.Near - ChoiceHeight * Space.Lean;
        var column = Layout.Hud(ui).CenteredAcross(ChoicesWidth);
        // Taking the choices off first leaves the rest of the column for the question, which then
        // sits above them.
        var choices = column.CutBottom(ChoiceHeight, Space.Gap);
        // Halfway through the entrance everything is still 80 lower.
        using var rising = ui.Shift(0, (1 - Arrived) * 160, Arrived);
        ui.Show(new TossQuestionLook(question), column.AtBottom(80));
        if (TossChoice.Show(ui, first.Picture, first.Text, choices.Column(0, 2, gap)))
            return true;
        return TossChoice.Show(ui, second.Picture, second.Text, choices.Column(1, 2, gap)) ? false : null;
    }
}
