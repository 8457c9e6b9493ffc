using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// The people in the stands: 16 persons in 8 poses, photographed by the gallery. Alpha is 1 on cloth that takes its owner's colour, one
/// half on the rest, and 0 around them.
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
        return new PictureData(info.Width, info.Height, pixels);
    }
}
