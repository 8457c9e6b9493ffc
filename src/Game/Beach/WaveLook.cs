using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Beach;

/// <summary>A wave that fills the lower part of its box, with foam on top.</summary>
/// <param name="Near">The colour of the water below the foam. It changes to <paramref name="Far"/> at the bottom.</param>
readonly record struct WaveLook(SKColor Near, SKColor Far) : ILook
{
    const float Swell = 12;
    const float Step = 12;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        Fill(canvas, width, height, top: 22, phase: 0, Brush.Fill(Tone.Chalk.Fade(0.85f)));
        Fill(canvas, width, height, top: 32, phase: 0.5f, Brush.Fill(Near.Lighter(0.45f)));
        Fill(canvas, width, height, top: 56, phase: 2.2f, Brush.Down(40, Near, height, Far));
    }

    static void Fill(SKCanvas canvas, float width, float height, float top, float phase, SKPaint paint)
    {
        using var edge = new SKPathBuilder();
        edge.MoveTo(0, height);
        for (float x = 0; x < width + Step; x += Step)
            edge.LineTo(x, top + Swell * (MathF.Sin(x / 110 + phase) + 0.5f * MathF.Sin(x / 47 + 2 * phase)));
        edge.LineTo(width + Step, height);
        using var water = edge.Detach();
        canvas.DrawPath(water, paint);
        paint.Dispose();
    }
}
