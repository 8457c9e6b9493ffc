/*
 * Plays real matches in a FieldingGround and checks how the fielders chase, catch, drop and throw.
 * A test lets AwaitBall run the game until a delivery nears the striker, replaces its flight
 * through Hit or HitAt, and steps frames with PlayUntil until the outcome shows or the seconds run
 * out. Balls within one test share a match, so the score carries over and AwaitBall must come
 * before each hit. Angles are degrees seen from the bat, with 0 towards positive Z and 90 towards
 * positive X.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Fielding;

public class FieldersChaseTests
{
    [Fact]
    public void Wherever_a_ball_goes_somebody_picks_it_up_or_it_crosses_the_rope()
    {
        using var ground = new FieldingGround();
        (float Away, float Seconds)[] shots = [(20, 0.3f), (60, 0.3f), (90, 0.3f), (120, 0.32f), (160, 0.34f), (430, 2), (545, 3.5f)];
        // Forty-two balls take each of the 7 shots 6 times, and the step of 103 degrees gives them
        // all different directions: ball 4 goes to 412 % 360 = 52 degrees.
        for (int i = 0; i < 42; i++)
        {
            var (away, seconds) = shots[i % shots.Length];
            float angle = i * 103 % 360;
            ground.AwaitBall();
            ground.Hit(angle, away, seconds);
            Assert.True(
                ground.PlayUntil(
                    () =>
                        ground.Ball.IsHolded
                        || ground.Match.States.Contains(MatchManager.State.Boundary)
                        || ground.Match.States.Contains(MatchManager.State.Sixer)
                        || ground.Match.States.Contains(MatchManager.State.StumpHit),
                    12
                ),
                $"A ball hit to {angle} degrees, {away} units in {seconds} s, lies at {ground.Ball.Position}."
            );
        }
    }

    [Theory]
    [InlineData(103, 60, 0.3f)]
    [InlineData(206, 90, 0.3f)]
    [InlineData(110, 60, 0.3f)]
    [InlineData(164, 230, 0.6f)]
    public void A_ball_on_the_grass_comes_into_the_hand_that_reaches_for_it(float angle, float away, float seconds)
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(angle, away, seconds);
        Assert.True(ground.PlayUntil(() => ground.Ball.IsHolded, 8));
        var hands = ground.Men.Single(static man => man.HasBall).Object.Require<Actor>();
        float beside = new[] { Bone.LeftHand, Bone.RightHand }.Min(hand => Vector3.Distance(hands.BallIn(hand), ground.Ball.Position));
        Assert.InRange(beside, 0, 2);
    }

    [Fact]
    public void A_high_ball_that_comes_down_near_a_man_is_caught()
    {
        using var ground = new FieldingGround();
        int caught = 0;
        for (int i = 0; i < 8; i++)
        {
            ground.AwaitBall();
            var toMan = ground.Men.First(static fielder => !fielder.IsInField).Position - FieldingGround.Bat;
            // The eight balls come down about 60 units short of the man and fan from 4 degrees on
            // one side of him to 3 on the other.
            ground.Hit(Turn.YawOf(toMan) + i - 4, toMan.Length() - 60, seconds: 4);
            // Hit sets the pitch count to 0, so a count still at 0 when the ball is held means
            // that it has not bounced.
            if (ground.PlayUntil(() => ground.Ball.IsHolded, 8) && ground.Ball.GroundPitchCount == 0)
                caught++;
        }
        Assert.InRange(caught, 7, 8);
    }

    [Fact]
    public void Batsmen_are_not_asked_to_run_while_a_six_flies()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(angle: 90, away: 800, seconds: 3);
        // This passes as soon as a frame finds the run not worth it, which must happen in the
        // first half second of a flight of three.
        Assert.True(ground.PlayUntil(() => !ground.Batting.Running.IsWorthRunning, 0.5f));

        ground.AwaitBall();
        var man = ground.Men.First(static fielder => !fielder.IsInField);
        ground.HitAt(man, Vector3.Distance(man.Position, FieldingGround.Bat) - 20, seconds: 4);
        // Here the wait has to run out: the run stays worth it in each frame of the first 2
        // seconds, though the ball is 4 in the air.
        Assert.False(ground.PlayUntil(() => !ground.Batting.Running.IsWorthRunning, 2));
    }

    [Fact]
    public void A_catch_is_dropped_now_and_then_and_the_ball_stays_in_play()
    {
        using var ground = new FieldingGround(difficulty: GameData.DIFF_EASY);
        for (int i = 0; i < 60; i++)
        {
            ground.AwaitBall();
            var man = ground.Men.First(static fielder => !fielder.IsInField);
            ground.HitAt(man, Vector3.Distance(man.Position, FieldingGround.Bat) - 20, seconds: 4);
            // Only a drop gets past this line: a held ball or a timeout moves on to the next of up
            // to 60 balls.
            if (!ground.PlayUntil(() => ground.Ball.IsHolded || man.CurrentState == Fielder.State.Recovering, 8) || ground.Ball.IsHolded)
                continue;

            int wickets = ground.Match.GetScoreController().Wickets;
            Assert.True(ground.PlayUntil(() => ground.Ball.IsHolded, 5), "Nobody picks up the dropped ball.");
            // Waiting for the next delivery lets the match settle this ball, so a wicket given for
            // the drop would be in the count by then.
            ground.AwaitBall();
            Assert.Equal(wickets, ground.Match.GetScoreController().Wickets);
            return;
        }
        Assert.Fail("Nobody ever drops a catch.");
    }

    [Fact]
    public void The_ring_walks_in_with_the_bowler_and_the_slips_stay_down()
    {
        using var ground = new FieldingGround();
        ground.PlayUntil(() => ground.Match.CurrentGameStatus == MatchManager.GameStatus.GameStarted, 30);
        var men = ground.Men.Where(static man => !man.IsBowler && !man.IsKeeper).ToDictionary(man => man, Away);
        ground.AwaitBall();
        foreach (var (man, awayBefore) in men)
        {
            bool isSlip = awayBefore < 170;
            // A positive difference means that the man has come nearer. One who began 200 units
            // away must now be between 175 and 190, while one who began at 100 must still be at
            // 100.
            Assert.InRange(awayBefore - Away(man), isSlip ? 0 : 10, isSlip ? 0 : 25);
        }

        static float Away(Fielder man) => Vector3.Distance(man.Position, new(0, 0, Creases.Popping));
    }

    [Theory]
    [InlineData(-8)]
    [InlineData(8)]
    public void The_in_fielder_nearest_to_the_line_goes_first_and_throws_at_once(float aside)
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        var ring = ground.Men.Where(static man => man is { IsInField: true, IsBowler: false, IsKeeper: false });
        var cover = ring.MinBy(static man => Vector3.Distance(man.Position, new(-200, 0, -60)))!;
        ground.Hit(Turn.YawOf(cover.Position - FieldingGround.Bat) + aside, away: 60, seconds: 0.35f);
        ground.Batting.Running.Run();
        Assert.True(ground.PlayUntil(() => ground.Ball.IsHolded, 5));
        Assert.True(cover.HasBall);
        Assert.True(ground.PlayUntil(() => ground.Ball.Thrower == PlayerType.Fielder, 1.3f));
    }

    [Fact]
    public void A_four_is_chased_to_the_rope_and_ends_at_the_boards()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        // The sine of 180 degrees is 0 and its cosine -1, so the ball runs from Z 82 straight to Z
        // -438.
        ground.Hit(180, away: 520, seconds: 1.3f);
        ground.Men.Single(static man => man.IsBowler).Object.Position += Vector3.UnitX * 40; // out of its way
        Assert.True(ground.PlayUntil(() => ground.Match.States.Contains(MatchManager.State.Boundary), 6));
        // Bowler and keeper count as 0, so it must be one of the others who is still moving when
        // the boundary is given.
        Assert.NotEqual(0, ground.Men.Max(static man => man.IsBowler || man.IsKeeper ? 0 : man.Speed));
        ground.Wait(2.5f);
        Assert.False(Boundary.IsOut(ground.Ball.Position, margin: -50), $"The ball has run on to {ground.Ball.Position}.");
        Assert.All(ground.Men, man => Assert.False(Boundary.IsOut(man.Position, margin: -10)));
    }
}
