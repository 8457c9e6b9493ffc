using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Screens;

/// <summary>The leaning sheet under a menu at the left of the match. It reaches beyond the window's edges.</summary>
readonly record struct SheetLook : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(-height, 0, width + height, height, Tone.Night.Fade(0.92f));
        canvas.Stripe(width - height * Space.Lean - 14, 0, 14, height, Tone.Ball);
    }
}
