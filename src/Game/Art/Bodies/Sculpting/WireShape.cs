using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>A round wire along a flat curve, for grilles and handles.</summary>
static class WireShape
{
    /// <param name="curve">The middle of the wire, from 0 to 1.</param>
    public static Surface Along(int steps, int sides, float radius, Func<float, Vector3> curve)
    {
        // The direction square to the curve's plane never turns along the curve, so the wire has no twist.
        var (first, last) = (curve(0), curve(1));
        var upright = Vector3.Cross(curve(0.5f) - first, last - first);
        if (upright.Length() < 1e-5f)
            upright = MathF.Abs(last.Y - first.Y) > 0.5f * Vector3.Distance(first, last) ? Vector3.UnitX : Vector3.UnitY;

        return Surface.Sheet(sides, steps + 1, true, (side, step) =>
        {
            var t = (float)step / steps;
            var along = Vector3.Normalize(curve(MathF.Min(1, t + 0.01f)) - curve(MathF.Max(0, t - 0.01f)));
            var a = Vector3.Normalize(Vector3.Cross(along, upright));
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return curve(t) + (a * cos + Vector3.Cross(a, along) * sin) * radius;
        });
    }
}
