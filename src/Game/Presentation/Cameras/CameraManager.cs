using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Presentation;

/// <summary>Owns the cameras of a match: switching to one view switches every other off.</summary>
public sealed class CameraManager : Component, ICameraManager
{
    static readonly Vector3 strikerStumps = new(0, 4, 100.75f),
        bowlerStumps = new(0, 4, -100.75f),
        pitch = new(0, 2, 0);

    MatchCamera[] views = [];
    DelayedCall? delayedSwitch;
    Ball? ball;

    /// <summary>The camera whose view was last recorded; screens that fly away from it start here.</summary>
    public MatchCamera? CurrentActiveCamera { get; private set; }

    public BowlerCamera BowlerCamera { get; private set; } = null!;
    public StumpsHitCamera StumpsHitCamera { get; private set; } = null!;
    public FielderCameraController FielderCamera { get; private set; } = null!;
    public UmpireCamera UmpireCamera { get; private set; } = null!;
    public FielderBodyCamera BodyCamera { get; private set; } = null!;
    public FieldingProfileCamera FieldingProfileCamera { get; private set; } = null!;

    public FielderCameraController.CameraType AfterShotCamera => FielderCamera.Type;

    public bool IsAITeamBatting() => Host.Scenes.Find<MatchManager>()?.IsAITeamBatting() ?? false;

    /// <summary>Adds the manager with all its cameras to a scene.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var cameras = scene.Add("cameras");
        cameras.Add<CameraManager>(manager =>
        {
            manager.BowlerCamera = Camera<BowlerCamera>(cameras);
            manager.StumpsHitCamera = Camera<StumpsHitCamera>(cameras);
            manager.FielderCamera = Camera<FielderCameraController>(cameras);
            manager.UmpireCamera = Camera<UmpireCamera>(cameras);
            manager.FieldingProfileCamera = Camera<FieldingProfileCamera>(cameras);
            manager.BodyCamera = Camera<FielderBodyCamera>(cameras);
            // The last one that is on is seen.
            manager.views =
            [
                manager.BowlerCamera,
                manager.StumpsHitCamera,
                manager.FielderCamera,
                manager.UmpireCamera,
                manager.FieldingProfileCamera,
                manager.BodyCamera,
            ];
        });
    }

    static T Camera<T>(SceneObject cameras)
        where T : MatchCamera, new()
    {
        var holder = cameras.AddChild(typeof(T).Name);
        holder.IsOn = false;
        return holder.Add<T>();
    }

    protected override void OnStart()
    {
        ball = Host.Scenes.Find<Ball>();
        EnableBowlerCamera();
    }

    public void EnableBowlerCamera()
    {
        SwitchTo(BowlerCamera);
        CurrentActiveCamera = BowlerCamera;
    }

    public void EnableFielderCamera()
    {
        SwitchTo(FielderCamera);
        if (ball == null)
            return;
        FielderCamera.TrackBall(ball);
        ball.EnableBallIndicator(true);
    }

    public void EnableUmpireCamera() => EnableClose(UmpireCamera);

    public void EnableFieldingProfileCamera() => EnableClose(FieldingProfileCamera);

    public void EnableStumpsHitCamera(Vector3 target)
    {
        EnableClose(StumpsHitCamera);
        StumpsHitCamera.LookAt(StumpsHitCamera.Position, target, 30);
    }

    /// <summary>A broken wicket from near, from the side where no batsman stands before it.</summary>
    public void ShowWicket(StumpController.StumpLocation end)
    {
        var stumps = end == StumpController.StumpLocation.Upper ? strikerStumps : bowlerStumps;
        float offSide = Host.Scenes.Find<MatchManager>()?.GetStriker().IsLeftHand == true ? 1 : -1;
        EnableClose(StumpsHitCamera);
        StumpsHitCamera.LookAt(new(offSide * 62, 15, stumps.Z * 0.66f), stumps + Vector3.UnitY * 3, 27);
    }

    /// <summary>Goes along with a man, a little to the side of the way that he faces.</summary>
    /// <param name="facing">What he is turning to, if he is.</param>
    public void ShowMan(SceneObject man, float fov, Vector3? facing = null)
    {
        float yaw = Turn.YawOf(facing - man.Position ?? man.Place.Forward);
        EnableClose(StumpsHitCamera);
        StumpsHitCamera.GoAlong(man, Vector3.Transform(new Vector3(0, 15, 52), Turn.Yaw(yaw + 32)), fov);
    }

    public void DelayEnableFielderCamera(float delay)
    {
        CancelDelayEnableCameras();
        delayedSwitch = After(delay, EnableFielderCamera);
    }

    public void CancelDelayEnableCameras() => delayedSwitch?.Cancel();

    public void BallReachedBoundary() => FielderCamera.BallReachedBoundary();

    public void BallHitStump(StumpController.StumpLocation end) =>
        FielderCamera.BallHitStump(end == StumpController.StumpLocation.Upper ? strikerStumps : bowlerStumps);

    public void FocusRainCover()
    {
        EnableClose(StumpsHitCamera);
        StumpsHitCamera.LookAt(new(-260, 90, -320), pitch, 34);
    }

    /// <summary>Close views hide the marker of the ball.</summary>
    void EnableClose(MatchCamera camera)
    {
        SwitchTo(camera);
        ball?.EnableBallIndicator(false);
        CurrentActiveCamera = camera;
    }

    void SwitchTo(MatchCamera camera)
    {
        CancelDelayEnableCameras();
        foreach (var view in views)
            if (view != camera)
                view.Enable(false);
        camera.Enable(true);
    }

    protected override void OnLateStep()
    {
        foreach (var view in views)
            if (view.Object.IsOn)
                view.Aim(Host.View.Camera);
    }
}
