/*
 * Copies a picture into a Skia bitmap, writes both lines over it and returns the result as a new
 * picture, so the given one stays unchanged.
 */
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Writes a line at the top and a line at the bottom of a picture.</summary>
static class Caption
{
    public static PictureData Write(PictureData picture, string above, string below)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        // The bytes can go over in one piece because both sides have four a pixel in the same
        // order.
        System.Runtime.InteropServices.Marshal.Copy(picture.Pixels, 0, bitmap.GetPixels(), picture.Pixels.Length);
        using var canvas = new SKCanvas(bitmap);
        using var font = new SKFont(Face.Cut(700, 80), 17);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var shade = new SKPaint { Color = new SKColor(0, 0, 0, 170), IsAntialias = true };
        foreach (var (words, line) in (ReadOnlySpan<(string, float)>)[(above, 20), (below, picture.Height - 10)])
        {
            // The shade lies one pixel to the right and below, and must come first or it would
            // cover the white letters.
            canvas.DrawText(words, 9, line + 1, SKTextAlign.Left, font, shade);
            canvas.DrawText(words, 8, line, SKTextAlign.Left, font, ink);
        }
        return new(picture.Width, picture.Height, bitmap.Bytes);
    }
}
