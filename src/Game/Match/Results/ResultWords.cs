/*
 * Paints the result of a match, wrapped and stepped to the left line by line, with a smaller muted
 * line about the match at the foot.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Results;

/// <summary>How it ended, and below that what was played.</summary>
readonly record struct ResultWords(string Result, string Match, SKColor Color) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        float room = width - Space.Gap;
        // Wrapping allows a little more than the room; if that gives over two lines, a wider limit
        // is tried to get fewer.
        var lines = Brush.Wrap(Result, Face.Action, room * 1.1f);
        if (lines.Count > 2)
            lines = Brush.Wrap(Result, Face.Action, room * 1.5f);
        // A single line sits at height 36. Two lines sit at 18 and 56, starting at 20 and 12 from
        // the left.
        for (int i = 0; i < lines.Count; i++)
            canvas.Write(lines[i], 20 - 8 * i, lines.Count == 1 ? 36 : 18 + 38 * i, Face.Action, Color, maxWidth: room);
        canvas.Write(Match, 2, height - 18, Face.Row, Tone.Muted, maxWidth: width);
    }
}
