using System.Numerics;
using System.Runtime.Intrinsics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Smooth randomness in space that is the same on every machine: folds, grain, strands, freckles.</summary>
static class Noise
{
    const uint Across = 374761393;
    const uint Up = 668265263;
    const uint Ahead = 1274126177;

    // From one corner of a cell to all eight: four on its left, and four on its right.
    static readonly Vector256<uint> corners = Vector256.Create(
        0,
        Ahead,
        Up,
        unchecked(Up + Ahead),
        Across,
        unchecked(Across + Ahead),
        Across + Up,
        unchecked(Across + Up + Ahead)
    );

    /// <summary>From −1 to 1, with features one unit apart.</summary>
    public static float At(Vector3 p)
    {
        int x = (int)MathF.Floor(p.X);
        int y = (int)MathF.Floor(p.Y);
        int z = (int)MathF.Floor(p.Z);
        float u = Smooth(p.X - x);
        float v = Smooth(p.Y - y);
        float w = Smooth(p.Z - z);
        var dice = Dice(Vector256.Create(Number(x, y, z)) + corners);
        var left = dice.GetLower();
        var edges = left + (dice.GetUpper() - left) * u;
        return Ramp.Mix(Ramp.Mix(edges[0], edges[2], v), Ramp.Mix(edges[1], edges[3], v), w);
    }

    public static float At(float x, float y, float z) => At(new Vector3(x, y, z));

    /// <summary>Layers of noise, each half as strong and twice as fine.</summary>
    public static float Layered(Vector3 p, int layers)
    {
        var sum = 0f;
        for (var (i, strength) = (0, 0.5f); i < layers; i++, strength *= 0.5f)
        {
            sum += strength * At(p);
            p = p * 2.03f + new Vector3(17.1f, 3.7f, 9.2f);
        }
        return sum;
    }

    /// <summary>Long soft crests with valleys between, as cloth falls: 0 in most places, up to 0.8.</summary>
    public static float Folds(Vector3 p)
    {
        var n = At(p);
        var crest = MathF.Max(0, 1.09f - MathF.Sqrt(n * n * 6 + 0.03f));
        return crest * crest;
    }

    /// <summary>
    /// The square of the distance to the nearest of points strewn about one unit apart: 0 on top of a curl, more between.
    /// </summary>
    public static float Cells(Vector3 p)
    {
        var nearest = 1f;
        var (left, low, back) = ((int)MathF.Floor(p.X), (int)MathF.Floor(p.Y), (int)MathF.Floor(p.Z));
        for (var i = 0; i < 8; i++)
        {
            var (x, y, z) = (left + (i & 1), low + (i >> 1 & 1), back + (i >> 2));
            var point = new Vector3(x, y, z) + new Vector3(Dice(x, y, z), Dice(y, z, x + 7), Dice(z + 3, x, y)) * 0.3f;
            nearest = MathF.Min(nearest, Vector3.DistanceSquared(p, point));
        }
        return nearest;
    }

    static float Smooth(float t) => t * t * (3 - 2 * t);

    static uint Number(int x, int y, int z) => unchecked((uint)x * Across + (uint)y * Up + (uint)z * Ahead);

    static float Dice(int x, int y, int z)
    {
        uint hash = Number(x, y, z);
        hash = unchecked((hash ^ (hash >> 13)) * Ahead);
        return ((hash ^ (hash >> 16)) & 0xffff) / 32767.5f - 1;
    }

    // The same for eight at once: most of the time that dressing takes is spent here.
    static Vector256<float> Dice(Vector256<uint> hash)
    {
        hash = (hash ^ (hash >> 13)) * Ahead;
        hash = (hash ^ (hash >> 16)) & Vector256.Create(0xffffu);
        return Vector256.ConvertToSingle(hash.AsInt32()) / 32767.5f - Vector256<float>.One;
    }
}
