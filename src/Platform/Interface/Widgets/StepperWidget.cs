/*
 * Lets the player step a value down or up with an arrow at either end of a plate. The Stepper for
 * lists works out which ways are open and calls the one for a single value, which shows the plate
 * and leaves the arrows to Arrows. A step travels back as -1, 0 or +1, and only the list version
 * turns it into a new index, which the caller must store.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

public static class StepperWidget
{
    /// <summary>A value between two arrows. Returns -1, 0 or +1.</summary>
    public static int Stepper(
        this Ui ui,
        string label,
        string value,
        Box box,
        bool canLess = true,
        bool canMore = true,
        ControlName name = default
    )
    {
        // Without a name the label serves as one, so steppers with equal labels need names of
        // their own.
        if (name.IsNone)
            name = label;
        float arrow = box.Height * 0.95f;
        // The plate reaches under each arrow by the lean of its height, so that no gap shows along
        // the slanted edges.
        ui.Show(new StepperLook(label, value), box.Inset(arrow - box.Height * Space.Lean, 0));
        return ui.Arrows(name, box.AtLeft(arrow), box.AtRight(arrow), canLess, canMore);
    }

    /// <summary>
    /// Both arrows are called before the sum, so both are shown whatever the first returns. If both
    /// go at once, they cancel out to 0.
    /// </summary>
    public static int Arrows(this Ui ui, ControlName name, Box left, Box right, bool canLess, bool canMore)
    {
        bool goesDown = ui.Arrow(name with { Part = "less" }, Icon.Back, left, canLess);
        bool goesUp = ui.Arrow(name with { Part = "more" }, Icon.Next, right, canMore);
        return (goesUp ? 1 : 0) - (goesDown ? 1 : 0);
    }

    /// <summary>An arrow that can't go on keeps the focus, so that one press too many doesn't go back again.</summary>
    static bool Arrow(this Ui ui, ControlName name, Icon icon, Box box, bool canGo)
    {
        bool goes = ui.IconButton(name, icon, box, enabled: canGo);
        // The frame is drawn here for an arrow that is disabled but still has the focus.
        if (!canGo && ui.IsOnTop && ui.Focus == name)
            ui.Show(new FrameLook(), box);
        return goes;
    }

    public static int Stepper(
        this Ui ui,
        string label,
        IReadOnlyList<string> values,
        int index,
        Box box,
        bool loops = false,
        ControlName name = default
    )
    {
        int step = ui.Stepper(label, values[index], box, loops || index > 0, loops || index < values.Count - 1, name);
        // Adding Count keeps the remainder from going negative: from index 0 of 4, a step of -1
        // gives (0 - 1 + 4) % 4 = 3. The list must not be empty.
        return (index + step + values.Count) % values.Count;
    }

    readonly record struct FrameLook : ILook
    {
        public static float Bleed => ButtonLook.Bleed;

        public void Paint(SKCanvas canvas, float width, float height) => canvas.FocusFrame(width, height);
    }

    readonly record struct StepperLook(string Label, string Value) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float room = width - 2 * height * Space.Lean - 16;
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f));
            if (Label != "")
                canvas.Write(Label, width / 2, height * 0.27f, Face.Label, Tone.Muted, Align.Center, room);
            canvas.Write(Value, width / 2, height * (Label == "" ? 0.5f : 0.66f), Face.Action, Tone.Chalk, Align.Center, room);
        }
    }
}
