using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Screens;

/// <summary>Gets darker from one edge of its box to the other, so that words can be read over a 3D scene.</summary>
readonly record struct Veil(float From, float To, bool IsSideways = false) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height) =>
        canvas.Box(
            0,
            0,
            width,
            height,
            Brush.Ramp(0, 0, Tone.Night.Fade(From), IsSideways ? width : 0, IsSideways ? 0 : height, Tone.Night.Fade(To))
        );
}
