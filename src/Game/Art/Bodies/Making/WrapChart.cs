using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>A surface wrapped around an axis, like a label around a bottle. It opens at the back.</summary>
sealed class WrapChart : Chart
{
    /// <summary>Maps space to the side, the length and the front of the axis.</summary>
    public required Func<Vector3, Vector3> ToAxis { get; init; }

    public required Func<Vector3, Vector3> FromAxis { get; init; }

    /// <summary>From where to where along the axis the picture goes.</summary>
    public required (float Top, float Bottom) Along { get; init; }

    /// <summary>The distance from the axis at which the search for the surface begins.</summary>
    public float Outside { get; init; } = 0.25f;

    /// <summary>How much more room the front gets than the back, from 0 to less than 1.</summary>
    public float FrontFirst { get; init; }

    public override bool Wraps => true;

    public override Crease CreaseAt(Vector3 p, int set)
    {
        if (Folds.Length == 0)
            return default;
        var at = ToAxis(p);
        var (around, up, tone) = Folds[set % Folds.Length].Feel(at);
        var reach = MathF.Max(0.01f, new Vector2(at.X, at.Z).Length());
        var slope = new Vector3(at.Z / reach * around, up, -at.X / reach * around);
        return new Crease(FromAxis(slope) - FromAxis(Vector3.Zero), tone);
    }

    public override Vector2 Flatten(Vector3 p)
    {
        p = ToAxis(p);
        var angle = MathF.Atan2(p.X, p.Z);
        return new Vector2((angle + FrontFirst * MathF.Sin(angle)) / MathF.Tau + 0.5f, (p.Y - Along.Top) / (Along.Bottom - Along.Top));
    }

    public override Vector3 Facing(Vector3 p)
    {
        var axis = ToAxis(p);
        return Vector3.Normalize(p - FromAxis(new Vector3(0, axis.Y, 0)));
    }

    public override Vector3 Find(Vector2 at, Func<Vector3, float> solid)
    {
        var angle = Angle((at.X - 0.5f) * MathF.Tau);
        var outwards = new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle));
        var axis = new Vector3(0, Ramp.Mix(Along.Top, Along.Bottom, at.Y), 0);
        var middle = FromAxis(axis);
        var away = FromAxis(axis + outwards) - middle;
        // One of a pair must not be mistaken for the other.
        var reach = Paired && away.X < 0 ? MathF.Min(Outside, (middle.X - 0.002f) / -away.X) : Outside;
        return March(middle + away * reach, -away, solid, reach);
    }

    float Angle(float shown)
    {
        var angle = shown;
        for (var i = 0; i < 6 && FrontFirst > 0; i++)
            angle -= (angle + FrontFirst * MathF.Sin(angle) - shown) / (1 + FrontFirst * MathF.Cos(angle));
        return angle;
    }
}
