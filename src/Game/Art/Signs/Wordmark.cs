using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The name of the game, with a ball as its O. It fills the height of its box.</summary>
public readonly record struct Wordmark : ILook
{
    // How much room the ball has behind the Z, and how far the R reaches into it.
    const float Gap = 6;
    const float Overlap = 3;

    static readonly TypeStyle style = Face.Hero;
    static readonly float radius = style.CapHeight * 0.53f;

    public static float Bleed => 24;

    public static float WidthFor(float height) =>
        (style.Measure("Z") + Gap + 2 * radius - Overlap + style.Measure("RVANTA") + style.Size * 0.12f) * height / style.CapHeight;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        if (canvas.TryNote("ZORVANTA", width, height))
            return;
        float middle = style.CapHeight / 2;
        canvas.Lift(5, 0.6f);
        canvas.Scale(height / style.CapHeight);
        float x = canvas.Write("Z", 0, middle, style, Tone.Chalk) + Gap;
        canvas.Ball(x + radius, middle, radius, Tone.Ball, 14);
        canvas.Write("RVANTA", x + radius * 2 - Overlap, middle, style, Tone.Chalk);
        canvas.Restore();
    }
}
