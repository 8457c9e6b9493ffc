/*
 * Plays whole matches and checks that replays never change the result and that tracking agrees
 * with the dismissals. Play runs one short match for a seed and a kind of viewer and returns its
 * story as text, so that two runs can be compared as strings. The slow test searches seed after
 * seed until reviews have ended both ways.
 */
using System.Numerics;
using System.Text;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Game.Umpiring.Reviews.Tracking;
using Zorvanta.Platform.Drawing;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;

namespace Zorvanta.Game.Tests.Umpiring;

/// <summary>Whole matches with their replays and reviews.</summary>
public class WatchedMatchTests
{
    /// <summary>
    /// Away switches replays off, Watches lets them run, and Skips asks at every step for the
    /// playback to stop.
    /// </summary>
    public enum Viewer
    {
        Away,
        Watches,
        Skips,
    }

    [Theory]
    [InlineData(21, true)]
    [InlineData(2, false)]
    public void The_scorecard_is_the_same_whether_replays_are_watched_skipped_or_off(int seed, bool isBeach)
    {
        // The same seed has to give the same match, so any difference in the text comes from the
        // replays.
        string unseen = Play(seed, isBeach, Viewer.Away, out _);
        Assert.Equal(unseen, Play(seed, isBeach, Viewer.Skips, out _));
        Assert.Equal(unseen, Play(seed, isBeach, Viewer.Watches, out int framesShown));
        // Without this, the check of the picture inside Play could pass by never having run.
        Assert.True(framesShown > 0);
    }

    [Fact]
    [Trait("Speed", "Slow")]
    public void A_reviewed_batsman_is_out_exactly_when_tracking_has_shown_three_times_yes()
    {
        // Holds true once a reviewed batsman was out and false once one was not; the search goes
        // on until it has both.
        HashSet<bool> verdicts = [];

        // Only one match in fifteen has a review that ends in not out. The search begins near such a match.
        for (int seed = 38; verdicts.Count < 2; seed++)
        {
            Assert.True(seed <= 150, "Reviews don't go both ways.");
            using var ground = new FieldingGround(seed, overs: 20, isBeach: false);
            var (match, tracking) = (ground.Match, ground.Host.Scenes.Require<LBWController>());
            // Play halts at a review or at the end of the match, and the second condition leaves
            // the loop in the latter case.
            while (
                ground.PlayUntil(() => tracking.IsShown || match.CurrentGameStatus == MatchManager.GameStatus.GameEnded, 9000)
                && tracking.IsShown
            )
            {
                // Taken before the wait, so that the dismissal is read from the reviewed ball even
                // if the engine moves on.
                var ball = match.Engine.InPlay;
                Assert.True(ground.PlayUntil(() => ball.HasEnded, 60));
                Finding?[] findings = [tracking.Pitching, tracking.Impact, tracking.Wickets];
                Assert.DoesNotContain(null, findings);
                Assert.Equal(findings.All(static finding => finding!.Value.IsInLine), ball.Dismissed != null);
                verdicts.Add(ball.Dismissed != null);
            }
        }
    }

    /// <summary>Returns every score and the batsmen's cards, and checks that each replay keeps its ball in the picture.</summary>
    static string Play(int seed, bool isBeach, Viewer viewer, out int framesShown)
    {
        using var ground = new FieldingGround(seed, overs: 2, isBeach: isBeach);
        var (match, replays) = (ground.Match, ground.Host.Scenes.Require<ReplayController>());
        var score = match.GetScoreController();
        replays.ShowsReplays = viewer != Viewer.Away;
        var story = new StringBuilder();
        (int, int, int) last = default;
        int frames = 0;
        Assert.True(ground.PlayUntil(Follow, 3000), "The match doesn't end.");
        framesShown = frames;
        return story.AppendJoin(' ', score.GetBatsmenScore().Values.Select(static card => $"{card.runs} {card.wicketBy}")).ToString();

        bool Follow()
        {
            var now = (score.RunsTaken, score.Wickets, score.BallsComplete);
            // Only changes are written, so the number of steps, which replays increase, leaves the
            // story alone. Going from (0, 0, 0) to (1, 0, 1) adds one entry.
            if (now != last)
                story.Append(now);
            last = now;
            if (viewer == Viewer.Skips)
                replays.StopPlayBack();
            // The picture is checked only in replays of boundaries and catches, and only while a
            // ball is shown.
            if (replays is { BallShown: { } ball, Showing: { } kind and (ReplayType.Boundry or ReplayType.Caught) })
            {
                Assert.True(IsInPicture(ground.Host.View.Camera, ball), $"{kind}: the ball is out of the picture at {ball}.");
                frames++;
            }
            return match.CurrentGameStatus == MatchManager.GameStatus.GameEnded;
        }
    }

    /// <summary>
    /// The picture runs from 0 to 1 both ways, so a ball at X 1.02 is outside it.
    /// </summary>
    static bool IsInPicture(Camera eye, Vector3 ball) => eye.Project(ball, 16 / 9f) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
}
