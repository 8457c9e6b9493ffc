/*
 * Checks the ball tracking that decides a leg before review. StrikePad reports a hit on the
 * striker's leg, Review starts the tracking with Out as the decision, and its callback stores the
 * verdict. The tests wait for the pitching, impact and wickets findings to appear and compare them
 * with the verdict.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Umpiring.Reviews.Tracking;
using Result = Zorvanta.Game.Umpiring.Reviews.DRSController.Result;

namespace Zorvanta.Game.Tests.Umpiring;

public sealed class TrackingTests : StoppedMatch
{
    /// <summary>
    /// None means that no answer has come yet, so Review must set it back before each run.
    /// </summary>
    Result verdict;

    LBWController Tracking => The<LBWController>();

    [Fact]
    public void It_marks_the_points_of_the_delivery_in_slow_motion_and_gives_the_field_back()
    {
        var pad = StrikePad(aside: 0);
        // The second round repeats the review of the same hit, which works only if the first has
        // cleaned up after itself.
        for (int review = 0; review < 2; review++)
        {
            Review();
            Await(() => Tracking.Pitching != null);
            Assert.Equal(0.25f, Host.Time.Scale);
            Assert.DoesNotContain(Ground.Men, static man => man.Object.IsOn);
            Await(() => Tracking.Wickets != null);
            Host.Advance(1);
            Finding[] findings = [Tracking.Pitching!.Value, Tracking.Impact!.Value, Tracking.Wickets!.Value];
            Assert.Equal(findings.Select(static one => one.IsInLine ? "YES" : "NO"), Words.Where(static word => word is "YES" or "NO"));
            Assert.InRange(Vector3.Distance(findings[0].Position, The<BowlingController>().Pitch), 0, 0.7);
            Assert.InRange(Vector3.Distance(findings[1].Position, pad), 0, 0.3);

            // The second advanced above has already used DEFAULT_TIME_SCALE of the eight seconds
            // of game time that follow the last finding.
            Assert.Equal(8 - GameData.DEFAULT_TIME_SCALE, Await(() => verdict != Result.None), tolerance: 0.15);
            Assert.Equal(findings.All(static one => one.IsInLine), verdict == Result.Out);
            Assert.All(Ground.Men, static man => Assert.True(man.Object.IsOn));
        }
    }

    [Fact]
    public void A_point_that_the_ball_never_comes_to_is_not_out()
    {
        // The pad is put 3 units to the side of the ball, off its path, so no impact is found and
        // the Out passed in doesn't stand.
        StrikePad(aside: 3);
        Review();
        Await(() => verdict != Result.None);
        Assert.Equal((null, Result.NotOut), (Tracking.Impact, verdict));
    }

    [Fact]
    public void It_ends_even_if_the_ball_never_gets_to_the_stumps()
    {
        StrikePad(aside: 0);
        Review();
        // The ball must be moving before it is stopped, so that the tracking is caught halfway and
        // has to end without it.
        Await(() => !Ground.Ball.IsStopped);
        Ground.Ball.Stop();
        Await(() => verdict != Result.None);
        Assert.Equal((Result.NotOut, GameData.DEFAULT_TIME_SCALE), (verdict, Host.Time.Scale));
    }

    Vector3 StrikePad(float aside)
    {
        var pad = Ground.Ball.Position + Vector3.UnitX * aside;
        Ground.Batting.BatsmanHitByBall(Ground.Batting.GetStriker(), Ground.Ball, BodyPart.Leg, pad);
        return pad;
    }

    void Review()
    {
        verdict = Result.None;
        Tracking.ShowVirtualReplay(Result.Out, result => verdict = result);
    }
}
