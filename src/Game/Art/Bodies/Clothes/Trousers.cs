using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>Playing trousers, from the belt, which the shirt hides, to the shoes, on which they break.</summary>
static class Trousers
{
    /// <summary>How far to the side the line lies around which the cloth of a leg is wrapped.</summary>
    public const float Middle = 0.108f;

    static readonly Loft leg = new(
        new(At: 0.055f, CentreX: 0.117f, CentreZ: -0.002f, HalfWidth: 0.065f, Front: 0.074f, Back: 0.066f, Squareness: 2.1f),
        new(0.110f, 0.117f, -0.006f, 0.061f, 0.064f, 0.062f),
        new(0.200f, 0.115f, -0.008f, 0.062f, 0.059f, 0.070f),
        new(0.340f, 0.112f, -0.006f, 0.075f, 0.062f, 0.096f),
        new(0.430f, 0.109f, 0.000f, 0.0625f, 0.062f, 0.073f),
        new(0.505f, 0.108f, 0.006f, 0.0620f, 0.068f, 0.062f),
        new(0.600f, 0.104f, 0.004f, 0.0720f, 0.081f, 0.077f),
        new(0.720f, 0.098f, 0.002f, 0.088f, 0.108f, 0.103f),
        new(0.840f, 0.089f, 0, 0.079f, 0.108f, 0.121f, 2.1f),
        new(0.930f, 0.081f, 0, 0.066f, 0.100f, 0.106f, 2.1f)
    );

    // Low enough that no gap opens over the thighs when the legs are apart.
    static readonly Loft hips = new(
        new(At: 0.812f, CentreX: 0, CentreZ: 0, HalfWidth: 0.126f, Front: 0.074f, Back: 0.090f, Squareness: 2.3f),
        new(0.850f, 0, 0, 0.147f, 0.106f, 0.121f, 2.4f),
        new(0.930f, 0, 0, 0.146f, 0.104f, 0.112f, 2.4f),
        new(1.000f, 0, 0, 0.143f, 0.098f, 0.105f, 2.4f),
        new(1.040f, 0, 0, 0.135f, 0.092f, 0.096f, 2.4f)
    );

    // Around one leg, 0 is its front, 0.12 the outside, -0.12 the inside and 0.24 the back.
    static readonly Drape muscles = AroundLeg()
        .Swell(around: 0, up: 0.505f, wide: 0.030f, tall: 0.032f, height: 0.006f)
        .Swell(0.010f, 0.440f, 0.040f, 0.024f, -0.004f)
        .Swell(-0.050f, 0.590f, 0.032f, 0.050f, 0.004f)
        .Lay(Fold.Fan(held: new(0.240f, 0.500f), first: 135, last: 228, count: 3, length: 0.24f, width: 0.024f, height: 0.0110f, seed: 12))
        .Lay(
            new Fold(new(-0.120f, 0.128f), new(0.125f, 0.142f), 0.022f, 0.0150f, -0.10f),
            new Fold(new(0.200f, 0.190f), new(-0.060f, 0.165f), 0.022f, 0.0140f, 0.12f),
            new Fold(new(-0.215f, 0.205f), new(-0.020f, 0.222f), 0.022f, 0.0110f, -0.12f)
        );

