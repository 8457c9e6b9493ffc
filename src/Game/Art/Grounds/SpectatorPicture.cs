using System.Runtime.InteropServices;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// The people in the stands: 32 persons in 8 poses, photographed by the gallery. Alpha is one half on cloth that takes its owner's
/// colour, 1 on the rest, and 0 around them.
/// </summary>
static class SpectatorPicture
{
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
        return new PictureData(info.Width, info.Height, pixels);
    }

    // The file holds any colour where nobody is, and that would shine through at the edges.
    static void ClearAround(byte[] pixels)
    {
        foreach (ref var pixel in MemoryMarshal.Cast<byte, Rgba>(pixels.AsSpan()))
            if (pixel.A == 0)
                pixel = default;
    }
}
