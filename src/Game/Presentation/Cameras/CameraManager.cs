using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using CameraType = Zorvanta.Game.Presentation.Cameras.FielderCameraController.CameraType;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Decides which live view of a match is shown when: the delivery, the ball after a hit, a long throw, a broken wicket or an appeal, and
/// the umpire's signal. The order is the same whoever bats, bowls or only watches. Cut scenes, reviews and replays come in between.
/// </summary>
sealed class CameraManager : Component, ICameraManager, IDeliveryCamera, IFieldingCameras, IReviewCameras
{
    const float APPEAL_CAMERA_FOV = 40;
    const float WicketFov = 30;
    const float UmpireFov = 10;
    const float ThrowFov = 65;
    const float HitterFov = 26;

    // From the moment at which the ball crosses the rope until the batsman who hit it is shown.
    const float SecondsToHitter = 1.1f;

    // How far beside the line of his chest the camera then stands.
    const float DegreesBesideHitter = 18;

    static readonly Vector3 strikerStumps = new(0, 4, Creases.Bowling);
    static readonly Vector3 bowlerStumps = new(0, 4, -Creases.Bowling);
    static readonly Vector3 appealCameraPosition = new(46, 16, -150);
    static readonly Vector3 tower = new(0, 106, -667);
    static readonly Vector3 gantry = new(0, 70, -420);

    // In the order of their drawing: of all that are on, the last one is seen.
    MatchCamera[] all = [];
    DelayedCall? delayedSwitch;
    Ball? ball;
    RelayCamera reviewCamera = null!;
    RelayCamera replayCamera = null!;
    FocusPuller focus = null!;

    /// <summary>
    /// The camera from which the field-setting screen flies up. It is never the one that follows a ball after a hit.
    /// </summary>
    public MatchCamera? CurrentActiveCamera { get; private set; }

    public BowlerCamera BowlerCamera { get; private set; } = null!;
    public StumpsHitCamera StumpsHitCamera { get; private set; } = null!;
    public FielderCameraController FielderCamera { get; private set; } = null!;
    public UmpireCamera UmpireCamera { get; private set; } = null!;
    public CutSceneCamera CutSceneCamera { get; private set; } = null!;
    public FielderBodyCamera BodyCamera { get; private set; } = null!;
    public FieldingProfileCamera FieldingProfileCamera { get; private set; } = null!;

    /// <summary>The style in which the ball is followed after a hit. The build's setting "afterShotCamera" chooses it.</summary>
    public CameraType AfterShotCamera =>
        Enum.TryParse(Host.Settings.Text("afterShotCamera"), out CameraType chosen) ? chosen : CameraType.BroadCastCamera;

    public Radar Radar
    {
        get
        {
            if (BowlerCamera.Object.IsOn)
                return Radar.Fielders;
            if (!FielderCamera.Object.IsOn)
                return Radar.None;
            return FielderCamera.HasTakenOver ? Radar.Runners : Radar.Fielders;
        }
    }

    public bool IsAITeamBatting() => Host.Scenes.Find<IMatchConditions>()?.PlayerTeam == Team.Bowling;

    public bool ReversesSwipes => BowlerCamera.ReversesSwipes;

    public bool ShowsPlay => !CutSceneCamera.Object.IsOn;

