/*
 * Adapts calls that give loose coordinates to the widgets that take a Box. The methods pack x, y,
 * width and a given, fixed or computed height into a Box and forward to the member of the same
 * name, whose result goes back unchanged. Where a method opens a fade itself, the widget runs
 * inside that scope, so the fade covers what it draws and ends before the caller goes on. No state
 * is kept here; focus, clicks and panels stay with Ui.
 */
using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>The widgets at bare places, for the screens that aren't laid out by boxes yet. Not for new screens: these are going away.</summary>
public static class Unboxed
{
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
        // The Box argument selects the other overload, so this doesn't call itself. Ui.Control
        // reads no opacity, so use enabled, not seen, to switch a button off.
        using (ui.Fade(seen))
            return ui.Button(text, new Box(x, y, width, height), weight, icon, enabled, name, shortcut);
    }

    /// <summary>
    /// Width follows from height: a height of 80 gives a width of 100. The fade is left to Button,
    /// so that seen is applied only once.
    /// </summary>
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

    /// <summary>
    /// There is no position to give, because the overload without seen places the button itself.
    /// </summary>
    public static bool BackButton(this Ui ui, float seen, string text = "BACK")
    {
        using (ui.Fade(seen))
            return ui.BackButton(text);
    }

    /// <summary>
    /// Keeps the right edge Space.Margin inside the 1920-unit canvas, not the window: a width of
    /// 400 starts at 1520 minus the margin. A null icon becomes Icon.Next, so the button can't be
    /// had without one.
    /// </summary>
    public static bool NextButton(this Ui ui, string text, float width, Icon? icon = null, bool enabled = true, float seen = 1) =>
        ui.Button(text, Ui.Width - Space.Margin - width, Space.Foot, width, Weight.Primary, icon ?? Icon.Next, enabled, Space.Large, seen);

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
        using (ui.Fade(seen))
            return ui.Stepper(label, value, new Box(x, y, width, height), canLess, canMore, name);
    }

    public static bool Switch(this Ui ui, string text, bool isOn, float x, float y, float width, bool enabled = true, float seen = 1)
    {
        using (ui.Fade(seen))
            return ui.Switch(text, isOn, new Box(x, y, width, Space.Control), enabled);
    }

    public static int Slider(
        this Ui ui,
        string text,
        int value,
        int steps,
        float x,
        float y,
        float width,
        bool enabled = true,
        float seen = 1
    )
    {
        using (ui.Fade(seen))
            return ui.Slider(text, value, steps, new Box(x, y, width, Space.Control), enabled);
    }

    public static int Choice(
        this Ui ui,
        string text,
        ReadOnlySpan<string> options,
        int chosen,
        float x,
        float y,
        float width,
        float each = 150,
        float seen = 1
    )
    {
        using (ui.Fade(seen))
            return ui.Choice(text, options, chosen, new Box(x, y, width, Space.Control), each);
    }

    /// <summary>
    /// An accent left out is passed on as the default SKColor, whose alpha is 0.
    /// </summary>
    public static int Tabs(
        this Ui ui,
        ReadOnlySpan<string> texts,
        int chosen,
        float x,
        float y,
        float width,
        SKColor accent = default,
        float seen = 1
    )
    {
        using (ui.Fade(seen))
            return ui.Tabs(texts, chosen, new Box(x, y, width, Space.Control), accent);
    }

    public static string TextField(
        this Ui ui,
        string label,
        string text,
        float x,
        float y,
        float width,
        int maxLength = 40,
        bool isSecret = false,
        float seen = 1,
        ControlName name = default
    )
    {
        using (ui.Fade(seen))
            return ui.TextField(label, text, new Box(x, y, width, Space.Large), maxLength, isSecret, name);
    }

    public static void Progress(
        this Ui ui,
        float part,
        float x,
        float y,
        float width,
        float height = 24,
        int stitches = 20,
        SKColor color = default,
        float seen = 1
    )
    {
        using (ui.Fade(seen))
            ui.Progress(part, new Box(x, y, width, height), stitches, color);
    }

    /// <summary>
    /// The box carries only place and width; its height of 0 says nothing about the table's extent.
    /// With no seen here, a caller that wants a fade must open it around the call. The default for
    /// marked, -1, is no valid row index.
    /// </summary>
    public static float Table(
        this Ui ui,
        string name,
        Column[] columns,
        IReadOnlyList<string> rows,
        float x,
        float y,
        float width,
        float rowHeight,
        SKColor accent,
        int marked = -1
    ) => ui.Table(name, columns, rows, new Box(x, y, width, 0), rowHeight, accent, marked);

    public static ListRows Rows(this ScrollList list, Ui ui, float x, float y, float width, float height) =>
        list.Rows(ui, new Box(x, y, width, height));

    /// <summary>
    /// Registers for the current frame only, so call it each frame. It passes no whyNot or meaning,
    /// so no tooltip is set. The clicked result stays false while the control is disabled or a
    /// panel that takes input lies above.
    /// </summary>
    public static ControlState Control(
        this Ui ui,
        ControlName name,
        float x,
        float y,
        float width,
        float height,
        out bool clicked,
        bool enabled = true,
        Keeps keeps = Keeps.Nothing,
        bool first = false
    ) => ui.Control(name, new Box(x, y, width, height), out clicked, enabled, keeps, first);

    /// <summary>
    /// Ends up as a disabled control, so it takes no focus through first and reports no click.
    /// </summary>
    public static void Surface(this Ui ui, string name, float x, float y, float width, float height) =>
        ui.Surface(name, new Box(x, y, width, height));
}
