using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Beach;

/// <summary>A light plate. Words on it are written in <see cref="Tone.Night"/> and <see cref="Tone.Raised"/>.</summary>
readonly record struct SandLook : ILook
{
    public static float Bleed => 24;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Lift(8, 0.3f);
        canvas.Box(0, 0, width, height, Brush.Down(0, Tone.Chalk, height, BeachStyle.Sand));
        canvas.Restore();
        canvas.Box(0, height - 8, width, 8, BeachStyle.Lagoon);
    }
}
