/*
 * Follows the bowler through his run-up, for each pairing of bowling type and side, up to the
 * moment the ball leaves his hand. Ball.IsStopped marks that moment: it is true while he holds the
 * ball and turns false at the release. The tests sample positions inside the condition given to
 * PlayUntil, which is called once before each frame. The last test bowls a whole ball and then
 * repeats it, comparing where the Witness saw both pass.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.BallPlay;

public class BowlerTests
{
    public static IEnumerable<object[]> AllRunUps =>
        from type in Enum.GetValues<BowlingType>()
        from side in Enum.GetValues<BowlingSide>()
        select new object[] { type, side };

    [Theory]
    [MemberData(nameof(AllRunUps))]
    public void The_ball_leaves_the_hand_over_the_crease_and_the_run_up_leaves_the_stumps_alone(BowlingType type, BowlingSide side)
    {
        var ground = new BowlingGround();
        int broken = 0;
        // Subscribed before the run-up, so a bail knocked off by the bowler at any time up to the
        // end is counted.
        ground.Stumps.LowerStump.Broken += (_, _) => broken++;
        ground.Bowler.SetBowling(ground.Bowling.GetBowling(type));
        ground.Bowling.BowlingSideChanged(side);
        ground.Bowling.Ready();
        var last = ground.Ball.Position;
        ground.Bowler.Bowl(ground.Ball, new(0, 0, 55), new(0, 5, 100.75f), noBall: false);

        Assert.True(
            ground.PlayUntil(
                () =>
                {
                    // Updated just while the ball is held, so after the release it keeps the last
                    // place in the hand. The distance from there to the release point shows
                    // whether the ball jumped.
                    if (ground.Ball.IsStopped)
                        last = ground.Ball.Position;
                    return !ground.Ball.IsStopped;
                },
                3
            ),
            "he keeps the ball"
        );
        var release = ground.Bowler.BallReleasePoint;
        Assert.Equal(side == BowlingSide.Left ? -5 : 5, release.X, 0.1f);
        Assert.InRange(release.Y, 18, 23);
        Assert.InRange(release.Z, -90, -82);
        Assert.True(Vector3.Distance(last, release) < 8, $"the ball jumps from {last} to {release}");
        // Two more seconds let the follow-through and the ball's flight finish before the stumps
        // are checked.
        ground.Host.Advance(2);
        Assert.Equal(0, broken);
    }

    [Theory]
    [MemberData(nameof(AllRunUps))]
    public void He_is_on_the_move_from_the_first_moment_to_the_release_and_never_jumps(BowlingType type, BowlingSide side)
    {
        var ground = new BowlingGround();
        ground.Bowler.SetBowling(ground.Bowling.GetBowling(type));
        ground.Bowling.BowlingSideChanged(side);
        ground.Bowling.Ready();
        ground.Bowling.StartBowling();
        var body = ground.Bowler.Object.Require<Actor>();
        var last = body.Joint(Bone.Pelvis);
        List<float> steps = [];
        Assert.True(
            ground.PlayUntil(
                () =>
                {
                    var now = body.Joint(Bone.Pelvis);
                    // The first sample is taken before any frame has passed, so its step says
                    // nothing and is skipped below. The rest are summed in threes, as three frames
                    // of a sixtieth make a twentieth of a second, and the last group, which may be
                    // short, is dropped.
                    steps.Add(Vector3.Distance(last, now));
                    last = now;
                    return !ground.Ball.IsStopped;
                },
                5
            ),
            "he keeps the ball"
        );
        // Within a twentieth of a second.
        Assert.All(steps.Skip(1).Chunk(3).SkipLast(1), static way => Assert.InRange(way.Sum(), 0.5f, 4));
    }

    [Fact]
    public void The_last_ball_can_be_bowled_again_on_the_same_way()
    {
        var ground = new BowlingGround();
        ground.Bowling.Ready();
        ground.Bowling.StartBowling();
        Assert.True(ground.PlayUntil(() => ground.Witness.Passed != null, 8), "nobody bowls");
        var first = ground.Witness.Passed!.Value;
        ground.Host.Advance(1);
        ground.Stumps.LBWReplay(true);
        ground.Bowling.RebowlLastBall(0.25f);
        // Passed still holds the first ball, which would end the wait below at once. Its value was
        // copied to first above.
        ground.Witness.Forget();
        Assert.True(ground.PlayUntil(() => ground.Witness.Passed != null, 3), "it isn't bowled again");
        Assert.True(Vector3.Distance(first, ground.Witness.Passed!.Value) < 0.5f, $"{first} became {ground.Witness.Passed}");
    }
}
