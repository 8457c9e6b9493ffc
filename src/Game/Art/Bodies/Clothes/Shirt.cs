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
        new(0.948f, 0, 0, 0.130f, 0.090f, 0.098f, 2.4f),
        new(0.956f, 0, 0, 0.160f, 0.115f, 0.125f, 2.4f),
        new(0.978f, 0, 0, 0.164f, 0.119f, 0.127f, 2.4f),
        new(1.030f, 0, 0, 0.165f, 0.124f, 0.124f, 2.4f),
        new(1.120f, 0, 0, 0.163f, 0.122f, 0.114f, 2.4f),
        new(1.220f, 0, 0, 0.178f, 0.130f, 0.120f, 2.4f),
        new(1.310f, 0, -0.002f, 0.196f, 0.139f, 0.129f, 2.5f),
        new(1.385f, 0, -0.006f, 0.190f, 0.132f, 0.127f, 2.4f),
        new(1.435f, 0, -0.012f, 0.161f, 0.108f, 0.110f, 2.1f),
        new(1.475f, 0, -0.018f, 0.108f, 0.080f, 0.088f),
        new(1.505f, 0, -0.022f, 0.068f, 0.053f, 0.071f),
        new(1.530f, 0, -0.026f, 0.040f, 0.036f, 0.054f)
    );

    // Wide enough at the cuff that the arm stands free in it.
    static readonly Loft sleeve = new(
        new(0, -0.008f, 0, 0.040f, 0.052f, 0.052f),
        new(0.050f, -0.004f, 0, 0.058f, 0.067f, 0.065f),
        new(0.100f, -0.001f, 0, 0.061f, 0.068f, 0.066f),
        new(0.160f, 0, 0.002f, 0.059f, 0.067f, 0.064f),
        new(0.212f, 0, 0.001f, 0.058f, 0.065f, 0.063f),
        new(0.260f, 0, 0.001f, 0.058f, 0.065f, 0.063f)
    );

    const float SleeveEnd = 0.223f;

    /// <summary>The trunk without sleeves or folds. The shoulders slope from the neck to the ball of the arm.</summary>
    public static float Trunk(Vector3 p)
    {
        // The belt holds the cloth lower in one place than in another.
        var belt = Ramp.Ease(1.08f, 0.99f, p.Y);
        var trunk = body.Distance(belt > 0 ? p.Y + 0.012f * belt * Noise.At(p.X * 13, 4, p.Z * 13) : p.Y, p.X, p.Z);
        return p.Y < 1.30f ? trunk : Solid.Join(trunk, Shoulder(BodySide.Fold(p)), 0.030f);
    }

    public static float Distance(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        var shirt = Solid.Join(Trunk(p), Solid.Common(sleeve.Distance(arm.Y, arm.X, arm.Z), arm.Y - SleeveEnd, 0.010f), 0.028f);
        return Neckline.Cut(MathF.Abs(shirt) < 0.03f ? shirt - Folds(p, arm) : shirt, p);
    }

    static float Shoulder(Vector3 m) => Solid.Capsule(m, new(0.030f, 1.497f, -0.028f), new(0.187f, 1.430f, -0.012f), 0.043f, 0.054f);

    /// <summary>Below zero on the trunk, above it on the sleeve: the seam runs over the ball of the shoulder and under the arm.</summary>
    public static float Armhole(Vector3 p) => Solid.Join(MathF.Abs(p.X) - 0.177f, BodySide.ToArm(p).X + 0.080f, 0.03f);

    /// <summary>Where the picture of a shirt begins and ends. A triangle across it would smear the number on the back.</summary>
    public static float MiddleOfBack(Vector3 p) => p.X;

    /// <summary>
    /// Folds pulled from the armpit to the other hip and over the chest, gathered above the belt, and slanting around the sleeve.
    /// </summary>
    static float Folds(Vector3 p, Vector3 arm)
    {
        // Round in the middle, or folds of both sides would meet there in an edge.
        var side = MathF.Sqrt(p.X * p.X + 0.0016f);
        var wander = Noise.At(p * 7);
        var diagonal = Noise.Folds(new(p.X * 3.2f + wander * 0.3f + 5, (p.Y - side * 0.9f) * 10 + wander * 0.7f, p.Z * 3.5f));
        var hanging = Noise.Folds(new(p.X * 12 + wander + 7, p.Y * 3 + side * 4, p.Z * 12 + wander));
        var round = MathF.Atan2(p.Y - 1.335f, 0.235f - side) * 3.6f;
        var armpit = Noise.Folds(new(round + wander * 0.4f, side * 4, p.Z > 0 ? 3 : 8));
        var around = Noise.Folds(new(arm.Y * 17 + wander * 0.9f + arm.X * 13, arm.X * 6, arm.Z * 8 + 9));
        var onSleeve = Ramp.Ease(0.03f, 0.12f, arm.Y) * Ramp.Ease(-0.12f, -0.08f, arm.X);

        // The seam of the cuff holds the cloth flat.
        var seam = 0.25f + 0.75f * Ramp.Ease(0.225f, 0.195f, arm.Y * onSleeve);
        diagonal *= Ramp.Ease(1.36f, 1.16f, p.Y);
        hanging *= Ramp.Ease(1.16f, 1.00f, p.Y);
        // Where folds meet, one lies over the other: they don't pile up.
        var trunk = 0.0145f * (diagonal + hanging - diagonal * hanging);
        trunk += 0.0075f * armpit * Ramp.Hill(new Vector2(side - 0.165f, p.Y - 1.33f).Length(), 0.085f);
        return seam * Ramp.Mix(trunk, 0.0110f * around, onSleeve) - 0.002f;
    }
}
