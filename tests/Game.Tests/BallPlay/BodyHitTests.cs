/*
 * Fires a ball straight at one of the striker's joints and checks that his body stops it. The
 * batting side is readied and started first, so that the joint's position is that of a batsman in
 * his stance.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.BallPlay;

public class BodyHitTests
{
    [Theory]
    [InlineData(Bone.LeftShin, 0)]
    [InlineData(Bone.LeftShin, 1.8f)] // the thigh
    [InlineData(Bone.Head, 0.4f)]
    public void A_fast_ball_at_the_batsman_drops_back_from_him_and_offers_no_run(Bone struck, float higher)
    {
        var ground = new BowlingGround();
        var (host, ball) = (ground.Host, ground.Ball);
        var batting = host.Scenes.Find<BattingController>()!;
        batting.SetControlType(ControlType.Manual);
        batting.Ready();
        batting.StartBatting();
        host.Advance(0.5f);

        var aim = batting.GetStriker().Body.Joint(struck) + new Vector3(0, higher, 0);
        batting.BallDelivered(ball, noball: false);
        // Running is allowed before the hit, so RunUI staying hidden at the end is the work of the
        // blow and not of a switched-off run.
        batting.EnableRun(true);
        ball.SetPosition(aim - new Vector3(0, 0, 30));
        // The ball covers 40 units in 0.14 seconds, about 286 a second, and its goal lies 10 units
        // behind the joint, so it would pass through him if the body didn't stop it.
        ball.SetDestination(aim + new Vector3(0, 0, 10), 0.14f); // 28 metres a second
        ball.Throw(PlayerType.Bowler);
        host.Advance(0.5f);
        Assert.True(Vector3.Distance(batting.BallImpactPoint, aim) < 4, $"struck at {batting.BallImpactPoint}, aimed at {aim}");
        Assert.True(ball.Position.Z < aim.Z, $"went through him to {ball.Position}");
        Assert.False(host.Scenes.Find<RunUI>()!.IsShown);
    }
}
