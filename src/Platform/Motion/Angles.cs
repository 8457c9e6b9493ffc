using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Turns in the game's degrees: yaw to the right, pitch down, lean to the right.</summary>
static class Angles
{
    public const float RadiansPerDegree = MathF.PI / 180;

    public static Quaternion Yaw(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * RadiansPerDegree);

    public static Quaternion Pitch(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitX, degrees * RadiansPerDegree);

    public static Quaternion Lean(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -degrees * RadiansPerDegree);

    public static Quaternion Heading(float yaw, float pitch, float lean = 0) => Yaw(yaw) * Pitch(pitch) * Lean(lean);

    /// <summary>The shortest turn from one direction to another; both have length 1.</summary>
    public static Quaternion Swing(Vector3 from, Vector3 to)
    {
        var w = 1 + Vector3.Dot(from, to);
        return w < 1e-4f
            ? Quaternion.CreateFromAxisAngle(Across(Vector3.UnitX, from), MathF.PI)
            : Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), w));
    }

    /// <summary>How far something is turned about an axis of length 1, from -π to π.</summary>
    public static float Twist(Quaternion turn, Vector3 axis) =>
        MathF.IEEERemainder(2 * MathF.Atan2(Vector3.Dot(new(turn.X, turn.Y, turn.Z), axis), turn.W), MathF.Tau);

    /// <summary>The turn that takes the first direction exactly to where it shall point, and the second as near as it can.</summary>
    public static Quaternion Frame(Vector3 first, Vector3 second, Vector3 firstNow, Vector3 secondNow) =>
        Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(Matrix4x4.Transpose(Axes(first, second)) * Axes(firstNow, secondNow)));

    /// <summary>The part of a direction that stands square to an axis of length 1, brought to length 1.</summary>
    public static Vector3 Across(Vector3 direction, Vector3 axis)
    {
        var across = direction - axis * Vector3.Dot(direction, axis);
        var length = across.Length();
        return length < 1e-5f
            ? Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.X) < 0.8f ? Vector3.UnitX : Vector3.UnitZ))
            : across / length;
    }

    static Matrix4x4 Axes(Vector3 x, Vector3 y)
    {
        x = Vector3.Normalize(x);
        y = Across(y, x);
        var z = Vector3.Cross(x, y);
        return new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1);
    }
}
