/*
 * Holds one message for a control until Show paints it on a topmost panel. Show then clears the
 * text, so a tooltip stays up only while Set is called again before each Show; a later Set
 * replaces an earlier one.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>Tells the player who points at a control why it can't be used, or what it is for.</summary>
sealed class Tooltip
{
    const float Height = 56;
    const float Pointer = 12;

    string? text;
    Box control;

    public void Set(string reason, Box beside)
    {
        text = reason;
        control = beside;
    }

    public void Show(Ui ui)
    {
        if (text == null)
            return;
        float width = MathF.Min(Face.Row.Measure(text) + 2 * Space.Wide, Space.Across);
        // The plate is centred on the control but held inside the screen's side gaps, so the look
        // gets the pointer's place separately, measured from the plate's left.
        float left = Math.Clamp(control.MidX - width / 2, Space.Gap, Ui.Width - Space.Gap - width);
        bool isAbove = control.Top > Space.Content;
        float top = isAbove ? control.Top - Height - Pointer : control.Bottom + Pointer;
        float age = ui.BeginTopmost("tooltip");
        ui.Show(
            new TooltipLook(text, control.MidX - left, isAbove),
            new Box(left, top, width, Height),
            Ease.Part(age, 0, TransitionTimes.Focus)
        );
        ui.EndPanel();
        text = null;
    }

    readonly record struct TooltipLook(string Text, float PointsAt, bool IsAbove) : ILook
    {
        public static float Bleed => 24;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(8, 0.6f);
            canvas.Slab(0, 0, width, height, Tone.Chalk);
            canvas.Save();
            canvas.Translate(PointsAt, IsAbove ? height : 0);
            canvas.RotateDegrees(45);
            // Half of the turned square is hidden by the plate; its corner sticks out 12 * √2,
            // about 17.
            canvas.Box(-Pointer, -Pointer, 2 * Pointer, 2 * Pointer, Tone.Chalk);
            canvas.Restore();
            // This second Restore closes what Lift opened, so the text is written outside it.
            canvas.Restore();
            canvas.Write(Text, width / 2, height / 2, Face.Row, Tone.Night, Align.Center, width - Space.Wide);
        }
    }
}
