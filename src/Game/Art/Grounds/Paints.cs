/*
 * Supplies the paints and colour sums that the row painters share. Fill and Stroke return a new
 * SKPaint, which the caller must dispose, whereas Rect makes and disposes its own.
 */
using SkiaSharp;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The strokes and shades with which all rows of the paint sheet are made.</summary>
static class Paints
{
    /// <inheritdoc cref="Trims.Size"/>
    public const int Size = Trims.Size;

    public static SKPaint Fill(SKColor color) => new() { Color = color, IsAntialias = true };

    public static SKPaint Fill(byte red, byte green, byte blue, byte alpha = 255) => Fill(new SKColor(red, green, blue, alpha));

    public static SKPaint Stroke(SKColor color, float width) =>
        new()
        {
            Color = color,
            StrokeWidth = width,
            Style = SKPaintStyle.Stroke,
            IsAntialias = true,
        };

    public static void Rect(SKCanvas canvas, float x, float y, float width, float height, SKColor color)
    {
        using var paint = Fill(color);
        canvas.DrawRect(x, y, width, height, paint);
    }

    public static SKColor Gray(int value) =>
        new((byte)Math.Clamp(value, 0, 255), (byte)Math.Clamp(value, 0, 255), (byte)Math.Clamp(value, 0, 255));

    /// <summary>
    /// Scales the three colours but keeps alpha, so holes and shadows stay as transparent as they
    /// were. Fractions are cut off and the top is 255: red 172 times 1.32 gives 227, and 200 times
    /// 1.32 gives 255.
    /// </summary>
    public static SKColor Times(SKColor color, float factor) =>
        new(
            (byte)Math.Clamp(color.Red * factor, 0, 255),
            (byte)Math.Clamp(color.Green * factor, 0, 255),
            (byte)Math.Clamp(color.Blue * factor, 0, 255),
            color.Alpha
        );
}
