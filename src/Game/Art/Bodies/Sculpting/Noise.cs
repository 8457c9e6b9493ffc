using System.Numerics;
using System.Runtime.Intrinsics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Smooth randomness in space that is the same on every machine, for folds, grain, strands and freckles.</summary>
static class Noise
{
    const uint Across = 374761393;
    const uint Up = 668265263;
    const uint Ahead = 1274126177;

    // Turns a random whole number of 16 bits into a value from −1 to 1.
    const float PerStep = 2 / 65535f;

    // How much finer each layer is than the one before, and how many are worked out at once.
    const float Finer = 2.03f;
    const int LayersAtOnce = 4;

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

    // Keeps layers from lying exactly over each other.
    static readonly Vector3 shift = new(17.1f, 3.7f, 9.2f);

    static readonly Vector128<float> shifts = Vector128.Create(0, 1, 1 + Finer, 1 + Finer + Finer * Finer);
    static readonly Vector128<float> fineness = Vector128.Create(1, Finer, Finer * Finer, Finer * Finer * Finer);
    static readonly Vector128<float> strengths = Vector128.Create(0.5f, 0.25f, 0.125f, 0.0625f);

    /// <summary>From −1 to 1, with features about one unit apart.</summary>
    public static float At(Vector3 p)
    {
        var place = p.AsVector128();
        var corner = Vector128.Floor(place);
        var part = Smooth(place - corner);
        var cell = Vector128.ConvertToInt32Native(corner);
        var dice = Dice(Vector256.Create(Number(cell[0], cell[1], cell[2])) + corners);
        var left = dice.GetLower();
        var edges = left + (dice.GetUpper() - left) * part[0];
        return Ramp.Mix(Ramp.Mix(edges[0], edges[2], part[1]), Ramp.Mix(edges[1], edges[3], part[1]), part[2]) * PerStep - 1;
    }

    public static float At(float x, float y, float z) => At(new Vector3(x, y, z));

    /// <summary>Layers of noise, each half as strong and twice as fine as the one before.</summary>
    public static float Layered(Vector3 p, int layers)
    {
        var wanted = Vector128.LessThan(Vector128.Create(0, 1, 2, 3), Vector128.Create(layers)).AsSingle();
        var sum = Vector128.Sum(FourLayers(p) * (strengths & wanted));
        return layers <= LayersAtOnce
            ? sum
            : sum
                + strengths[LayersAtOnce - 1]
                    * Layered(
                        p * (fineness[LayersAtOnce - 1] * Finer) + shift * (shifts[LayersAtOnce - 1] * Finer + 1),
                        layers - LayersAtOnce
                    );
    }

    /// <summary>Long soft crests with valleys between them, as cloth falls: 0 in most places, and up to 0.8.</summary>
    public static float Folds(Vector3 p)
    {
        var n = At(p);
        var crest = MathF.Max(0, 1.09f - MathF.Sqrt(n * n * 6 + 0.03f));
        return crest * crest;
    }

    /// <summary>The square of the distance to the nearest of many points that lie about one unit apart.</summary>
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

    // Dressing people spends most of its time here.
    static Vector128<float> FourLayers(Vector3 p)
    {
        var x = fineness * p.X + shifts * shift.X;
        var y = fineness * p.Y + shifts * shift.Y;
        var z = fineness * p.Z + shifts * shift.Z;
        var (left, low, back) = (Vector128.Floor(x), Vector128.Floor(y), Vector128.Floor(z));
        var number = Whole(left) * Across + Whole(low) * Up + Whole(back) * Ahead;
        var sides = Vector256.Create(number, number + Vector128.Create(Across));
        var (u, v, w) = (Smooth(x - left), Smooth(y - low), Smooth(z - back));
        var behind = Mix(Edge(sides, u), Edge(sides + Vector256.Create(Up), u), v);
        var ahead = Mix(Edge(sides + Vector256.Create(Ahead), u), Edge(sides + Vector256.Create(unchecked(Up + Ahead)), u), v);
        return Mix(behind, ahead, w) * PerStep - Vector128<float>.One;

        static Vector128<uint> Whole(Vector128<float> corner) => Vector128.ConvertToInt32Native(corner).AsUInt32();
    }

    static Vector128<float> Edge(Vector256<uint> ends, Vector128<float> part)
    {
        var dice = Dice(ends);
        return Mix(dice.GetLower(), dice.GetUpper(), part);
    }

    static Vector128<float> Mix(Vector128<float> a, Vector128<float> b, Vector128<float> t) => a + (b - a) * t;

    static Vector128<float> Smooth(Vector128<float> t) => t * t * (Vector128.Create(3f) - (t + t));

    static uint Number(int x, int y, int z) => unchecked((uint)x * Across + (uint)y * Up + (uint)z * Ahead);

    static float Dice(int x, int y, int z)
    {
        uint hash = Number(x, y, z);
        hash = unchecked((hash ^ (hash >> 13)) * Ahead);
        return ((hash ^ (hash >> 16)) & 0xffff) * PerStep - 1;
    }

    static Vector256<float> Dice(Vector256<uint> hash)
    {
        hash = (hash ^ (hash >> 13)) * Ahead;
        hash = (hash ^ (hash >> 16)) & Vector256.Create(0xffffu);
        return Vector256.ConvertToSingle(hash.AsInt32());
    }
}
