using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>The playing shirt: loose over the waist, short sleeves, a collar.</summary>
static class Shirt
{
    static readonly Loft body = new(
        new(0.850f, 0, -0.002f, 0.196f, 0.140f, 0.152f, 2.5f),
        new(0.930f, 0, -0.002f, 0.190f, 0.134f, 0.148f, 2.5f),
        new(1.030f, 0, 0, 0.172f, 0.126f, 0.124f, 2.4f),
        new(1.120f, 0, 0, 0.166f, 0.124f, 0.114f, 2.4f),
        new(1.220f, 0, 0, 0.177f, 0.129f, 0.119f, 2.4f),
        new(1.310f, 0, -0.002f, 0.190f, 0.135f, 0.126f, 2.5f),
        new(1.385f, 0, -0.006f, 0.184f, 0.124f, 0.124f, 2.4f),
        new(1.435f, 0, -0.012f, 0.160f, 0.100f, 0.110f, 2.1f),
        new(1.475f, 0, -0.018f, 0.128f, 0.080f, 0.090f),
        new(1.505f, 0, -0.022f, 0.102f, 0.075f, 0.084f),
        new(1.522f, 0, -0.024f, 0.081f, 0.067f, 0.079f),
        new(1.545f, 0, -0.024f, 0.077f, 0.062f, 0.074f)
    );

    static readonly Loft sleeve = new(
        new(-0.040f, -0.012f, 0, 0.030f, 0.044f, 0.044f),
        new(0, -0.008f, 0, 0.044f, 0.058f, 0.056f),
        new(0.050f, -0.004f, 0, 0.056f, 0.066f, 0.064f),
        new(0.100f, -0.002f, 0, 0.061f, 0.069f, 0.067f),
        new(0.150f, -0.002f, 0, 0.063f, 0.068f, 0.066f),
        new(0.225f, -0.006f, 0, 0.066f, 0.071f, 0.069f)
    );

    /// <summary>The trunk without sleeves or folds: what prints are laid on.</summary>
    public static float Trunk(Vector3 p) => body.Distance(p.Y, p.X, p.Z);

    public static float Distance(Vector3 p)
    {
        var m = Side.Fold(p);
        var arm = Side.ToArm(p);
        var trunk = Trunk(p);
        if (trunk < 0.05f)
        {
            trunk = Solid.Join(trunk, Solid.Ellipsoid(m, new(0.075f, 1.365f, 0.058f), new(0.085f, 0.060f, 0.050f)), 0.06f);
            trunk = Solid.Join(trunk, Solid.Ellipsoid(m, new(0.085f, 1.360f, -0.075f), new(0.070f, 0.080f, 0.045f)), 0.05f);
        }
        var shirt = Solid.Join(trunk, sleeve.Distance(arm.Y, arm.X, arm.Z), 0.070f);
        if (p.Y > 1.44f)
            shirt = Neckline(shirt, p);
        return MathF.Abs(shirt) < 0.03f ? shirt - Folds(p, m.X, arm) : shirt;
    }

    /// <summary>Cut off under the collar, and open for the neck.</summary>
    static float Neckline(float shirt, Vector3 p)
    {
        var front = p.Z / new Vector2(p.X, p.Z + 1e-6f).Length();
        shirt = MathF.Max(shirt, p.Y - CollarHeight(front) + 0.002f);
        return Solid.Carve(shirt, Solid.Capsule(p, new(0, 1.520f, -0.026f), new(0, 1.620f, -0.020f), 0.0625f, 0.0625f), 0.002f);
    }

    // Higher at the nape (−1) than at the throat (1).
    static float CollarHeight(float front) => 1.516f - 0.013f * front - 0.010f * MathF.Max(0, front) * front;

    /// <summary>Long folds pulled from the armpit to the other hip, bunching at the waist, small crumples everywhere.</summary>
    static float Folds(Vector3 p, float side, Vector3 arm)
    {
        var wander = Noise.At(p * 7);
        var low = 0.55f + 0.45f * Ramp.Ease(1.36f, 1.04f, p.Y);
        var diagonal = Noise.Folds(new(p.X * 3.2f + wander * 0.5f, (p.Y + side * 0.55f) * 12.5f + wander * 1.1f, p.Z * 3.5f));
        var hanging = Noise.Folds(new(p.X * 12 + wander, p.Y * 4.2f, p.Z * 12 + wander));
        var around = Noise.Folds(new(arm.Y * 24 + wander * 1.3f + arm.X * 9, arm.X * 6, arm.Z * 7 + 9));
        var crumple = Noise.Folds(new(p.X * 16 + wander * 2, (p.Y + side * 0.4f) * 30, p.Z * 16));
        var onSleeve = Ramp.Ease(0.03f, 0.12f, arm.Y) * Ramp.Ease(-0.12f, -0.08f, arm.X);
        // The seams of hem and cuff hold the cloth flat.
        var seam = 0.25f + 0.75f * Ramp.Ease(0.850f, 0.900f, p.Y) * Ramp.Ease(0.225f, 0.195f, arm.Y * onSleeve);
        return seam * (1 - onSleeve) * (0.0105f * low * diagonal + 0.0075f * Ramp.Ease(1.16f, 0.9f, p.Y) * hanging)
            + seam * (onSleeve * 0.0090f * around + 0.0024f * crumple)
            - 0.003f;
    }

    /// <summary>A band of cloth that follows the neckline and folds down over itself.</summary>
    public static Surface Collar(int level)
    {
        (float Out, float Up)[] profile =
        [
            (0.0010f, 0.001f),
            (0.0075f, -0.015f),
            (0.0100f, -0.014f),
            (0.0090f, -0.004f),
            (0.0035f, 0.0135f),
            (-0.0010f, 0.0155f),
            (-0.0045f, 0.011f),
            (-0.0050f, -0.010f),
        ];
        var around =
            level == 0 ? 40
            : level == 1 ? 24
            : 14;
        var kept = level < 2 ? [0, 1, 2, 3, 4, 5, 6, 7] : new[] { 0, 2, 5, 7 };
        return Surface.Sheet(kept.Length, around + 1, true, (i, ring) =>
        {
            var (sin, cos) = MathF.SinCos(ring * MathF.Tau / around);
            var outwards = new Vector3(sin, 0, cos);
            var height = CollarHeight(cos);
            var reach = 0.2f;
            for (var step = 0; step < 16; step++)
                reach -= Trunk(new Vector3(0, height, -0.020f) + outwards * reach) * 0.9f;
            var up = Vector3.Normalize(new Vector3(-sin * 0.85f, 1, -cos * 0.85f));
            var away = Vector3.Normalize(outwards - up * Vector3.Dot(outwards, up));
            return new Vector3(0, height, -0.020f) + outwards * reach + away * profile[kept[i]].Out + up * profile[kept[i]].Up;
        });
    }
}
