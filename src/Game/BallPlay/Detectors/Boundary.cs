using System.Numerics;
using Zorvanta.Game.Match;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay;

/// <summary>The rope: tells when the ball touches it or flies over it.</summary>
public sealed class Boundary : Component
{
    /// <summary>From the middle of the pitch to the rope, along x and along z.</summary>
    public const float HalfWidth = 580, HalfLength = 648;

    public static bool IsOut(Vector3 place) => place.X * place.X / (HalfWidth * HalfWidth) + place.Z * place.Z / (HalfLength * HalfLength) > 1;

    /// <summary>How far it is to the rope from a place of the field, in a direction of the world.</summary>
    public static float DistanceFrom(Vector3 place, float yaw)
    {
        var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
        Vector2 from = new(place.X / HalfWidth, place.Z / HalfLength), way = new(sin / HalfWidth, cos / HalfLength);
        float along = Vector2.Dot(from, way), squared = way.LengthSquared();
        return (MathF.Sqrt(along * along + squared * (1 - from.LengthSquared())) - along) / squared;
    }

    readonly OutsideVolume outside = new(HalfWidth, HalfLength);

    protected override void OnCreate()
    {
        var ball = Host.Scenes.Find<Ball>()!;
        var match = Host.Scenes.Find<MatchManager>();
        outside.Entered += _ => match?.BallReachedBoundary(ball);
        Host.Physics.Add(outside);
    }

    protected override void OnDestroy() => Host.Physics.Remove(outside);
}
