/*
 * Puts the stumps, the ball and the detector of a BowlingGround through breaks, throws, appeals
 * and wides. A test places, throws or bowls the ball, lets the host's time run, and then reads the
 * positions of the pieces or counts the events raised. Each case has its own ground, but within a
 * test broken stumps stay broken until Ready is called.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Tests.Match.Doubles;

namespace Zorvanta.Game.Tests.BallPlay;

public class StumpTests
{
    readonly BowlingGround ground = new();

    [Theory]
    [InlineData(StumpHitType.FastBall)]
    [InlineData(StumpHitType.SlowBall)]
    [InlineData(StumpHitType.CloseHit)]
    [InlineData(StumpHitType.ThrowHit)]
    public void Broken_stumps_come_to_rest_on_the_grass_and_stand_again_for_the_next_ball(StumpHitType kind)
    {
        var pieces = ground.Stumps.UpperStump.Object.Children.Select(child => child.Get<WicketPiece>()!).ToList();
        // Positions are values, so this list keeps the standing places while the pieces themselves
        // move.
        var before = pieces.ConvertAll(piece => piece.Object.Position);
        ground.Stumps.StumpHitType(ground.Stumps.UpperStump, kind);
        ground.Host.Advance(5);
        var bails = pieces.FindAll(piece => piece.IsBail);
        Assert.All(bails, bail => Assert.InRange(bail.Object.Position.Y, 0, 0.6f));
        Assert.All(pieces, piece => Assert.True(Vector3.Distance(piece.Object.Position, ground.Stumps.UpperStump.Position) < 90));
        var resting = pieces.ConvertAll(piece => piece.Object.Position);
        ground.Host.Advance(1);
        // An exact match after another second shows that the pieces really lie still and aren't
        // creeping.
        Assert.Equal(resting, pieces.ConvertAll(piece => piece.Object.Position));
        ground.Stumps.Ready();
        Assert.Equal(before, pieces.ConvertAll(piece => piece.Object.Position));
    }

    [Fact]
    public void A_ball_that_rolls_back_into_broken_stumps_is_told_once()
    {
        int told = 0;
        ground.Stumps.UpperStump.Broken += (_, _) => told++;
        // Ready isn't called between the throws, so the second ball passes through stumps that are
        // already down and must not raise Broken again.
        for (int i = 0; i < 2; i++)
        {
            ground.Ball.SetPosition(new(0, 3, 90));
            // The path from z = 90 to 110 crosses the stumps, and the 0.3 seconds below are twice
            // what the ball needs.
            ground.Ball.SetDestination(new(0, 3, 110), 0.15f);
            ground.Ball.Throw(PlayerType.Fielder);
            ground.Host.Advance(0.3f);
        }
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_hand_that_holds_the_ball_at_the_stumps_breaks_them_only_when_it_sweeps()
    {
        int told = 0;
        ground.Stumps.UpperStump.Broken += (_, _) => told++;
        ground.Ball.Hold();
        // This point is right at the stumps, so it is the way the hand moves, not the ball's
        // place, that decides.
        ground.Ball.Follow(new(0.6f, 7, 100.5f));
        ground.Host.Advance(0.1f);
        Assert.Equal(0, told);
        ground.Ball.Sweep(ground.Stumps.UpperStumpBallHitTargetPosition);
        ground.Host.Advance(0.1f);
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_bowler_who_brushes_his_own_stumps_on_the_way_in_still_bowls()
    {
        int told = 0;
        ground.Stumps.LowerStump.Broken += (_, _) => told++;
        ground.Bowling.Ready();
        ground.Bowler.Bowl(ground.Ball, new(0, 0, 55), new(0, 5, 100.75f), noBall: false);
        // The condition does work of its own: whenever it is asked, it puts the held ball back on
        // the bowler's stumps, until he lets go and the ball is no longer stopped.
        Assert.True(
            ground.PlayUntil(
                () =>
                {
                    ground.Ball.Follow(ground.Stumps.LowerStumpBallHitTargetPosition);
                    return !ground.Ball.IsStopped;
                },
                4
            ),
            "He keeps the ball."
        );
        Assert.Equal(0, told);
    }

    [Fact]
    public void Only_long_throws_go_astray_and_only_when_they_may()
    {
        // Seen from the stumps near z = 100, the fielders are 200 and 245 away, and the distance
        // at which throws begin to stray lies between the two.
        var near = new TestFielder { Position = new(200, 0, 100) }; // squared 40,000
        var far = new TestFielder { Position = new(245, 0, 100) }; // squared 60,000
        var aim = ground.Stumps.UpperStumpBallHitTargetPosition;
        Assert.Equal(aim, ground.Stumps.GetUpperStumpTarget(near, enableOverthrow: true));
        Assert.Equal(aim, ground.Stumps.GetUpperStumpTarget(far, enableOverthrow: false));
        Assert.True(Vector3.Distance(aim, ground.Stumps.GetUpperStumpTarget(far, enableOverthrow: true)) > 15);

        // With a guard set, the throw goes to where he stands instead of to the stumps. The near
        // fielder is used because his throws don't stray.
        ground.Stumps.SetUpperStumpGaurd(new TestFielder { Position = new(4, 9, 104) });
        Assert.Equal(new(4, 9, 104), ground.Stumps.GetUpperStumpTarget(near, enableOverthrow: true));
    }

    [Fact]
    public void A_ball_that_lies_behind_the_stumps_after_a_view_of_the_last_one_is_no_wide()
    {
        int wides = 0;
        ground.Detector.PassedOutsideReach += _ => wides++;
        // Switching the view on and off again leaves the detector as it would be after a replay;
        // the ball is then put down beyond the stumps without having been bowled past them.
        ground.Stumps.LBWReplay(true);
        ground.Stumps.LBWReplay(false);
        ground.Ball.SetPosition(new(0, 0, 110));
        ground.Host.Advance(0.1f);
        Assert.Equal(0, wides);
    }

    [Theory]
    [InlineData(0, true, true)]
    [InlineData(3.5f, true, false)] // the fielders hope, the umpire doesn't
    [InlineData(6, false, false)]
    public void Fielders_appeal_for_more_than_the_umpire_gives(float passes, bool appeals, bool isOut)
    {
        // The ball is aimed to cross the line of the stumps at x = passes and a height of 4.3. At
        // 3.5 it is inside the fielders' margin but outside the umpire's narrower one; at 6 it is
        // outside both.
        ground.Send(ground.Bowling.GetBowling(BowlingType.RightArmFast), new(0, 0, 55), new(passes, 4.3f, 100.75f), 0.5f);
        // Stops the ball short of the stumps at z = 100.75, so the detector has to judge where it
        // is heading.
        ground.PlayUntil(() => ground.Ball.Position.Z > 85, 2);
        var detector = ground.Stumps.LBW;
        Assert.Equal(
            (appeals, isOut),
            (detector.IsBallWithinStumpRange(ground.Ball, isUmpire: false), detector.IsBallWithinStumpRange(ground.Ball, isUmpire: true))
        );
    }

    /// <summary>
    /// Leg is the side of positive x for a right-hander and of negative x for a left-hander, so the
    /// same pitch at 2 spares the one and not the other.
    /// </summary>
    [Theory]
    [InlineData(2, false, false)] // outside a right-hander's leg stump
    [InlineData(2, true, true)]
    [InlineData(-2, false, true)]
    [InlineData(-2, true, false)]
    public void Nobody_is_leg_before_to_a_ball_that_pitched_outside_leg(float x, bool isLeftHanded, bool canBeOut) =>
        Assert.Equal(canBeOut, ground.Stumps.IsPositionWithinLegStump(new(x, 0, 50), isLeftHanded));
}
