using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>The playing shirt. It hangs from chest and shoulder blades.</summary>
static class Shirt
{
    /// <summary>How high above the ground the shirt ends at the sides.</summary>
    public const float Hem = 0.958f;

    // How much lower it ends in front and behind.
    const float HemFall = 0.030f;

    static readonly Loft body = new(
        new(At: 0.870f, CentreX: 0, CentreZ: -0.004f, HalfWidth: 0.176f, Front: 0.120f, Back: 0.136f, Squareness: 2.3f),
        new(0.940f, 0, -0.002f, 0.170f, 0.118f, 0.132f, 2.3f),
        new(0.985f, 0, 0, 0.161f, 0.116f, 0.124f, 2.2f),
        new(1.040f, 0, 0, 0.149f, 0.110f, 0.113f, 2.1f),
        new(1.110f, 0, 0, 0.143f, 0.110f, 0.101f, 2.1f),
        new(1.215f, 0, 0, 0.165f, 0.132f, 0.114f, 2.1f),
        new(1.315f, 0, -0.002f, 0.197f, 0.158f, 0.142f, 2.2f),
        new(1.395f, 0, -0.006f, 0.201f, 0.145f, 0.152f, 2.25f),
        new(1.448f, 0, -0.012f, 0.176f, 0.114f, 0.134f, 2.1f),
        new(1.488f, 0, -0.018f, 0.122f, 0.083f, 0.106f),
        new(1.518f, 0, -0.022f, 0.076f, 0.056f, 0.082f),
        new(1.543f, 0, -0.026f, 0.046f, 0.038f, 0.061f)
    );

    // Over the shoulder it is round about the joint, so that it is a cap wherever the arm points.
    public static readonly Loft Sleeve = new(
        new(At: 0, CentreX: -0.010f, CentreZ: 0, HalfWidth: 0.048f, Front: 0.054f, Back: 0.054f),
        new(0.050f, -0.003f, 0, 0.055f, 0.058f, 0.058f),
        new(0.100f, 0, 0, 0.055f, 0.058f, 0.057f),
        new(0.140f, 0, 0.002f, 0.055f, 0.058f, 0.056f),
        new(0.175f, 0, 0.002f, 0.0585f, 0.061f, 0.059f),
        new(0.260f, 0, 0.002f, 0.0605f, 0.061f, 0.060f)
    );

    /// <summary>How far down the arm the sleeve ends.</summary>
    public const float SleeveEnd = 0.172f;

    // Around the trunk, 0 is the breastbone, 0.25 the side and 0.5 the spine.
    static readonly Drape muscles = Muscles();

    // Pipes that open towards the hem. All other folds are only in the relief, and differ from man to man.
    static readonly Drape folds = AroundTrunk()
        .Lay(
            Enumerable
                .Range(0, 8)
                .Select(i => new Fold(
                    new(0.119f * i - 0.43f, 0.76f),
                    new(0.119f * i - 0.41f, 1.04f + 0.03f * (i % 3)),
                    0.050f,
                    0.0035f + 0.0012f * (i * 3 % 4),
                    0.05f
                ))
        );

    static readonly Drape pulledRight = Pulled(Raised(5));
    static readonly Drape pulledLeft = Pulled(Raised(11).Select(fold => fold.Mirrored));

    // How much deeper the folds look than they are.
    const float LookOfDepth = 2;

    // On chest and back, a darker fold would look like a stain on a bright shirt.
    const float DarkestFold = -0.24f;

    // The same on a sleeve. Around the arm, 0 is its front; heights grow down the arm.
    static readonly Drape pulledSleeve = AroundSleeve()
        .Lay([
            .. Fold.Fan(new(-0.100f, 0.060f), 5, 62, 4, 0.27f, 0.024f, 0.0150f, 3),
            .. Fold.Fan(new(-0.100f, 0.060f), 175, 118, 4, 0.27f, 0.024f, 0.0150f, 8),
        ]);

    /// <summary>Smooth cloth around the trunk, on which folds can be laid.</summary>
    public static Drape AroundTrunk() => new(radius: 0.16f, bottom: 0.86f, top: 1.48f);

    /// <summary>The same around a sleeve.</summary>
    public static Drape AroundSleeve() => new(radius: 0.06f, bottom: -0.02f, top: 0.26f);

    /// <summary>The trunk without sleeves or folds. The shoulders slope from the neck to the top of the arm.</summary>
    public static float Trunk(Vector3 p) => WithShoulders(Chest(p), p);

    /// <summary>The trunk without shoulders, over the muscles of chest and back.</summary>
    public static float Chest(Vector3 p)
    {
        var trunk = body.Distance(p.Y, p.X, p.Z);
        return MathF.Abs(trunk) < 0.04f ? trunk - muscles.At(p.X, p.Y, p.Z) : trunk;
    }

    /// <summary>The trunk under cloth so thick that no muscle shows.</summary>
    public static float Plain(Vector3 p) => WithShoulders(body.Distance(p.Y, p.X, p.Z), p);

    /// <summary>The shirt without folds, and with sleeves that go on beyond their end.</summary>
    public static float Endless(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        return Solid.Join(Trunk(p), Sleeve.Distance(arm.Y, arm.X, arm.Z), 0.038f);
    }

