using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Presentation;

/// <summary>Takes pictures of the screen for the career's gallery and newspaper. Without a window there is nothing to take.</summary>
public sealed class Photographer : Component
{
    /// <summary>Writes the whole screen to a PNG file, once this frame is drawn. The game doesn't wait for the file.</summary>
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
        try
        {
            DataFolder.WriteSafely(path, file.ToArray());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Log.Warn($"A photo can't be saved: {e.Message}");
        }
    }
}
