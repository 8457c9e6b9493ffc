/*
 * Paints one row of a meter, writing the figure first because its measured width decides how much
 * room the text has.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Looks;

/// <summary>A line of words and a figure, over a seam that is partly filled.</summary>
readonly record struct MeterLook(string Text, string Figure, float Share, SKColor Color) : ILook
{
    const int Stitches = 25;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float textY = height / 2 - 14;
        float figureWidth = canvas.Write(Figure, width, textY, Face.Row, Share >= 1 ? Color : Tone.Muted, Align.Right);
        canvas.Write(Text, 0, textY, Face.Row, Tone.Chalk, maxWidth: width - figureWidth - Space.Near);
        // The share is turned into a count of stitches, so 0.4 colours 10 of the 25.
        canvas.Stitches(0, textY + 22, width, 14, Stitches, Share * Stitches, Color, Tone.Line.Fade(0.6f));
    }
}
