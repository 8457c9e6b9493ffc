/*
 * Shows a value on a slab with an arrow button at either end, and turns their clicks into a step.
 * It keeps no value itself: the caller applies the returned step and passes the new text in.
 */
using SkiaSharp;

namespace Zorvanta.Platform.Interface;

public static class StepperWidget
{
    /// <summary>A value between two arrows. Returns -1, 0 or +1.</summary>
    public static int Stepper(
        this Ui ui,
        string label,
        string value,
        float x,
        float y,
        float width,
        bool canLess = true,
        bool canMore = true,
        float height = Space.Large,
        float seen = 1,
        ControlName name = default
    )
    {
        if (name.IsNone)
            name = label;
        // At height 88 the arrow is 83.6 wide and inner 18.48, so the slab starts 65.12 from the
        // left and reaches under both slanted buttons.
        float arrow = height * 0.95f,
            inner = height * Space.Lean;
        ui.Show(new StepperLook(label, value), x + arrow - inner, y, width - 2 * (arrow - inner), height, seen);
        bool less = ui.Button("", x, y, arrow, Weight.Plain, Icon.Back, canLess, height, seen, name with { Part = "less" });
        bool more = ui.Button("", x + width - arrow, y, arrow, Weight.Plain, Icon.Next, canMore, height, seen, name with { Part = "more" });
        // Clicks on both arrows in one frame cancel out to 0.
        return (more ? 1 : 0) - (less ? 1 : 0);
    }

    readonly record struct StepperLook(string Label, string Value) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float room = width - 2 * height * Space.Lean - 16;
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f));
            if (Label != "")
                canvas.Write(Label, width / 2, height * 0.27f, Face.Label, Tone.Muted, Align.Center, room);
            // Without a label the value moves up to the middle of the slab.
            canvas.Write(Value, width / 2, height * (Label == "" ? 0.5f : 0.66f), Face.Action, Tone.Chalk, Align.Center, room);
        }
    }
}
