/*
 * Paints the free-hit sign at the size of its box; Restore ends the lifted state after the slab,
 * so that the words are written without it.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Hud;

readonly record struct FreeHitLook : ILook
{
    public static float Bleed => 24;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Lift(8, 0.5f);
        canvas.Slab(0, 0, width, height, Brush.Down(0, Tone.Coin.Lighter(0.15f), height, Tone.Coin));
        canvas.Restore();
        canvas.Write("FREE HIT", width / 2, height / 2, Face.Head, Tone.Night, Align.Center, width - 60);
    }
}
