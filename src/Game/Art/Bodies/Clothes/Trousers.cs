using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>Playing trousers, from the belt, which the shirt hides, to the shoes.</summary>
static class Trousers
{
    static readonly Loft leg = new(
        new(0.055f, 0.117f, -0.006f, 0.060f, 0.066f, 0.060f, 2.1f),
        new(0.120f, 0.117f, -0.008f, 0.058f, 0.060f, 0.058f),
        new(0.250f, 0.114f, -0.006f, 0.061f, 0.058f, 0.066f),
        new(0.360f, 0.111f, -0.004f, 0.067f, 0.060f, 0.078f),
        new(0.450f, 0.108f, 0.002f, 0.066f, 0.064f, 0.068f),
        new(0.505f, 0.107f, 0.006f, 0.067f, 0.070f, 0.064f),
        new(0.600f, 0.104f, 0.004f, 0.075f, 0.081f, 0.076f),
        new(0.720f, 0.100f, 0.002f, 0.086f, 0.094f, 0.092f),
        new(0.840f, 0.093f, 0, 0.091f, 0.104f, 0.112f, 2.1f),
        new(0.930f, 0.085f, 0, 0.085f, 0.106f, 0.118f, 2.1f)
    );

    static readonly Loft hips = new(
        new(0.850f, 0, 0, 0.150f, 0.108f, 0.122f, 2.4f),
        new(0.930f, 0, 0, 0.160f, 0.110f, 0.126f, 2.4f),
        new(1.000f, 0, 0, 0.150f, 0.106f, 0.110f, 2.4f),
        new(1.040f, 0, 0, 0.144f, 0.102f, 0.102f, 2.4f)
    );

    /// <summary>One leg without folds: what stripes and pads are laid on.</summary>
    public static float Leg(Vector3 p) => leg.Distance(p.Y, MathF.Abs(p.X), p.Z);

    public static float Distance(Vector3 p)
    {
        var cloth = Solid.Join(Leg(p), hips.Distance(p.Y, p.X, p.Z), 0.05f);
        cloth = MathF.Max(cloth, p.Y - 1.002f);
        return MathF.Abs(cloth) < 0.03f ? cloth - Folds(p) : cloth;
    }

    static float Folds(Vector3 p)
    {
        var side = p.X > 0 ? 3 : 11;
        var ankle = Noise.Folds(new(p.X * 7 + side, p.Y * 21, p.Z * 8));
        var knee = Noise.Folds(new(p.X * 9 + side, p.Y * 15 + p.Z * 7, p.Z * 9));
        var groin = Noise.Folds(new(p.X * 12 + side, p.Y * 11 + MathF.Abs(p.X) * 16, p.Z * 8));
        var drape = Noise.Folds(new(p.X * 14, p.Y * 4, p.Z * 14 + side));
        return 0.0105f * Ramp.Ease(0.34f, 0.10f, p.Y) * ankle
            + 0.0130f * Ramp.Ease(0.16f, 0, MathF.Abs(p.Y - 0.5f)) * knee
            + 0.0125f * Ramp.Ease(0.70f, 0.84f, p.Y) * Ramp.Ease(0.98f, 0.92f, p.Y) * groin
            + 0.0080f * Ramp.Ease(0.98f, 0.90f, p.Y) * drape
            - 0.0035f;
    }
}
