using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>A batsman's helmet, by points of the head.</summary>
static class Helmet
{
    static readonly Vector3 middle = new(0, 0.032f, -0.001f);
    static readonly Vector3 size = new(0.0905f, 0.0960f, 0.1070f);

    // How far out and ahead the bars are fixed, and half their thickness.
    static readonly Vector2 frame = new(0.0860f, 0.0260f);
    const float BarRadius = 0.0033f;

    // How high each bar begins at the ear and passes in front of the face, and how far ahead that is.
    static readonly (float AtEar, float Ahead, float Reach)[] bars = [(-0.052f, -0.101f, 0.1165f), (-0.075f, -0.124f, 0.1100f)];

    static readonly (Vector3 Front, Vector3 Back)[] slots =
    [
        .. new[] { 0.048f, 0.012f, -0.024f }.Select(z => (OnShell(z), OnShell(z - 0.020f))),
    ];

    public static readonly Part Shell = new()
    {
        Name = "helmet",
        Solid = Distance,
        Box = (new(-0.130f, 1.595f, -0.160f), new(0.130f, 1.880f, 0.155f)),
        Cell = 0.0046f,
        Pull = Pull.Only(Bone.Head),
        Tolerance = 0.6f,
        Gloss = static p => Rubber(p) > -0.002f ? 0.12f : float.Lerp(0.56f, 0.22f, Badge(Head.ToHead(p))),
        // The rim is rolled in rubber, which ends in a clean line.
        Charts = [BodyParts.TopChart("helmet", Atlas.Helmet), BodyParts.TopChart("helmet rim", Atlas.HelmetRim)],
        Seams = [Rubber],
        ChartAt = static p => Rubber(p) > 0 ? 1 : 0,
    };

    public static readonly Part Peak = new()
    {
        Name = "helmet peak",
        Handmade = level => Brim.Peak(Fit, level),
        Pull = Pull.Only(Bone.Head),
        Gloss = _ => 0.5f,
        Shades = false,
    };

    /// <summary>The guard of the nape hangs behind, in two blocks of foam.</summary>
    public static readonly Part NapeGuard = new()
    {
        Name = "nape guard",
        Solid = p =>
            Head.Size
            * Solid.Box(
                BodySide.ToRight(Head.ToHead(p)),
                new Vector3(0.0290f, -0.054f, -0.0670f),
                new Vector3(0.0265f, 0.0210f, 0.0095f),
                0.0075f
            ),
        Box = (new(-0.080f, 1.600f, -0.105f), new(0.080f, 1.670f, -0.050f)),
        Cell = 0.005f,
        Pull = Pull.Only(Bone.Head),
        Shades = false,
        LastLevel = 2,
    };

    public static readonly Part Grille = new()
    {
        Name = "grille",
        Handmade = Bars,
        Pull = Pull.Only(Bone.Head),
        Gloss = _ => 0.45f,
        Shades = false,
        LastLevel = 2,
    };

    static BrimFit Fit =>
        new(
            Height: 0.055f,
            Width: size.X - 0.002f,
            Depth: size.Z - 0.002f,
            Middle: middle.Z,
            Length: 0.038f,
            Thickness: 0.0040f,
            Droop: -0.04f,
            Curl: 1.3f,
            Angle: 1.22f
        );

    // The sign on the brow is matt, because a lamp that was mirrored in it would burn it white.
    static float Badge(Vector3 q) => q.Z < 0 ? 0 : SoftStep.Between(0.062f, 0.048f, Vector2.Distance(q.AsVector2(), new(0, 0.080f)));

    /// <summary>The place of an air slot on the shell.</summary>
    static Vector3 OnShell(float z)
    {
        const float x = 0.052f;
        var (across, along) = (x / size.X, (z - middle.Z) / size.Z);
        return new(x, middle.Y + size.Y * MathF.Sqrt(1 - across * across - along * along), z);
    }

