using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>
/// Where a shirt shows its second and third colour, from 0 to 1 each, at a point of the resting body in metres. Thinking
/// in space lets every pattern run on from trunk to sleeve.
/// </summary>
static class Patterns
{
    const float Edge = 0.0016f;

    public static (float Second, float Third) At(Pattern pattern, Vector3 p)
    {
        var arm = Side.ToArm(p);
        var x = MathF.Abs(p.X);
        var onSleeve = Over(0.020f - MathF.Max(0, 1.40f - p.Y) * 0.35f, arm.Y - 0.4f * MathF.Max(0, 0.03f - arm.X)) * Over(0.155f, x);
        return pattern switch
        {
            Pattern.Sides => SidePanel(p, x),
            Pattern.Shoulders => Line(p.Y - 1.395f + 0.22f * x, 0.005f),
            Pattern.Sleeves => (onSleeve, 0),
            Pattern.Hoops => (Over(0, MathF.Sin(p.Y * 54)), 0),
            Pattern.Stripes => (Over(0, MathF.Cos(p.X * 62)) * (1 - onSleeve) + onSleeve, 0),
            Pattern.Pinstripes => (Over(0.945f, MathF.Cos(p.X * 180), 0.03f) * (1 - onSleeve) + onSleeve, 0),
            Pattern.Sash => Stripe((p.Y - 1.20f) * 0.80f - p.X * 0.62f * (p.Z > -0.01f ? 1 : -1), 0.036f, 0.007f, 1 - onSleeve),
            Pattern.Chevron => Stripe(p.Y - 1.255f - x * 0.62f, 0.028f, 0.010f, 1),
            Pattern.Halves => (Over(0, p.X), 0),
            Pattern.Quarters => (Over(0, p.X * (p.Y - 1.20f) * 20), 0),
            Pattern.Fade => (Ramp.Ease(1.36f, 0.95f, p.Y + 0.03f * Noise.At(p * 14)), 0),
            Pattern.Band => Stripe(p.Y - 1.245f, 0.055f, 0.008f, 1 - onSleeve),
            Pattern.Flames => Flames(p),
            Pattern.Rays => (Over(0, MathF.Sin(MathF.Atan2(p.X, p.Y - 0.80f) * 26)) * Ramp.Ease(1.42f, 1.15f, p.Y) * 0.9f, onSleeve),
            Pattern.Diamonds => Diamonds(p, onSleeve),
            Pattern.Brush => Brush(p),
            Pattern.Tiger => Tiger(p, x),
            Pattern.Waves => (Over(0, MathF.Sin(p.Y * 46 + 1.6f * MathF.Sin(p.X * 19 + p.Z * 9))) * Ramp.Ease(1.40f, 1.05f, p.Y), onSleeve),
            Pattern.Zigzag => Stripe(p.Y - 1.23f - 0.030f * MathF.Abs((p.X * 12 + 40) % 2 - 1), 0.018f, 0.010f, 1 - onSleeve),
            Pattern.Arrows => (Over(0, MathF.Sin((p.Y - x * 0.85f) * 44)) * Ramp.Ease(1.30f, 1.10f, p.Y), onSleeve),
            Pattern.Spots => Spots(p, onSleeve),
            _ => (0, 0),
        };
    }

    static float Over(float limit, float value, float soft = Edge) => Ramp.Ease(limit - soft, limit + soft, value);

    /// <summary>All on one side of a line, with a thin border in the third colour.</summary>
    static (float, float) Line(float distance, float border) => (Over(0, distance), Over(-border, distance) * Over(-border, -distance));

    /// <summary>A stripe with a border above and below.</summary>
    static (float, float) Stripe(float distance, float half, float border, float where)
    {
        distance = MathF.Abs(distance);
        return (Over(-half, -distance) * where, Over(half, distance) * Over(-half - border, -distance) * where);
    }

