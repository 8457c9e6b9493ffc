using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>Cricket shoes: a thick sole with spikes, a cap over the toes, and laces over a padded tongue.</summary>
static class Shoes
{
    /// <summary>How high above the ground the sole ends.</summary>
    public const float SoleTop = 0.024f;

    /// <summary>How far ahead of the ankle the cap over the toes begins.</summary>
    public const float ToeCap = 0.150f;

    /// <summary>Half the width of the tongue, and from where to where along the shoe its laces run.</summary>
    public const float Tongue = 0.0170f;
    public const float LacesFrom = 0.022f;
    public const float LacesTo = 0.120f;

    const float SpikeLength = 0.009f;

    static readonly Loft upper = new(
        new(At: -0.088f, CentreX: 0.116f, CentreZ: 0.030f, HalfWidth: 0.020f, Front: 0.025f, Back: 0.028f, Squareness: 2.4f),
        new(-0.070f, 0.116f, 0.036f, 0.037f, 0.048f, 0.034f, 2.5f),
        new(-0.020f, 0.117f, 0.036f, 0.043f, 0.068f, 0.036f, 2.5f),
        new(0.030f, 0.119f, 0.036f, 0.043f, 0.057f, 0.036f, 2.3f),
        new(0.080f, 0.122f, 0.032f, 0.049f, 0.040f, 0.032f, 2.4f),
        new(0.130f, 0.124f, 0.029f, 0.053f, 0.033f, 0.029f, 2.6f),
        new(0.175f, 0.122f, 0.027f, 0.048f, 0.029f, 0.027f, 2.6f),
        new(0.214f, 0.118f, 0.026f, 0.028f, 0.019f, 0.020f, 2.3f)
    );

    static readonly Vector2[] spikes =
    [
        new(0.100f, -0.050f),
        new(0.134f, -0.050f),
        new(0.090f, 0.090f),
        new(0.156f, 0.095f),
        new(0.122f, 0.150f),
    ];

    /// <summary>How far outside the shoes a point lies, in metres. Inside it is below 0.</summary>
    public static float Distance(Vector3 p)
    {
        var m = BodySide.ToRight(p);
        var shoe = MathF.Max(upper.Distance(m.Z, m.X, m.Y), -m.Y);
        var sole = MathF.Max(Solid.Common(shoe - 0.0065f, m.Y - SoleTop, 0.004f), -m.Y);
        return Solid.Join(shoe - Leather(m), sole, 0.003f);
    }

    /// <summary>Above 0 on the top of a shoe, which has a picture of its own.</summary>
    public static float Welt(Vector3 p) => p.Y - 0.058f + 0.12f * p.Z;

    /// <summary>How far outside the middle line of the shoe a point lies. Inside it is below 0.</summary>
    public static float Across(Vector3 p) => MathF.Abs(p.X) - 0.1195f - 0.025f * p.Z;

    /// <summary>From 0 between two rows of laces to 1 on top of one. The laces cross.</summary>
    public static float Lace(Vector3 p)
    {
        if (MathF.Abs(Across(p)) > Tongue + 0.004f || p.Z is < LacesFrom or > LacesTo)
            return 0;
        var slant = Across(p) * 0.55f;
        return MathF.Max(Row(p.Z + slant), Row(p.Z - slant));

        static float Row(float along) => SoftStep.Between(0.55f, 0.80f, MathF.Cos(along * 330));
    }

    /// <summary>Rubber under the heel and under the front of the foot, so that a raised foot shows a sole and not a slab.</summary>
    public static Surface Treads(int level)
    {
        int corners = level == 0 ? 12 : 8;
        return Surface.Of(
            Tread(1, new(0.1175f, -0.046f), new(0.0255f, 0.0330f), corners),
            Tread(1, new(0.1235f, 0.128f), new(0.0365f, 0.0580f), corners),
            Tread(-1, new(0.1175f, -0.046f), new(0.0255f, 0.0330f), corners),
            Tread(-1, new(0.1235f, 0.128f), new(0.0365f, 0.0580f), corners)
        );
    }

    public static Surface Spikes(int level) => Surface.Of([.. spikes.SelectMany(at => new[] { Spike(at), Spike(at with { X = -at.X }) })]);

    /// <summary>How far the leather stands off the plain shape of the shoe.</summary>
    static float Leather(Vector3 m)
    {
        if (m.Y < SoleTop)
            return 0;
        var toes = 0.0020f * SoftStep.Between(ToeCap - 0.002f, ToeCap + 0.002f, m.Z);
        var padded =
            0.0030f * SoftStep.Between(Tongue + 0.002f, Tongue - 0.002f, MathF.Abs(Across(m))) * SoftStep.Between(0.045f, 0.02f, m.Z);
        return toes + padded + 0.0022f * Lace(m);
    }

    static Surface Tread(int side, Vector2 middle, Vector2 size, int corners) => Surface.Sheet(corners, 4, true, (i, ring) =>
        {
            // Thick enough to stay outside the sole where the toes bend it.
            var (sin, cos) = MathF.SinCos(-i * MathF.Tau / corners);
            var (height, reach) = ring switch
            {
                0 => (0.0010f, 1f),
                1 => (-0.0050f, 0.94f),
                2 => (-0.0050f, 0.45f),
                _ => (-0.0050f, 0f),
            };
            return new Vector3(side * middle.X + cos * size.X * reach, height, middle.Y + sin * size.Y * reach);
        });

    static Surface Spike(Vector2 at) => Surface.Sheet(5, 2, true, (i, ring) =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            var radius = ring == 0 ? 0.0055f : 0.0020f;
            return new Vector3(at.X + cos * radius, ring == 0 ? 0.001f : -SpikeLength, at.Y + sin * radius);
        });
}
