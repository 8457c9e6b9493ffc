using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Follows the ball into the field after a hit, in the style that the <see cref="CameraManager"/> has chosen.</summary>
sealed partial class FielderCameraController : MatchCamera
{
    Ball? ball;

    public AfterShotStyle Style { get; set; } = null!;

    /// <summary>False for a moment after the hit, in which the view of the delivery stays.</summary>
    public bool HasTakenOver => Style.HasTakenOver;

    protected override void OnCreate() => FieldOfView = ChaseFielderCamera.SHORT_FOCUS;

    public void TrackBall(Ball tracked)
    {
        ball = tracked;
        Style.Track(tracked);
    }

    public void ShowAppeal(Vector3 position, Vector3 target, float fov) => Style.LookAt(position, target, fov);

    public void BallReachedBoundary()
    {
        if (ball == null)
            return;
        ball.EnableBallIndicator(false);
        Style.BallReachedBoundary();
    }

    public void BallHitStump(Vector3 stumps)
    {
        if (ball != null)
            Style.BallHitStump(stumps);
    }

    protected override void OnPhysicsStep()
    {
        if (ball != null && Style.MovesWithPhysics)
            Style.Follow(Time.Step);
    }

    protected override void OnLateStep()
    {
        if (ball != null && !Style.MovesWithPhysics)
            Style.Follow(Time.Delta);
    }
}
