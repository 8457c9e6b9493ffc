using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation;

/// <summary>Takes photos of the screen for the career's gallery and newspaper. Without a window there are none.</summary>
sealed class Photographer : Component
{
    /// <summary>Writes the screen to a PNG file in the data folder when this frame is drawn. The game doesn't wait for the file.</summary>
    public void Take(string path)
    {
        if (Host.HasWindow)
            Host.View.Screenshots.Enqueue(picture => Task.Run(() => Develop(picture, path)));
    }

    void Develop(PictureData picture, string path)
    {
        var form = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(form, picture.Pixels);
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        Host.Data.Write(Path.GetFileName(path), file.ToArray(), hasCopy: false);
    }
}
