/*
 * Renders the game's posters to JPEG bytes and finds them by file name. The table of names is
 * complete from the start, but a poster is painted only when Find first asks for it, and its bytes
 * are then reused. An unknown name gives null.
 */
using SkiaSharp;
using Zorvanta.Game.Screens.Adverts;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Online.Campaigns;

/// <summary>The game's own posters as picture files, which a server can hand out with its campaigns.</summary>
public static class HousePosters
{
    const float Scale = 2 / 3f;
    const int Quality = 88;

    /// <summary>
    /// File names count from 1 and posters from 0, so poster_1.jpg holds poster 0.
    /// </summary>
    static readonly Dictionary<string, Lazy<byte[]>> files = Enumerable
        .Range(0, PosterLook.Count)
        .ToDictionary(static number => $"poster_{number + 1}.jpg", static number => new Lazy<byte[]>(() => Paint(number)));

    public static byte[]? Find(string fileName) => files.GetValueOrDefault(fileName)?.Value;

    static byte[] Paint(int number)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(Ui.Width * Scale), (int)(Ui.Height * Scale)));
        // The look paints at full interface size, and the canvas shrinks it to the smaller bitmap.
        surface.Canvas.Scale(Scale);
        new PosterLook(number).Paint(surface.Canvas, Ui.Width, Ui.Height);
        using var picture = surface.Snapshot();
        using var file = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return file.ToArray();
    }
}
