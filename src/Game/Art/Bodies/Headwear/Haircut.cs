using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>How a style of hair stands around the head, and how its locks are combed. Lengths are in the head's measures.</summary>
/// <param name="Sides">How thick the hair is at the sides.</param>
/// <param name="Top">How thick it is on top.</param>
/// <param name="Quiff">How much more stands up over the brow.</param>
sealed record Haircut(HairStyle Style, float Sides, float Top, float Quiff = 0)
{
    const float SideParting = 0.036f;

    static readonly Vector3 bun = new(0, 0.120f, -0.088f);
    static readonly Vector3 band = new(0, 0.088f, -0.088f);

    // csharpier-ignore
    static readonly Dictionary<HairStyle, Haircut> all = new Haircut[]
    {
        new(HairStyle.Crop, 0.003f, 0.006f, 0.002f) { Comb = Forward, LockLength = 0.060f, LockWidth = 0.0105f, Flick = 0.004f, LowestRoot = 0.052f },
        new(HairStyle.Side, 0.004f, 0.008f, 0.014f) { Comb = Parted, Parting = SideParting, LockLength = 0.105f, LockWidth = 0.0130f, Flick = 0.002f, LowestRoot = 0.052f },
        new(HairStyle.Fade, -0.002f, 0.008f, 0.015f) { Comb = SweptUp, LockLength = 0.055f, LockWidth = 0.0125f, Flick = 0.009f, LowestRoot = 0.062f, LowestTip = 0.040f },
        new(HairStyle.Long, 0.007f, 0.007f, 0.003f) { Comb = Falling, Parting = 0, LockLength = 0.150f, LockWidth = 0.0160f, Flick = 0.005f, LowestRoot = 0.010f, Fall = Mane },
        new(HairStyle.Flowing, 0.010f, 0.006f, 0.004f) { Comb = Falling, Parting = 0, LockLength = 0.200f, LockWidth = 0.0170f, Flick = 0.006f, LowestRoot = 0.010f, Fall = Curtain },
        new(HairStyle.Locks, 0.002f, 0.004f) { Comb = SweptBack, LockLength = 0.150f, LockWidth = 0.0066f, Flick = 0.004f, IsRoped = true, LowestRoot = 0.010f, Fall = Bunch },
        new(HairStyle.Bun, 0.003f, 0.005f, 0.006f) { Comb = q => bun - q + new Vector3(0, MathF.Max(0, q.Z) * 2, 0), LockLength = 0.130f, LockWidth = 0.0150f, LowestRoot = 0.035f, Fall = q => Solid.Sphere(q, bun, 0.027f) },
        new(HairStyle.Ponytail, 0.006f, 0.009f, 0.005f) { Comb = q => DrawnTo(band, q), Parting = 0, LockLength = 0.120f, LockWidth = 0.0150f, LowestRoot = -0.030f, Fall = Tail },
        new(HairStyle.Curls, 0.007f, 0.018f, 0.010f) { Comb = FromCrown, LockLength = 0.070f, LockWidth = 0.0120f, Wind = 220, LowestRoot = 0.040f, LowestTip = 0.024f },
        new(HairStyle.Flat, -0.003f, 0.019f, 0.004f),
        new(HairStyle.Balding, 0.007f, 0.005f),
    }.ToDictionary(cut => cut.Style);

    /// <summary>The direction in which the hair lies at a point; null for hair that has no locks.</summary>
    public Func<Vector3, Vector3>? Comb { get; init; }

    /// <summary>How far from the middle the hair is parted, if it is.</summary>
    public float? Parting { get; init; }
    public float LockLength { get; init; }
    public float LockWidth { get; init; }

    /// <summary>By how many degrees a lock winds to one side on its way.</summary>
    public float Wind { get; init; }

    /// <summary>How far the tip of a lock stands off the hair.</summary>
    public float Flick { get; init; }

    /// <summary>Hair that grows lower than this is too short for locks.</summary>
    public float LowestRoot { get; init; }

    /// <summary>No lock hangs lower than this, because the sides are clipped below it.</summary>
    public float LowestTip { get; init; } = float.MinValue;

    /// <summary>Whether the locks are round and equally thick all along.</summary>
    public bool IsRoped { get; init; }

    /// <summary>What hangs from the head or is tied behind it.</summary>
    public Func<Vector3, float>? Fall { get; init; }

    public static bool Exists(HairStyle style) => all.ContainsKey(style);

    public static Haircut Of(HairStyle style) => all[style];

    /// <summary>The outside of the hair. Towards the hairline it sinks under the skin, so that it has no edge.</summary>
    public float Distance(Vector3 q)
    {
        var m = BodySide.ToRight(q);
        var skull = Head.Smooth(m);
        var hair = skull > 0.06f ? skull - 0.04f : skull - Thickness(q, m);
        return Fall is null ? hair : Solid.Join(hair, Fall(q), 0.010f);
    }

