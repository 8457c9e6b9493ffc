using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

public static class ButtonWidget
{
    /// <summary>A button. Returns whether it was pressed and let go.</summary>
    /// <param name="name">Needed when the text changes or stands on several buttons. Otherwise the text is the name.</param>
    /// <param name="whyNot">Greys the button, and tells this reason to the player who points at it.</param>
    public static bool Button(
        this Ui ui,
        string text,
        Box box,
        Weight weight = Weight.Plain,
        Icon? icon = null,
        bool enabled = true,
        ControlName name = default,
        Shortcut shortcut = default,
        string? whyNot = null,
        string? meaning = null
    )
    {
        if (name.IsNone)
            name = text;
        var state = ui.Control(name, box, out bool clicked, enabled, first: weight == Weight.Primary, whyNot: whyNot, meaning: meaning);
        ui.Show(new ButtonLook(text, icon, weight, state, shortcut.Sign(ui.LastUsed)), box);
        return clicked || (state != ControlState.Disabled && ui.WasUsed(shortcut));
    }

    /// <param name="meaning">Tells the player who points at it what it is for.</param>
    public static bool IconButton(
        this Ui ui,
        ControlName name,
        Icon icon,
        Box box,
        Weight weight = Weight.Plain,
        bool enabled = true,
        Shortcut shortcut = default,
        string? whyNot = null,
        string? meaning = null
    ) => ui.Button("", box, weight, icon, enabled, name, shortcut, whyNot, meaning);

    /// <summary>The way back, in the lower left corner. Escape, and B on a pad, do the same.</summary>
    public static bool BackButton(this Ui ui, string text = "BACK")
    {
        bool clicked = ui.Button(text, Layout.Back, Weight.Plain, Icon.Back);
        return ui.Back() || clicked;
    }

    public static bool NextButton(this Ui ui, string text = "NEXT", Icon? icon = null, bool enabled = true, string? whyNot = null) =>
        ui.Button(text, Layout.Next, Weight.Primary, icon ?? Icon.Next, enabled, whyNot: whyNot);
}
