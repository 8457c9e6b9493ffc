using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Small curves with which shapes and paints are mixed.</summary>
static class Ramp
{
    /// <summary>The nearest number from 0 to 1.</summary>
    public static float Clamp(float x) =>
        x < 0 ? 0
        : x > 1 ? 1
        : x;

    /// <summary>From one number at 0 to another at 1.</summary>
    public static float Mix(float a, float b, float t) => a + (b - a) * t;

    /// <summary>A soft hill around zero: 1 in the middle, and a third at one width from it.</summary>
    public static float Hill(float x, float width) => MathF.Exp(-(x * x) / (width * width));

    public static float Hill(Vector3 offset, Vector3 widths) => MathF.Exp(-(offset / widths).LengthSquared());
}
