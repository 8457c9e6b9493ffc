using SkiaSharp;
using Zorvanta.Platform.Input;

namespace Zorvanta.Platform.Interface;

public static class TextFieldWidget
{
    /// <summary>A line to type in; returns the text. Click it or give it the focus, then type; Enter goes on to the next.</summary>
    /// <param name="isSecret">Shows dots, as for passwords.</param>
    public static string TextField(this Ui ui, string label, string text, float x, float y, float width, int maxLength = 40,
        bool isSecret = false, float seen = 1, ControlName name = default)
    {
        if (name.IsNone) name = label;
        var keeps = Keeps.Left | Keeps.Right;
        var state = ui.Control(name, x, y, width, Space.Large, out bool clicked, keeps: keeps);
        if (clicked && !ui.IsHeld(name, out _)) ui.PassFocusDown();
        int caret = -1;
        if (ui.IsOnTop && ui.Focus == name)
        {
            text = ui.Typing.Edit(name, text, maxLength, ui.Controls, ui.Step, ui.Seconds);
            caret = ui.Typing.Caret;
        }
        string shown = isSecret ? new string('•', text.Length) : text;
        ui.Show(new TextFieldLook(label, shown, caret, state), x, y, width, Space.Large, seen);
        return text;
    }

    readonly record struct TextFieldLook(string Label, string Text, int Caret, ControlState State) : ILook
    {
        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float left = 28;
            float room = width - left - height * Space.Lean - 20, line = height * 0.66f;
            canvas.Slab(0, 0, width, height, Caret >= 0 ? Tone.Raised : Tone.Panel.Fade(0.94f), false);
            canvas.Slab(0, height - 4, width - (height - 4) * Space.Lean, 4, Caret >= 0 ? Tone.Ball : Tone.Line, false);
            canvas.Write(Label, left, height * 0.25f, Face.Label, Tone.Muted, maxWidth: room);

            // Long text moves left, so that the caret stays in sight.
            float[] places = Face.Row.Places(Text);
            float at = Caret < 0 ? 0 : places[Math.Min(Caret, places.Length - 1)], away = MathF.Max(0, at - room);
            canvas.Save();
            canvas.ClipRect(new SKRect(left - 2, 0, left + room + 4, height));
            canvas.Write(Text, left - away, line, Face.Row, Tone.Chalk);
            if (Caret >= 0) canvas.Box(left + at - away, line - 18, 3, 36, Tone.Ball);
            canvas.Restore();
            if (State == ControlState.Focused) canvas.RowFrame(width, height);
        }
    }
}

/// <summary>The caret of the one field that has the focus, and what the keys do to its text.</summary>
sealed class Typing
{
    const float RepeatLetters = 0.04f;

    ControlName field;
    bool isEdited;
    float repeatIn;

    /// <summary>True while keys type letters, and so mean nothing else.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The number of letters before the caret.</summary>
    public int Caret { get; private set; }

    public void BeginFrame() => (IsActive, isEdited) = (isEdited, false);

    public string Edit(ControlName name, string text, int maxLength, Controls controls, int step, float seconds)
    {
        isEdited = true;
        if (field != name) (field, Caret) = (name, text.Length);
        Caret = Math.Clamp(Caret + step, 0, text.Length);
        if (controls.Keys.WasPressed(Key.Home)) Caret = 0;
        if (controls.Keys.WasPressed(Key.End)) Caret = text.Length;
        if (IsTyped(Key.Backspace, controls, seconds) && Caret > 0) text = text.Remove(--Caret, 1);
        if (IsTyped(Key.Delete, controls, seconds) && Caret < text.Length) text = text.Remove(Caret, 1);
        foreach (char letter in controls.Typed)
        {
            if (char.IsControl(letter) || text.Length >= maxLength) continue;
            text = text.Insert(Caret++, letter.ToString());
        }
        return text;
    }

    /// <summary>A key that is held deletes on.</summary>
    bool IsTyped(Key key, Controls controls, float seconds)
    {
        if (controls.Keys.WasPressed(key))
        {
            repeatIn = Timing.RepeatFirst;
            return true;
        }
        if (!controls.Keys.IsDown(key) || (repeatIn -= seconds) > 0) return false;
        repeatIn = RepeatLetters;
        return true;
    }
}
