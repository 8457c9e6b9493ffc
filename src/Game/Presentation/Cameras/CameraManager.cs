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
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Reaction = Zorvanta.Game.Presentation.CutScenes.BetweenBalls.IntermediatCutScene.Reaction;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Owns the cameras of a match: switching to one view switches every other off.</summary>
sealed class CameraManager : Component, ICameraManager, IDeliveryCamera, IFieldingCameras, IReviewCameras
{
    const float APPEAL_CAMERA_FOV = 40;

    // How long the ball is watched after it has crossed the rope. Then its hitter is, until the umpire signals.
    const float AfterRope = 1.1f;

    // The same where one has seen it come to the rope, or only watches.
    const float OverRope = 0.35f;

    // How long an appeal is seen from behind the umpire, and a wicket that is broken for a run-out.
    const float BehindUmpire = 0.3f;
    const float BrokenWicket = 1.05f;

    // For so many seconds who only watches still sees what they appeal for.
    const float OfCause = 0.7f;

    static readonly Vector3 strikerStumps = new(0, 4, Creases.Bowling);
    static readonly Vector3 bowlerStumps = new(0, 4, -Creases.Bowling);

    // As far as keeper and slips stand back for the fastest ball.
    static readonly Vector3 behindStriker = new(0, 0, 270);

    static readonly Vector3 appealCameraPosition = new(46, 16, -150);

    MatchCamera[] views = [];
    DelayedCall? delayedSwitch;
    Ball? ball;
    RelayCamera reviewCamera = null!;
    RelayCamera replayCamera = null!;
    FocusPuller focus = null!;

    /// <summary>The camera whose view was last recorded; screens that fly away from it start here.</summary>
    public MatchCamera? CurrentActiveCamera { get; private set; }

    public BowlerCamera BowlerCamera { get; private set; } = null!;
    public StumpsHitCamera StumpsHitCamera { get; private set; } = null!;
    public FielderCameraController FielderCamera { get; private set; } = null!;
    public UmpireCamera UmpireCamera { get; private set; } = null!;
    public CutSceneCamera CutSceneCamera { get; private set; } = null!;
    public FielderBodyCamera BodyCamera { get; private set; } = null!;
    public FieldingProfileCamera FieldingProfileCamera { get; private set; } = null!;

    public FielderCameraController.CameraType AfterShotCamera => FielderCamera.Type;

    public Radar Radar =>
        CutSceneCamera.Object.IsOn || ShowsOnlyScore ? Radar.None
        : BowlerCamera.Object.IsOn ? Radar.Fielders
        : FielderCamera.Object.IsOn ? Radar.Runners
        : Radar.None;

    public bool IsAITeamBatting() => Host.Scenes.Find<IMatchConditions>()?.PlayerTeam == Team.Bowling;

    public bool ReversesSwipes => BowlerCamera.ReversesSwipes;

    public bool ShowsPlay => !CutSceneCamera.Object.IsOn;

    public bool IsOnlyWatched => Audience.Of(Host.Scenes) is { OnlyWatches: true };

    public bool IsStrokeWatched => Host.View.Camera.IsOfStroke && IsOnlyWatched;

    public bool ShowsOnlyScore => Host.View.Camera.IsOfRelease || IsStrokeWatched;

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
            manager.CutSceneCamera = Camera<CutSceneCamera>(cameras);
            manager.BodyCamera = Camera<FielderBodyCamera>(cameras);
            manager.reviewCamera = Camera<RelayCamera>(cameras);
            manager.replayCamera = Camera<RelayCamera>(cameras);
            // The last one that is on is seen.
            manager.views =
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

    public void EnableBowlerCamera()
    {
        SwitchTo(BowlerCamera);
        if (BowlerCamera.IsWaiting)
            ShowWait();
        CurrentActiveCamera = BowlerCamera;
    }

    /// <summary>
    /// Until the bowler comes, who only watches sees a scene of those who await the ball. The view of the delivery lies ready under it.
    /// </summary>
    void ShowWait()
    {
        Host.Scenes.Find<IIntermediatCutScene>()?.ShowReaction(Reaction.Awaited);
        BowlerCamera.Object.IsOn = true;
    }

    public void FocusPitchTargetSelection() => BowlerCamera.FocusPitchTargetSelection();

    public void PlayBowlingAnimation(BowlingType type, BowlingSide side, Actor runner) =>
        BowlerCamera.PlayBowlingAnimation(type, side, runner);

    public void EnableFielderCamera()
    {
        SwitchTo(FielderCamera);
        if (ball == null)
            return;
        FielderCamera.TrackBall(ball);
        ball.EnableBallIndicator(true);
    }

    public void ReturnToBall()
    {
        if (ShowsPlay)
            return;
        SwitchTo(FielderCamera);
        ball?.EnableBallIndicator(true);
    }

    public void EnableUmpireCamera() => EnableClose(UmpireCamera);

    public void EnableCutSceneCamera()
    {
        EnableClose(CutSceneCamera);
    }

    public void EnableFieldingProfileCamera() => EnableClose(FieldingProfileCamera);

