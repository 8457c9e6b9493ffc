/*
 * Paints a square of dry earth by strewing round lumps over an even gray, the widest first so that
 * the fine grain lies on top. Strew wraps each lump around the edges, which lets the square repeat
 * without a seam.
 */
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Dry earth from close by, as brightness around one half, on a square that repeats.</summary>
static class DryEarth
{
    // The number of lumps, their radius in pixels, and how strongly they show.
    static readonly (int Count, float Radius, float Strength)[] layers =
    [
        (500, 15, 0.14f),
        (2200, 7, 0.16f),
        (9000, 3, 0.22f),
        (26000, 1.4f, 0.42f),
    ];

    public static float[] Paint(int size)
    {
        var light = new float[size * size];
        Array.Fill(light, 0.5f);
        // A fixed seed gives the same lumps on each run. Another draw in the loop would change all
        // the lumps after it.
        var random = new Random(19);
        foreach (var (count, radius, strength) in layers)
            for (int i = 0; i < count; i++)
                Strew(
                    light,
                    size,
                    (random.NextSingle() * size, random.NextSingle() * size),
                    radius * (0.6f + 0.8f * random.NextSingle()),
                    shade: random.NextSingle(),
                    strength
                );
        return light;
    }

    static void Strew(float[] light, int size, (float X, float Y) middle, float radius, float shade, float strength)
    {
        for (int y = (int)(middle.Y - radius); y <= middle.Y + radius; y++)
        for (int x = (int)(middle.X - radius); x <= middle.X + radius; x++)
        {
            float across = (x - middle.X) / radius;
            float down = (y - middle.Y) / radius;
            // Cover is full out to about 0.48 of the radius, where 1.3 × (1 − 0.23) reaches 1, and
            // fades to nothing at the rim.
            float cover = strength * Ramp.Clamp(1.3f * (1 - across * across - down * down));
            // The mask wraps only if size is a power of two. With 512, column −3 becomes 509.
            ref float pixel = ref light[(y & (size - 1)) * size + (x & (size - 1))];
            pixel = Ramp.Mix(pixel, shade, cover);
        }
    }
}
