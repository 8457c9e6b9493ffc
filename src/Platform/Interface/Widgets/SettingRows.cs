/*
 * Draws and runs the rows of a settings page anew on each call: the caller passes in the current
 * value and must store the one that comes back, as nothing is kept here. Each public method asks
 * ui.Control for the state, works out the new value and hands ui.Show a look, a small value record
 * that paints itself. The looks for lines, switches and sliders share PaintLine for the plate and
 * the name. Slider and SliderLook place the track with the same sums, so the pointer and the
 * picture agree only while both are changed together.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>The controls of settings pages, each on a line with its name: a switch, a slider, or a few choices side by side.</summary>
public static class SettingRows
{
    const float SliderWide = 360;
    const float RightEdge = 40;

    /// <summary>
    /// A click flips the value: isOn != clicked gives false for a switch that is on, and isOn
    /// itself without a click. The look gets the value passed in, so a flip is painted only once
    /// the caller passes it back.
    /// </summary>
    public static bool Switch(this Ui ui, string text, bool isOn, Box box, bool enabled = true, string? whyNot = null)
    {
        var state = ui.Control(text, box, out bool clicked, enabled, whyNot: whyNot);
        ui.Show(new SwitchLook(text, isOn, state), box);
        return isOn != clicked;
    }

    /// <summary>
    /// The player drags along the stitches, or uses left and right while it has the focus. Returns the value, from 0 to steps.
    /// </summary>
    public static int Slider(this Ui ui, string text, int value, int steps, Box box, bool enabled = true)
    {
        // Left is kept only above 0 and Right only below steps, so at either end the slider lets
        // go of the direction that could change nothing.
        var keeps = (value > 0 ? KeptDirections.Left : 0) | (value < steps ? KeptDirections.Right : 0);
        var state = ui.Control(text, box, out _, enabled, keeps);
        float left = box.Right - SliderWide - RightEdge;
        // A press counts from 40 left of the track, so one on the name changes nothing. With 10
        // steps, 180 along the track gives 180 / 360 * 10 = 5, and 36 before it gives -1, which
        // the clamp below turns into 0.
        if (enabled && ui.IsHeld(text, out var at) && at.X > left - RightEdge)
            value = (int)MathF.Round((at.X - left) / SliderWide * steps);
        if (state == ControlState.Focused)
            value += ui.Step;
        value = Math.Clamp(value, 0, steps);
        ui.Show(new SliderLook(text, steps, value, state), box);
        return value;
    }

    /// <summary>
    /// Returns the index of the clicked option, or chosen without a click. With no options, only
    /// the name is shown and chosen comes back.
    /// </summary>
    public static int Choice(this Ui ui, string text, ReadOnlySpan<string> options, int chosen, Box box, float each = 150)
    {
        const float height = 48;
        const float lean = height * Space.Lean;
        ui.Show(new LineLook(text), box);
        // Each option takes each - lean + 6, less than its own width where the lean exceeds 6, so
        // that slanted neighbours interlock. The loop must advance by this same amount.
        float left = box.Right - RightEdge - options.Length * (each - lean + 6);
        int picked = chosen;
        for (int i = 0; i < options.Length; i++, left += each - lean + 6)
        {
            var option = new Box(left, box.MidY - height / 2, each, height);
            // The name joins the row's text and the index, so equal options in different rows stay
            // separate controls.
            var state = ui.Control((text, i), option, out bool clicked);
            ui.Show(new OptionLook(options[i], i == chosen, state), option);
            if (clicked)
                picked = i;
        }
        return picked;
    }

    /// <summary>
    /// The plate and name under a row's control. The room is the widest the name may get, so
    /// callers leave out what their control covers.
    /// </summary>
    static void PaintLine(SKCanvas canvas, float width, float height, string text, ControlState state, float room)
    {
        bool lit = state is ControlState.Focused or ControlState.Down;
        canvas.Slab(0, 0, width, height, lit ? Tone.Raised : Tone.Panel.Fade(0.94f), false);
        canvas.Write(text, Space.Wide, height / 2, Face.Row, state == ControlState.Disabled ? Tone.Off : Tone.Chalk, maxWidth: room);
        if (state == ControlState.Focused)
            canvas.RowFrame(width, height);
    }

    readonly record struct LineLook(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => PaintLine(canvas, width, height, Text, ControlState.Normal, width);
    }

    readonly record struct SwitchLook(string Text, bool IsOn, ControlState State) : ILook
    {
        public static float Bleed => 12;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            bool off = State == ControlState.Disabled;
            PaintLine(canvas, width, height, Text, State, width - 300);
            float left = width - 136 - RightEdge;
            float top = height / 2 - 20;
            canvas.Slab(left, top, 136, 40, IsOn && !off ? Tone.Good : Tone.Line);
            // The knob is 68 wide in a track of 136: it covers 4 to 72 when off and 64 to 132 when
            // on, which leaves 4 at either end.
            canvas.Slab(IsOn ? left + 64 : left + 4, top + 4, 68, 32, off ? Tone.Off : Tone.Chalk);
            canvas.Write(
                IsOn ? "ON" : "OFF",
                left - 20,
                height / 2,
                Face.Row,
                off ? Tone.Off
                    : IsOn ? Tone.Chalk
                    : Tone.Muted,
                Align.Right
            );
        }
    }

    readonly record struct SliderLook(string Text, int Steps, int Value, ControlState State) : ILook
    {
        public static float Bleed => 12;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            bool off = State == ControlState.Disabled;
            float left = width - SliderWide - RightEdge;
            PaintLine(canvas, width, height, Text, State, left - 130);
            canvas.Stitches(left, height / 2 - 16, SliderWide, 32, Steps, Value, off ? Tone.Off : Tone.Chalk, Tone.Line.Fade(0.6f), 5);
            // Multiplying first keeps the percentage in whole numbers: 1 of 3 steps gives 33,
            // where 1 / 3 would give 0. Steps must not be 0.
            canvas.Write($"{100 * Value / Steps}", left - 20, height / 2, Face.Figure, off ? Tone.Off : Tone.Chalk, Align.Right);
        }
    }

    readonly record struct OptionLook(string Text, bool IsChosen, ControlState State) : ILook
    {
        public static float Bleed => 12;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(
                0,
                0,
                width,
                height,
                IsChosen ? Tone.Chalk
                    : State == ControlState.Normal ? Tone.Raised
                    : Tone.Line
            );
            canvas.Write(Text, width / 2, height / 2, Face.Row, IsChosen ? Tone.Night : Tone.Chalk, Align.Center, width - 36);
            if (State == ControlState.Focused)
                canvas.FocusFrame(width, height);
        }
    }
}
