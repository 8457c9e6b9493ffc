using System.Collections.Concurrent;
using SkiaSharp;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Signs;

/// <summary>Pictures of the 3D scene for use in the interface. Each is taken once and kept under a name.</summary>
static class Snapshots
{
    static readonly ConcurrentDictionary<string, SKImage> pictures = [];

    /// <summary>Whether there is such a picture. Show looks that need it only then, because a look is painted only once.</summary>
    public static bool Has(string name) => pictures.ContainsKey(name);

    public static void Keep(string name, PictureData picture) =>
        pictures[name] = SKImage.FromPixelCopy(
            new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul),
            picture.Pixels
        );

    /// <summary>Fills the box with a part of the picture.</summary>
    /// <param name="x">The middle of the part, as a share of the picture's width.</param>
    /// <param name="y">The same of its height.</param>
    /// <param name="tall">How much of the picture's height it has.</param>
    public static void Snapshot(this SKCanvas canvas, string name, float x, float y, float tall, float width, float height)
    {
        var picture = pictures[name];
        float partHeight = tall * picture.Height;
        float partWidth = partHeight * width / height;
        float left = x * picture.Width - partWidth / 2;
        float top = y * picture.Height - partHeight / 2;
        canvas.DrawImage(
            picture,
            new SKRect(left, top, left + partWidth, top + partHeight),
            new SKRect(0, 0, width, height),
            new SKSamplingOptions(SKFilterMode.Linear),
            null
        );
    }
}
