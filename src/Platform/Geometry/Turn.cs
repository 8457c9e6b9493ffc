using System.Numerics;

namespace Zorvanta.Platform.Geometry;

/// <summary>Rotations in degrees: yaw 0 looks along +z, yaw 90 along +x, a positive pitch looks down.</summary>
public static class Turn
{
    const float RadiansPerDegree = MathF.PI / 180;

    public static Quaternion Yaw(float yaw) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * RadiansPerDegree);

    public static Vector3 Ahead(float yaw) => Vector3.Transform(Vector3.UnitZ, Yaw(yaw));

    public static Quaternion By(float pitch, float yaw, float roll = 0) =>
        Quaternion.CreateFromYawPitchRoll(yaw * RadiansPerDegree, pitch * RadiansPerDegree, roll * RadiansPerDegree);

    public static Quaternion Towards(Vector3 direction)
    {
        if (direction.LengthSquared() < 1e-12f)
            return Quaternion.Identity;
        float flat = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        return By(MathF.Atan2(-direction.Y, flat) / RadiansPerDegree, MathF.Atan2(direction.X, direction.Z) / RadiansPerDegree);
    }

    /// <summary>The yaw of a direction on the ground, from 0 up to 360.</summary>
    public static float YawOf(Vector3 direction)
    {
        float yaw = MathF.Atan2(direction.X, direction.Z) / RadiansPerDegree;
        return yaw < 0 ? yaw + 360 : yaw;
    }

    /// <summary>The shorter turn from one direction on the ground to another: up to 180 to the right, or below 0 to the left.</summary>
    public static float Between(Vector3 from, Vector3 to) =>
        MathF.Atan2(from.Z * to.X - from.X * to.Z, from.X * to.X + from.Z * to.Z) / RadiansPerDegree;
}
