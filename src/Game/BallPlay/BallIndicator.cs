using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay;

/// <summary>A ring on the screen that keeps the eye on a far ball.</summary>
public sealed class BallIndicator : Component
{
    const float Size = 56;

    public Ball Ball { get; set; } = null!;

    protected override void OnShow(Ui ui)
    {
        if (!Ball.IsIndicated) return;
        var place = Host.View.Camera.Project(Ball.Position, ui.Window.Width / ui.Window.Height);
        if (place.Z <= 0) return;
        ui.Show(new Ring(), ui.Window.Left + place.X * ui.Window.Width - Size / 2, ui.Window.Top + place.Y * ui.Window.Height - Size / 2, Size, Size, 0.8f);
    }

    readonly record struct Ring : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var line = Brush.Stroke(Tone.Chalk, 3);
            for (int quarter = 0; quarter < 4; quarter++)
                canvas.DrawArc(SKRect.Create(4, 4, width - 8, height - 8), quarter * 90 + 20, 50, false, line);
        }
    }
}
