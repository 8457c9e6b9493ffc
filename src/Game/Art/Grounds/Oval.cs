using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The shape of a field, in metres. Angles are the field's, in degrees: 0 lies behind the striker, and 90 to the right.</summary>
readonly record struct Oval(float Across, float Along)
{
    /// <summary>The place at an angle, some metres outside the oval.</summary>
    public Vector3 At(float angle, float outwards, float height = 0)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new Vector3(sin * (Across + outwards), height, cos * (Along + outwards));
    }

    /// <summary>How far from the middle a line in a level direction reaches the oval, or one that lies some metres outside it.</summary>
    public float Reach(Vector3 way, float outwards) => 1 / new Vector2(way.X / (Across + outwards), way.Z / (Along + outwards)).Length();

    /// <summary>The mean length of a degree, some metres outside the oval.</summary>
    public float MetresPerDegree(float outwards) => ((Across + Along) / 2 + outwards) * MathF.PI / 180;

    public static Vector3 Outwards(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new Vector3(sin, 0, cos);
    }

    /// <summary>
    /// The level direction along the rope towards greater angles: to the right for somebody who looks out from the middle.
    /// </summary>
    public static Vector3 Onwards(float angle)
    {
        var outwards = Outwards(angle);
        return new Vector3(outwards.Z, 0, -outwards.X);
    }
}
