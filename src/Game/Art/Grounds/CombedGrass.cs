using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// Combed short grass, as brightness around one half, on a square that repeats. It has tufts of every size, so that some are about as wide
/// as a pixel at any distance.
/// </summary>
static class CombedGrass
{
    // The number of tufts, their width and length in pixels, and how strongly they show.
    static readonly (int Count, float Wide, float Long, float Strength)[] layers =
    [
        (260, 14, 90, 0.16f),
        (1100, 7, 48, 0.20f),
        (5200, 3.2f, 26, 0.28f),
        (30000, 1.3f, 15, 0.42f),
    ];

    public static float[] Paint(int size)
    {
        var light = new float[size * size];
        Array.Fill(light, 0.5f);
        var random = new Random(12);
        foreach (var (count, wide, length, strength) in layers)
            for (int i = 0; i < count; i++)
                Comb(
                    light,
                    size,
                    (random.NextSingle() * size, random.NextSingle() * size),
                    wide * (0.7f + 0.6f * random.NextSingle()),
                    length * (0.5f + random.NextSingle()),
                    lean: 0.3f * (random.NextSingle() - 0.5f),
                    shade: random.NextSingle(),
                    strength
                );
        Center(light);
        return light;
    }

    static void Comb(float[] light, int size, (float X, float Y) foot, float wide, float length, float lean, float shade, float strength)
    {
        for (int step = 0; step < length; step++)
        {
            float along = step / length;
            float half = wide * (1 - 0.7f * along);
            float middle = foot.X + lean * step;
            int y = (int)(foot.Y + step) & (size - 1);
            for (int x = (int)(middle - half); x <= middle + half + 1; x++)
            {
                float cover = strength * Ramp.Clamp(1.2f - MathF.Abs(x - middle) / half) * (1 - along * along);
                ref float pixel = ref light[y * size + (x & (size - 1))];
                pixel = Ramp.Mix(pixel, shade, cover);
            }
        }
    }

    static void Center(float[] light)
    {
        float mean = light.Average();
        for (int i = 0; i < light.Length; i++)
            light[i] += 0.5f - mean;
    }
}
