/*
 * Fills the screens of a match with very long names and high numbers and checks that no word is
 * cut off or lies outside the window. Each entry of the dictionary brings a ground to one screen,
 * and Cases pairs every entry with two window sizes. The test makes a new ground, plays to a ball,
 * runs the entry, waits, and then examines what the Ui has written. MakeHuge and MakeCardsHuge
 * overwrite the live score, so the figures suit only a test of layout.
 */
using SkiaSharp;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Match.Screens.Rain;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Match.Screens.Store;

namespace Zorvanta.Game.Tests.Match.Screens;

/// <summary>The longest names and the highest scores find room on every screen, in windows of any shape.</summary>
public class LongNamesTests
{
    /// <summary>
    /// The key is both the name of the test case and the way to its action. Two of the keys are
    /// also compared by name in the test, so renaming them here alone would change how far their
    /// match is played.
    /// </summary>
    static readonly Dictionary<string, Action<ScreenGround>> screens = new()
    {
        ["score strip"] = static ground =>
        {
            // The score is overwritten only once the strip is shown and the match is ready for a
            // ball.
            ground.PlayUntil(() => ground.Match is { IsGameUIShown: true, CurrentState: MatchManager.State.Ready });
            ground.Host.Time.Hold(ground);
            MakeHuge(ground);
            ground.Match.FreeHit = true;
        },
        ["revised target"] = static ground =>
            ground.Score.TemperoryChallenge("D/L METHOD - CHATTOGRAM SHIPWRIGHTS NEEDS 1023 RUNS IN 299 BALLS TO WIN THIS MATCH"),
        ["batsmen"] = static ground => ground.PlayUntil(() => ground.Find<BatsmanSelector>().IsOpen),
        ["bowlers"] = static ground => ground.PlayUntil(() => ground.Find<BowlerSelector>().IsOpen),
        ["scorecard"] = static ground =>
        {
            // Only the cards are filled here. The running score stays as played, because the match
            // still has to go on until the board opens.
            MakeCardsHuge(ground);
            ground.PlayUntil(() => ground.Find<ScoreBoard>().IsOpen);
        },
        ["pause"] = static ground =>
        {
            // The numbers go in before the pause, so the menu opens with them.
            MakeHuge(ground);
            ground.Match.OnPause();
        },
        ["kits"] = static ground =>
        {
            PreferenceUtility.AddCoins(99_999_999);
            ground.Find<GameSceneStoreManager>().OpenKitBag();
        },
        ["kit offer"] = static ground =>
        {
            MakeHuge(ground);
            ground.Find<GameSceneStoreManager>().OpenKitsPanel();
        },
        ["auto score"] = static ground => ground.Find<AutoScoreMenu>().Show(true),
        ["sixes"] = static ground => ground.Find<SixCountReward>().Offer(hasBats: true),
        ["rain"] = static ground =>
        {
            ground.Host.Time.Hold(ground);
            ground.Find<RainStatsMenu>().SetHeader(50, "Quick Match", "Medium");
            ground
                .Find<RainStatsMenu>()
                .SetTeam(
                    "CHATTOGRAM SHIPWRIGHTS",
                    "sprites/teamtypes/bsl/CHS",
                    "1023/9 in 49.5 Overs",
                    "CANTONMENT MODEL SCHOOL",
                    "",
                    "999/10 in 50.0 Overs"
                );
            ground.Find<RainStatsMenu>().Show(true);
        },
        ["new target"] = static ground =>
        {
            ground.Host.Time.Hold(ground);
            ground
                .Find<RainDLS>()
                .SetTeam(
                    new("CHATTOGRAM SHIPWRIGHTS", "", "1023/9 in 49.5 Overs"),
                    new("CANTONMENT MODEL SCHOOL", "", "999/10 in 50.0 Overs")
                );
            ground.Find<RainDLS>().SetTargetInfo("AS PER D/L METHOD PAR SCORE FOR CHS IS 1023 FROM 50.0 OVERS");
            ground.Find<RainDLS>().Show(true);
        },
        ["recess"] = static ground => ground.PlayUntil(() => ground.Find<SessionScreen>().IsOpen),
        ["result"] = static ground =>
        {
            // The menu first opens with the real result, and only then are its texts replaced by
            // the long ones.
            ground.PlayUntil(() => ground.Find<StatsMenu>().IsOpen);
            ground.Find<StatsMenu>().SetInfo("Chattogram Shipwrights Won Cantonment Model School by 1023 Run(s)", "NESO");
            ground.Find<StatsMenu>().SetManOfTheMatch(new() { name = ScreenGround.Striker }, "300* (299)");
        },
    };

    public static TheoryData<string, int, int> Cases()
    {
        var cases = new TheoryData<string, int, int>();
        // Each screen gets a 16:9 and a 4:3 window, so a new entry in the dictionary is tested in
        // both without further work.
        foreach (string screen in screens.Keys)
        foreach (var (width, height) in ((int, int)[])[(1280, 720), (1024, 768)])
            cases.Add(screen, width, height);
        return cases;
    }

    [Theory, MemberData(nameof(Cases))]
    public void No_word_is_cut_or_leaves_the_window(string screen, int width, int height)
    {
        var ground = new ScreenGround(overs: 5, isBeach: false, window: (width, height));
        // These two screens are shown in a chase, three balls in; the others start from the first
        // ball.
        ground.PlayToBall(screen is "score strip" or "scorecard" ? 3 : 1, isChase: screen is "score strip" or "scorecard");
        screens[screen](ground);
        ground.Wait(1.5f);

        // A screen that failed to open would have no words, and would pass both checks below.
        Assert.NotEmpty(ground.Words);
        Assert.Empty(ground.Host.Ui.CutWords);
        // One unit of slack on each side, so that a box lying on the edge does not fail through
        // rounding. Contains asks for the whole box, not just a part of it.
        var window = SKRect.Inflate(ground.Host.Ui.Window, 1, 1);
        Assert.DoesNotContain(ground.Host.Ui.Writings, writing => !window.Contains(writing.Box));
    }

    static void MakeHuge(ScreenGround ground)
    {
        // Sets the running score to 1023/9 in 49.5 overs, although the ground plays only five. It
        // changes the match itself, so play should not be relied on afterwards.
        var score = ground.Score.GetScore();
        (score.RunsTaken, score.Wickets, score.Overs, score.Balls) = (1023, 9, 49, 5);
        MakeCardsHuge(ground);
    }

    static void MakeCardsHuge(ScreenGround ground)
    {
        // The id must be that of a team in the ground's match, the same one that the result screen
        // names.
        var card = ground.Score.GetScore().GetTeam("NESO");
        card.totalRunsSecured = 1023;
        card.totalWicketsLost = 9;
        card.totalBallsFaced = 299;
        foreach (var batsman in card.batsmenScore.Values)
        {
            batsman.runs = 300;
            batsman.balls = 299;
            // The numbers are chosen for their width and do not add up: 40 fours and 30 sixes
            // alone would be 340 runs, more than the 300 above.
            batsman.fours = 40;
            batsman.sixes = 30;
            batsman.strikeRate = 100.3f;
            // Those at the crease have no dismissal to show. All others get the long text, even if
            // they have not batted yet.
            if (!batsman.isPlaying)
                batsman.wicketBy = "[C] VISHNUVARDHAN POLISETTY [B] NANDAKISHORE VADLAMUDI";
        }
        foreach (var bowler in card.bowlersInfo.Values)
        {
            bowler.overs = 10;
            bowler.runs = 120;
            bowler.wickets = 10;
            bowler.maidens = 10;
        }
    }
}
