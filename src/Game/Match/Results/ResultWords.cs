using SkiaSharp;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Results;

/// <summary>How it ended, and below that what was played.</summary>
readonly record struct ResultWords(string Result, string Match, SKColor Color) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        // Two clubs with long names only fit in smaller letters.
        var style = Face.Action.Measure(Result) > width * 1.5f ? Face.Row : Face.Action;
        canvas.Write(Result, 10, height * 0.28f, style, Color, maxWidth: width - 10);
        canvas.Write(Match, 2, height * 0.76f, Face.Row, Tone.Muted, maxWidth: width);
    }
}
