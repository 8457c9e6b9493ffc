using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Platform;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Presentation;

public class CameraTests
{
    static Host Play(string style)
    {
        var folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;
        File.WriteAllText(Path.Combine(folder, "settings.json"), $$"""{ "afterShotCamera": "{{style}}" }""");
        var host = new Host(new() { DataPath = folder });
        host.Scenes.Register(new("Test", scene =>
            {
                scene.Add("ball").Add<Ball>();
                CameraManager.AddTo(scene);
            }));
        host.Scenes.Load("Test");
        host.Frame(0);
        return host;
    }

    [Fact]
    public void The_view_of_a_delivery_never_jumps_and_ends_with_the_keeper_in_it()
    {
        using var ground = new FieldingGround();
        var eye = ground.Host.View.Camera;
        ground.AwaitBall();
        Assert.True(ground.PlayUntil(() => ground.Match.CurrentState == MatchManager.State.Ready, 30));
        ground.PlayUntil(static () => false, 0.05f);
        var before = Umpire();
        ground.PlayUntil(
            () =>
            {
                Assert.InRange(Vector2.Distance(before, before = Umpire()), 0, 0.01f);
                return ground.Match.CurrentState == MatchManager.State.BallDelivered;
            },
            10
        );
        var keeper = ground.Men.Single(static man => man.IsKeeper);
        Assert.InRange(eye.Project(keeper.Position + Vector3.UnitY * 19, 16 / 9f).Y, 0, 0.5f);

        Vector2 Umpire() => eye.Project(new(0, 0, -128), 16 / 9f).AsVector2();
    }

    [Fact]
    public void After_a_six_the_camera_comes_back_to_the_batsman()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(150, away: 820, seconds: 3.5f);
        Assert.True(ground.PlayUntil(() => ground.Match.States.Contains(MatchManager.State.Sixer), 6));
        ground.PlayUntil(static () => false, 1.3f);
        var seen = ground.Host.View.Camera.Project(ground.Batting.GetStriker().Body.Joint(Bone.Chest), 16 / 9f);
        Assert.True(seen is { X: > 0.3f and < 0.7f, Y: > 0.2f and < 0.7f, Z: > 0 and < 80 }, $"He is at {seen}.");
    }

    [Fact]
    public void A_close_view_within_the_delay_keeps_the_after_shot_camera_off()
    {
        var host = Play("CricBroadcastCamera");
        var cameras = host.Scenes.Find<CameraManager>()!;
        cameras.DelayEnableFielderCamera(0.2f);
        cameras.EnableUmpireCamera();
        host.Advance(0.5f);
        Assert.True(cameras.UmpireCamera.Object.IsOn);
        Assert.False(cameras.FielderCamera.Object.IsOn);

        cameras.DelayEnableFielderCamera(0.2f);
        host.Advance(0.5f);
        Assert.True(cameras.FielderCamera.Object.IsOn);
        Assert.False(cameras.UmpireCamera.Object.IsOn);
    }

    [Theory]
    [InlineData("SpiderCamera")]
    [InlineData("FollowSpiderCamera")]
    [InlineData("BroadCastCamera")]
    [InlineData("CricBroadcastCamera")]
    [InlineData("ProChaseCamera")]
    public void Every_style_keeps_a_shot_to_any_side_in_the_picture(string style)
    {
        foreach (float angle in (float[])[20, 95, 170, 260, 340])
        {
            var host = Play(style);
            var ball = host.Scenes.Find<Ball>()!;
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            ball.SetPosition(new(0, 6, 90));
            ball.SetDestination(new(550 * sin, 0, 90 + 500 * cos), 2.6f);
            ball.Reset();
            ball.Throw(PlayerType.Batsman);
            host.Scenes.Find<CameraManager>()!.EnableFielderCamera();
            host.Advance(1.2f);
            for (int i = 0; i < 60; i++)
            {
                host.Frame(1 / 60f);
                var seen = host.View.Camera.Project(ball.Position, 16 / 9f);
                Assert.True(seen is { X: > 0.02f and < 0.98f, Y: > 0.02f and < 0.98f, Z: > 0 }, $"{angle} degrees: the ball is at {seen}");
            }
        }
    }
}
