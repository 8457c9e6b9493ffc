/*
 * Paints the result in the larger style if it can fit on one line, with the match's details at the
 * foot.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Results;

/// <summary>How the match ended, and below that its format and length.</summary>
readonly record struct ResultWordsLook(string Result, string Match, SKColor Color) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        float room = width - Space.Gap;
        // Compares the width at the tightest squeeze with the room. A text that would fill the
        // room exactly is already wrapped in the smaller style.
        if (Face.Action.Measure(Result) * TextFit.Narrowest < room)
            canvas.Write(Result, 12, 36, Face.Action, Color, maxWidth: room);
        else
            canvas.WriteLines(Result, 20, 14, Face.Row, Color, room, leans: true);
        canvas.Write(Match, 2, height - 18, Face.Row, Tone.Muted, maxWidth: width);
    }
}
