using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>A place on the ground and the way one faces there, in world units and degrees.</summary>
public readonly record struct GroundPlace(float X, float Z, float Yaw)
{
    public Quaternion Turn => Angles.Yaw(Yaw);

    public Vector3 Point => new(X, 0, Z);

    /// <summary>The place in the world of a point that is given as seen from this place.</summary>
    public (float X, float Z) Carry(float x, float z)
    {
        var (sin, cos) = MathF.SinCos(Yaw * Angles.RadiansPerDegree);
        return (X + x * cos + z * sin, Z + z * cos - x * sin);
    }

    /// <inheritdoc cref="Carry(float, float)"/>
    public Vector3 Carry(Vector3 point)
    {
        var (x, z) = Carry(point.X, point.Z);
        return new Vector3(x, point.Y, z);
    }

    /// <summary>The place in the world of somebody who is placed as seen from this place.</summary>
    public GroundPlace Carry(GroundPlace inner)
    {
        var (x, z) = Carry(inner.X, inner.Z);
        return new GroundPlace(x, z, Yaw + inner.Yaw);
    }

    /// <summary>Another place in the world, as seen from this one.</summary>
    public GroundPlace Seen(GroundPlace other) => Back.Carry(other);

    /// <summary>
    /// How far a second person moves, as seen from the origin, who starts from this place and does just what the first one does.
    /// </summary>
    /// <param name="moved">How far the first one has moved from the origin.</param>
    public GroundPlace Beside(GroundPlace moved) => Carry(moved).Carry(Back);

    GroundPlace Back
    {
        get
        {
            var (x, z) = new GroundPlace(0, 0, -Yaw).Carry(-X, -Z);
            return new GroundPlace(x, z, -Yaw);
        }
    }

    public static GroundPlace Between(GroundPlace a, GroundPlace b, float amount) =>
        new(float.Lerp(a.X, b.X, amount), float.Lerp(a.Z, b.Z, amount), float.Lerp(a.Yaw, b.Yaw, amount));
}
