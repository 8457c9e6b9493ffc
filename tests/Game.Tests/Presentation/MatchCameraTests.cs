/*
 * Checks the cameras of a match: that the view of a delivery is steady, that the ball stays in the
 * picture, and that one camera gives way to another at the right time. Tests of play use a
 * FieldingGround and look at the picture in each frame through a condition given to PlayUntil,
 * which mostly returns false to keep the play going. Tests of the cameras alone use Open, a bare
 * scene with a ball and a CameraManager. Places in a picture are fractions of its width and
 * height, with Y growing downwards.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Tests.Presentation;

public class MatchCameraTests
{
    [Fact]
    public void The_view_of_a_delivery_never_jumps_and_ends_with_the_keeper_in_it()
    {
        using var ground = new FieldingGround();
        var camera = ground.Host.View.Camera;
        ground.AwaitBall();
        Assert.True(ground.PlayUntil(() => ground.Match.CurrentState == MatchManager.State.Ready, 30));
        ground.Wait(0.05f);
        var before = Batsman();
        ground.PlayUntil(
            () =>
            {
                var now = Batsman();
                // The limit is for one frame, a fiftieth of the picture: the view may drift
                // farther than that over the whole run-up, as long as it does so smoothly.
                Assert.InRange(Vector2.Distance(before, now), 0, 0.02f);
                before = now;
                return ground.Match.CurrentState == MatchManager.State.BallDelivered;
            },
            10
        );
        var keeper = ground.Men.Single(static man => man.IsKeeper);
        // A point 19 units above the keeper's feet must lie in the upper half of the picture.
        Assert.InRange(camera.Project(keeper.Position + Vector3.UnitY * 19, 16 / 9f).Y, 0, 0.5f);

        Vector2 Batsman() => camera.Project(FieldingGround.Bat, 16 / 9f).AsVector2();
    }

    [Fact]
    public void A_ball_is_in_the_picture_from_hand_to_bat_whoever_bowls_it()
    {
        using var ground = new FieldingGround(seed: 3, overs: 5);
        HashSet<BowlingType> seen = [];
        ground.PlayUntil(
            () =>
            {
                // until the bat may have met the ball
                if (ground.Match.CurrentState == MatchManager.State.BallDelivered && ground.Ball.Position.Z < 80)
                {
                    var spot = ground.Host.View.Camera.Project(ground.Ball.Position, 16 / 9f);
                    Assert.InRange(spot.X, 0.05f, 0.95f);
                    Assert.InRange(spot.Y, 0.02f, 0.95f);
                    // A type counts only after its ball has passed the checks above, so the last
                    // assert proves that at least three types were really looked at.
                    seen.Add(ground.Host.Scenes.Require<BowlingController>().GetBowlingType());
                }
                return false;
            },
            400
        );
        Assert.True(seen.Count > 2, string.Join(", ", seen));
    }

    [Fact]
    public void Whoever_bats_sees_the_ball_for_as_long_as_he_may_run()
    {
        const float frame = 1 / 60f;
        using var ground = new FieldingGround(seed: 3, isBeach: false);
        var (camera, pilot) = (ground.Host.View.Camera, ground.Host.Scenes.Require<AutoPilot>());
        // The seed is fixed, so the strokes below are the same in each run.
        var (run, chance) = (ground.Host.Scenes.Require<RunUI>(), new Random(3));
        var (offeredFrames, lostFrames) = (0, 0);
        var (lostSeconds, longestLost) = (0f, 0f);
        ground.PlayUntil(
            () =>
            {
                // The pilot may play along until the ball is delivered, then the test takes over
                // the bat. The check of PlaysToo lets the hand-over happen once for a ball, not in
                // each frame of its flight.
                if (ground.Match.CurrentState == MatchManager.State.Ready)
                    pilot.PlaysToo = true;
                else if (ground.Match.CurrentState == MatchManager.State.BallDelivered && pilot.PlaysToo)
                {
                    pilot.PlaysToo = false;
                    ground.Match.PlayerAutoPlay(false);
                }
                bool mayHit = ground.Batting is { IsPlayerFacing: true, IsBallComing: true };
                // HasPlayed keeps it to one stroke for a ball, and the stroke waits for perfect
                // timing.
                if (mayHit && !ground.Batting.GetStriker().Strokes.HasPlayed && ground.Batting.Drive.Timing == ActionTime.Perfect)
                {
                    // One stroke in four is lofted. The toggle has to be set before the shot is
                    // played.
                    ground.Host.Scenes.Require<LoftToggle>().IsOn = chance.Next(4) == 0;
                    ground.Batting.PlayShot(chance.Next(360));
                }
                if (run.OffersRun)
                    run.Run();
                // A ball out of sight matters only while a run is both on offer and worth running.
                bool isLost = run.IsShown && ground.Batting.Running.IsWorthRunning && !IsSeen(camera, ground.Ball.Position);
                if (run.IsShown)
                    offeredFrames++;
                if (isLost)
                    lostFrames++;
                // One frame with the ball in sight sets this back to zero, so longestLost holds
                // the longest unbroken gap and not the sum.
                lostSeconds = isLost ? lostSeconds + frame : 0;
                longestLost = MathF.Max(longestLost, lostSeconds);
                return false;
            },
            300
        );
        // Without enough offers the shares below would prove little.
        Assert.True(offeredFrames > 1000, $"He may run for {offeredFrames} frames only.");
        // Of 1200 offered frames fewer than 60 may lack the ball, and no gap may reach 0.4 s,
        // which is 24 frames.
        Assert.True(
            lostFrames < offeredFrames * 0.05f && longestLost < 0.4f,
            $"The ball is missing in {lostFrames} of {offeredFrames} frames, once for {longestLost:0.0} s."
        );
    }

    [Fact]
    public void The_runners_have_a_picture_in_one_place_with_both_wickets_while_they_run()
    {
        using var ground = new FieldingGround(showsScreens: true);
        ground.AwaitBall();
        var inset = Assert.Single(ground.Host.View.Insets);
        Assert.False(inset.Visible);
        ground.Hit(angle: 225, away: 400, seconds: 2);
        ground.Batting.Running.Run();
        ground.Wait(0.5f);
        // Taken half a second into the run; from here on the inset must neither move nor change
        // its size.
        var place = (inset.Corner, inset.Size);
        ground.PlayUntil(
            () =>
            {
                if (!ground.Batting.Running.IsUnderWay)
                    return true;
                Assert.Equal((true, place), (inset.Visible, (inset.Corner, inset.Size)));
                return false;
            },
            10
        );
        // The size is in fractions of the screen, so its shape has to be multiplied by that of the
        // screen: an inset of 0.3 by 0.3 is as wide for its height as the screen itself.
        float aspect = inset.Size.X / inset.Size.Y * Ui.Width / Ui.Height;
        // Points 8 units beyond both bowling creases and 19 above the ground, so that there is
        // room around the wickets.
        foreach (float end in new[] { -Creases.Bowling - 8, Creases.Bowling + 8 })
            Assert.True(inset.Camera.Project(new(0, 19, end), aspect) is { X: > 0 and < 1, Y: > 0 and < 1 });
        Assert.True(ground.PlayUntil(() => !inset.Visible, 1));
    }

    [Fact]
    public void A_close_view_within_the_delay_keeps_the_after_shot_camera_off()
    {
        var host = Open("CricBroadcastCamera");
        var cameras = host.Scenes.Find<CameraManager>()!;
        cameras.DelayEnableFielderCamera(0.2f);
        cameras.EnableUmpireCamera();
        // Half a second is well past the delay of 0.2 s, so the fielder camera would be on by now
        // if the umpire camera hadn't called it off.
        host.Advance(0.5f);
        Assert.True(cameras.UmpireCamera.Object.IsOn);
        Assert.False(cameras.FielderCamera.Object.IsOn);

        // The same delay with nothing in between: the close view stops only the request that was
        // waiting, not later ones.
        cameras.DelayEnableFielderCamera(0.2f);
        host.Advance(0.5f);
        Assert.True(cameras.FielderCamera.Object.IsOn);
        Assert.False(cameras.UmpireCamera.Object.IsOn);
    }

    [Fact]
    public void Each_view_has_its_map()
    {
        var cameras = Open("SpiderCamera").Scenes.Require<CameraManager>();
        // The map is right from the start, before any camera has been asked for.
        Assert.Equal(Radar.Fielders, cameras.Radar);
        cameras.EnableFielderCamera();
        Assert.Equal(Radar.Runners, cameras.Radar);
        cameras.EnableUmpireCamera();
        Assert.Equal(Radar.None, cameras.Radar);
    }

    [Theory]
    [InlineData(45)]
    [InlineData(90)]
    [InlineData(180)]
    [InlineData(270)]
    [InlineData(315)]
    public void The_broadcast_hands_a_shot_to_the_camera_of_its_side(float angle)
    {
        var host = Open("BroadCastCamera");
        var (ball, way) = (host.Scenes.Require<Ball>(), Vector3.Transform(Vector3.UnitZ, Turn.Yaw(angle)));
        ball.SetPosition(FieldingGround.Bat);
        host.Scenes.Require<CameraManager>().EnableFielderCamera();
        // 120 steps of 4 units and 0.01 s each: the ball travels for 1.2 s, and the camera gets a
        // frame after each step to follow it.
        for (float away = 0; away < 480; away += 4)
        {
            ball.SetPosition(FieldingGround.Bat + way * away);
            host.Frame(0.01f);
        }
        // The height is dropped, so only the direction in which the camera stands from the middle
        // of the field is compared with that of the shot.
        Assert.InRange(Turn.Between(way, host.View.Camera.Position with { Y = 0 }), -1, 1);
    }

    [Fact]
    public void The_body_camera_gives_back_the_speed_that_it_has_taken_and_no_other()
    {
        var host = Open("SpiderCamera");
        var (camera, man) = (host.Scenes.Require<CameraManager>().BodyCamera, host.Scenes.Add("fielder"));
        camera.SetPosition(man, Vector3.UnitZ, FielderBodyCamera.CamPosition.top, 65, isSlowMotion: true);
        Assert.Equal(0.3f, host.Time.Scale);
        // Long enough for the view to end and for the slow motion to be taken back.
        host.Advance(6);
        Assert.Equal(1.15f, host.Time.Scale);

        camera.Ready();
        camera.SetPosition(man, Vector3.UnitZ, FielderBodyCamera.CamPosition.back_close, 65);
        // Somebody else changes the speed during a view that has no slow motion. The camera must
        // go off without touching it.
        host.Time.Scale = 0.5f;
        host.Advance(6);
        Assert.Equal((0.5f, false), (host.Time.Scale, camera.Object.IsOn));
    }

    [Theory]
    [InlineData("SpiderCamera")]
    [InlineData("FollowSpiderCamera")]
    [InlineData("BroadCastCamera")]
    [InlineData("CricBroadcastCamera")]
    [InlineData("ProChaseCamera")]
    public void Every_style_keeps_a_shot_to_any_side_in_the_picture(string style)
    {
        using var ground = new FieldingGround(afterShotCamera: style);
        foreach (float angle in (float[])[20, 95, 170, 260, 340])
        {
            // The shots share one match, so the next one has to wait until a ball can be hit
            // again.
            ground.AwaitBall();
            ground.Hit(angle, away: 520, seconds: 2.6f);
            // The ball is followed from 1.2 s to 2.2 s after the hit, within the 2.6 s that the
            // shot is given.
            ground.Wait(1.2f);
            ground.PlayUntil(
                () =>
                {
                    var seen = ground.Host.View.Camera.Project(ground.Ball.Position, 16 / 9f);
                    Assert.True(IsSeen(ground.Host.View.Camera, ground.Ball.Position), $"{angle} degrees: the ball is at {seen}.");
                    return false;
                },
                1
            );
        }
    }

    /// <summary>
    /// Gives a host with one camera style and nothing of a match. The settings are written before
    /// the host is made, into a new folder for each call, so tests with different styles don't
    /// disturb each other. The frame of zero seconds runs the scene once without moving time on.
    /// </summary>
    static Host Open(string style)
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

    /// <summary>
    /// Leaves a margin of a hundredth at each edge. Z must be positive, because a place behind the
    /// camera can also give an X and a Y within the picture.
    /// </summary>
    static bool IsSeen(Camera camera, Vector3 place) =>
        camera.Project(place, 16 / 9f) is { X: > 0.01f and < 0.99f, Y: > 0.01f and < 0.99f, Z: > 0 };
}
