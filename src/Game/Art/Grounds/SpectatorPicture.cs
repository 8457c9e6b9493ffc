using System.Runtime.InteropServices;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// The people in the stands: 32 persons in 8 poses. Alpha is one half on cloth that takes its owner's colour, 1 on everything else, and 0
/// around them.
/// </summary>
static class SpectatorPicture
{
    public const int Persons = 32;
    public const int Poses = 8;

    const string Name = "pictures/spectators.webp";

    public static PictureData Of(AssetFolder assets)
    {
        string file = assets.Find(Name) ?? throw new FileNotFoundException("The spectators are missing from the assets.");
        var picture = Read(file);
        picture.LetGo(() => Read(file).Pixels);
        return picture;
    }

    static PictureData Read(string file)
    {
        using var codec = SKCodec.Create(file) ?? throw new InvalidDataException("The picture of the spectators can't be read.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        codec.GetPixels(info, out byte[] pixels);
        ClearAround(pixels);
        StoreExtents(MemoryMarshal.Cast<byte, Rgba>(pixels.AsSpan()), info.Width, info.Height);
        return new PictureData(info.Width, info.Height, pixels);
    }

    // The file has any colour where nobody is, and that would shine through at the edges.
    static void ClearAround(byte[] pixels)
    {
        foreach (ref var pixel in MemoryMarshal.Cast<byte, Rgba>(pixels.AsSpan()))
            if (pixel.A == 0)
                pixel = default;
    }

    // The first pixel of each person's place isn't seen. It tells how far he reaches to the left, to the right and up, where 255 is the
    // whole place.
    static void StoreExtents(Span<Rgba> pixels, int width, int height)
    {
        int wide = width / Persons;
        int high = height / Poses;
        for (int pose = 0; pose < Poses; pose++)
        for (int person = 0; person < Persons; person++)
        {
            int corner = pose * high * width + person * wide;
            int left = wide / 2;
            int right = wide / 2;
            int top = high;
            for (int y = high - 1; y >= 0; y--)
            {
                var row = pixels.Slice(corner + y * width, wide);
                int first = row.IndexOfAnyExcept(default(Rgba));
                if (first < 0)
                    continue;
                top = y;
                left = Math.Min(left, first);
                right = Math.Max(right, row.LastIndexOfAnyExcept(default(Rgba)) + 1);
            }
            pixels[corner] = new(Share(wide / 2 - left + 1, wide), Share(right - wide / 2 + 1, wide), Share(high - top + 1, high), 0);
        }
    }

    static byte Share(int part, int whole) => (byte)Math.Min((part * 255 + whole - 1) / whole, 255);
}
