using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>A round wire along a curve: grilles, wickets' bails, trophy handles.</summary>
static class Wire
{
    /// <param name="steps">How many stretches the curve is cut into.</param>
    /// <param name="sides">How many sides the wire has.</param>
    /// <param name="radius">Half its thickness.</param>
    /// <param name="curve">The middle of the wire, from 0 to 1.</param>
    public static Surface Along(int steps, int sides, float radius, Func<float, Vector3> curve) => Surface.Sheet(sides, steps + 1, true, (side, step) =>
    {
        var t = (float)step / steps;
        var along = Vector3.Normalize(curve(MathF.Min(1, t + 0.01f)) - curve(MathF.Max(0, t - 0.01f)));
        var a = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
        return curve(t) + (a * cos + Vector3.Cross(along, a) * sin) * radius;
    });
}
