using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Costumes;

enum ShirtPiece
{
    Front,
    Back,
    Sleeve,
}

/// <summary>
/// Where a shirt shows its second and third colour, at a point of the resting body. Because this is decided in space, every pattern runs on
/// from trunk to sleeve.
/// </summary>
static class Patterns
{
    // How soft the edge between two colours is, in metres.
    const float Edge = 0.0016f;

    /// <summary>How much of the second and of the third colour a point shows, from 0 to 1.</summary>
    public static (float Second, float Third) At(Pattern pattern, Vector3 p, ShirtPiece piece)
    {
        var (second, third) = OnCloth(pattern, p, piece);
        var sleeve = SleeveOf(pattern);
        // Sleeves of another colour begin at the collar, or the shoulder would look like a ball that lies on the chest.
        var part =
            sleeve == (0, 0) ? 0
            : piece == ShirtPiece.Sleeve ? 1
            : Above(0, MathF.Abs(p.X) - 0.070f - 0.52f * (1.500f - p.Y));
        return (Ramp.Mix(second, sleeve.Second, part), Ramp.Mix(third, sleeve.Third, part));
    }

    static (float Second, float Third) SleeveOf(Pattern pattern) =>
        pattern switch
        {
            Pattern.Sleeves or Pattern.Stripes or Pattern.Pinstripes => (1, 0),
            Pattern.Rays or Pattern.Diamonds or Pattern.Waves or Pattern.Arrows or Pattern.Spots => (0, 1),
            _ => (0, 0),
        };

    static (float Second, float Third) OnCloth(Pattern pattern, Vector3 p, ShirtPiece piece)
    {
        var x = MathF.Abs(p.X);
        var isSleeve = piece == ShirtPiece.Sleeve;
        if (piece == ShirtPiece.Back && pattern is not (Pattern.Sides or Pattern.Shoulders))
            return (0, 0);
        return pattern switch
        {
            Pattern.Sides => isSleeve ? (0, 0) : SidePanel(p, x),
            Pattern.Shoulders => Line(
                p.Y - Ramp.Mix(1.412f - 0.05f * x, 1.395f - 0.22f * x, SoftStep.Between(-0.035f, 0.035f, p.Z)),
                0.005f
            ),
            Pattern.Hoops => (Above(0, -MathF.Cos((p.Y - 1.215f) * 26)), 0),
            Pattern.Stripes => (Above(0, MathF.Cos(p.X * 62)) * Calm(p), 0),
            Pattern.Pinstripes => (Above(0.945f, MathF.Cos(p.X * 180), 0.03f) * Calm(p), 0),
            Pattern.Sash => isSleeve ? (0, 0) : Stripe((p.Y - 1.315f) * 0.80f - p.X * 0.62f, 0.036f, 0.007f),
            Pattern.Chevron => isSleeve ? (0, 0) : Stripe(p.Y - 1.085f - x * 0.62f, 0.028f, 0.010f),
            Pattern.Halves => (Above(0, p.X) * (isSleeve ? 1 : Calm(p)), 0),
            Pattern.Quarters => (Above(0, p.X * (p.Y - 1.213f) * 20) * (isSleeve ? 1 : Calm(p)), 0),
            Pattern.Fade => isSleeve ? (0, 0) : (SoftStep.Between(1.16f, 0.97f, p.Y + 0.03f * Noise.At(p * 14)), 0),
            Pattern.Band => isSleeve ? (0, 0) : Stripe(p.Y - 1.213f, 0.062f, 0.008f),
            Pattern.Flames => Flames(p),
            Pattern.Rays => (
                Above(0, MathF.Sin(MathF.Atan2(p.X, p.Y - 0.80f) * 26)) * SoftStep.Between(1.42f, 1.15f, p.Y) * 0.9f * Calm(p),
                0
            ),
            Pattern.Diamonds => Diamonds(p),
            Pattern.Brush => isSleeve ? Brush(p) : Calmed(Brush(p), p),
            Pattern.Tiger => isSleeve ? Tiger(p, x) : Calmed(Tiger(p, x), p),
            Pattern.Waves => (Above(0, MathF.Sin(p.Y * 46 + 1.6f * MathF.Sin(p.X * 19 + p.Z * 9))) * Above(-1.162f, -p.Y), 0),
            Pattern.Zigzag => isSleeve ? (0, 0) : Stripe(p.Y - 1.107f - 0.030f * MathF.Abs((p.X * 12 + 40) % 2 - 1), 0.018f, 0.010f),
            Pattern.Arrows => (Above(0, MathF.Sin((p.Y - x * 0.85f) * 44)) * Above(-1.158f, -p.Y), 0),
            Pattern.Spots => Spots(p),
            _ => (0, 0),
        };
    }

    /// <summary>How high the word across the chest is. A sash leaves room for it further down.</summary>
    public static float WordsAt(Pattern pattern) => pattern == Pattern.Sash ? 1.130f : 1.235f;

