/*
 * Follows the ball after it has been fielded: who covers the wickets, where the throw arrives,
 * when the ball goes dead, and what that means for the batsmen and the camera. Hit resets the
 * striker's AI, so a test that needs a run starts it with Run. It then waits with PlayUntil for a
 * man to have the ball or for the thrower to be a fielder, and measures from that frame on.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Presentation.Cameras;

namespace Zorvanta.Game.Tests.Fielding;

public class ReturnTests
{
    [Theory]
    [InlineData(60)]
    [InlineData(110)]
    [InlineData(140)]
    [InlineData(235)]
    [InlineData(290)]
    public void A_return_comes_to_a_man_at_the_nearer_wicket_with_another_behind_him(float angle)
    {
        using var ground = new FieldingGround(seed: 2);
        ground.AwaitBall();
        ground.Hit(angle, away: 290, seconds: 3.2f, canBeCaught: false); // too slow for the rope, whatever the field
        ground.Batting.Running.Run();
        Assert.True(ground.PlayUntil(() => ground.Ball.Thrower == PlayerType.Fielder, 10));
        var from = ground.Ball.Position;
        // The nearer wicket lies on the ball's side of the pitch, so its Z takes the sign of the
        // ball's: a throw from Z -50 gives -Creases.Bowling.
        var stumps = new Vector3(0, 0, MathF.CopySign(Creases.Bowling, from.Z));
        Assert.True(ground.PlayUntil(() => ground.Ball.IsHolded, 5));
        Assert.InRange(Vector3.Distance(ground.Men.Single(static man => man.HasBall).Position, stumps), 3, 25);

        var line = Vector3.Normalize((stumps - from) with { Y = 0 });
        Assert.Contains(ground.Men, man =>
        {
            var beyondStumps = man.Position - stumps;
            // The length is tested first, so no vector of length 0 is normalized. A dot product
            // above 0.9 puts the man within about 26 degrees of the throw's line, past the stumps.
            return beyondStumps.Length() is > 40 and < 150 && Vector3.Dot(Vector3.Normalize(beyondStumps), line) > 0.9f;
        });
    }

    [Fact]
    public void A_ball_stays_in_the_fingers_of_whoever_has_it_while_he_runs_and_turns()
    {
        using var ground = new FieldingGround();
        float farthest = 0;
        int frames = 0;
        for (int i = 0; i < 4; i++)
        {
            ground.AwaitBall();
            ground.Hit(140 + 50 * i, away: 180, seconds: 1.6f, canBeCaught: false);
            ground.Batting.Running.Run();
            double taken = double.MaxValue;
            // The condition is a probe that always returns false, so it measures frame by frame
            // for the full 5 seconds.
            ground.PlayUntil(
                () =>
                {
                    var man = ground.Men.FirstOrDefault(static man => man.HasBall)?.Object.Require<Actor>();
                    // Keeps the time at which somebody first had the ball and forgets it when
                    // nobody has, so the 0.2 seconds of grace below start again after the ball has
                    // been loose.
                    taken = man == null ? double.MaxValue : Math.Min(taken, ground.Host.Time.Now);
                    if (man?.Motion.BallHand is not { } hand || ground.Host.Time.Now < taken + 0.2f)
                        return false;
                    frames++;
                    farthest = MathF.Max(farthest, Vector3.Distance(ground.Ball.Position, man.BallIn(hand)));
                    return false;
                },
                5
            );
        }
        // Without this count the test would pass if no frame had been measured, as farthest would
        // stay 0.
        Assert.True(frames > 60);
        Assert.InRange(farthest, 0, 0.1f);
    }

    [Theory]
    [InlineData(15)]
    [InlineData(22)]
    [InlineData(30)]
    public void A_ball_that_the_keeper_has_fetched_is_soon_dead_when_the_run_ends_as_he_throws(float toRun)
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(330, away: 70, seconds: 1.8f, canBeCaught: false);
        ground.Batting.Running.Run();
        Assert.True(ground.PlayUntil(() => ground.Men.Any(static man => man is { IsKeeper: true, HasBall: true }), 5));
        foreach (var end in new[] { StumpLocation.Upper, StumpLocation.Lower })
        {
            var batsman = ground.Batting.Running.GetBatsman(end).Object;
            // Puts both men toRun units short of the popping crease at their ends, with positive Z
            // at the upper end, so the length of the last stretch decides when the run ends.
            batsman.Position = batsman.Position with { Z = (end == StumpLocation.Upper ? 1 : -1) * (Creases.Popping - toRun) };
        }
        Assert.True(ground.PlayUntil(() => !ground.Batting.IsRunUnderWay, 2));
        double home = ground.Host.Time.Now;
        // The result can go unchecked: if the ball stayed open, the 10 seconds would exceed the
        // 2.5 allowed below.
        ground.PlayUntil(() => !ground.Match.Engine.DeadBalls.IsBallOpen, 10);
        Assert.InRange(ground.Host.Time.Now - home, 0, 2.5);
    }

    [Fact]
    public void When_the_bowler_fields_another_man_takes_his_wicket()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(195, away: 32, seconds: 0.4f);
        ground.Batting.Running.Run();
        Assert.True(ground.PlayUntil(() => ground.Men.Any(static man => man is { IsBowler: true, HasBall: true }), 5));
        // Exactly one man besides the bowler may be set to guard the lower end, as Assert.Single
        // fails on none and on two.
        var cover = Assert.Single(ground.Men, static man => man is { IsBowler: false, GuardedEnd: StumpLocation.Lower });
        Assert.True(ground.PlayUntil(() => Vector3.Distance(cover.Position, new(0, 0, -Creases.Bowling)) < 15, 2.5f));
    }

    [Fact]
    public void Who_sets_off_when_the_ring_has_the_ball_is_run_out()
    {
        using var ground = new FieldingGround();
        var score = ground.Match.GetScoreController();
        for (int i = 0; i < 5; i++)
        {
            ground.AwaitBall();
            var cover = ground.ManNear(-150, -60);
            ground.HitAt(cover, away: 110, seconds: 0.35f);
            Assert.True(ground.PlayUntil(() => ground.Ball.IsHolded, 4));
            // The run starts only once the ball is in hand, which leaves the batsmen too late.
            ground.Batting.Running.Run();
        }
        // The fifth ball has to be settled before its wicket is on the card.
        ground.AwaitBall();
        Assert.InRange(
            score.GetScore().GetBatsmenScore().Values.Count(static card => card.wicketBy.StartsWith("RUNOUT", StringComparison.Ordinal)),
            4,
            5
        );
    }

    [Fact]
    public void A_striker_who_has_stepped_out_goes_back_before_the_ball_does()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(250, away: 40, seconds: 0.35f);
        var striker = ground.Batting.GetStriker();
        striker.Strokes.PlayShot(PlayType.None, 0);
        striker.Object.Position -= Vector3.UnitZ * 14;
        striker.Object.Get<Actor>()!.Act("bat_watch");
        ground.Wait(0.1f);
        // Makes sure that he really stands out of his ground, or the wicket count below would
        // prove nothing.
        Assert.False(ground.Batting.BatsmanInsideCrease(StumpLocation.Upper));
        Assert.True(ground.PlayUntil(() => ground.Match.CurrentState == MatchManager.State.Ready, 12));
        Assert.Equal(0, ground.Match.GetScoreController().Wickets);
    }

    [Fact]
    public void Some_long_throws_are_seen_from_behind_the_thrower_for_a_moment()
    {
        using var ground = new FieldingGround();
        var camera = ground.Host.Scenes.Find<CameraManager>()!.BodyCamera;
        int seen = 0;
        for (int i = 0; i < 10; i++)
        {
            ground.AwaitBall();
            var man = ground.Men.First(static fielder => !fielder.IsInField);
            ground.HitAt(man, away: 420, seconds: 2, canBeCaught: false);
            if (!ground.PlayUntil(() => ground.Ball.Thrower == PlayerType.Fielder, 10) || !camera.Object.IsOn)
                continue;
            seen++;
            Assert.InRange(Vector3.Distance(ground.Host.View.Camera.Position, man.Position), 25, 40);
            Assert.True(ground.PlayUntil(() => !camera.Object.IsOn, 1.5f));
        }
        // Of the ten balls at least one must show the view from behind and at least one must not.
        Assert.InRange(seen, 1, 9);
    }
}