    public static void AddTo(SceneDirector scene)
    {
        var cameras = scene.Add("cameras");
        cameras.Add<CameraManager>(manager =>
        {
            manager.BowlerCamera = Camera<BowlerCamera>(cameras);
            manager.StumpsHitCamera = Camera<StumpsHitCamera>(cameras);
            manager.FielderCamera = Camera<FielderCameraController>(cameras);
            manager.FielderCamera.Style = AfterShotStyleOf(manager.AfterShotCamera, manager.FielderCamera);
            manager.UmpireCamera = Camera<UmpireCamera>(cameras);
            manager.FieldingProfileCamera = Camera<FieldingProfileCamera>(cameras);
            manager.CutSceneCamera = Camera<CutSceneCamera>(cameras);
            manager.BodyCamera = Camera<FielderBodyCamera>(cameras);
            manager.reviewCamera = Camera<RelayCamera>(cameras);
            manager.replayCamera = Camera<RelayCamera>(cameras);
            manager.all =
            [
                manager.BowlerCamera,
                manager.StumpsHitCamera,
                manager.FielderCamera,
                manager.UmpireCamera,
                manager.FieldingProfileCamera,
                manager.CutSceneCamera,
                manager.BodyCamera,
                manager.reviewCamera,
                manager.replayCamera,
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
        focus = new(Host.View);
        ball = Host.Scenes.Find<Ball>();
        EnableBowlerCamera();
    }

    // 1. The delivery, from the moment at which the ball is set up.

    public void EnableBowlerCamera()
    {
        SwitchTo(BowlerCamera);
        CurrentActiveCamera = BowlerCamera;
    }

    public void FocusPitchTargetSelection() => BowlerCamera.FocusPitchTargetSelection();

    public void PlayBowlingAnimation(BowlingType type, BowlingSide side, Actor runner) => BowlerCamera.PlayBowlingAnimation(runner);

    // 2. After a hit, or when the ball has gone by, the fielder camera follows the ball until it is dead.

    static AfterShotStyle AfterShotStyleOf(CameraType type, FielderCameraController camera) =>
        type switch
        {
            CameraType.SpiderCamera => new SpiderFielderCamera(camera),
            CameraType.FollowSpiderCamera => new FollowSpiderFielderCamera(camera),
            CameraType.BroadCastCamera => new BroadCastFielderCamera(camera),
            CameraType.ProChaseCamera => new ChaseFielderCamera(camera, gantry, 45, isBroadcast: false),
            _ => new ChaseFielderCamera(camera, tower, 60, isBroadcast: true),
        };

    public void DelayEnableFielderCamera(float delay)
    {
        CancelDelayEnableCameras();
        delayedSwitch = After(delay, EnableFielderCamera);
    }

    public void CancelDelayEnableCameras() => delayedSwitch?.Cancel();

    public void EnableFielderCamera()
    {
        SwitchTo(FielderCamera);
        if (ball == null)
            return;
        FielderCamera.TrackBall(ball);
        ball.EnableBallIndicator(true);
    }

    /// <summary>The ball is followed over the rope. Then the batsman who hit it is seen, until the umpire signals.</summary>
    public void BallReachedBoundary()
    {
        FielderCamera.BallReachedBoundary();
        if (ball?.Thrower != PlayerType.Batsman || Host.Scenes.Find<BattingController>()?.GetStriker() is not { } striker)
            return;
        CancelDelayEnableCameras();
        delayedSwitch = After(SecondsToHitter, () => ShowHitter(striker));
    }

    // The camera stands in front of him, whether he enjoys the moment or still runs.
    void ShowHitter(Batsman striker)
    {
        var chest = striker.Object.Rotation * striker.Object.Require<Actor>().Motion.Pose.Joint(Bone.Chest).Turn;
        float yaw = Turn.YawOf(Vector3.Transform(Vector3.UnitZ, chest)) + (striker.IsLeftHand ? -DegreesBesideHitter : DegreesBesideHitter);
        ShowCloseView(StumpsHitCamera);
        StumpsHitCamera.GoAlong(striker.Object, Vector3.Transform(new(0, 15, 52), Turn.Yaw(yaw)), HitterFov);
    }

    // 3. A long throw is seen over the thrower's shoulder, at most once a ball. Then the fielder camera goes on.

    public void AllowThrowView() => BodyCamera.Ready();

    public void ShowThrow(SceneObject thrower, Vector3 aim) =>
        BodyCamera.SetPosition(thrower, aim, FielderBodyCamera.CamPosition.back_close, ThrowFov);

    // 4. Broken wickets and appeals.

    public void BallHitStump(StumpLocation end) => FielderCamera.BallHitStump(StumpsAt(end));

    public void EnableStumpsHitCamera(Vector3 target)
    {
        ShowCloseView(StumpsHitCamera);
        StumpsHitCamera.LookAt(StumpsHitCamera.Position, target, WicketFov);
    }

    /// <summary>Two of the styles turn to the bowler who appeals. The others cut to the broken wicket or to the umpire.</summary>
    public void ShowAppeal(SceneObject bowler, Vector3 umpire, AppealType appealType)
    {
        if (AfterShotCamera is CameraType.SpiderCamera or CameraType.BroadCastCamera)
        {
            EnableFielderCamera();
            FielderCamera.ShowAppeal(appealCameraPosition, bowler.Position + StumpsHitCamera.Chest, APPEAL_CAMERA_FOV);
            return;
        }
        ShowCloseView(StumpsHitCamera);
        if (appealType is AppealType.bowled or AppealType.runout_upper)
            StumpsHitCamera.LookAt(StumpsHitCamera.BowledFocusPosition, strikerStumps, WicketFov);
        else if (appealType == AppealType.runout_lower)
            StumpsHitCamera.LookAt(StumpsHitCamera.BowledFocusPosition, bowlerStumps, WicketFov);
        else
            StumpsHitCamera.LookAt(StumpsHitCamera.DefaultPosition, umpire, UmpireFov);
    }

    static Vector3 StumpsAt(StumpLocation end) => end == StumpLocation.Upper ? strikerStumps : bowlerStumps;

    // 5. The umpire's signal, and what is shown between two balls.

    public void EnableUmpireCamera() => ShowCloseView(UmpireCamera);

    public void EnableReviewCamera(Camera eye)
    {
        reviewCamera.Source = eye;
        ShowCloseView(reviewCamera);
    }

    public void EnableReplayCamera(Camera? eye)
    {
        if (eye == null)
        {
            replayCamera.Enable(false);
            return;
        }
        if (CutSceneCamera.Object.IsOn)
            EnableUmpireCamera(); // otherwise the people of the cut scene would stand beside those of the replay
        replayCamera.Source = eye;
        replayCamera.Enable(true);
    }

    public void EnableCutSceneCamera() => ShowCloseView(CutSceneCamera);

    public void EnableFieldingProfileCamera() => ShowCloseView(FieldingProfileCamera);

    public void FocusRainCover() => Require<CutSceneRunner>().Film("FocusRainCover");

    // Close views hide the marker of the ball.
    void ShowCloseView(MatchCamera camera)
    {
        SwitchTo(camera);
        ball?.EnableBallIndicator(false);
        CurrentActiveCamera = camera;
    }

    void SwitchTo(MatchCamera camera)
    {
        CancelDelayEnableCameras();
        foreach (var other in all)
            if (other != camera)
                other.Enable(false);
        camera.Enable(true);
    }

    protected override void OnLateStep()
    {
        MatchCamera? seen = null;
        foreach (var camera in all)
        {
            if (!camera.Object.IsOn)
                continue;
            camera.Aim(Host.View.Camera);
            seen = camera;
        }

        // A beach stays sharp: its sea would be lost in the blur.
        if (seen == CutSceneCamera && Host.View.Ground is { Footing: not Footing.Sand })
            focus.Pull(Time.Delta);
    }
}
