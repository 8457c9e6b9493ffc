using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>Spiked cricket shoes with a thick pale sole.</summary>
static class Shoes
{
    public const float SoleTop = 0.021f;

    static readonly Loft upper = new(
        new(-0.088f, 0.116f, 0.030f, 0.018f, 0.024f, 0.028f, 2.4f),
        new(-0.070f, 0.116f, 0.036f, 0.033f, 0.046f, 0.034f, 2.5f),
        new(-0.020f, 0.117f, 0.036f, 0.040f, 0.066f, 0.036f, 2.5f),
        new(0.030f, 0.119f, 0.036f, 0.041f, 0.056f, 0.036f, 2.5f),
        new(0.080f, 0.122f, 0.032f, 0.046f, 0.040f, 0.032f, 2.6f),
        new(0.130f, 0.124f, 0.029f, 0.050f, 0.032f, 0.029f, 2.7f),
        new(0.175f, 0.122f, 0.027f, 0.044f, 0.027f, 0.027f, 2.6f),
        new(0.208f, 0.118f, 0.026f, 0.024f, 0.017f, 0.020f, 2.3f)
    );

    public static float Distance(Vector3 p)
    {
        var m = Side.Fold(p);
        var shoe = MathF.Max(upper.Distance(m.Z, m.X, m.Y), -m.Y);
        var sole = MathF.Max(shoe - 0.0045f, MathF.Max(m.Y - SoleTop, -m.Y));
        return Solid.Join(shoe, sole, 0.003f);
    }
}
