using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>
/// Hair as a layer on the head: as thick as the style wants, sinking into the painted scalp at the hairline, and combed
/// with noise that is drawn out along the strands.
/// </summary>
static class Hair
{
    /// <summary>The layer for a style, or what of it shows under a hat; none for a shaven head.</summary>
    public static Part[] Of(HairStyle style, bool underHat) =>
        style switch
        {
            HairStyle.Shaven or HairStyle.Buzz => [],
            HairStyle.Patka => underHat ? [] : [Make("patka", Patka.Distance)],
            _ when underHat => [Make($"hair {style} under a hat", p => Distance(style, true, p))],
            _ => [Make($"hair {style}", p => Distance(style, false, p))],
        };

    static Part Make(string name, Func<Vector3, float> solid) =>
        new()
        {
            Name = name,
            Solid = solid,
            Box = (new(-0.135f, 1.52f, -0.165f), new(0.135f, 1.89f, 0.135f)),
            Cell = 0.0044f,
            Pull = Pull.Only(Bone.Head),
            Tolerance = 0.75f,
            Gloss = _ => 0.34f,
            Charts = [BodyParts.TopChart("hair", Atlas.Hair, 2.85f)],
        };

    static float Distance(HairStyle style, bool underHat, Vector3 p)
    {
        var q = Head.ToHead(p);
        var m = Side.Fold(q);
        var skull = Head.Smooth(m);
        if (skull > 0.07f)
            return skull - 0.05f;
        var above = Hairline.Above(m);
        var layer = MathF.Max(skull - Thickness(style, q, m, above), -0.012f - above);
        if (style is not (HairStyle.Long or HairStyle.Locks))
            layer = Solid.Carve(layer, Solid.Ellipsoid(m, new(0.090f, -0.014f, -0.010f), new(0.020f, 0.036f, 0.024f)), 0.004f);
        if (style == HairStyle.Bun)
            layer = Solid.Join(layer, Solid.Ball(q, new(0, 0.062f, -0.118f), 0.026f) - 0.002f * Strands(q, 0.9f), 0.010f);
        if (style == HairStyle.Long)
            layer = Solid.Join(layer, Mane(q, m) - 0.0028f * Strands(q, 0.8f), 0.012f);
        if (style == HairStyle.Locks)
            layer = Solid.Join(layer, Mane(q, m) - 0.0075f * Locks(q), 0.008f);
        // A hat presses the hair flat towards its rim and hides what is above.
        if (underHat)
        {
            var rim = Ramp.Mix(0.024f, 0.048f, Ramp.Ease(-0.08f, 0.08f, q.Z));
            layer = MathF.Max(layer, MathF.Max(q.Y - rim, skull - Ramp.Mix(0.030f, 0.0065f, Ramp.Ease(-0.035f, -0.008f, q.Y - rim))));
        }
        return layer;
    }

    static float Thickness(HairStyle style, Vector3 q, Vector3 m, float above)
    {
        var top = Ramp.Ease(0.035f, 0.095f, q.Y);
        var grown = Ramp.Ease(-0.005f, 0.014f + 0.022f * Ramp.Ease(0.02f, 0.07f, q.Z), above);
        var ragged = Ramp.Clamp(grown + 0.6f * grown * (1 - grown) * Noise.At(q.X * 330, q.Y * 40, q.Z * 70));
        // Thin growth stays under the skin, or loose tufts would float around the ears.
        var root = 0.0012f + 0.0030f * Ramp.Ease(0.30f, 0.05f, grown);
        return style switch
        {
            HairStyle.Crop => (0.0055f + 0.0065f * top + 0.0012f * Strands(q, 1.6f)) * ragged - root,
            HairStyle.Fade => (-0.0035f + 0.0190f * Ramp.Ease(0.040f, 0.094f, q.Y + 0.15f * q.Z) + 0.0030f * top * Strands(q, 1)) * ragged
                - 0.0010f,
            HairStyle.Side => (
                0.0075f
                + 0.0150f * top * (1 - 0.5f * Ramp.Hill(q.X + 0.036f, 0.006f))
                + 0.0060f * Ramp.Ease(0.02f, 0.08f, q.Z) * top
                + 0.0022f * Strands(new(q.X * 0.5f + q.Y * 0.3f, q.Y, q.Z * 1.5f), 1)
            ) * ragged
                - root,
            HairStyle.Curls => (0.0130f + 0.0120f * top + 0.0048f * Curls(q)) * ragged - root,
            HairStyle.Long => (0.0100f + 0.0100f * top - 0.0050f * Ramp.Hill(q.X, 0.004f) * top + 0.0028f * Strands(q, 0.8f)) * ragged
                - root,
            HairStyle.Flat => (
                -0.0035f + 0.0300f * Ramp.Ease(0.052f, 0.078f, q.Y + 0.10f * q.Z) - 0.30f * MathF.Max(0, q.Y - 0.098f) + 0.0042f * Curls(q)
            ) * ragged
                - 0.0010f,
            HairStyle.Locks => (0.0090f + 0.0050f * top + 0.0060f * Locks(q)) * ragged - root,
            HairStyle.Bun => (0.0050f + 0.0020f * top + 0.0012f * Strands(new(q.X, q.Y, q.Z * 0.25f), 1.4f)) * ragged - root,
            _ => -0.01f,
        };
    }

    /// <summary>Hair that falls from behind the ears to the neck.</summary>
    static float Mane(Vector3 q, Vector3 m)
    {
        var shell = Solid.Ellipsoid(m, new(0.020f, -0.040f, -0.052f), new(0.070f, 0.090f, 0.058f));
        var ends = -0.112f + 0.008f * Noise.At(q.X * 110, 0, q.Z * 60);
        return Solid.Common(shell, MathF.Max(ends - q.Y, MathF.Max(q.Y - 0.05f, q.Z + 0.022f)), 0.008f);
    }

    // Strands run down from the crown: fine across, long along.
    static float Strands(Vector3 q, float fineness)
    {
        var around = MathF.Atan2(q.X, -q.Z - 0.03f);
        var reach = MathF.Sqrt(q.X * q.X + q.Z * q.Z);
        var clump = Noise.At(around * 9 * fineness, q.Y * 14 - reach * 12, 1.5f);
        return clump + 0.7f * Noise.At((around + 0.12f * clump) * 26 * fineness, q.Y * 22 - reach * 18, 7);
    }

    // Thick ropes side by side, each a little twisted.
    static float Locks(Vector3 q)
    {
        var around = MathF.Atan2(q.X, -q.Z - 0.01f);
        return MathF.Abs(MathF.Sin(around * 13 + 0.5f * Noise.At(around * 4, q.Y * 20, 0))) * 1.3f
            - 0.7f
            + 0.22f * MathF.Sin(q.Y * 420 + around * 26);
    }

    static float Curls(Vector3 q)
    {
        var wander = new Vector3(Noise.At(q * 60), Noise.At(q * 60 + new Vector3(9)), Noise.At(q * 60 + new Vector3(31)));
        var p = q * 125 + wander * 0.9f;
        return MathF.Abs(Noise.At(p)) * 2.2f - 0.9f + 0.35f * Noise.At(p * 2.1f);
    }
}
