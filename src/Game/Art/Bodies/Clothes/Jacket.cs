using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>Long-sleeved tops: a blazer, whose skirts part under the last button, and the shorter top of a tracksuit.</summary>
static class Jacket
{
    static readonly Loft skirt = new(
        new(0.800f, 0, -0.002f, 0.208f, 0.140f, 0.150f, 2.5f),
        new(0.930f, 0, -0.002f, 0.198f, 0.134f, 0.146f, 2.4f),
        new(1.030f, 0, 0, 0.180f, 0.130f, 0.128f, 2.3f),
        new(1.120f, 0, 0, 0.172f, 0.128f, 0.114f, 2.3f)
    );

    static readonly Loft sleeve = new(
        new(-0.010f, 0.002f, 0, 0.050f, 0.056f, 0.056f, 2.3f),
        new(0.050f, 0.001f, 0, 0.064f, 0.072f, 0.070f),
        new(0.150f, 0.001f, 0, 0.061f, 0.070f, 0.066f),
        new(0.285f, 0, -0.002f, 0.053f, 0.058f, 0.059f),
        new(0.400f, 0.001f, 0.001f, 0.047f, 0.053f, 0.049f),
        new(0.525f, 0, 0, 0.036f, 0.044f, 0.042f)
    );

    // Around the trunk as on a shirt. The front lies flat under lapels and pockets.
    static readonly Drape folds = new Drape(0.165f, 0.76f, 1.48f).Lay(Side(4)).Lay(Side(9).Select(fold => fold.Mirrored));

    // Around the arm and down it, from the armpit and the crook of the elbow.
    static readonly Drape sleeveFolds = new Drape(0.052f, -0.02f, 0.55f)
        .Lay(Fold.Fan(new(-0.082f, 0.080f), 20, 80, 3, 0.18f, 0.028f, 0.0150f, 2))
        .Lay(Fold.Fan(new(-0.082f, 0.080f), 160, 100, 3, 0.18f, 0.028f, 0.0150f, 3))
        .Lay(Fold.Fan(new(-0.010f, 0.285f), -62, 48, 3, 0.18f, 0.028f, 0.0200f, 5))
        .Lay(Fold.Fan(new(0.010f, 0.290f), 242, 132, 3, 0.18f, 0.028f, 0.0200f, 6))
        .Lay(
            new Fold(new(-0.120f, 0.400f), new(0.080f, 0.470f), 0.030f, 0.0130f, 0.12f),
            new Fold(new(0.150f, 0.370f), new(0.000f, 0.430f), 0.030f, 0.0130f, -0.12f)
        );

    public static readonly Part Blazer = Make("blazer", p => Solid.Carve(Distance(p), Vent(p), 0.006f));
    public static readonly Part TrackTop = Make("track top", p => Solid.Common(Distance(p), 0.950f - p.Y, 0.02f));

    /// <summary>Without sleeves: what lapels and collars lie on.</summary>
    public static float Trunk(Vector3 p) =>
        Ramp.Mix(skirt.Distance(MathF.Min(p.Y, 1.10f), p.X, p.Z), Shirt.Trunk(p), Ramp.Ease(1.04f, 1.12f, p.Y))
        - 0.004f
        + 0.012f * Ramp.Hill(p.Y - 1.105f, 0.11f)
        - 0.007f * Ramp.Hill(p.Y - 1.310f, 0.10f);

    static Part Make(string name, Func<Vector3, float> solid) =>
        new()
        {
            Name = name,
            Solid = solid,
            Box = (new(-0.600f, 0.770f, -0.190f), new(0.600f, 1.580f, 0.190f)),
            Cell = 0.0095f,
            Grid = new Grid
            {
                X = Grid.Planes(-0.600f, 0.600f, x => MathF.Abs(x) < 0.06f ? 0.0055f : 0.0095f),
                Y = Grid.Planes(0.770f, 1.580f, y => y < 0.91f ? 0.0050f : 0.0095f),
                Z = Grid.Planes(-0.190f, 0.190f, _ => 0.0095f),
            },
            Pull = Pull,
            Tolerance = 1.2f,
            Stiffness = p => MathF.Min(BodyParts.Shirt.Stiffness(p), AtElbow(p)),
            Gloss = _ => 0.10f,
            Charts =
            [
                BodyParts.TrunkChart("jacket", 0.79f, Trunk, folds),
                BodyParts.SleeveChart("jacket sleeve", 0.55f, sleeve, sleeveFolds),
            ],
            ChartAt = BodyParts.TrunkOrSleeve,
            Seams = BodyParts.Shirt.Seams,
            // As on a shirt, but its sleeves lie against the trunk for longer.
            DarkestAt = p => 0.50f + 0.45f * Ramp.Hill(BodySide.ToArm(p) - new Vector3(-0.075f, 0.15f, 0), new(0.12f, 0.28f, 0.18f)),
            InsteadOf = BodyParts.Shirt,
        };

    static float Distance(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        return Neckline.Cut(Solid.Join(Trunk(p), sleeve.Distance(arm.Y, arm.X, arm.Z), 0.020f), p);
    }

    /// <summary>From the armpit to the waist in front, across the shoulder blades behind, and skirts that fall from the waist.</summary>
    static IEnumerable<Fold> Side(int seed) =>
        [
            .. Fold.Fan(new(0.212f, 1.310f), 244, 262, 2, 0.26f, 0.038f, 0.0190f, seed),
            .. Fold.Fan(new(0.312f, 1.330f), -30, -82, 3, 0.30f, 0.042f, 0.0200f, seed + 1),
            // Pulled from the button around the waist, at the back up to the half belt.
            new Fold(new(-0.040f, 1.200f), new(0.215f, 1.030f), 0.046f, 0.0190f, -0.10f),
            new Fold(new(0.300f, 1.105f), new(0.470f, 1.060f), 0.030f, 0.0140f, -0.12f),
            new Fold(new(0.470f, 1.150f), new(0.300f, 1.165f), 0.028f, 0.0120f, 0.12f),
            new Fold(new(0.330f, 0.760f), new(0.350f, 1.060f), 0.044f, 0.0210f, 0.04f),
            new Fold(new(0.440f, 0.760f), new(0.420f, 1.040f), 0.044f, 0.0190f, -0.04f),
            new Fold(new(0.235f, 0.760f), new(0.250f, 1.020f), 0.040f, 0.0170f, 0.03f),
        ];

    /// <summary>The gap between the skirts, and behind a narrower one.</summary>
    static float Vent(Vector3 p) =>
        MathF.Max(MathF.Abs(p.X) - Lapels.Parting(p.Y) * (p.Z > 0 ? 1 : 0.6f), MathF.Max(0.05f - MathF.Abs(p.Z), p.Y - 0.90f));

    static float AtElbow(Vector3 p) =>
        BodySide.ToArm(p) is { X: > -0.09f, Y: var along } ? 1 - 0.45f * Ramp.Hill(along - 0.285f, 0.07f) : 1;

    static Pull Pull(Vector3 p) => BodySide.ToArm(p) is { X: > -0.09f } ? Arm.Pull(p) : Joints.Torso(p, 0, hanging: 0);
}
