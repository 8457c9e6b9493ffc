/*
 * Draws a dark border along the edge of its area and a thinner light line over its inner half.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>The frame around a second camera's picture.</summary>
readonly record struct InsetFrame : ILook
{
    public static float Bleed => 8;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        using var dark = Brush.Stroke(Tone.Night, 10);
        using var light = Brush.Stroke(Tone.Chalk, 3);
        // Centred on the edge, so 5 of its 10 units fall outside.
        canvas.DrawRect(0, 0, width, height, dark);
        canvas.DrawRect(3, 3, width - 6, height - 6, light);
    }
}
