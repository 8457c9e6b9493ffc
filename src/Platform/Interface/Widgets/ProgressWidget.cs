using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

public static class ProgressWidget
{
    /// <summary>Progress as a row of stitches; part runs from 0 to 1.</summary>
    public static void Progress(this Ui ui, float part, Box box, int stitches = 20, SKColor color = default)
    {
        // Rounded to what can be seen, so that a slow bar isn't painted anew in each frame.
        const int fine = 8;
        int filled = (int)(Math.Clamp(part, 0, 1) * stitches * fine);
        ui.Show(new StitchLook(stitches, filled / (float)fine, color == default ? Tone.Ball : color), box);
    }

    readonly record struct StitchLook(int Count, float Filled, SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) =>
            canvas.Stitches(0, 0, width, height, Count, Filled, Color, Tone.Line.Fade(0.6f), 5);
    }
}
