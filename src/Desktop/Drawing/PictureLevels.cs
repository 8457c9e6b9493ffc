using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>A picture and smaller and smaller copies of it, ready for the graphics card. Made on any thread.</summary>
sealed class PictureLevels
{
    const byte Solid = 64;

    /// <param name="holes">The picture has holes: the colour around a thing never leaks into it, and holes neither grow nor close.</param>
    public PictureLevels(PictureData picture, bool holes)
    {
        (Width, Height) = (picture.Width, picture.Height);
        var all = new MemoryStream(picture.Pixels.Length * 4 / 3 + 64);
        var (pixels, width, height) = (picture.Pixels, Width, Height);
        for (Count = 1; ; Count++)
        {
            all.Write(pixels);
            if (width == 1 && height == 1) break;
            pixels = holes ? HalveAround(pixels, width, height) : Halve(pixels, width, height);
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
        }
        Pixels = all.GetBuffer();
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>How many sizes there are.</summary>
    public int Count { get; }

    /// <summary>All sizes one after the other, the full one first.</summary>
    public byte[] Pixels { get; }

    static byte[] Halve(byte[] from, int width, int height)
    {
        int across = Math.Max(width / 2, 1), down = Math.Max(height / 2, 1), right = width > 1 ? 4 : 0, below = height > 1 ? width * 4 : 0;
        var half = new byte[across * down * 4];
        for (int y = 0, to = 0; y < down; y++)
            for (int at = y * 2 * width * 4, end = at + across * 8; at < end; at += 8)
                for (int i = at; i < at + 4; i++) half[to++] = (byte)((from[i] + from[i + right] + from[i + below] + from[i + right + below] + 2) / 4);
        return half;
    }

    // Of four pixels, two solid ones make a solid one with their own colour.
    static byte[] HalveAround(byte[] from, int width, int height)
    {
        int across = Math.Max(width / 2, 1), down = Math.Max(height / 2, 1);
        var half = new byte[across * down * 4];
        for (int y = 0, to = 0; y < down; y++)
            for (int x = 0; x < across; x++, to += 4)
            {
                int first = (y * 2 * width + x * 2) * 4, red = 0, green = 0, blue = 0, alpha = 0, solid = 0;
                for (int i = 0; i < 4; i++)
                {
                    int at = first + (i % 2 < width ? i % 2 * 4 : 0) + (i / 2 < height ? i / 2 * width * 4 : 0);
                    if (from[at + 3] < Solid) continue;
                    solid++;
                    (red, green, blue, alpha) = (red + from[at], green + from[at + 1], blue + from[at + 2], alpha + from[at + 3]);
                }
                if (solid == 0) from.AsSpan(first, 3).CopyTo(half.AsSpan(to));
                else (half[to], half[to + 1], half[to + 2]) = ((byte)(red / solid), (byte)(green / solid), (byte)(blue / solid));
                half[to + 3] = solid >= 2 ? (byte)(alpha / solid) : (byte)0;
            }
        return half;
    }
}
