/*
 * Paints a question in the middle of a slab that is as wide as the measured text plus 60 on either
 * side.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Toss;

readonly record struct TossQuestionLook(string Text) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        float wide = Face.Title.Measure(Text) + 120;
        canvas.Slab((width - wide) / 2, 0, wide, height, Tone.Chalk);
        canvas.Write(Text, width / 2, height / 2, Face.Title, Tone.Night, Align.Center, width - 60);
    }
}