    static float Distance(Vector3 p)
    {
        var q = Head.ToHead(p);
        var m = BodySide.ToRight(q);
        var shell = Solid.Ellipsoid(q, middle, size);
        var end = Ramp.Mix(0.050f, -0.020f, SoftStep.Between(0.010f, -0.070f, q.Z));
        shell -= 0.0040f * SoftStep.Between(0.018f, 0.002f, MathF.Abs(m.X - 0.032f)) * SoftStep.Between(end, end + 0.035f, q.Y);
        var under = UnderRim(q);
        shell = Solid.Common(shell, under, 0.005f);
        shell = Solid.Join(shell, Solid.Ellipsoid(m, new(0.0830f, -0.030f, -0.002f), new(0.0150f, 0.046f, 0.042f)), 0.012f);
        var roll = new Vector2(under + 0.0030f, Solid.Ellipsoid(q, middle, size - new Vector3(0.0010f))).Length() - 0.0056f;
        return Solid.Join(shell, roll, 0.004f) * Head.Size;
    }

    /// <summary>How much a point lies on the two ridges, from 0 to 1.</summary>
    public static float Stripe(Vector3 q) =>
        SoftStep.Between(0.0105f, 0.0080f, MathF.Abs(MathF.Abs(q.X) - 0.032f)) * SoftStep.Between(-0.008f, -0.016f, q.Z);

    /// <summary>
    /// How much a point lies in the air slots, from 0 to 1. They are only painted, because holes this small would be ragged.
    /// </summary>
    public static float Slot(Vector3 q)
    {
        var m = BodySide.ToRight(q);
        var away = Solid.Capsule(m, new(0.013f, 0.062f, -0.104f), new(0.013f, 0.030f, -0.109f), 0.0055f, 0.0055f);
        foreach (var (front, back) in slots)
            away = MathF.Min(away, Solid.Capsule(m, front, back, 0.0040f, 0.0040f));
        return SoftStep.Between(0.0012f, -0.0012f, away);
    }

    // Above 0 on the rubber: along the rim, around the ear guards and inside them.
    static float Rubber(Vector3 p)
    {
        var m = BodySide.ToRight(Head.ToHead(p));
        var under = UnderRim(m);
        var aroundGuard = Solid.Ellipsoid(m with { X = 0 }, new(0, -0.030f, -0.010f), new(1, 0.039f, 0.024f));
        // The rubber is narrower on the brow, where it would look like two black spots above the ends of a peak.
        var width = Ramp.Mix(0.0083f, 0.0050f, SoftStep.Between(0.028f, 0.050f, m.Z));
        return MathF.Max(Solid.Join(under + width, aroundGuard, 0.010f), MathF.Min(under, 0.076f - m.X));
    }

    /// <summary>How far a point lies under the rim, which runs from the brow steeply down to the ears.</summary>
    public static float UnderRim(Vector3 q)
    {
        const float step = 0.002f;
        var slope = (Rim(q.Z + step) - Rim(q.Z - step)) / (2 * step);
        return (Rim(q.Z) - q.Y) / MathF.Sqrt(1 + slope * slope);
    }

    static float Rim(float z) => Ramp.Mix(0.050f, -0.058f, SoftStep.Between(0.060f, -0.008f, z));

    /// <summary>Two bars under the lips and in front of the chin, so that nothing hides the expression, and a strut on each side.</summary>
    static Surface Bars(int level)
    {
        const float beside = 0.22f; // how far along the bars the struts are
        var (sides, steps) =
            level == 0 ? (6, 24)
            : level == 1 ? (4, 16)
            : (3, 10);
        return Surface.Of([
            .. bars.Select(bar => WireShape.Along(steps, sides, BarRadius, t => Head.FromHead(On(bar, t)))),
            .. level < 2 ? new[] { Strut(beside), Strut(1 - beside) } : [],
        ]);

        Surface Strut(float along) => WireShape.Along(bars.Length - 1, sides, BarRadius * 0.8f, t =>
            {
                var down = t * (bars.Length - 1);
                var bar = Math.Min((int)down, bars.Length - 2);
                return Head.FromHead(Vector3.Lerp(On(bars[bar], along), On(bars[bar + 1], along), down - bar));
            });
    }

    /// <summary>A place on a bar, from 0 at the left ear to 1 at the right one.</summary>
    static Vector3 On((float AtEar, float Ahead, float Reach) bar, float t)
    {
        var (sin, cos) = MathF.SinCos((t * 2 - 1) * MathF.PI / 2);
        cos = MathF.Max(0, cos);
        var (across, along) = (MathF.Sign(sin) * MathF.Pow(MathF.Abs(sin), 1.25f), MathF.Pow(cos, 1.25f));
        return new(across * frame.X, float.Lerp(bar.AtEar, bar.Ahead, MathF.Sqrt(along)), float.Lerp(frame.Y, bar.Reach, along));
    }
}