    public static readonly Drape[] Folds =
    [
        // Straight down from the hip, with a break at the knee.
        AroundLeg()
            .Lay(Fold.Fan(new(-0.085f, 0.850f), -75, 20, 3, 0.26f, 0.043f, 0.0126f, 5))
            .Lay(
                new Fold(new(0.070f, 0.960f), new(0.050f, 0.560f), 0.050f, 0.0133f, 0.04f),
                new Fold(new(0.150f, 0.920f), new(0.100f, 0.600f), 0.045f, 0.0112f, -0.05f),
                new Fold(new(0.200f, 0.500f), new(-0.050f, 0.430f), 0.037f, 0.0105f, -0.10f),
                new Fold(new(-0.170f, 0.480f), new(0.060f, 0.370f), 0.037f, 0.0105f, 0.10f),
                new Fold(new(0.060f, 0.440f), new(0.030f, 0.130f), 0.040f, 0.0105f, 0.06f),
                new Fold(new(-0.100f, 0.400f), new(-0.060f, 0.180f), 0.037f, 0.0098f, -0.06f),
                new Fold(new(0.230f, 0.840f), new(0.180f, 0.520f), 0.045f, 0.0112f, 0.06f),
                new Fold(new(-0.170f, 0.860f), new(-0.230f, 0.580f), 0.045f, 0.0126f, -0.06f),
                new Fold(new(0.130f, 0.540f), new(0.235f, 0.470f), 0.030f, 0.0105f, 0.10f),
                new Fold(new(-0.150f, 0.550f), new(-0.235f, 0.500f), 0.030f, 0.0105f, -0.10f)
            ),
        // Drawn from the crotch to the outside of the knee, and twisted around the shin.
        AroundLeg()
            .Lay(Fold.Fan(new(-0.090f, 0.840f), -60, -20, 3, 0.42f, 0.045f, 0.0133f, 16))
            .Lay(Fold.Fan(new(0.130f, 0.930f), 262, 292, 3, 0.26f, 0.040f, 0.0112f, 17))
            .Lay(
                new Fold(new(0.150f, 0.540f), new(-0.080f, 0.470f), 0.033f, 0.0098f, 0.12f),
                new Fold(new(-0.160f, 0.430f), new(0.130f, 0.280f), 0.043f, 0.0119f, 0.08f),
                new Fold(new(-0.120f, 0.320f), new(0.120f, 0.170f), 0.040f, 0.0112f, 0.08f),
                new Fold(new(0.210f, 0.420f), new(0.100f, 0.200f), 0.037f, 0.0098f, -0.08f),
                new Fold(new(0.230f, 0.820f), new(-0.230f, 0.640f), 0.043f, 0.0105f, 0.06f),
                new Fold(new(0.160f, 0.760f), new(0.235f, 0.560f), 0.043f, 0.0119f, 0.08f),
                new Fold(new(-0.140f, 0.560f), new(0.230f, 0.490f), 0.033f, 0.0112f, -0.10f)
            ),
    ];

    // While thigh and knee are bent: gathered in the groin, stretched over the thigh, and around from the hollow of the knee.
    static readonly Drape pulled = AroundLeg()
        .Lay(Fold.Fan(new(-0.100f, 0.860f), -36, 32, 4, 0.20f, 0.027f, 0.0112f, 21))
        .Lay(Fold.Fan(new(0.135f, 0.930f), 264, 300, 3, 0.30f, 0.030f, 0.0105f, 22))
        .Lay(Fold.Fan(new(0.235f, 0.500f), 125, 235, 6, 0.26f, 0.025f, 0.0112f, 23))
        .Lay(Fold.Fan(new(-0.235f, 0.490f), 55, -55, 6, 0.26f, 0.025f, 0.0112f, 24));

    /// <summary>Smooth cloth around a leg, on which folds can be laid.</summary>
    static Drape AroundLeg() => new(radius: 0.075f, bottom: 0.03f, top: 1.02f);

    /// <inheritdoc cref="Making.Part.Pulled"/>
    public static float Pulled(Vector3 p) => pulled.Shade(MathF.Abs(p.X) - Middle, p.Y, p.Z);

    /// <summary>One leg without folds, on which stripes and pads are laid.</summary>
    public static float Leg(Vector3 p) => leg.Distance(p.Y, MathF.Abs(p.X), p.Z);

    /// <summary>How far outside the trousers a point lies, in metres. Inside it is below 0.</summary>
    public static float Distance(Vector3 p)
    {
        var cloth = Solid.Join(Leg(p), hips.Distance(p.Y, p.X, p.Z), 0.05f);
        cloth = MathF.Max(cloth, p.Y - 1.008f);
        if (MathF.Abs(cloth) > 0.03f)
            return cloth;
        var m = BodySide.ToRight(p);
        // Between the legs both sides meet, and under the shirt there is no room.
        var room = SoftStep.Between(0.004f, 0.045f, m.X) * SoftStep.Between(Shirt.Hem + 0.010f, Shirt.Hem - 0.045f, p.Y);
        return cloth
            - muscles.At(m.X - Middle, p.Y, m.Z) * room
            + 0.0015f
            + 0.017f * SoftStep.Between(Shirt.Hem - 0.030f, Shirt.Hem + 0.006f, p.Y);
    }
}
