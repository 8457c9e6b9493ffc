using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Paints what the ground shows from close by, on a square that repeats.</summary>
static class DetailPainter
{
    public const int Size = 512;

    /// <summary>Short grass, combed along the pitch in red and across it in green, with dust in blue.</summary>
    public static PictureData PaintGrass()
    {
        var blades = CombedGrass.Paint(Size);
        var dust = DryEarth.Paint(Size);
        return Paint((x, y) => new(blades[y * Size + x], blades[x * Size + y], dust[y * Size + x]));
    }

    /// <summary>Sand: its light in red, clumps in green, and dust in blue.</summary>
    public static PictureData PaintSand(float[] light) =>
        Paint(
            (x, y) =>
                new(
                    light[y * Size + x],
                    0.5f + 0.62f * Repeating(x, y, 10, 4),
                    0.5f + 0.5f * Repeating(x, y, 40, 3) + 0.25f * Repeating(x, y, 170, 1)
                )
        );

    public static float Repeating(int x, int y, float features, int layers) => Repeating(x, y, features, features, layers);

    static float Repeating(int x, int y, float across, float down, int layers)
    {
        var (sinX, cosX) = MathF.SinCos(x * MathF.Tau / Size);
        var (sinY, cosY) = MathF.SinCos(y * MathF.Tau / Size);
        across /= MathF.Tau;
        down /= MathF.Tau;
        return Noise.Layered(new Vector3(sinX * across + cosY * down * 0.7f, cosX * across + 31, sinY * down), layers);
    }

    static PictureData Paint(Func<int, int, Vector3> at)
    {
        var pixels = new byte[Size * Size * 4];
        Parallel.For(0, Size, ArtThreads.SamePriority, y =>
        {
            for (int x = 0; x < Size; x++)
            {
                var parts = at(x, y);
                int first = (y * Size + x) * 4;
                for (int i = 0; i < 3; i++)
                    pixels[first + i] = Bytes.OfShare(parts[i]);
                pixels[first + 3] = 255;
            }
        });
        return new PictureData(Size, Size, pixels);
    }
}