    /// <summary>Under the arm, widening to the hem.</summary>
    static (float, float) SidePanel(Vector3 p, float x)
    {
        var half = 0.034f + 0.030f * Ramp.Ease(1.20f, 0.88f, p.Y) + 0.010f * Ramp.Ease(1.18f, 1.30f, p.Y);
        var distance = MathF.Abs(p.Z + 0.004f) - half;
        // It ends below the armpit, where the cloth stretches.
        var where = Ramp.Ease(0.10f, 0.12f, x) * Ramp.Ease(1.252f, 1.244f, p.Y + MathF.Abs(p.Z) * 0.5f);
        return (Over(0, -distance) * where, Over(-0.006f, -MathF.Abs(distance - 0.004f) + 0.0015f - 0.003f, 0.001f) * where);
    }

    static (float, float) Flames(Vector3 p)
    {
        var around = MathF.Atan2(p.X, p.Z);
        var tongue = MathF.Abs(MathF.Sin(around * 6 + 2.2f * Noise.At(around * 2, p.Y * 7, 0)));
        var height = 0.98f + 0.26f * tongue * tongue + 0.05f * Noise.At(around * 5, 0, 3);
        return (Over(0, height - p.Y), Over(0, height + 0.022f * (0.4f + tongue) - p.Y) * Over(0, p.Y - height));
    }

    static (float, float) Diamonds(Vector3 p, float onSleeve)
    {
        var (a, b) = (p.X * 15, (p.Y - 1.2f) * 8.5f);
        var cell = MathF.Abs(a - MathF.Round(a)) + MathF.Abs(b - MathF.Round(b));
        var fade = Ramp.Ease(1.40f, 1.20f, p.Y) * (1 - onSleeve);
        return (Over(-0.36f, -cell, 0.02f) * fade, onSleeve);
    }

    /// <summary>A leopard's rosettes, growing towards the hem.</summary>
    static (float, float) Spots(Vector3 p, float onSleeve)
    {
        var (a, b) = (p.X * 17 + (p.Z > 0 ? 0 : 31), p.Y * 17);
        var (row, column) = (MathF.Round(b), MathF.Round(a + MathF.Round(b) * 0.5f) - MathF.Round(b) * 0.5f);
        var shake = new Vector2(Noise.At(column * 3.1f, row * 7.7f, 0), Noise.At(column * 5.3f, row * 2.9f, 4)) * 0.22f;
        var reach = (new Vector2(a - column, b - row) - shake).Length() + 0.07f * Noise.At(p * 130);
        var size = 0.40f * Ramp.Ease(1.46f, 1.10f, p.Y);
        var broken = Over(-0.35f, Noise.At(p * 62), 0.1f);
        return (Over(-size, -reach, 0.03f) * Over(size * 0.5f, reach, 0.03f) * broken * (1 - onSleeve), onSleeve);
    }

    static (float, float) Brush(Vector3 p)
    {
        var along = p.X * 0.6f + p.Y * 0.8f;
        var across = p.Y * 0.6f - p.X * 0.8f;
        var hair = Noise.At(along * 5, across * 95, p.Z > 0 ? 1 : 7);
        var sweep = Noise.At(along * 3.2f, across * 13, p.Z > 0 ? 4 : 9) + 0.45f * hair;
        return (Over(0.20f, sweep, 0.05f), Over(0.62f, sweep, 0.04f));
    }

    static (float, float) Tiger(Vector3 p, float x)
    {
        var bend = p.Y * 50 + x * 34 + 2.4f * Noise.At(x * 14, p.Y * 12, p.Z > 0 ? 2 : 5);
        var reach = Ramp.Ease(0.035f, 0.150f, x + 0.02f * Noise.At(p * 25));
        return (Over(1 - reach * 1.15f, MathF.Abs(MathF.Sin(bend * 0.5f)), 0.05f) * Over(0.02f, reach, 0.02f), 0);
    }
}
