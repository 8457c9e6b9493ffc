using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The view after a shot: follows the ball into the field in the style that the build's setting "afterShotCamera" chooses.
/// </summary>
sealed partial class FielderCameraController : MatchCamera
{
    static readonly Vector3 tower = new(0, 106, -667);
    static readonly Vector3 gantry = new(0, 70, -420);

    AfterShotStyle style = null!;
    Ball? ball;

    public CameraType Type =>
        Enum.TryParse(Host.Settings.Text("afterShotCamera"), out CameraType chosen) ? chosen : CameraType.BroadCastCamera;

    /// <summary>False for a moment after the stroke, while the picture of the delivery stays.</summary>
    public bool HasTakenOver => style.HasTakenOver;

    protected override void OnCreate()
    {
        FieldOfView = ChaseFielderCamera.SHORT_FOCUS;
        style = Type switch
        {
            CameraType.SpiderCamera => new SpiderFielderCamera(this),
            CameraType.FollowSpiderCamera => new FollowSpiderFielderCamera(this),
            CameraType.BroadCastCamera => new BroadCastFielderCamera(this),
            CameraType.ProChaseCamera => new ChaseFielderCamera(this, gantry, 45, isBroadcast: false),
            _ => new ChaseFielderCamera(this, tower, 60, isBroadcast: true),
        };
    }

    public void TrackBall(Ball tracked)
    {
        ball = tracked;
        style.Track(tracked);
    }

    public void ShowAppeal(Vector3 position, Vector3 target, float fov) => style.LookAt(position, target, fov);

    public void BallReachedBoundary()
    {
        if (ball == null)
            return;
        ball.EnableBallIndicator(false);
        style.BallReachedBoundary();
    }

    public void BallHitStump(Vector3 stumps)
    {
        if (ball != null)
            style.BallHitStump(stumps);
    }

    protected override void OnPhysicsStep()
    {
        if (ball != null && style.MovesWithPhysics)
            style.Follow(Time.Step);
    }

    protected override void OnLateStep()
    {
        if (ball != null && !style.MovesWithPhysics)
            style.Follow(Time.Delta);
    }
}