    public void EnableReviewCamera(Camera eye)
    {
        reviewCamera.Source = eye;
        EnableClose(reviewCamera);
    }

    public void EnableReplayCamera(Camera? eye)
    {
        if (eye != null && CutSceneCamera.Object.IsOn)
            EnableUmpireCamera(); // a scene's people stay on the field for as long as its camera is on
        replayCamera.Source = eye ?? replayCamera.Source;
        replayCamera.Enable(eye != null);
        if (eye != null)
            CutSceneCamera.Enable(false); // a replay shows the men themselves, not the last scene's doubles
    }

    public bool IsReplayIdle { private get; set; }

    public void EnableStumpsHitCamera(Vector3 target)
    {
        EnableClose(StumpsHitCamera);
        StumpsHitCamera.LookAt(StumpsHitCamera.Position, target, 30);
    }

    public void Ready() => BodyCamera.Ready();

    /// <summary>Who only watches stays with the runners.</summary>
    public void ShowThrow(SceneObject thrower, Vector3 aim)
    {
        if (ShowsPlay && !IsOnlyWatched)
            BodyCamera.SetPosition(thrower, aim, FielderBodyCamera.CamPosition.back_close, 65);
    }

    /// <summary>
    /// Cameras that keep to the ball cut to the broken wicket or to the umpire; the others turn to the bowler. What the umpire alone decides
    /// is seen from behind him, and then in the face of the man who asks; who only watches soon sees what he and the batsman make of it.
    /// </summary>
    public void ShowAppeal(SceneObject bowler, Vector3 umpire, AppealType appealType)
    {
        if (AfterShotCamera is FielderCameraController.CameraType.SpiderCamera or FielderCameraController.CameraType.BroadCastCamera)
        {
            EnableFielderCamera();
            FielderCamera.ShowAppeal(appealCameraPosition, bowler.Position + StumpsHitCamera.Chest, APPEAL_CAMERA_FOV);
            return;
        }
        bool isRunOut = appealType is AppealType.runout_upper or AppealType.runout_lower;
        var stumps = appealType == AppealType.runout_lower ? bowlerStumps : strikerStumps;
        if (IsOnlyWatched)
        {
            // He sees from before the striker how his wicket breaks.
            if (appealType == AppealType.bowled)
                return;
            CancelDelayEnableCameras();
            delayedSwitch = After(OfCause, () => Require<CutSceneRunner>().PutOn("Appeal", isRunOut ? BatsmanAt(stumps) : null));
            return;
        }
        EnableStumpsHitCamera(umpire);
        if (isRunOut || appealType == AppealType.bowled)
            StumpsHitCamera.ShowWicket(stumps, isRunOut);
        else
            StumpsHitCamera.LookAt(StumpsHitCamera.DefaultPosition, umpire, 10);
        if (isRunOut)
            delayedSwitch = After(BrokenWicket, () => StumpsHitCamera.ShowClaim(bowler, umpire, stumps));
        else if (appealType != AppealType.bowled)
            delayedSwitch = After(BehindUmpire, () => StumpsHitCamera.ShowFace(bowler, umpire));
    }

    Batsman? BatsmanAt(Vector3 stumps) =>
        Host.Scenes.Find<BattingController>()?.Lineup.Both.MinBy(man => Vector3.Distance(man.Object.Position, stumps));

    public void DelayEnableFielderCamera(float delay)
    {
        CancelDelayEnableCameras();
        delayedSwitch = After(delay, EnableFielderCamera);
    }

    public void CancelDelayEnableCameras() => delayedSwitch?.Cancel();

    public void BallReachedBoundary(bool isHit)
    {
        FielderCamera.BallReachedBoundary();
        CancelDelayEnableCameras();
        if (Host.Scenes.Find<IIntermediatCutScene>() is { } scenes)
            delayedSwitch = After(FielderCamera.LooksOverRope || IsOnlyWatched ? OverRope : AfterRope, () =>
                scenes.ShowReaction(isHit ? Reaction.Boundary : Reaction.Runs)
            );
    }

    public void BallHitStump(StumpLocation end) => FielderCamera.BallHitStump(end == StumpLocation.Upper ? strikerStumps : bowlerStumps);

    public void FocusRainCover() => Require<CutSceneRunner>().Film("FocusRainCover");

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
        if (BowlerCamera.Object.IsOn && CutSceneCamera.Object.IsOn && !BowlerCamera.IsWaiting)
            CutSceneCamera.Enable(false); // the bowler comes
        MatchCamera? seeing = null;
        foreach (var view in views)
            if (view.Object.IsOn && view.HasPicture)
                (seeing = view).Aim(Host.View.Camera);
        Host.View.IsPassedOver = IsReplayIdle || seeing is { IsIdle: true };

        // Reviews measure, and show the big screens. On a beach, sand without an end would hide the sea.
        if (seeing != null && seeing != reviewCamera && Host.View.Ground is { Footing: not Footing.Sand })
            focus.Pull(Time.Delta, seeing == BowlerCamera ? behindStriker : null);
    }
}
