using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Smooth randomness in space that is the same on every machine: folds, grain, strands, freckles.</summary>
static class Noise
{
    /// <summary>From −1 to 1, with features one unit apart.</summary>
    public static float At(Vector3 p)
    {
        int x = (int)MathF.Floor(p.X);
        int y = (int)MathF.Floor(p.Y);
        int z = (int)MathF.Floor(p.Z);
        float u = Smooth(p.X - x);
        float v = Smooth(p.Y - y);
        float w = Smooth(p.Z - z);
        return Ramp.Mix(
            Ramp.Mix(Ramp.Mix(Dice(x, y, z), Dice(x + 1, y, z), u), Ramp.Mix(Dice(x, y + 1, z), Dice(x + 1, y + 1, z), u), v),
            Ramp.Mix(
                Ramp.Mix(Dice(x, y, z + 1), Dice(x + 1, y, z + 1), u),
                Ramp.Mix(Dice(x, y + 1, z + 1), Dice(x + 1, y + 1, z + 1), u),
                v
            ),
            w
        );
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

    static float Dice(int x, int y, int z)
    {
        unchecked
        {
            var hash = (uint)(x * 374761393 + y * 668265263 + z * 1274126177);
            hash = (hash ^ (hash >> 13)) * 1274126177;
            return ((hash ^ (hash >> 16)) & 0xffff) / 32767.5f - 1;
        }
    }
}
