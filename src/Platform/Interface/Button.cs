namespace Zorvanta.Platform.Interface;

public static class ButtonWidget
{
    /// <summary>A button; true when it was pressed and let go.</summary>
    /// <param name="name">Give one when the text changes or stands on several buttons; else the text is the name.</param>
    public static bool Button(
        this Ui ui,
        string text,
        float x,
        float y,
        float width,
        Weight weight = Weight.Plain,
        Icon? icon = null,
        bool enabled = true,
        float height = Space.Control,
        float seen = 1,
        ControlName name = default,
        Shortcut shortcut = default
    )
    {
        var state = ui.Control(name.IsNone ? text : name, x, y, width, height, out bool clicked, enabled, first: weight == Weight.Primary);
        ui.Show(new ButtonLook(text, icon, weight, state, shortcut.Sign(ui.LastUsed)), x, y, width, height, seen);
        return clicked || (enabled && ui.WasPressed(shortcut));
    }

    /// <summary>A small button with a sign in place of words.</summary>
    public static bool IconButton(
        this Ui ui,
        ControlName name,
        Icon icon,
        float x,
        float y,
        Weight weight = Weight.Plain,
        bool enabled = true,
        float height = Space.Control,
        float seen = 1,
        Shortcut shortcut = default
    ) => ui.Button("", x, y, height * 1.25f, weight, icon, enabled, height, seen, name, shortcut);

    /// <summary>The way back, in the lower left corner. Escape and B on a pad do the same.</summary>
    public static bool BackButton(this Ui ui, string text = "BACK", float seen = 1)
    {
        bool clicked = ui.Button(text, Space.Margin, Space.Foot, 232, Weight.Plain, Icon.Back, height: Space.Large, seen: seen);
        return ui.Back() || clicked;
    }

    /// <summary>The way forward, in the lower right corner.</summary>
    public static bool NextButton(
        this Ui ui,
        string text = "NEXT",
        Icon? icon = null,
        bool enabled = true,
        float width = 360,
        float seen = 1
    ) => ui.Button(text, Ui.Width - Space.Margin - width, Space.Foot, width, Weight.Primary, icon ?? Icon.Next, enabled, Space.Large, seen);
}
