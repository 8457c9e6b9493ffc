using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>Long-sleeved tops: a blazer, whose skirts part under the last button, and the shorter top of a tracksuit.</summary>
static class Jacket
{
    public static readonly Part Blazer = Make("blazer", p => Solid.Carve(Distance(p), Vent(p), 0.006f));
    public static readonly Part TrackTop = Make("track top", p => Solid.Common(Distance(p), 0.950f - p.Y, 0.02f));

    static readonly Loft skirt = new(
        new(0.800f, 0, -0.002f, 0.206f, 0.138f, 0.156f, 2.6f),
        new(0.930f, 0, -0.002f, 0.194f, 0.136f, 0.150f, 2.5f),
        new(1.030f, 0, 0, 0.172f, 0.126f, 0.124f, 2.4f),
        new(1.120f, 0, 0, 0.166f, 0.124f, 0.114f, 2.4f)
    );

    static readonly Loft sleeve = new(
        new(-0.010f, 0.002f, 0, 0.046f, 0.052f, 0.052f, 2.3f),
        new(0.050f, -0.001f, 0, 0.057f, 0.065f, 0.063f),
        new(0.150f, -0.001f, 0, 0.056f, 0.064f, 0.061f),
        new(0.285f, 0, -0.002f, 0.049f, 0.054f, 0.056f),
        new(0.400f, 0.001f, 0.001f, 0.045f, 0.050f, 0.047f),
        new(0.525f, 0, 0, 0.034f, 0.042f, 0.040f)
    );

    /// <summary>Without sleeves: what lapels and collars lie on.</summary>
    public static float Trunk(Vector3 p) =>
        Ramp.Mix(skirt.Distance(MathF.Min(p.Y, 1.10f), p.X, p.Z), Shirt.Trunk(p), Ramp.Ease(1.04f, 1.12f, p.Y)) - 0.004f;

    static Part Make(string name, Func<Vector3, float> solid) =>
        new()
        {
            Name = name,
            Solid = solid,
            Box = (new(-0.580f, 0.770f, -0.190f), new(0.580f, 1.560f, 0.190f)),
            Cell = 0.0095f,
            Pull = Pull,
            Gloss = _ => 0.10f,
            Charts = [BodyParts.TrunkChart("jacket", 0.84f, Trunk), BodyParts.SleeveChart("jacket sleeve", 0.55f)],
            ChartAt = BodyParts.TrunkOrSleeve,
            Seams = BodyParts.Shirt.Seams,
            DarkestAt = BodyParts.Shirt.DarkestAt,
            InsteadOf = BodyParts.Shirt,
        };

    static float Distance(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        var jacket = Solid.Join(Trunk(p), sleeve.Distance(arm.Y, arm.X, arm.Z), 0.020f);
        return Neckline.Cut(MathF.Abs(jacket) < 0.02f ? jacket - Folds(p, arm) : jacket, p);
    }

    /// <summary>Wrinkles in the crook of the arm, and long folds down the back. The front lies smooth under its lapels.</summary>
    static float Folds(Vector3 p, Vector3 arm)
    {
        if (arm.X > -0.09f)
            return 0.0065f * Noise.Folds(new(arm.Y * 17 + arm.X * 9, arm.X * 8, arm.Z * 7 + 3)) * Ramp.Hill(arm.Y - 0.29f, 0.13f);
        var side = MathF.Sqrt(p.X * p.X + 0.0016f);
        var pulled =
            Noise.Folds(new(p.X * 4 + 2, (p.Y - side * 0.8f) * 9 + Noise.At(p * 7) * 0.7f, p.Z * 3)) * Ramp.Hill(p.Y - 1.17f, 0.13f);
        var hanging = Noise.Folds(new(p.X * 13 + 5, p.Y * 1.6f, p.Z * 5)) * Ramp.Ease(1.14f, 0.98f, p.Y);
        return 0.0100f * MathF.Max(pulled, hanging) * Ramp.Ease(0.03f, -0.03f, p.Z);
    }

    /// <summary>The gap between the skirts.</summary>
    static float Vent(Vector3 p) => MathF.Max(MathF.Abs(p.X) - Lapels.Parting(p.Y), MathF.Max(0.05f - p.Z, p.Y - 0.90f));

    static Pull Pull(Vector3 p) => BodySide.ToArm(p) is { X: > -0.09f } ? Arm.Pull(p) : Joints.Torso(p);
}
