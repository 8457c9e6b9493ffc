/*
 * Paints a hint as a glass slab, with the key in a light box at its left and the text beside it.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.BallPlay;

/// <summary>A hint: what to press or move, and what it does.</summary>
readonly record struct HintLook(string Key, string Text) : ILook
{
    public const float Height = 52;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // The box grows with the key, leaving 20 on either side.
        float key = 40 + Face.Row.Measure(Key);
        canvas.Slab(0, 0, width, height, ScoreCorners.Glass);
        canvas.Slab(0, 0, key, height, Tone.Chalk);
        canvas.Write(Key, key / 2, height / 2, Face.Row, Tone.Night, Align.Center);
        // Starts 12 after the box and ends at least 18 before the right edge.
        canvas.Write(Text, key + 12, height / 2, Face.Row, Tone.Chalk, maxWidth: width - key - 30);
    }
}
