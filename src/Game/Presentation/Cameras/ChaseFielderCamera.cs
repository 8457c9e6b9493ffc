using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Stands high behind the bowler's arm, turns after the ball and zooms: the picture that everybody knows from television.</summary>
/// <param name="focus">Where it stands.</param>
/// <param name="longFocus">The widest field of view, and how wide it is at ten metres.</param>
sealed class ChaseFielderCamera(FielderCameraController camera, Vector3 focus, float longFocus) : AfterShotStyle(camera)
{
    const float SHORT_FOCUS = 6;

    bool isTracking;

    protected override void Begin()
    {
        isTracking = true;
        Camera.LookAt(focus, Ball.Position, SHORT_FOCUS);
    }

    public override void Follow(float seconds)
    {
        if (!isTracking)
            return;
        float distance = Vector3.Distance(focus, Ball.Position) / 100;
        float fov = float.Lerp(Camera.FieldOfView, longFocus / distance, MathF.Min(distance * seconds * 0.5f, 1));
        Camera.FieldOfView = Math.Clamp(fov, SHORT_FOCUS, longFocus);
        Camera.Position = focus;
        if (!Ball.IsHolded)
            Camera.TurnTo(Ball.Position);
    }

    public override void BallHitStump(Vector3 stumps) => isTracking = false;
}
