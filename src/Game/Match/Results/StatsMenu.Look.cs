/*
 * Draws the result page while IsShown is set: the picture with the winner, the title, the scores,
 * the best player, the rewards and the exits. Start and Along line the rows up with the slanted
 * fold of the picture and bring them in one after another by their order number. The exits call
 * Restart, Home or RootToModePage, which either leave the match or, for want of a connection, fill
 * NoInternetInfo. That text then raises a message over the page until it is answered.
 */
using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Results;

// The last page of a match. What it has earned counts up, and stays.
public sealed partial class StatsMenu
{
    const float End = Ui.Width - Space.Margin;

    /// <summary>
    /// The player found last for the award, kept so that the squads are not searched in every
    /// frame.
    /// </summary>
    XMLGamePlayers.Player best;

    /// <summary>
    /// A result other than Win or Loose is titled TIE.
    /// </summary>
    string Title =>
        CurMatchResult switch
        {
            Result.Win => "VICTORY",
            Result.Loose => "DEFEAT",
            _ => "TIE",
        };

    protected override void OnShow(Ui ui)
    {
        if (!IsShown)
            return;
        float age = ui.BeginPanel("result");
        // The var pattern always matches and only gives the first badge a name. If its id is not
        // the winner's, the second team's badge is taken.
        var winner = TeamBadge.Of(Host, Team1.Flag) is var first && first.Id == winningTeamId ? first : TeamBadge.Of(Host, Team2.Flag);
        ui.Fill(new ResultPicture(winner, CurMatchResult, Trophy(), -ui.Window.Left, -ui.Window.Top));
        ui.Write(Title, Start(152) + Ease.Enter(age, 1, 300).Away, 106, Face.Hero, Tone.Chalk);
        Along(ui, new ResultWords(Info, Header, IsWon ? Tone.Good : Tone.Chalk), 176, 84, 2);
        Along(ui, new ScoreLine(TeamBadge.Of(Host, Team1.Flag), Team1.Name, Team1.Score), 276, 76, 3);
        Along(
            ui,
            new ScoreLine(TeamBadge.Of(Host, Team2.Flag).Beside(TeamBadge.Of(Host, Team1.Flag)), Team2.Name, Team2.Score),
            360,
            76,
            4
        );
        if (ManOfTheMatch.Length > 0)
            ShowBest(ui);
        ShowRewards(ui, age);
        ShowExits(ui);
        ui.EndPanel();
        // Drawn after EndPanel and in each frame while the text is set; clearing the text is what
        // closes it.
        if (NoInternetInfo.Length > 0 && ui.Message("", NoInternetInfo, Tone.Danger, Icon.Signal, "OK") != MessageWidget.None)
            CloseNoInternetPopup();
    }

    /// <summary>The left end of a thing whose foot is at y, so that all of them stand along the fold.</summary>
    static float Start(float foot) => ResultPicture.Fold + 36 + (Ui.Height - foot) * Space.Lean;

    /// <summary>
    /// Start wants the foot of the row, hence y + height. The width is End minus that start, so
    /// rows of different slant offset still share the same right end once they have come to rest.
    /// </summary>
    static void Along<TLook>(Ui ui, in TLook look, float y, float height, int order)
        where TLook : ILook
    {
        var (away, seen) = Ease.Enter(ui.Since("result lines"), order, 300);
        ui.Show(look, Start(y + height) + away, y, End - Start(y + height), height, seen);
    }

    void ShowBest(Ui ui)
    {
        // Searches again only when the award text no longer starts with the kept name. The added
        // space keeps "Lee" from matching "Leeson 12".
        if (!ManOfTheMatch.StartsWith(best.name + ' ', StringComparison.Ordinal))
            best = FindBest();
        // The player's country is compared with the first team's name; without a match he is shown
        // with the second team's flag.
        var team = TeamBadge.Of(Host, best.country == Team1.Name ? Team1.Flag : Team2.Flag);
        string? portrait = Host.Scenes.Find<Portraits>()?.Find(best.teamType, best.teamId, best.faceId);
        // What follows the name is shown as his figures: "Lee 54 (30)" for the name "Lee" leaves
        // "54 (30)".
        Along(ui, new BestPlayer(team, portrait, best.name, ManOfTheMatch[best.name.Length..].Trim()), 464, 240, 5);
    }

