using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Paints what the ground shows from near by, on a square that repeats: blades in red, clumps in green, dust in blue.</summary>
static class DetailPainter
{
    public const int Size = 512;

    public static PictureData PaintGrass()
    {
        var blades = new float[Size * Size];
        Array.Fill(blades, 0.30f);
        DrawBlades(blades);
        return Paint(blades);
    }

    /// <param name="blades">The brightness of the finest things at each pixel.</param>
    public static PictureData Paint(float[] blades)
    {
        var pixels = new byte[Size * Size * 4];
        Parallel.For(0, Size, ArtThreads.Same, y =>
        {
            for (int x = 0; x < Size; x++)
            {
                int at = (y * Size + x) * 4;
                pixels[at] = Byte(blades[y * Size + x]);
                pixels[at + 1] = Byte(0.5f + 0.62f * Repeating(x, y, 10, 4));
                pixels[at + 2] = Byte(0.5f + 0.5f * Repeating(x, y, 40, 3) + 0.25f * Repeating(x, y, 170, 1));
                pixels[at + 3] = 255;
            }
        });
        return new PictureData(Size, Size, pixels);
    }

    // Thousands of short strokes over each other, the later ones brighter: the tips of the blades.
    static void DrawBlades(float[] blades)
    {
        const int count = 26000;
        var random = new Random(12);
        for (int i = 0; i < count; i++)
        {
            float x = random.NextSingle() * Size,
                y = random.NextSingle() * Size,
                angle = random.NextSingle() * MathF.Tau;
            float length = 3 + random.NextSingle() * 5,
                light = 0.30f + 0.36f * i / count * (0.6f + 0.8f * random.NextSingle());
            for (float t = 0; t < length; t += 0.5f)
            {
                int px = (int)(x + MathF.Cos(angle) * t) & (Size - 1),
                    py = (int)(y + MathF.Sin(angle) * t) & (Size - 1);
                blades[py * Size + px] = light * (0.75f + 0.45f * t / length);
            }
        }
    }

    /// <summary>Noise on a torus, so that the square repeats without a seam.</summary>
    public static float Repeating(int x, int y, float features, int layers)
    {
        float radius = features / MathF.Tau;
        var (sinX, cosX) = MathF.SinCos(x * MathF.Tau / Size);
        var (sinY, cosY) = MathF.SinCos(y * MathF.Tau / Size);
        return Noise.Layered(new Vector3(sinX * radius + cosY * radius * 0.7f, cosX * radius + 31, sinY * radius), layers);
    }

    static byte Byte(float value) => (byte)(Ramp.Clamp(value) * 255);
}
