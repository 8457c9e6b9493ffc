using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>Playing trousers, from the belt, which the shirt hides, to the shoes, on which they break.</summary>
static class Trousers
{
    /// <summary>Around this line, so far to the side, the cloth of a leg is wrapped.</summary>
    public const float Middle = 0.108f;

    static readonly Loft leg = new(
        new(0.055f, 0.117f, -0.002f, 0.061f, 0.070f, 0.062f, 2.1f),
        new(0.110f, 0.117f, -0.006f, 0.057f, 0.060f, 0.058f),
        new(0.200f, 0.115f, -0.008f, 0.056f, 0.055f, 0.062f),
        new(0.340f, 0.111f, -0.006f, 0.066f, 0.057f, 0.084f),
        new(0.430f, 0.108f, 0.000f, 0.060f, 0.060f, 0.067f),
        new(0.505f, 0.107f, 0.006f, 0.063f, 0.069f, 0.060f),
        new(0.600f, 0.104f, 0.004f, 0.072f, 0.080f, 0.072f),
        new(0.720f, 0.100f, 0.002f, 0.088f, 0.100f, 0.094f),
        new(0.840f, 0.092f, 0, 0.089f, 0.104f, 0.120f, 2.1f),
        new(0.930f, 0.085f, 0, 0.079f, 0.100f, 0.114f, 2.1f)
    );

    static readonly Loft hips = new(
        new(0.850f, 0, 0, 0.150f, 0.106f, 0.122f, 2.4f),
        new(0.930f, 0, 0, 0.156f, 0.106f, 0.122f, 2.4f),
        new(1.000f, 0, 0, 0.146f, 0.100f, 0.104f, 2.4f),
        new(1.040f, 0, 0, 0.140f, 0.096f, 0.096f, 2.4f)
    );

    // Around one leg: 0 is its front, 0.12 the outside, -0.12 the inside, 0.24 the back.
    static readonly Drape folds = new Drape(0.075f, 0.03f, 1.02f)
        // Kneecap, calf, and the muscle over the knee's inner side.
        .Swell(0, 0.505f, 0.030f, 0.032f, 0.006f)
        .Swell(0.010f, 0.440f, 0.040f, 0.024f, -0.004f)
        .Swell(-0.050f, 0.590f, 0.032f, 0.050f, 0.004f)
        // From the crotch over the thigh, and from the hip down to it.
        .Lay(Fold.Fan(new(-0.085f, 0.845f), -62, 52, 4, 0.24f, 0.028f, 0.0115f, 5))
        .Lay(Fold.Fan(new(-0.150f, 0.835f), 232, 138, 4, 0.24f, 0.027f, 0.0120f, 6))
        .Lay(Fold.Fan(new(0.100f, 0.900f), 205, 285, 3, 0.20f, 0.022f, 0.0110f, 7))
        // From the hollow of the knee around to its front.
        .Lay(Fold.Fan(new(0.240f, 0.500f), 135, 228, 4, 0.24f, 0.020f, 0.0120f, 12))
        .Lay(Fold.Fan(new(-0.225f, 0.470f), 42, -38, 3, 0.24f, 0.020f, 0.0120f, 15))
        // Too long by a finger's breadth: it stacks up on the shoe.
        .Lay(
            new Fold(new(-0.120f, 0.128f), new(0.125f, 0.142f), 0.022f, 0.0150f, -0.10f),
            new Fold(new(0.200f, 0.190f), new(-0.060f, 0.165f), 0.022f, 0.0140f, 0.12f),
            new Fold(new(-0.215f, 0.205f), new(-0.020f, 0.222f), 0.022f, 0.0110f, -0.12f),
            new Fold(new(0.110f, 0.255f), new(0.030f, 0.420f), 0.022f, 0.0100f, 0.08f)
        );

    // While thigh and knee are bent: gathered in the groin, stretched over the thigh, and around from the hollow of the knee.
    static readonly Drape pulled = new Drape(0.075f, 0.03f, 1.02f)
        .Lay(Fold.Fan(new(-0.100f, 0.860f), -30, 38, 5, 0.24f, 0.022f, 0.0160f, 21))
        .Lay(Fold.Fan(new(0.090f, 0.900f), 222, 275, 4, 0.30f, 0.024f, 0.0150f, 22))
        .Lay(Fold.Fan(new(0.235f, 0.500f), 125, 235, 6, 0.26f, 0.020f, 0.0160f, 23))
        .Lay(Fold.Fan(new(-0.235f, 0.490f), 55, -55, 6, 0.26f, 0.020f, 0.0160f, 24));

    /// <summary>The shade of the folds that a bent leg pulls in.</summary>
    public static float Pulled(Vector3 p) => pulled.Shade(MathF.Abs(p.X) - Middle, p.Y, p.Z);

    /// <summary>One leg without folds: what stripes and pads are laid on.</summary>
    public static float Leg(Vector3 p) => leg.Distance(p.Y, MathF.Abs(p.X), p.Z);

    public static float Distance(Vector3 p)
    {
        var cloth = Solid.Join(Leg(p), hips.Distance(p.Y, p.X, p.Z), 0.05f);
        cloth = MathF.Max(cloth, p.Y - 1.002f);
        if (MathF.Abs(cloth) > 0.03f)
            return cloth;
        var m = BodySide.Fold(p);
        // Between the legs both sides meet, and under the shirt there is no room.
        var room = Ramp.Ease(0.004f, 0.045f, m.X) * Ramp.Ease(Shirt.Hem + 0.010f, Shirt.Hem - 0.045f, p.Y);
        return cloth - folds.At(m.X - Middle, p.Y, m.Z) * room + 0.0015f + 0.010f * Ramp.Ease(Shirt.Hem - 0.01f, Shirt.Hem + 0.02f, p.Y);
    }
}
