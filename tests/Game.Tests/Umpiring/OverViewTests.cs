/*
 * Checks the two diagrams shown after an over: the paths of its deliveries and the paths of its
 * boundaries. PlayAnOverWithABoundary lets the computer play until the score board opens with a
 * boundary in the history. Show then runs one diagram from start to answer and returns the lines
 * it drew, whose last points the tests examine. The callbacks count up the shared answers field.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Umpiring.OverDiagrams;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Tests.Umpiring;

public sealed class OverViewTests : IDisposable
{
    readonly FieldingGround ground = new(showsScreens: true, isBeach: false);
    int answers;

    Host Host => ground.Host;
    HawkEyeView Deliveries => Host.Scenes.Require<HawkEyeView>();
    WagonWheelView Boundaries => Host.Scenes.Require<WagonWheelView>();
    List<StrikeHistory.StrikeInfo> Hits =>
        [.. Host.Scenes.Require<StrikeController>().History.StrikeInfos.Where(static hit => hit.runs is 4 or 6)];

    public void Dispose() => ground.Dispose();

    [Fact]
    public void The_six_deliveries_are_drawn_up_to_the_stumps()
    {
        PlayAnOverWithABoundary();
        var lines = Show(Deliveries, flightScale: 0.25f);
        Assert.Equal(6, lines.Count);
        Assert.All(lines, static line => Assert.Equal(Creases.Bowling, line.Points[^1].Z, tolerance: 0.01));
    }

    [Fact]
    public void Each_boundary_is_drawn_up_to_the_rope()
    {
        PlayAnOverWithABoundary();
        var lines = Show(Boundaries, flightScale: 2.5f);
        Assert.Equal(Hits.Count, lines.Count);
        // Two boundaries, for example, give a lower bound of 8 runs; the upper bound is the whole
        // score, which includes the over's other runs.
        Assert.InRange(Boundaries.GetLastOverRuns(), 4 * Hits.Count, ground.Match.GetScoreController().RunsTaken);
        Assert.All(lines, static line => Assert.True(Boundary.IsOut(line.Points[^1], margin: 30)));
    }

    [Fact]
    public void A_tap_ends_a_view_and_it_answers_once()
    {
        PlayAnOverWithABoundary();
        Deliveries.ShowVirtualReplay(() => answers++);
        Host.Advance(2);
        Assert.Contains("TAP TO SKIP", Host.Ui.Words);
        Host.Ui.Hands.Tap(new(640, 360));
        Host.Advance(0.3f);
        Assert.Equal((1, GameData.DEFAULT_TIME_SCALE), (answers, Host.Time.Scale));
        // Fifteen more seconds would bring out a second answer from a view that was skipped but
        // still ran to its own end.
        Host.Advance(15);
        Assert.Equal(1, answers);
    }

    [Fact]
    public void Switched_off_or_with_nothing_to_show_they_only_answer()
    {
        Deliveries.ShowVirtualReplay(() => answers++);
        Boundaries.ShowVirtualReplay(() => answers++);
        // No over has been played yet, so neither view may appear, though both must answer.
        Assert.False(ground.PlayUntil(() => Deliveries.IsShown || Boundaries.IsShown, 1.2f));
        Assert.Equal(2, answers);

        Host.Preferences.Set(GameData.PREFS_HAWK_EYE, 0);
        Deliveries.ShowVirtualReplay(() => answers++);
        Assert.Equal(3, answers);
    }

    void PlayAnOverWithABoundary()
    {
        var (pilot, board) = (Host.Scenes.Require<AutoPilot>(), Host.Scenes.Require<ScoreBoard>());
        Assert.True(
            ground.PlayUntil(
                () =>
                {
                    // Set anew at each check: the pilot passes the board while there is no
                    // boundary, and waits there once there is one.
                    pilot.WaitsAtScoreBoard = Hits.Count > 0;
                    return pilot.WaitsAtScoreBoard && board.IsOpen;
                },
                2000
            )
        );
        board.Close();
    }

    List<Trail> Show(OverDiagram view, float flightScale)
    {
        // Remembers the trails already in the view, so that only those added by the diagram count
        // as its lines.
        List<Trail> before = [.. Host.View.Trails];
        view.ShowVirtualReplay(() => answers++);
        Assert.True(ground.PlayUntil(() => Host.Time.Scale == flightScale, 1.1f));
        List<Trail> lines = [.. Host.View.Trails.Except(before).Where(static trail => !trail.Fades).DistinctBy(static line => line.Points)];
        // Answers isn't reset here, so it must be 0 on entry; otherwise this wait would end at
        // once with the diagram still open.
        Assert.True(ground.PlayUntil(() => answers > 0, 15));
        // By the time it answers, the view must have removed its lines and switched the batting
        // back on.
        Assert.Empty(Host.View.Trails.Intersect(lines));
        Assert.True(ground.Batting.Object.IsOn);
        return lines;
    }
}
