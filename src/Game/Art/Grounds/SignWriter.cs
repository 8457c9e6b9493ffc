/*
 * Draws one line of words on a canvas, narrowed where needed to fit the room it is given. The
 * three public methods differ in what their x means, the middle, left end or right end of the
 * words, and all pass through Draw.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// Bold condensed letters for boards, shop signs and screens. They are as large as asked for, unless that would be too wide.
/// </summary>
static class SignWriter
{
    public static void Centered(SKCanvas canvas, string words, float middle, float line, float size, float room, SKColor color) =>
        Draw(canvas, words, middle, line, size, room, color, SKTextAlign.Center);

    public static void Left(SKCanvas canvas, string words, float left, float line, float size, float room, SKColor color) =>
        Draw(canvas, words, left, line, size, room, color, SKTextAlign.Left);

    public static void Right(SKCanvas canvas, string words, float right, float line, float size, float room, SKColor color) =>
        Draw(canvas, words, right, line, size, room, color, SKTextAlign.Right);

    static void Draw(SKCanvas canvas, string words, float x, float line, float size, float room, SKColor color, SKTextAlign align)
    {
        using var font = new SKFont(Face.Cut(900, 75), size);
        float width = font.MeasureText(words);
        // Only the width shrinks, so the letters keep their height: words 400 wide in a room of
        // 320 are drawn at 0.8. Empty words measure 0 and skip the division.
        if (width > room)
            font.ScaleX = room / width;
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawText(words, x, line, align, font, paint);
    }
}
