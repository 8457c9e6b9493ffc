/*
 * Shows a labelled line of text and edits it while it has the focus on the topmost layer. The
 * typing state in ui.Input does the editing and holds the caret; the text itself belongs to the
 * caller, who must pass the returned text in again. The edit comes before the look is made, so
 * what is typed shows in the same call.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

public static class TextFieldWidget
{
    /// <summary>A line to type in. Returns the text. Enter goes on to the next control.</summary>
    public static string TextField(
        this Ui ui,
        string label,
        string text,
        Box box,
        int maxLength = 40,
        bool isSecret = false,
        ControlName name = default
    )
    {
        if (name.IsNone)
            name = label;
        var keeps = KeptDirections.Left | KeptDirections.Right;
        var state = ui.Control(name, box, out bool clicked, keeps: keeps);
        // A caret of -1 tells the look that nobody is typing here: it then draws no caret, uses
        // the plain colours and doesn't shift the text.
        int caret = -1;
        bool isMarked = false;
        if (ui.IsOnTop && ui.Focus == name)
        {
            text = ui.Input.Typing.Edit(name, text, maxLength, ui.Input.Controls, ui.Step, ui.Seconds);
            caret = ui.Input.Typing.Caret;
            isMarked = ui.Input.Typing.IsMarked;
        }
        // A click made by holding the pointer on the field leaves the focus here for typing; any
        // other click passes it down.
        if (clicked && !ui.IsHeld(name, out _))
            ui.Input.PassFocusDown();
        // One dot for each char keeps the caret's index valid in the hidden text.
        string shown = isSecret ? new string('•', text.Length) : text;
        ui.Show(new TextFieldLook(label, shown, caret, isMarked, state), box);
        return text;
    }

    readonly record struct TextFieldLook(string Label, string Text, int Caret, bool IsMarked, ControlState State) : ILook
    {
        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float left = 28;
            float room = width - left - height * Space.Lean - 20;
            float line = height * 0.66f;
            canvas.Slab(0, 0, width, height, Caret >= 0 ? Tone.Raised : Tone.Panel.Fade(0.94f), false);
            canvas.Slab(0, height - 4, width - (height - 4) * Space.Lean, 4, Caret >= 0 ? Tone.Ball : Tone.Line, false);
            canvas.Write(Label, left, height * 0.25f, Face.Label, Tone.Muted, maxWidth: room);

            // Long text moves left, so that the caret stays in sight.
            float[] places = Face.Row.Places(Text);
            float at = Caret < 0 ? 0 : places[Math.Min(Caret, places.Length - 1)];
            // With room for 400 and the caret at 500, the text moves 100 left and the caret stands
            // at the right end. The clip below leaves 4 more there, enough for the caret's width
            // of 3.
            float away = MathF.Max(0, at - room);
            canvas.Save();
            canvas.ClipRect(new SKRect(left - 2, 0, left + room + 4, height));
            if (IsMarked)
                canvas.Box(left - away, line - 18, places[^1], 36, Tone.Ball.Fade(0.45f));
            canvas.Write(Text, left - away, line, Face.Row, Tone.Chalk);
            if (Caret >= 0)
                canvas.Box(left + at - away, line - 18, 3, 36, Tone.Ball);
            canvas.Restore();
            if (State == ControlState.Focused)
                canvas.RowFrame(width, height);
        }
    }
}
