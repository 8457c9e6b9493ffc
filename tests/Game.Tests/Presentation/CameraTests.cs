using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Platform;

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
