using SkiaSharp;
using Zorvanta.Platform.Input;

namespace Zorvanta.Platform.Interface;

/// <summary>Primary: the one way forward, once a screen. Plain: everything else. Quiet: small tools. Danger: leaving, losing, deleting.</summary>
public enum Weight { Primary, Plain, Quiet, Danger }

/// <summary>A key and a pad button that use a control wherever the focus is.</summary>
public readonly record struct Shortcut(Key Key, PadButton Pad)
{
    public static readonly Shortcut Back = new(Key.Escape, PadButton.B);
    public static readonly Shortcut Pause = new(Key.P, PadButton.Start);

    /// <summary>What stands on the key or button, for the device that the player uses; empty for the mouse.</summary>
    public string Sign(Device device) => device switch
    {
        Device.Keys when Key == Key.Escape => "ESC",
        Device.Keys when Key != Key.None => Key.ToString().ToUpperInvariant(),
        Device.Pad when Pad != PadButton.None => Pad switch
        {
            PadButton.LeftShoulder => "LB",
            PadButton.RightShoulder => "RB",
            PadButton.LeftTrigger => "LT",
            PadButton.RightTrigger => "RT",
            _ => Pad.ToString().ToUpperInvariant(),
        },
        _ => "",
    };
}

public static class ButtonWidget
{
    /// <summary>A button; true when it was pressed and let go.</summary>
    /// <param name="name">Give one when the text changes or stands on several buttons; else the text is the name.</param>
    public static bool Button(this Ui ui, string text, float x, float y, float width, Weight weight = Weight.Plain, Icon? icon = null,
        bool enabled = true, float height = Space.Control, float seen = 1, ControlName name = default, Shortcut shortcut = default)
    {
        var state = ui.Control(name.IsNone ? text : name, x, y, width, height, out bool clicked, enabled, first: weight == Weight.Primary);
        ui.Show(new ButtonLook(text, icon, weight, state, shortcut.Sign(ui.LastUsed)), x, y, width, height, seen);
        return clicked || (enabled && ui.WasPressed(shortcut));
    }

    /// <summary>A small button with a sign in place of words.</summary>
    public static bool IconButton(this Ui ui, ControlName name, Icon icon, float x, float y, Weight weight = Weight.Plain,
        bool enabled = true, float height = Space.Control, float seen = 1, Shortcut shortcut = default) =>
        ui.Button("", x, y, height * 1.25f, weight, icon, enabled, height, seen, name, shortcut);

    /// <summary>The way back, in the lower left corner. Escape and B on a pad do the same.</summary>
    public static bool BackButton(this Ui ui, string text = "BACK", float seen = 1)
    {
        bool clicked = ui.Button(text, Space.Margin, Space.Foot, 232, Weight.Plain, Icon.Back, height: Space.Large, seen: seen);
        return ui.Back() || clicked;
    }

    /// <summary>The way forward, in the lower right corner.</summary>
    public static bool NextButton(this Ui ui, string text = "NEXT", Icon? icon = null, bool enabled = true, float width = 360, float seen = 1) =>
        ui.Button(text, Ui.Width - Space.Margin - width, Space.Foot, width, Weight.Primary, icon ?? Icon.Next, enabled, Space.Large, seen);
}

/// <summary>How a button looks. Public for buttons that are only a picture, as on a help page.</summary>
public readonly record struct ButtonLook(string Text, Icon? Icon, Weight Weight, ControlState State, string Hint = "") : ILook
{
    public static float Bleed => 16;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        var face = Weight switch
        {
            Weight.Primary => Tone.Ball,
            Weight.Danger => Tone.Danger.Darker(0.15f),
            Weight.Quiet => Tone.Panel,
            _ => Tone.Raised,
        };
        var word = Tone.Chalk;
        switch (State)
        {
            case ControlState.Focused: face = face.Lighter(Weight == Weight.Primary ? 0.12f : 0.08f); break;
            case ControlState.Down: face = face.Darker(0.3f); canvas.Translate(0, 3); break;
            case ControlState.Disabled: (face, word) = (Tone.Panel, Tone.Off); break;
        }
        canvas.Slab(0, 0, width, height, Brush.Ramp(0, 0, face.Lighter(0.06f), 0, height, face.Darker(0.12f)));
        if (Weight == Weight.Quiet)
        {
            using var edge = Brush.Stroke(Tone.Line, 2);
            using var outline = Brush.SlabPath(1, 1, width - 2, height - 2);
            canvas.DrawPath(outline, edge);
        }
        if (State == ControlState.Focused) canvas.FocusFrame(width, height);
        Words(canvas, width, height, word);
        if (Hint != "" && State != ControlState.Disabled) canvas.KeySign(Hint, width - 6, -10, 30);
    }

    /// <summary>Sign and words are centred as one group. The sign that points forward stands behind the words.</summary>
    void Words(SKCanvas canvas, float width, float height, SKColor color)
    {
        float size = Icon == null ? 0 : height * 0.42f, gap = Icon == null || Text == "" ? 0 : Space.Near;
        float room = width - height * Space.Lean - 40 - size - gap;
        float wide = Text == "" ? 0 : TextFit.Of(Text, Face.Action, room).Width, left = (width - wide - gap - size) / 2;
        bool after = Icon == Icon.Next;
        Icon?.Paint(canvas, after ? left + wide + gap + size / 2 : left + size / 2, height / 2, size, color);
        canvas.Write(Text, after ? left : left + size + gap, height / 2, Face.Action, color, Align.Left, room);
    }
}