    float Thickness(Vector3 q, Vector3 m)
    {
        var above = Hairline.Above(Style, m);
        var top = SoftStep.Between(0.030f, 0.095f, q.Y + 0.12f * q.Z);
        var quiff = Quiff * top * SoftStep.Between(-0.02f, 0.06f, q.Z) * Ramp.Hill(q.X + 0.008f, 0.055f);
        // On nape and temples, short hair is only painted, and fades into the skin.
        var sides = Fall is null
            ? Ramp.Mix(-0.003f, Sides, SoftStep.Between(0.012f, 0.070f, above))
            : Sides * SoftStep.Between(-0.09f, 0.03f, q.Y);
        var full = Ramp.Mix(sides, Top, top) + quiff;
        // Over the brow it rises out of hairs that are only painted. A step there would look like the edge of a cap.
        var low = 0.007f * SoftStep.Between(0.020f, 0.050f, q.Z);
        var grown = Ramp.Mix(-0.003f, full, SoftStep.Between(low - 0.006f, low + 0.022f, above));
        // Under the skin it dives steeply. Otherwise, specks of it would show through a coarse face.
        return grown < 0 ? grown * 4 : grown;
    }

    static Vector3 Forward(Vector3 q) => q - new Vector3(0.020f, 0.115f, -0.060f) + new Vector3(-0.6f * MathF.Max(0, q.Z), 0, 0);

    static Vector3 FromCrown(Vector3 q) => q - new Vector3(0.010f, 0.130f, -0.030f);

    static Vector3 SweptUp(Vector3 q) => new(-0.35f - 3 * q.X, SoftStep.Between(0, 0.06f, q.Z), -0.8f);

    // Behind the crown it falls to the nape. Otherwise it would look like a knot.
    static Vector3 Parted(Vector3 q) =>
        Vector3.Lerp(
            q.X > SideParting
                ? new(0.5f, -0.5f, -1)
                : new(-1, 0.5f * SoftStep.Between(0.03f, 0.08f, q.Z) - 0.15f, -0.15f - 0.9f * SoftStep.Between(0, -0.06f, q.X)),
            new(-1.5f * q.X - 0.1f, -1, 0),
            SoftStep.Between(0, -0.060f, q.Z)
        );

    static Vector3 Falling(Vector3 q) =>
        new(
            MathF.CopySign(0.9f, q.X) * SoftStep.Between(0.02f, 0.09f, q.Y),
            -0.5f + 0.7f * SoftStep.Between(0.045f, 0.085f, q.Z),
            -0.10f - 0.8f * SoftStep.Between(0.0f, 0.06f, q.Z)
        );

    static Vector3 SweptBack(Vector3 q)
    {
        var behind = SoftStep.Between(-0.020f, -0.085f, q.Z);
        return new(-2 * q.X * behind, -0.25f - behind, behind - 1);
    }

    // From a parting in the middle of the brow around to the knot.
    static Vector3 DrawnTo(Vector3 knot, Vector3 q) =>
        Vector3.Normalize(knot - q) + new Vector3(MathF.CopySign(1.1f, q.X), 0, 0) * SoftStep.Between(0, 0.08f, q.Z);

    /// <summary>Under the ears it draws in to the nape. Otherwise it would look like a slab on each side of the jaw.</summary>
    static float Mane(Vector3 q)
    {
        var width = Ramp.Mix(1, 0.70f, SoftStep.Between(-0.010f, -0.070f, q.Y));
        return Solid.Common(
            Solid.Ellipsoid(q with { X = q.X / width }, new(0, -0.016f, -0.034f), new(0.075f, 0.103f, 0.073f)) * width,
            MathF.Max(Ragged(q) - 0.082f - q.Y, q.Z + 0.020f),
            0.010f
        );
    }

    static float Bunch(Vector3 q) =>
        Solid.Common(Solid.Ellipsoid(q, new(0, -0.020f, -0.066f), new(0.054f, 0.100f, 0.046f)), Ragged(q) - 0.095f - q.Y, 0.010f);

    /// <summary>Hair never ends in one line.</summary>
    static float Ragged(Vector3 q)
    {
        var around = MathF.Atan2(q.X, -q.Z);
        return 0.009f * MathF.Sin(7 * around + 1) + 0.006f * MathF.Sin(13 * around);
    }

    static float Curtain(Vector3 q)
    {
        var hair = Solid.Ellipsoid(q, new(0, -0.045f, -0.022f), new(0.092f, 0.135f, 0.088f));
        return Solid.Common(hair, MathF.Max(Ragged(q) - 0.134f - q.Y, q.Z - 0.012f - 0.18f * q.Y), 0.018f);
    }

    static float Tail(Vector3 q)
    {
        var (top, middle) = (new Vector3(0.022f, 0.098f, -0.118f), new Vector3(0.058f, 0.010f, -0.128f));
        var tail = Solid.Join(Solid.Capsule(q, band, top, 0.014f, 0.026f), Solid.Capsule(q, top, middle, 0.026f, 0.033f), 0.004f);
        return Solid.Join(tail, Solid.Capsule(q, middle, new(0.085f, -0.100f, -0.085f), 0.033f, 0.012f), 0.004f)
            + 0.003f * Noise.At((q.X + 0.3f * q.Y) * 130, q.Y * 8, q.Z * 110);
    }
}
