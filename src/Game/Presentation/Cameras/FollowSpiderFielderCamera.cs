using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Chases the ball from behind on its own way, so that one sees who is going to meet it. It stays on its side when the ball is thrown
/// back, and leaves broken wickets to the camera at the stumps.
/// </summary>
sealed class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    const float Distance = 125,
        Height = 38,
        FollowSpeed = 3.5f,
        LookSpeed = 7;

    // The picture closes in on the man who holds the ball, and opens for a throw, to have the batsmen in it.
    const float Fov = 40,
        HeldFov = 28,
        ThrowFov = 44;

    // Degrees a second at which it swings round behind the ball.
    const float Swing = 80;

    // Seconds for which it leaves the picture as it was, so that the stroke is seen to its end.
    const float Stroke = 0.3f;

    float yaw,
        waits;

    protected override void Begin()
    {
        var eye = Camera.Host.View.Camera;
        (Camera.Position, Camera.Rotation, Camera.FieldOfView, waits) = (eye.Position, eye.Rotation, eye.FieldOfView, Stroke);
    }

    public override void Follow(float seconds)
    {
        if (waits > 0)
        {
            if ((waits -= seconds) > 0)
                return;
            yaw = Ball.Thrower == PlayerType.Batsman ? Turn.YawOf(Ball.Velocity) : 0;
            Camera.LookAt(Behind, Ball.Position, Fov);
            Camera.TurnTo(Framed);
        }
        bool isThrown = Ball.Thrower == PlayerType.Fielder;
        var along = Ball.Velocity with { Y = 0 };
        if (!isThrown && along.LengthSquared() > 60 * 60)
            yaw += Math.Clamp(Turn.Between(Way, along), -Swing * seconds, Swing * seconds);
        if (!HasLeftField)
            Camera.Position = Vector3.Lerp(Camera.Position, Behind, MathF.Min(FollowSpeed * seconds, 1));
        TurnSlowly(Framed, LookSpeed * seconds);
        Camera.FieldOfView = float.Lerp(
            Camera.FieldOfView,
            Ball.IsHolded ? HeldFov
                : isThrown ? ThrowFov
                : Fov,
            MathF.Min(2 * seconds, 1)
        );
    }

    public override void BallHitStump(Vector3 stumps) => Camera.Host.Scenes.Find<CameraManager>()?.EnableStumpsHitCamera(stumps);

    Vector3 Way => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw));

    // The higher the ball, the farther it hangs back.
    Vector3 Behind => OverTheField(Ahead - Way * (Distance + Ball.Height * 0.6f) + Vector3.UnitY * Height);

    // It hurries ahead of a throw, to be at the wicket when the ball is.
    Vector3 Ahead =>
        Ball.Thrower == PlayerType.Fielder && !Ball.IsStopped && Ball.WaypointsAhead is [.., var aim]
            ? Vector3.Lerp(Ball.Position, aim.position, 0.7f)
            : Ball.Position;
}
