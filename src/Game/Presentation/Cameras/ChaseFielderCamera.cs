using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Stands high behind the bowler, turns after the ball and zooms: the classic television picture.</summary>
/// <param name="focus">Where the camera stands.</param>
/// <param name="longFocus">The widest field of view in degrees. It is also the one for a ball that is 10 m away.</param>
/// <param name="isBroadcast">Whether it moves once a frame, not in every physics step, and looks down the pitch again when the ball is held
/// at the striker's end.</param>
sealed class ChaseFielderCamera(FielderCameraController camera, Vector3 focus, float longFocus, bool isBroadcast) : AfterShotStyle(camera)
{
    /// <summary>The narrowest field of view, in degrees.</summary>
    public const float SHORT_FOCUS = 6;

    static readonly Quaternion downThePitch = Turn.By(8, 0);

    bool isTracking;

    bool IsBallAtStrikersEnd => Ball.Position is { X: > -50 and < 50, Z: > 50 };

    public override bool MovesWithPhysics => !isBroadcast;

    protected override void Begin()
    {
        isTracking = true;
        Camera.LookAt(focus, Ball.Position, Camera.FieldOfView);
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
        else if (isBroadcast && IsBallAtStrikersEnd)
            Camera.Rotation = downThePitch;
    }

    public override void LookAt(Vector3 position, Vector3 target, float fov) => Camera.LookAt(position, target, fov);

    public override void BallHitStump(Vector3 stumps) => isTracking = false;
}
