/*
 * Watches how the fielders move and which motion they show, in matches played by a FieldingGround.
 * Most tests wait for a ball, hit it at a chosen angle, distance and time, and then poll the men
 * until the ball is held. Others let the match run by itself or report an event to it directly.
 * The checks use the state of the men, their positions and the name of the motion their Actor
 * plays.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Fielding;

/// <summary>How the men in the field carry themselves while the ball lives and just after.</summary>
public class FielderConductTests
{
    /// <summary>
    /// Motions of a man who still waits for the ball or handles it; none may be left once play has
    /// calmed down.
    /// </summary>
    static readonly string[] tense = ["ball_in_hand", "stumps_has_it", "left_stumps_has_it", "field_thrown", "field_await", "field_ready"];

    [Fact]
    public void Nobody_walks_through_anybody()
    {
        using var ground = new FieldingGround(seed: 5);
        // Everyone with an Actor, not only the fielders, so a man must keep clear of the others on
        // the ground too.
        var people = ground.Host.Scenes.Objects.Where(static thing => thing.Get<Actor>() != null).ToList();
        int balls = 0;
        var ball = ground.Match.Engine.InPlay;
        ground.PlayUntil(
            () =>
            {
                // A different object in play means a new delivery, so this counts balls for the
                // message and for the end of the run.
                if (ball != ground.Match.Engine.InPlay)
                    balls++;
                ball = ground.Match.Engine.InPlay;
                // Distances matter only from the moment the ball is bowled until it has ended;
                // between balls men may pass close by.
                if (ball is { WasBowled: true, HasEnded: false })
                    Assert.All(ground.Men, KeepsHisDistance);
                return balls > 30;
            },
            2000
        );

        void KeepsHisDistance(Fielder man)
        {
            foreach (var other in people)
                if (other != man.Object && other.IsAwake)
                    Assert.False(IsIn(man.Object, other), $"On ball {balls} the {man.Object.Name} stands in the {other.Name}.");
        }

        // 16 is the square of 4 units, which saves a root for every pair.
        static bool IsIn(SceneObject man, SceneObject other) => Vector3.DistanceSquared(man.Position, other.Position) < 16;
    }

    [Fact]
    public void A_chaser_sprints_upright_and_stoops_only_for_the_last_steps()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(200, away: 400, seconds: 2, canBeCaught: false);
        int upright = 0;
        int stooping = 0;
        Assert.True(ground.PlayUntil(Watch, 10));
        // The numbers count polls, not seconds: he must be seen upright at least 60 times and
        // stooping at most 40.
        Assert.InRange(upright, 60, 600);
        Assert.InRange(stooping, 0, 40);

        bool Watch()
        {
            // The speed above 30 leaves out a man who has only just set off or has nearly stopped.
            var chaser = ground.Men.FirstOrDefault(static man => man is { CurrentState: Fielder.State.MoveTowardsBall, Speed: > 30 });
            if (chaser?.Object.Require<Actor>().Motion.Current == "field_run_down")
                stooping++;
            else if (chaser != null)
                upright++;
            return ground.Ball.IsHolded;
        }
    }

    [Fact]
    public void When_the_ball_is_back_and_nobody_runs_everybody_straightens_up()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(110, away: 60, seconds: 0.3f);
        // A guarded end marks the man at the stumps, so the ball has come back and isn't just
        // picked up in the field.
        Assert.True(ground.PlayUntil(() => ground.Men.Any(static man => man is { HasBall: true, GuardedEnd: not null }), 12));
        // Leaves time for the motion of the catch to finish.
        ground.Wait(1.3f);
        Assert.DoesNotContain(ground.Men, static man => tense.Contains(man.Object.Require<Actor>().Motion.Current));
    }

    [Fact]
    public void A_bowler_whose_ball_is_on_the_pads_appeals_to_nobody_and_shows_that_it_was_close()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        // Reports the hit on the leg directly, so no delivery has to find the pads.
        ground.Match.BatsmanLegHitByBall(ground.Batting.GetStriker().Id, ground.Ball);
        var bowler = ground.Men.Single(static man => man.IsBowler).Object.Require<Actor>();
        Assert.True(ground.PlayUntil(() => bowler.Motion.Current is "sad_hands_on_head" or "sledge" or "sad_kick", 1));
    }

    /// <summary>
    /// The angles form two pairs mirrored about 180, 100 with 260 and 120 with 240, so both sides
    /// are tried.
    /// </summary>
    [Theory]
    [InlineData(100)]
    [InlineData(120)]
    [InlineData(240)]
    [InlineData(260)]
    public void The_bowler_leaves_a_soft_ball_to_the_side_to_the_men_there(float angle)
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(angle, away: 40, seconds: 0.35f);
        ground.Batting.Running.Run();
        Assert.True(ground.PlayUntil(() => ground.Ball.IsHolded, 8));
        // Single also fails if nobody, or more than one man, has the ball.
        Assert.False(ground.Men.Single(static man => man.HasBall).IsBowler);
    }

    [Fact]
    public void A_ball_is_saved_though_the_arm_that_has_it_is_over_the_rope()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(90, away: 100, seconds: 0.5f, canBeCaught: false);
        // The ball must be held before it is moved: two units beyond the half width, it may not
        // count as a boundary while in a hand.
        ground.Ball.Hold();
        ground.Ball.Follow(new(Boundary.HalfWidth + 2, 10, 0));
        ground.Wait(0.2f);
        Assert.DoesNotContain(MatchManager.State.Boundary, ground.Match.States);
    }

    [Fact]
    public void Who_takes_a_throw_leaves_the_pitch_before_the_stumps_free()
    {
        using var ground = new FieldingGround(seed: 2);
        foreach (float angle in new[] { 60, 110, 235, 290 })
        {
            ground.AwaitBall();
            ground.Hit(angle, away: 290, seconds: 3.2f, canBeCaught: false);
            // First the ball has to leave the thrower's hand; otherwise the next wait would end at
            // once with the man who picked it up.
            Assert.True(ground.PlayUntil(() => ground.Ball.Thrower == PlayerType.Fielder && !ground.Ball.IsHolded, 10));
            Assert.True(ground.PlayUntil(() => ground.Ball.IsHolded, 5));
            var taker = ground.Men.Single(static man => man.HasBall);
            // The absolute value serves both ends. He may stand at most 3 units in front of the
            // bowling crease and 20 behind it.
            Assert.InRange(MathF.Abs(taker.Position.Z), Creases.Bowling - 3, Creases.Bowling + 20);
        }
    }
}