    // The award names him; his card leads to his picture.
    XMLGamePlayers.Player FindBest() =>
        match
            .GetScoreController()
            .GetScore()
            .GetTeams()
            .Values.SelectMany(static side => side.team.players)
            .FirstOrDefault(player => ManOfTheMatch.StartsWith(player.name + ' ', StringComparison.Ordinal));

    void ShowRewards(Ui ui, float age)
    {
        const float y = 728,
            height = 120;
        // Both cards overlap by 8, and the extra 8 in half makes up for it. With 800 between left
        // and End each is 404 wide, the second starts at 396 and ends exactly at 800.
        float counted = Ease.Settle(Ease.Part(age, 0.5f, Timing.Count)),
            left = Start(y + height),
            half = (End - left + 8) / 2;
        // Only the label is chosen here; Coins is shown as it stands. If both conditions hold, the
        // first one names the reward.
        string coins =
            isDoubleCoinsEligible ? "COINS, DOUBLED"
            : IsInternetRewarded ? "COINS, DOUBLED ONLINE"
            : "COINS";
        ui.Show(new Reward(Icon.Coin, (int)(Coins * counted), coins, Tone.Coin), left, y, half, height);
        ui.Show(new Reward(Icon.Star, (int)(XpsEarned * counted), "XP", Tone.Xp), left + half - 8, y, half, height);
    }

    /// <summary>
    /// Lays the buttons out from left to right along x, and CONTINUE takes whatever width is left
    /// up to End.
    /// </summary>
    void ShowExits(Ui ui)
    {
        const float card = 262,
            other = 236;
        float x = Start(Space.Foot + Space.Large);
        // The callback for closing the card is empty, because this page stays shown and has
        // nothing to reopen.
        if (Button("SCORECARD", card))
            match.ShowScoreBoard(match.GetScoreController().GetScore().GetBattingTeam().id, static () => { });
        // When the condition fails, Button is not called and x does not move, so a hidden button
        // leaves no gap.
        if (CanRestart && Button("RESTART", other))
            Restart();
        if (!IsQuickMatch && Button("HOME", other))
            Home();
        if (!ui.Button("CONTINUE", x, Space.Foot, End - x, Weight.Primary, Icon.Next, height: Space.Large))
            return;
        // A quick match has no HOME button of its own, so CONTINUE takes over that exit.
        if (IsQuickMatch)
            Home();
        else
            RootToModePage();

        bool Button(string text, float width)
        {
            bool pressed = ui.Button(text, x, Space.Foot, width, height: Space.Large);
            // The step is shorter than the button by its lean, so that the slanted edges fit into
            // each other with Space.Tight between them.
            x += width - Space.Large * Space.Lean + Space.Tight;
            return pressed;
        }
    }

    /// <summary>Only a final is played for a cup of its own.</summary>
    string Trophy() =>
        !match.IsFinal
            ? ""
            : ResourcePaths.Trophy(match.GetCurrentMatchFormat(), Host.Preferences.Get(GameData.S_MYCAREER_MATCHTYPE, ""))[
                GameData.DIR_TROPHIES.Length..
            ];

    /// <summary>
    /// Inside StatsMenu this nested type hides the ResultWords of the namespace, so the result row
    /// is painted by this one. It keeps the result on a single line: with a width of 600, a text
    /// measuring more than 900 changes to the Row style.
    /// </summary>
    readonly record struct ResultWords(string Result, string Match, SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // Two clubs with long names only fit in smaller letters.
            var style = Face.Action.Measure(Result) > width * 1.5f ? Face.Row : Face.Action;
            canvas.Write(Result, 10, height * 0.28f, style, Color, maxWidth: width - 10);
            canvas.Write(Match, 2, height * 0.76f, Face.Label, Tone.Muted, maxWidth: width);
        }
    }
}
