using System.Collections.Concurrent;
using SkiaSharp;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Signs;

/// <summary>Pictures of the game inside the interface: taken of the 3D scene once and kept under a name.</summary>
static class Snapshots
{
    static readonly ConcurrentDictionary<string, SKImage> pictures = [];

    /// <summary>True once there is such a picture. Show looks that need it only then: a look is painted only once.</summary>
    public static bool Has(string name) => pictures.ContainsKey(name);

    public static void Keep(string name, PictureData picture) =>
        pictures[name] = SKImage.FromPixelCopy(
            new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul),
            picture.Pixels
        );

    /// <summary>Fills the box with the part of the picture around (x, y), given in 0..1, that is 'tall' of its height.</summary>
    public static void Snapshot(this SKCanvas canvas, string name, float x, float y, float tall, float width, float height)
    {
        var picture = pictures[name];
        float h = tall * picture.Height;
        float w = h * width / height;
        float left = x * picture.Width - w / 2;
        float top = y * picture.Height - h / 2;
        canvas.DrawImage(
            picture,
            new SKRect(left, top, left + w, top + h),
            new SKRect(0, 0, width, height),
            new SKSamplingOptions(SKFilterMode.Linear),
            null
        );
    }
}
