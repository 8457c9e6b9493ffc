using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>
/// The playing shirt: tucked in, with a blouse that hangs over the belt, so that the thighs move under it and never through it.
/// </summary>
static class Shirt
{
    static readonly Loft body = new(
        new(0.945f, 0, 0, 0.120f, 0.080f, 0.090f, 2.4f),
        new(0.962f, 0, 0, 0.166f, 0.121f, 0.126f, 2.4f),
        new(0.985f, 0, 0, 0.177f, 0.133f, 0.134f, 2.4f),
        new(1.030f, 0, 0, 0.175f, 0.134f, 0.128f, 2.4f),
        new(1.120f, 0, 0, 0.168f, 0.126f, 0.116f, 2.4f),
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
        return p.Y < 1.30f ? trunk : Solid.Join(trunk, Shoulder(BodySide.Fold(p)), 0.030f);
    }

    public static float Distance(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        var shirt = Solid.Join(Trunk(p), sleeve.Distance(arm.Y, arm.X, arm.Z), 0.028f);
        return Neckline.Cut(MathF.Abs(shirt) < 0.03f ? shirt - Folds(p, MathF.Abs(p.X), arm) : shirt, p);
    }

    static float Shoulder(Vector3 m) => Solid.Capsule(m, new(0.030f, 1.492f, -0.028f), new(0.180f, 1.428f, -0.012f), 0.040f, 0.050f);

    /// <summary>Below zero on the trunk, above it on the sleeve: the seam runs over the ball of the shoulder and under the arm.</summary>
    public static float Armhole(Vector3 p) => Solid.Join(MathF.Abs(p.X) - 0.177f, BodySide.ToArm(p).X + 0.080f, 0.03f);

    /// <summary>
    /// Long folds: pulled from the armpit to the other hip, gathered above the belt, around the sleeve. The chest is smooth.
    /// </summary>
    static float Folds(Vector3 p, float side, Vector3 arm)
    {
        var wander = Noise.At(p * 7);
        var diagonal = Noise.Folds(new(p.X * 3.2f + wander * 0.3f, (p.Y - side * 0.9f) * 9 + wander * 0.6f, p.Z * 3.5f));
        var hanging = Noise.Folds(new(p.X * 11 + wander, p.Y * 3, p.Z * 11 + wander));
        var around = Noise.Folds(new(arm.Y * 16 + wander * 0.8f + arm.X * 9, arm.X * 6, arm.Z * 7 + 9));
        var onSleeve = Ramp.Ease(0.03f, 0.12f, arm.Y) * Ramp.Ease(-0.12f, -0.08f, arm.X);

        // The seam of the cuff holds the cloth flat.
        var seam = 0.25f + 0.75f * Ramp.Ease(0.225f, 0.195f, arm.Y * onSleeve);
        diagonal *= Ramp.Ease(1.34f, 1.12f, p.Y);
        hanging *= Ramp.Ease(1.14f, 1.00f, p.Y);
        // Where folds meet, one lies over the other: they don't pile up.
        var trunk = 0.0150f * (diagonal + hanging - diagonal * hanging);
        return seam * Ramp.Mix(trunk, 0.0090f * around, onSleeve) - 0.002f;
    }
}
