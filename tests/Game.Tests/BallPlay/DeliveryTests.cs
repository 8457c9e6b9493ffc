/*
 * Bowls 2000 balls through the real planner, flight, stumps and detector, and holds each to its
 * own plan. Foresee turns a pitch and a direction into a target and a share of the time, Send lets
 * the ball go, and frames run until an event raises one of three counters. The counters run on
 * through the whole test, so a ball is judged by the change since it began. The witness tells
 * where it pitched and where it passed.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Tests.BallPlay;

public class DeliveryTests
{
    /// <summary>Bowls balls of all types, at all speeds, to right-handers and left-handers.</summary>
    [Fact]
    public void Every_ball_pitches_where_it_was_planned_and_ends_at_the_stumps_behind_them_or_outside()
    {
        var ground = new BowlingGround();
        int hits = 0;
        int wides = 0;
        int withinReach = 0;
        ground.Stumps.UpperStump.Broken += (_, _) => hits++;
        ground.Detector.PassedWithinReach += _ => withinReach++;
        ground.Detector.PassedOutsideReach += _ => wides++;
        var chance = ground.Host.Random;
        var types = Enum.GetValues<BowlingType>();
        const int balls = 2000;
        for (int i = 0; i < balls; i++)
        {
            var type = types[i % types.Length];
            var bowling = ground.Bowling.GetBowling(type);
            ground.Bowler.SetBowling(bowling);
            var aim = chance.Next(100) < 30 ? bowling.GetBouncerPitchTarget() : bowling.GetRandomPitchTarget();
            bool isLeftHanded = chance.Next(4) == 0;
            // Aims are given for a right-hander, so an aim at x = -3 becomes 3 for a left-hander.
            var pitch = isLeftHanded ? aim.Pitch with { X = -aim.Pitch.X } : aim.Pitch;
            var (length, target, timeShare) = ground.Bowling.Planner.Foresee(pitch, aim.GetRandomDirection());
            string ball = $"ball {i}, {type}, {length}, from {pitch} to {target}";

            var (hitsBefore, widesBefore, withinReachBefore) = (hits, wides, withinReach);
            ground.Stumps.BatsmanSide(isLeftHanded ? BallDetector.Side.Left : BallDetector.Side.Right);
            bowling.SetPitchTargetSpeedRatio(timeShare);
            ground.Send(bowling, pitch, target, chance.NextSingle());
            // The bowling's Speed serves as a duration here: the ball gets that many seconds and
            // 0.3 more to reach an outcome.
            Assert.True(
                ground.PlayUntil(
                    () => (hits, wides, withinReach) != (hitsBefore, widesBefore, withinReachBefore),
                    bowling.Speed + 0.3f,
                    0.1f
                ),
                $"{ball}: it was neither a hit, nor a wide, nor within reach"
            );

            ground.Host.Frame(0.02f); // a ball that breaks the stumps still has half a stump to go
            var (pitched, passed) = (ground.Witness.Pitched!.Value, ground.Witness.Passed!.Value);
            Assert.True(Vector3.Distance(pitched with { Y = 0 }, pitch) < 2, $"{ball}: pitched at {pitched}");
            Assert.True(Vector3.Distance(passed, target) < 1.2f, $"{ball}: passed at {passed}");
            // Between this check and the next lies a margin where either outcome is accepted: a
            // ball passing at x = 1.3, or in the middle at a height of 7.5, may hit or miss.
            if (passed is { X: > -1.1f and < 1.1f, Y: < 7 })
                Assert.True(hits > hitsBefore, $"{ball}: went through the stumps at {passed}");
            if (passed is { X: < -1.6f or > 1.6f } or { Y: > 8 })
                Assert.True(hits == hitsBefore, $"{ball}: broke the stumps from {passed}");
            // Positive beyond either limit and negative between them. With limits of -6 and 6, x =
            // 8 gives 2 and x = 5 gives -1. Balls within 1 of a limit aren't judged; for the rest,
            // the wide counted in flight and the verdict on the planned ball must agree.
            float outside = MathF.Max(passed.X - ground.Detector.RightLimit, ground.Detector.LeftLimit - passed.X);
            if (MathF.Abs(outside) > 1)
                Assert.Equal((outside > 0, outside > 0), (wides > widesBefore, !ground.Stumps.IsRightBall(pitch, target)));
        }
        // Guards against a lopsided mix that the checks on single balls would let through: 200 to
        // 1000 hits, and 10 to 133 wides.
        Assert.InRange(hits, balls / 10, balls / 2);
        Assert.InRange(wides, balls / 200, balls / 15);
    }
}