    /// <summary>0 where words stand across the chest, and 1 elsewhere.</summary>
    static float Calm(Vector3 p) => Above(0.058f, MathF.Abs(p.Y - 1.215f));

    static (float Second, float Third) Calmed((float Second, float Third) shown, Vector3 p) =>
        (shown.Second * Calm(p), shown.Third * Calm(p));

    /// <summary>1 where a value is above a limit, and 0 below it.</summary>
    static float Above(float limit, float value, float soft = Edge) => SoftStep.Between(limit - soft, limit + soft, value);

    /// <summary>One side of a line, with a thin border in the third colour.</summary>
    static (float Second, float Third) Line(float distance, float border) =>
        (Above(0, distance), Above(-border, distance) * Above(-border, -distance));

    /// <summary>Both sides of a line, with a thin border in the third colour.</summary>
    static (float Second, float Third) Stripe(float distance, float half, float border)
    {
        distance = MathF.Abs(distance);
        return (Above(-half, -distance), Above(half, distance) * Above(-half - border, -distance));
    }

    static (float Second, float Third) SidePanel(Vector3 p, float x)
    {
        var half = 0.034f + 0.030f * SoftStep.Between(1.20f, 0.88f, p.Y) - 0.045f * SoftStep.Between(1.17f, 1.325f, p.Y);
        var distance = MathF.Abs(p.Z + 0.004f) - half;
        var where = p.Y < 1.331f ? SoftStep.Between(0.10f, 0.12f, x) : 0;
        return (Above(0, -distance) * where, Above(-0.006f, -MathF.Abs(distance - 0.004f) + 0.0015f - 0.003f, 0.001f) * where);
    }

    static (float Second, float Third) Flames(Vector3 p)
    {
        var around = MathF.Atan2(p.X, p.Z);
        var tongue = MathF.Abs(MathF.Sin(around * 6 + 2.2f * Noise.At(around * 2, p.Y * 7, 0)));
        var height = 1.00f + 0.13f * tongue * tongue + 0.02f * Noise.At(around * 5, 0, 3);
        return (Above(0, height - p.Y), Above(0, height + 0.022f * (0.4f + tongue) - p.Y) * Above(0, p.Y - height));
    }

    static (float Second, float Third) Diamonds(Vector3 p)
    {
        var (a, b) = (p.X * 15, (p.Y - 1.2f) * 8.5f);
        var cell = MathF.Abs(a - MathF.Round(a)) + MathF.Abs(b - MathF.Round(b));
        return (Above(-0.36f, -cell, 0.02f) * Above(-1.155f, -p.Y), 0);
    }

    static (float Second, float Third) Spots(Vector3 p)
    {
        var (a, b) = (p.X * 17, p.Y * 17);
        var (row, column) = (MathF.Round(b), MathF.Round(a + MathF.Round(b) * 0.5f) - MathF.Round(b) * 0.5f);
        var shake = new Vector2(Noise.At(column * 3.1f, row * 7.7f, 0), Noise.At(column * 5.3f, row * 2.9f, 4)) * 0.22f;
        var reach = (new Vector2(a - column, b - row) - shake).Length() + 0.07f * Noise.At(p * 130);
        var size = 0.40f * SoftStep.Between(1.46f, 1.10f, p.Y);
        var broken = Above(-0.35f, Noise.At(p * 62), 0.1f);
        return (Above(-size, -reach, 0.03f) * Above(size * 0.5f, reach, 0.03f) * broken * Calm(p), 0);
    }

    static (float Second, float Third) Brush(Vector3 p)
    {
        var along = p.X * 0.6f + p.Y * 0.8f;
        var across = p.Y * 0.6f - p.X * 0.8f;
        var hair = Noise.At(along * 5, across * 95, p.Z > 0 ? 1 : 7);
        var sweep = Noise.At(along * 3.2f, across * 13, p.Z > 0 ? 4 : 9) + 0.45f * hair;
        return (Above(0.20f, sweep, 0.05f), Above(0.62f, sweep, 0.04f));
    }

    static (float Second, float Third) Tiger(Vector3 p, float x)
    {
        var bend = p.Y * 105 + x * 60 + 2.6f * Noise.At(x * 14, p.Y * 12, p.Z > 0 ? 2 : 5);
        // A sleeve in a single colour would look like a ball on the shoulder, so enough of the shirt shows between the stripes.
        var reach = SoftStep.Between(0.035f, 0.150f, x + 0.02f * Noise.At(p * 25)) * Ramp.Mix(1, 0.55f, SoftStep.Between(0.12f, 0.17f, x));
        return (Above(1 - reach * 0.68f, MathF.Abs(MathF.Sin(bend * 0.5f)), 0.05f) * Above(0.02f, reach, 0.02f), 0);
    }
}
