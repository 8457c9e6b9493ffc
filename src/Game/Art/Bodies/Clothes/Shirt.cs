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
        new(1.385f, 0, -0.006f, 0.182f, 0.126f, 0.124f, 2.4f),
        new(1.435f, 0, -0.012f, 0.155f, 0.104f, 0.108f, 2.1f),
        new(1.475f, 0, -0.018f, 0.105f, 0.078f, 0.086f),
        new(1.505f, 0, -0.022f, 0.066f, 0.052f, 0.070f),
        new(1.530f, 0, -0.026f, 0.040f, 0.036f, 0.054f)
    );

    static readonly Loft sleeve = new(
        new(0, -0.008f, 0, 0.036f, 0.048f, 0.048f),
        new(0.050f, -0.004f, 0, 0.052f, 0.062f, 0.060f),
        new(0.100f, -0.001f, 0, 0.056f, 0.064f, 0.062f),
        new(0.160f, 0, 0.002f, 0.054f, 0.064f, 0.060f),
        new(0.225f, 0, 0.001f, 0.049f, 0.056f, 0.054f)
    );

    /// <summary>The trunk without sleeves or folds. The shoulders slope from the neck to the ball of the arm.</summary>
    public static float Trunk(Vector3 p)
    {
        var trunk = body.Distance(p.Y, p.X, p.Z);
        return p.Y < 1.30f ? trunk : Solid.Join(trunk, Shoulder(Side.Fold(p)), 0.030f);
    }

    public static float Distance(Vector3 p)
    {
        var arm = Side.ToArm(p);
        var shirt = Solid.Join(Trunk(p), sleeve.Distance(arm.Y, arm.X, arm.Z), 0.028f);
        return Neckline.Cut(MathF.Abs(shirt) < 0.03f ? shirt - Folds(p, MathF.Abs(p.X), arm) : shirt, p);
    }

    static float Shoulder(Vector3 m) => Solid.Capsule(m, new(0.030f, 1.492f, -0.028f), new(0.180f, 1.428f, -0.012f), 0.040f, 0.050f);

    /// <summary>
    /// A few long folds: pulled from the armpit to the other hip, hanging at the waist, around the sleeve. The chest is smooth.
    /// </summary>
    static float Folds(Vector3 p, float side, Vector3 arm)
    {
        var wander = Noise.At(p * 7);
        var diagonal = Noise.Folds(new(p.X * 3.2f + wander * 0.3f, (p.Y - side * 0.9f) * 9 + wander * 0.6f, p.Z * 3.5f));
        var hanging = Noise.Folds(new(p.X * 11 + wander, p.Y * 3, p.Z * 11 + wander));
        var around = Noise.Folds(new(arm.Y * 16 + wander * 0.8f + arm.X * 9, arm.X * 6, arm.Z * 7 + 9));
        var onSleeve = Ramp.Ease(0.03f, 0.12f, arm.Y) * Ramp.Ease(-0.12f, -0.08f, arm.X);

        // The seams of hem and cuff hold the cloth flat.
        var seam = 0.25f + 0.75f * Ramp.Ease(0.850f, 0.900f, p.Y) * Ramp.Ease(0.225f, 0.195f, arm.Y * onSleeve);
        var trunk = 0.0065f * Ramp.Ease(1.36f, 1.10f, p.Y) * diagonal + 0.0060f * Ramp.Ease(1.16f, 0.9f, p.Y) * hanging;
        return seam * Ramp.Mix(trunk, 0.0040f * around, onSleeve) - 0.001f;
    }
}
