/*
 * Lays a broken chalk ring over the ball's spot on the screen, painted by Ring and centred by
 * OnShow, as long as the ball is indicated and the camera yields a spot for it.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay;

/// <summary>A ring on the screen that keeps the eye on a far ball.</summary>
public sealed class BallIndicator : Component
{
    const float Size = 56;

    Ball Ball => field ??= Object.Require<Ball>();

    protected override void OnShow(Ui ui)
    {
        if (!Ball.IsIndicated)
            return;
        if (ui.SpotOf(Host.View.Camera, Ball.Position) is { } spot)
            ui.Show(new Ring(), spot.X - Size / 2, spot.Y - Size / 2, Size, Size, 0.8f);
    }

    readonly record struct Ring : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var line = Brush.Stroke(Tone.Chalk, 3);
            // Gaps of 40 degrees stay open: the arcs run from 20 to 70, from 110 to 160, and so
            // on.
            for (int quarter = 0; quarter < 4; quarter++)
                canvas.DrawArc(SKRect.Create(4, 4, width - 8, height - 8), quarter * 90 + 20, 50, false, line);
        }
    }
}