    /// <summary>How far outside the shirt a point lies, in metres. Inside it is below 0.</summary>
    public static float Distance(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        var shirt = Solid.Join(
            Trunk(p),
            Solid.Common(Sleeve.Distance(arm.Y, arm.X, arm.Z), arm.Y - SleeveEnd + Cuffs.Depth, 0.006f),
            0.038f
        );
        if (MathF.Abs(shirt) < 0.03f)
            shirt -= Folds(p, arm);
        // The cloth lies deeper under the collar, or it would come through when a shoulder is raised. At the back the collar ends higher.
        if (p.Y > 1.40f)
            shirt +=
                0.0035f
                * SoftStep.Between(0.046f, 0.030f, Neckline.Outside(p))
                * Ramp.Mix(1, SoftStep.Between(1.462f, 1.492f, p.Y), SoftStep.Between(-0.030f, -0.070f, p.Z));
        return Neckline.WithOpening(Solid.Common(shirt, HemAt(p) + ShirtTail.Depth - p.Y, 0.005f), p);
    }

    /// <summary>How high the shirt ends in the direction of a point. The hem waves a little.</summary>
    public static float HemAt(Vector3 p)
    {
        var around = MathF.Atan2(p.X, p.Z);
        return Hem - HemFall * p.Z * p.Z / MathF.Max(1e-6f, p.X * p.X + p.Z * p.Z) + 0.0020f * MathF.Sin(5 * around + 0.8f);
    }

    /// <summary>The cloth below the chest in its pipes, as if it went on beyond its end.</summary>
    public static float Skirt(Vector3 p) => Trunk(p) - folds.At(p.X, p.Y, p.Z) + 0.001f;

    /// <summary>
    /// The shade of the folds that a raised arm draws. They fade before they would meet others at the middle and at the armhole.
    /// </summary>
    public static float Pulled(Vector3 p)
    {
        var trunk = SoftStep.Between(0.005f, -0.050f, Armhole(p));
        if (trunk > 0)
            return MathF.Max(DarkestFold, LookOfDepth * (p.X > 0 ? pulledRight : pulledLeft).Shade(p.X, p.Y, p.Z))
                * SoftStep.Between(0.004f, 0.070f, MathF.Abs(p.X))
                * trunk;
        var arm = BodySide.ToArm(p);
        return LookOfDepth * pulledSleeve.Shade(arm.X, arm.Y, arm.Z) * SoftStep.Between(0.005f, 0.035f, Armhole(p));
    }

    /// <summary>How much fine relief counts near the armhole, where folds would break off because the cloth is laid out anew.</summary>
    public static float AwayFromArmhole(Vector3 p) => SoftStep.Between(0.004f, 0.045f, MathF.Abs(Armhole(p)));

    static float WithShoulders(float trunk, Vector3 p) => p.Y < 1.30f ? trunk : Solid.Join(trunk, Shoulder(BodySide.ToRight(p)), 0.030f);

    static float Shoulder(Vector3 m) =>
        Solid.Join(
            Solid.Capsule(m, new(0.030f, 1.497f, -0.028f), new(0.192f, 1.433f, -0.012f), 0.043f, 0.054f),
            Solid.Capsule(m, new(0, 1.528f, -0.050f), new(0.120f, 1.461f, -0.040f), 0.054f, 0.049f),
            0.020f
        );

    /// <summary>
    /// Below 0 on the trunk, above it on the sleeve. The seam runs further out than the armpit, in whose folds it would vanish.
    /// </summary>
    public static float Armhole(Vector3 p)
    {
        var aside = MathF.Min(0.07f, MathF.Abs(p.Z + 0.012f));
        return MathF.Abs(p.X) - 0.225f + 0.25f * (p.Y - 1.330f) + 3 * aside * aside;
    }

    /// <summary>Where the picture of a shirt begins and ends. A triangle across it would smear the number on the back.</summary>
    public static float MiddleOfBack(Vector3 p) => p.X;

    // The sleeves have no room for deep folds.
    static float Folds(Vector3 p, Vector3 arm) =>
        folds.At(p.X, p.Y, p.Z) * (1 - SoftStep.Between(0.03f, 0.12f, arm.Y) * SoftStep.Between(-0.12f, -0.08f, arm.X)) - 0.001f;

    static Drape Muscles()
    {
        var all = AroundTrunk()
            .Swell(around: 0, up: 1.335f, wide: 0.016f, tall: 0.060f, height: -0.004f)
            .Swell(0.503f, 1.230f, 0.022f, 0.150f, -0.007f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            all.Swell(side * 0.082f, 1.350f, 0.062f, 0.046f, 0.013f)
                .Swell(side * 0.100f, 1.255f, 0.080f, 0.030f, -0.002f)
                .Swell(side * 0.400f, 1.355f, 0.052f, 0.062f, 0.013f)
                .Swell(side * 0.307f, 1.265f, 0.050f, 0.070f, 0.006f);
        return all;
    }

    static Drape Pulled(IEnumerable<Fold> folds) => ShirtFolds.Printed(AroundTrunk().Lay(folds));

    /// <summary>The folds that a raised right arm draws.</summary>
    static IEnumerable<Fold> Raised(int seed) =>
        [
            .. Fold.Fan(held: new(0.165f, 1.400f), first: 205, last: 252, count: 4, length: 0.36f, width: 0.026f, height: 0.0160f, seed),
            .. Fold.Fan(new(0.250f, 1.330f), 262, 278, 3, 0.36f, 0.022f, 0.0140f, seed + 1),
            .. Fold.Fan(new(0.335f, 1.400f), -25, -72, 4, 0.36f, 0.026f, 0.0160f, seed + 2),
        ];
}
