using System.Runtime.InteropServices;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// A picture and smaller and smaller copies of it, ready for the graphics card. <see cref="Fill"/> may run on any thread.
/// </summary>
sealed unsafe class PictureLevels : IDisposable
{
    // From this alpha on, a pixel belongs to the thing and not to a hole.
    const byte Solid = 64;

    // Copies of this size are too small to be sharpened.
    const int Tiny = 8;

    // In quarters of how far a pixel differs from its neighbours.
    const int Sharpness = 1;

    // Up to this width, even a coarse picture keeps its full size.
    const int WidestInFullSize = 512;

    readonly PictureData picture;
    readonly Sampling sampling;
    readonly bool isCoarse;

    public PictureLevels(PictureData picture, Sampling sampling)
    {
        (this.picture, this.sampling) = (picture, sampling);
        isCoarse = IsCoarse(picture, sampling);
        Width = isCoarse ? Half(picture.Width) : picture.Width;
        Height = isCoarse ? Half(picture.Height) : picture.Height;
        nuint size = 0;
        for (int width = Width, height = Height; ; (width, height) = (Half(width), Half(height)))
        {
            size += (nuint)(width * height * 4);
            Count++;
            if (width == 1 && height == 1)
                break;
        }
        Pixels = (byte*)NativeMemory.Alloc(size);
    }

    public static bool IsCoarse(PictureData picture, Sampling sampling) =>
        sampling.HasFlag(Sampling.Coarse) && picture.Width > WidestInFullSize;

    /// <summary>With <see cref="Sampling.Holes"/>, the colour around a thing never leaks into it.</summary>
    public PictureLevels Fill()
    {
        delegate* <byte*, byte*, int, int, void> halve = sampling.HasFlag(Sampling.Holes) ? &HalveAround : &Halve;
        fixed (byte* full = picture.Pixels)
            if (isCoarse)
                halve(full, Pixels, picture.Width, picture.Height);
            else
                NativeMemory.Copy(full, Pixels, (nuint)(Width * Height * 4));
        byte* from = Pixels;
        for (int width = Width, height = Height; width > 1 || height > 1; (width, height) = (Half(width), Half(height)))
        {
            byte* to = from + width * height * 4;
            halve(from, to, width, height);
            from = to;
        }
        if (sampling.HasFlag(Sampling.Crisp))
            SharpenCopies();
        return this;
    }

    public int Width { get; }
    public int Height { get; }

    public int Count { get; }

    public byte* Pixels { get; private set; }

    public void Dispose()
    {
        NativeMemory.Free(Pixels);
        Pixels = null;
    }

    static int Half(int size) => Math.Max(size / 2, 1);

    static void Halve(byte* from, byte* to, int width, int height)
    {
        int right = width > 1 ? 4 : 0;
        int below = height > 1 ? width * 4 : 0;
        for (int y = 0; y < Half(height); y++)
        for (int x = 0; x < Half(width); x++)
        {
            byte* at = from + (y * 2 * width + x * 2) * 4;
            for (int i = 0; i < 4; i++, at++)
                *to++ = (byte)((at[0] + at[right] + at[below] + at[right + below] + 2) / 4);
        }
    }

    /// <summary>Every smaller copy stresses what differs from its surroundings, such as an eye in a face or a letter on a shirt.</summary>
    void SharpenCopies()
    {
        byte* at = Pixels;
        if (isCoarse)
            Sharpen(at, Width, Height);
        for (int width = Width, height = Height; width > Tiny && height > Tiny; )
        {
            at += width * height * 4;
            (width, height) = (Half(width), Half(height));
            Sharpen(at, width, height);
        }
    }

    static void Sharpen(byte* at, int width, int height)
    {
        int row = width * 4;
        // The old content of the row above and of this one. The row below hasn't been changed yet.
        Span<byte> above = new byte[row];
        Span<byte> here = new byte[row];
        new ReadOnlySpan<byte>(at, row).CopyTo(above);
        for (int y = 1; y < height - 1; y++)
        {
            at += row;
            new ReadOnlySpan<byte>(at, row).CopyTo(here);
            for (int i = 4; i < row - 4; i++)
            {
                int around = here[i - 4] + here[i + 4] + above[i] + at[i + row];
                at[i] = (byte)Math.Clamp(here[i] + (4 * here[i] - around) * Sharpness / 16, 0, 255);
            }
            var spare = above;
            above = here;
            here = spare;
        }
    }

    // If two of four pixels are solid, they make a solid one with their own colour.
    static void HalveAround(byte* from, byte* to, int width, int height)
    {
        int right = width > 1 ? 4 : 0;
        int below = height > 1 ? width * 4 : 0;
        for (int y = 0; y < Half(height); y++)
        for (int x = 0; x < Half(width); x++, to += 4)
        {
            byte* first = from + (y * 2 * width + x * 2) * 4;
            int red = 0;
            int green = 0;
            int blue = 0;
            int alpha = 0;
            int solid = 0;
            for (int i = 0; i < 4; i++)
            {
                byte* at = first + (i % 2 * right) + (i / 2 * below);
                if (at[3] < Solid)
                    continue;
                solid++;
                red += at[0];
                green += at[1];
                blue += at[2];
                alpha += at[3];
            }
            if (solid == 0)
                (to[0], to[1], to[2]) = (first[0], first[1], first[2]);
            else
                (to[0], to[1], to[2]) = ((byte)(red / solid), (byte)(green / solid), (byte)(blue / solid));
            to[3] = solid >= 2 ? (byte)(alpha / solid) : (byte)0;
        }
    }
}
