using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>A surface seen from a point inside, like a globe.</summary>
sealed class DomeChart : Chart
{
    public required Vector3 Middle { get; init; }

    /// <summary>How far down the picture goes, as an angle from straight up in radians.</summary>
    public required float Reach { get; init; }

    /// <summary>The distance from the middle at which the search for the surface begins.</summary>
    public required float Outside { get; init; }

    public override bool Wraps => true;

    public override Vector2 Flatten(Vector3 p)
    {
        p -= Middle;
        return new Vector2(
            MathF.Atan2(p.X, p.Z) / MathF.Tau + 0.5f,
            MathF.Acos(Math.Clamp(p.Y / MathF.Max(p.Length(), 1e-6f), -1, 1)) / Reach
        );
    }

    public override Vector3 Facing(Vector3 p) => Vector3.Normalize(p - Middle);

    public override Vector3 Find(Vector2 at, Func<Vector3, float> solid)
    {
        var (sin, cos) = MathF.SinCos((at.X - 0.5f) * MathF.Tau);
        var (level, up) = MathF.SinCos(at.Y * Reach);
        var direction = new Vector3(sin * level, up, cos * level);
        return March(Middle + direction * Outside, -direction, solid, Outside);
    }
}
