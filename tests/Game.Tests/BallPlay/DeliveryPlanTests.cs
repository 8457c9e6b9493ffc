/*
 * Takes the bowling side through Ready, StartBowling and SetBallComplete, and checks the pitch,
 * the kind of plan and the list of balls that result. Ready clears the ball before, StartBowling
 * plans the next one, and SetBallComplete records it under its number. Most of this needs no
 * flight, so the host's clock is advanced just where a delayed run-up matters.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Plan = Zorvanta.Game.BallPlay.Deliveries.BowlingDifficultyType;

namespace Zorvanta.Game.Tests.BallPlay;

/// <summary>What the bowling side plans for a ball, and what it remembers of it.</summary>
public class DeliveryPlanTests
{
    [Fact]
    public void A_left_handed_striker_gets_the_ball_on_his_own_off_side()
    {
        var ground = new BowlingGround();
        var striker = ground.Host.Scenes.Find<BattingController>()!.GetStriker();
        // Fixes the pitch, given as for a right-hander, so that the mirroring is the one thing
        // that varies.
        ground.Bowling.GetBowling(BowlingType.RightArmFast).ForcePitchTarget = new(new(-3, 0, 50), [PitchIndicator.Direction.Straight]);
        // Returning to a left-hander shows that the mirroring starts from the stored target for
        // each ball and doesn't build up.
        foreach (string hand in (string[])["Left", "Right", "Left"])
        {
            striker.SetProfile(new() { id = 7, battingStyle = hand });
            ground.Bowling.Ready();
            ground.Bowling.StartBowling();
            Assert.Equal(new Vector3(hand == "Left" ? 3 : -3, 0, 50), ground.Bowling.Pitch);
        }
    }

    [Fact]
    public void An_attack_ball_is_one_ball()
    {
        var ground = new BowlingGround();
        var plans = new HashSet<Plan>();
        for (int i = 0; i < 40; i++)
        {
            ground.Bowling.Ready();
            ground.Bowling.StartBowling();
            // From the second round on, this shows that the attack plan set at the end of the
            // round before is gone.
            Assert.Equal(Plan.ToughBall, ground.Bowling.bowlingDiffType);
            ground.Bowling.SetBowlingDiffType();
            plans.Add(ground.Bowling.bowlingDiffType);
        }
        // A balanced field counts as one for the off side.
        Assert.Equal([Plan.WicketBall_Bowled, Plan.WicketBall_OF_OffsideCatch], plans.Order());
    }

    [Fact]
    public void Only_the_first_good_ball_of_a_number_is_kept()
    {
        var ground = new BowlingGround();
        ground.Bowling.Ready();
        ground.Bowling.StartBowling();
        var first = ground.Bowling.Pitch;
        ground.Bowling.SetBallComplete(1, BallType.Wide, 0);
        ground.Bowling.SetBallComplete(1, BallType.GoodBall, 0);
        ground.Bowling.StartBowling();
        // This ball has the number of the good one before it, but a newly planned pitch, so
        // overwriting the entry would show in the pitch compared below.
        ground.Bowling.SetBallComplete(1, BallType.GoodBall, 2);
        Assert.Equal(first, Assert.Single(ground.Bowling.BallInfoList).Value.pitch);
    }

    [Fact]
    public void Nothing_that_was_planned_for_a_ball_reaches_into_the_next()
    {
        var ground = new BowlingGround();
        ground.Bowling.Ready();
        ground.Bowling.StartBowling();
        ground.Host.Advance(0.9f); // the run-up would begin in a moment
        ground.Bowling.Ready();
        // Long enough for a run-up that Ready failed to cancel to end in a moving ball.
        ground.Host.Advance(5);
        Assert.True(ground.Ball.IsStopped, "he bowls a ball that is over");
    }
}
