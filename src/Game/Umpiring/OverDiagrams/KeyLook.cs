using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Umpiring.OverDiagrams;

/// <summary>A few words beside a stripe in the colour that they explain.</summary>
readonly record struct KeyLook(string Text, SKColor Color) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Night);
        canvas.Stripe(0, 0, Space.Gap, height, Color);
        canvas.Write(Text, (width + Space.Gap) / 2, height / 2, Face.Action, Tone.Chalk, Align.Center, width - Space.Margin);
    }
}
