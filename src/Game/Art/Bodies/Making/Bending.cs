using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>Bends surfaces by a function of space, and turns their normals with them.</summary>
static class Bending
{
    /// <summary>The normal that a surface has after it is bent, by its normal at a point before that.</summary>
    public static Vector3 Turn(Func<Vector3, Vector3> bend, Vector3 p, Vector3 normal)
    {
        const float step = 0.0004f;
        var side = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) > 0.8f ? Vector3.UnitX : Vector3.UnitY));
        var up = Vector3.Cross(normal, side);
        var bentSide = bend(p + side * step) - bend(p - side * step);
        var bentUp = bend(p + up * step) - bend(p - up * step);
        var bent = Vector3.Cross(bentSide, bentUp);
        var length = bent.Length();
        return length < 1e-12f ? normal : bent / length;
    }
}
