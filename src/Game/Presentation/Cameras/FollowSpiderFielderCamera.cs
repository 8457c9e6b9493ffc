using System.Numerics;

namespace Zorvanta.Game.Presentation;

/// <summary>Chases the ball from behind on its own way, and leaves broken wickets to the camera at the stumps.</summary>
sealed class FollowSpiderFielderCamera(FielderCameraController camera) : AfterShotStyle(camera)
{
    const float Distance = 120, Height = 34, Fov = 42, FollowSpeed = 3.5f, LookSpeed = 7;

    Vector3 way = Vector3.UnitZ;

    protected override void Begin() => Camera.FieldOfView = Fov;

    public override void Follow(float seconds)
    {
        var along = Ball.Velocity with { Y = 0 };
        if (along.LengthSquared() > 100) way = Vector3.Normalize(Vector3.Lerp(way, Vector3.Normalize(along), MathF.Min(3 * seconds, 1)));
        var behind = Ball.Position - way * Distance + Vector3.UnitY * Height;
        if (!HasLeftField) Camera.Position = Vector3.Lerp(Camera.Position, behind, MathF.Min(FollowSpeed * seconds, 1));
        TurnSlowly(Framed, LookSpeed * seconds);
    }

    public override void BallHitStump(Vector3 stumps) => Camera.Host.Scenes.Find<CameraManager>()?.EnableStumpsHitCamera(stumps);
}
