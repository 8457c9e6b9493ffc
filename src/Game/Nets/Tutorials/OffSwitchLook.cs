using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>The small button on a hint's foot that ends all hints, with the key that does the same.</summary>
readonly record struct OffSwitchLook(ControlState State, string Sign) : ILook
{
    const float SignSize = 30;

    /// <summary>A pad's SELECT needs more room than a letter.</summary>
    public static float WidthWith(string sign) => 240 + 16 * sign.Length;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool isPointedAt = State != ControlState.Normal;
        if (isPointedAt)
            canvas.Slab(0, 0, width, height, Tone.Raised.Lighter(0.12f));
        var ink = isPointedAt ? Tone.Chalk : Tone.Muted;
        Icon.Close.Paint(canvas, Space.Wide, height / 2, 22, ink);
        canvas.Write("NO MORE HINTS", Space.Wide + 20, height / 2, Face.Label, ink);
        if (Sign != "")
            canvas.KeySign(Sign, width - Space.Near, (height - SignSize) / 2, SignSize);
    }
}
