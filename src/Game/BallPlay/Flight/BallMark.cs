using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>A thin ring on the screen that makes a far ball easy to find on any ground.</summary>
readonly record struct BallMark : ILook
{
    const float Size = 56;

    // A ball of this width on the canvas is easy to see, and has no mark.
    const float LargeBallWidth = 26;

    public static void Show(Ui ui, Camera eye, Vector3 ball, float radius)
    {
        if (ui.SpotOf(eye, ball) is not { } spot)
            return;
        float width = 2 * radius * Ui.Height / ViewAngle.HeightAt(Vector3.Distance(eye.Position, ball), eye.FieldOfView);
        ui.Show(new BallMark(), new Box(spot.X, spot.Y, 0, 0).Centered(Size, Size), Math.Clamp(2 - 2 * width / LargeBallWidth, 0, 1));
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        using var edge = Brush.Stroke(Tone.Night, 10);
        using var line = Brush.Stroke(Tone.Coin, 6);
        canvas.DrawCircle(width / 2, height / 2, width / 2 - 5, edge);
        canvas.DrawCircle(width / 2, height / 2, width / 2 - 5, line);
    }
}
