using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Smaller and smaller copies of a picture with holes. The colour around a thing never leaks into it.</summary>
static class CutoutLevels
{
    const byte Solid = 64;

    /// <summary>All levels one after the other, the full one first, and how many they are.</summary>
    public static (byte[] Pixels, int Count) Make(PictureData picture)
    {
        var all = new MemoryStream();
        all.Write(picture.Pixels);
        var (pixels, width, height, count) = (picture.Pixels, picture.Width, picture.Height, 1);
        while (width > 1 || height > 1)
        {
            pixels = Halve(pixels, width, height);
            (width, height, count) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1), count + 1);
            all.Write(pixels);
        }
        return (all.ToArray(), count);
    }

    // Of four pixels, two solid ones make a solid one with their own colour.
    static byte[] Halve(byte[] from, int width, int height)
    {
        int across = Math.Max(width / 2, 1), down = Math.Max(height / 2, 1);
        var half = new byte[across * down * 4];
        Parallel.For(0, down, y =>
        {
            for (int x = 0; x < across; x++)
            {
                int red = 0, green = 0, blue = 0, alpha = 0, solid = 0;
                for (int i = 0; i < 4; i++)
                {
                    int at = (Math.Min(y * 2 + i / 2, height - 1) * width + Math.Min(x * 2 + i % 2, width - 1)) * 4;
                    if (from[at + 3] < Solid) continue;
                    solid++;
                    (red, green, blue, alpha) = (red + from[at], green + from[at + 1], blue + from[at + 2], alpha + from[at + 3]);
                }
                int to = (y * across + x) * 4;
                if (solid == 0) from.AsSpan((Math.Min(y * 2, height - 1) * width + Math.Min(x * 2, width - 1)) * 4, 3).CopyTo(half.AsSpan(to));
                else (half[to], half[to + 1], half[to + 2]) = ((byte)(red / solid), (byte)(green / solid), (byte)(blue / solid));
                half[to + 3] = solid >= 2 ? (byte)(alpha / solid) : (byte)0;
            }
        });
        return half;
    }
}
