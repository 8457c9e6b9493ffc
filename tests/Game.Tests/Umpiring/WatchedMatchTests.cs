using System.Numerics;
using System.Text;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Match;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Game.Umpiring.Reviews.Tracking;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;

namespace Zorvanta.Game.Tests.Umpiring;

/// <summary>Whole matches with their replays and reviews.</summary>
public class WatchedMatchTests
{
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
        string unseen = Play(seed, isBeach, Viewer.Away, out _);
        Assert.Equal(unseen, Play(seed, isBeach, Viewer.Skips, out _));
        Assert.Equal(unseen, Play(seed, isBeach, Viewer.Watches, out int framesShown));
        Assert.True(framesShown > 0);
    }

    [Fact]
    public void A_replayed_boundary_is_short_shows_its_ball_and_never_stands_still()
    {
        const int blink = 18; // frames: 0.3 s
        const float least = 0.005f; // of the picture's width
        using var ground = new FieldingGround(seed: 21, overs: 2, isBeach: false);
        var replays = ground.Host.Scenes.Require<ReplayController>();
        replays.IsWatched = true;
        var (frames, withBall) = (0, 0);
        ReplayShot? seen = null;
        HashSet<ReplayShot> shots = [];
        List<Vector2> bat = [];
        Assert.True(ground.PlayUntil(Follow, 3000), "The match doesn't end.");
        Assert.True(frames > 0, "Nobody hits a boundary.");
        Assert.InRange(frames / 60f / shots.Count, 1.2f, 3.5f);
        Assert.True(withBall > 0.6f * frames, $"The ball is seen in {withBall} of {frames} frames.");

        bool Follow()
        {
            if (replays is { Showing: ReplayType.Boundry, Shot: { } shot })
            {
                frames++;
                if (IsInPicture(ground.Host.View, shot.Ball))
                    withBall++;
                if (shot != seen)
                    bat.Clear();
                shots.Add(seen = shot);
                var toe = ground.Host.View.Camera.Project(shot.PointOfSubject(Bone.Prop, BatsmanBody.BatToe), 16 / 9f);
                bat.Add(new(toe.X, toe.Y * 9 / 16f));
                Assert.False(
                    bat.Count > blink && bat[^blink..].TrueForAll(place => Vector2.Distance(place, bat[^1]) < least),
                    $"He stands still at {shot.Shown}."
                );
            }
            return ground.Match.CurrentGameStatus == MatchManager.GameStatus.GameEnded;
        }
    }

    [Fact]
    [Trait("Speed", "Slow")]
    public void A_reviewed_batsman_is_out_exactly_when_tracking_has_shown_three_times_yes()
    {
        HashSet<bool> verdicts = [];

        // Only one match in fifteen has a review that ends in not out; the search begins near one.
        for (int seed = 38; verdicts.Count < 2; seed++)
        {
            Assert.True(seed <= 150, "Reviews don't go both ways.");
            using var ground = new FieldingGround(seed, overs: 20, isBeach: false);
            var (match, tracking) = (ground.Match, ground.Host.Scenes.Require<LBWController>());
            while (
                ground.PlayUntil(() => tracking.IsShown || match.CurrentGameStatus == MatchManager.GameStatus.GameEnded, 9000)
                && tracking.IsShown
            )
            {
                var ball = match.Engine.InPlay;
                Assert.True(ground.PlayUntil(() => ball.HasEnded, 60));
                Finding?[] findings = [tracking.Pitching, tracking.Impact, tracking.Wickets];
                Assert.DoesNotContain(null, findings);
                Assert.Equal(findings.All(static finding => finding!.Value.IsInLine), ball.Dismissed != null);
                verdicts.Add(ball.Dismissed != null);
            }
        }
    }

    /// <summary>
    /// The score after every change, and the batsmen's cards. Whatever a replay is about, the ball must be in the picture then, and
    /// whoever is seen is whole or ends at his waist.
    /// </summary>
    static string Play(int seed, bool isBeach, Viewer viewer, out int framesShown)
    {
        using var ground = new FieldingGround(seed, overs: 2, isBeach: isBeach);
        var (match, replays) = (ground.Match, ground.Host.Scenes.Require<ReplayController>());
        var score = match.GetScoreController();
        replays.IsWatched = viewer != Viewer.Away;
        var story = new StringBuilder();
        (int, int, int) last = default;
        int frames = 0;
        Assert.True(ground.PlayUntil(Follow, 3000), "The match doesn't end.");
        framesShown = frames;
        return story.AppendJoin(' ', score.GetBatsmenScore().Values.Select(static card => $"{card.runs} {card.wicketBy}")).ToString();

        bool Follow()
        {
            if ((score.RunsTaken, score.Wickets, score.BallsComplete) != last)
                story.Append(last = (score.RunsTaken, score.Wickets, score.BallsComplete));
            if (viewer == Viewer.Skips)
                replays.StopPlayBack();
            if (replays.Shot is { } shot)
                Assert.False(IsCutAtLegs(ground.Host.View.Camera, shot), $"{replays.Showing}: his legs are cut off.");
            if (
                replays is
                {
                    Shot: { IsAtMoment: true, Ball: var ball },
                    Showing: { } kind and (ReplayType.Boundry or ReplayType.Caught or ReplayType.StumpHit)
                }
            )
            {
                Assert.True(IsInPicture(ground.Host.View, ball), $"{kind}: the ball is out of the picture at {ball}.");
                frames++;
            }
            return match.CurrentGameStatus == MatchManager.GameStatus.GameEnded;
        }
    }

    /// <summary>In the large one, or in the small one in its corner.</summary>
    static bool IsInPicture(View view, Vector3 ball) =>
        view
            .Insets.Where(static inset => inset.Visible)
            .Select(static inset => inset.Camera)
            .Append(view.Camera)
            .Any(eye => eye.Project(ball, 16 / 9f) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 });

    /// <summary>Where the lower strip begins, neither his feet nor his waist is.</summary>
    static bool IsCutAtLegs(Camera eye, ReplayShot shot)
    {
        const float strip = 1 - 60 / 720f;
        const float slack = 0.02f;
        const float waist = 0.12f;
        float feet = MathF.Max(HeightOf(Bone.LeftFoot), HeightOf(Bone.RightFoot));
        return feet > strip + slack && HeightOf(Bone.Pelvis) < strip - waist;

        float HeightOf(Bone bone) => eye.Project(shot.JointOfSubject(bone), 16 / 9f).Y;
    }
}
