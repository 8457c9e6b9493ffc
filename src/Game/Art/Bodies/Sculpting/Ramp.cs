using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Small curves from 0 to 1 that shape and paint are mixed with.</summary>
static class Ramp
{
    public static float Clamp(float x) =>
        x < 0 ? 0
        : x > 1 ? 1
        : x;

    public static float Mix(float a, float b, float t) => a + (b - a) * t;

    /// <summary>A soft hill around zero: 1 in the middle, a third at one width from it.</summary>
    public static float Hill(float x, float width) => MathF.Exp(-(x * x) / (width * width));

    /// <summary>The same hill in space, with a width for each axis.</summary>
    public static float Hill(Vector3 offset, Vector3 widths) => MathF.Exp(-(offset / widths).LengthSquared());
}
