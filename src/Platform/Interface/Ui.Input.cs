using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Input;

namespace Zorvanta.Platform.Interface;

/// <summary>Mouse, fingers, keyboard and game pad all move one focus and press the same controls.</summary>
public sealed partial class Ui
{
    const int MouseFinger = -1,
        ConfirmFinger = -2;

    readonly List<Finger> fingers = [new(MouseFinger)];
    readonly Finger confirm = new(ConfirmFinger);
    Controls controls = new();
    Vector2 heldWay;
    float repeatIn;
    bool isChanging;
    bool hasClicked;

    /// <summary>The focused control of the panel that is being shown. A primary button takes the focus when nothing has it.</summary>
    public ControlName Focus
    {
        get => current.Focus;
        set => current.Focus = value;
    }

    /// <summary>Raised when the player has used a control, at most once a frame: the game answers with a click.</summary>
    public event Action? Clicked;

    /// <summary>The gestures on the open field: those that started on no control.</summary>
    public FieldGesture Field { get; } = new();

    public Device LastUsed { get; private set; }

    /// <summary>-1 or +1 in the frame in which the focused control is told to change its value, see <see cref="Keeps"/>.</summary>
    public int Step { get; private set; }

    /// <summary>The mouse, in canvas units.</summary>
    internal Finger Mouse => fingers[0];

    /// <summary>True while what is being shown can be used: nothing that takes input lies above it.</summary>
    public bool IsOnTop => current == top;

    /// <summary>Keys and typed characters for the control that has the focus.</summary>
    internal Controls Controls => controls;

    internal Typing Typing { get; } = new();

    internal void Click()
    {
        if (!hasClicked)
            Clicked?.Invoke();
        hasClicked = true;
    }

    internal void PassFocusDown() => top.Focus = Neighbours.Nearest(top.Seen, Panel.Find(top.Seen, top.Focus), Vector2.UnitY);

    /// <summary>Registers a control for this frame and tells its state. It is clicked in the frame in which it is released.</summary>
    /// <param name="first">Takes the focus when nothing has it.</param>
    public ControlState Control(
        ControlName name,
        Box box,
        out bool clicked,
        bool enabled = true,
        Keeps keeps = Keeps.Nothing,
        bool first = false,
        string? whyNot = null
    )
    {
        while (Panel.Find(current.Controls, name) >= 0)
            name = name with { Number = Math.Max(name.Number, 1) + 1 };
        enabled &= whyNot == null;
        current.Controls.Add(new(name, box, SKRect.Intersect(box, Units(clip)), enabled, keeps, whyNot));
        clicked = false;
        if (whyNot != null && IsPointedAt(name, box))
            tooltip.Set(whyNot, box);
        if (!enabled)
            return ControlState.Disabled;
        if (current != top)
            return ControlState.Normal;

        if (first && current.Focus.IsNone)
            current.Focus = name;
        bool down = confirm.Holds(top, name) && current.Focus == name;
        clicked = down && confirm.Released;
        foreach (var finger in fingers)
        {
            if (!finger.Holds(top, name) || !box.Contains(finger.Place.X, finger.Place.Y))
                continue;
            down = true;
            clicked |= finger.Released;
        }
        if (clicked || (Step != 0 && current.Focus == name && !Typing.IsActive))
            Click();
        return down && !clicked ? ControlState.Down
            : current.Focus == name ? ControlState.Focused
            : ControlState.Normal;
    }

    /// <summary>True in the frame in which the shortcut goes down, if what is being shown can be used and nobody is typing.</summary>
    public bool WasPressed(Shortcut shortcut) =>
        IsOnTop
        && !Typing.IsActive
        && (
            (shortcut.Key != Key.None && controls.Keys.WasPressed(shortcut.Key))
            || (shortcut.Pad != PadButton.None && controls.Pad.WasPressed(shortcut.Pad))
        );

    /// <summary>A part of the screen that is no control and yet stops gestures from reaching the field.</summary>
    public void Surface(string name, Box box) => Control(name, box, out _, enabled: false);

    /// <summary>Where the finger is that holds this control, also when it has slid off: for sliders.</summary>
    public bool IsHeld(ControlName name, out Vector2 place)
    {
        foreach (var finger in fingers)
        {
            place = finger.Place;
            if (finger.Holds(current, name))
                return true;
        }
        place = default;
        return false;
    }

    /// <summary>A finger that went down inside the box in this frame, whatever control it is on.</summary>
    internal Finger? Landed(SKRect box)
    {
        foreach (var finger in fingers)
            if (IsOnTop && finger.Pressed && box.Contains(finger.Place.X, finger.Place.Y))
                return finger;
        return null;
    }

    /// <summary>Notches of the wheel while the mouse is over the box.</summary>
    internal float Wheel(SKRect box) => IsOnTop && box.Contains(Mouse.Place.X, Mouse.Place.Y) ? controls.Wheel : 0;

    bool IsPointedAt(ControlName name, Box box) =>
        IsOnTop && current.Focus == name && (LastUsed != Device.Pointer || box.Contains(Mouse.Place.X, Mouse.Place.Y));

    void ReadInput(Controls now, float wallSeconds)
    {
        bool isRepeated = false;
        controls = now;
        hasClicked = false;
        OpenPanels(now);
        Typing.BeginFrame();
        Follow(now);
        foreach (var finger in fingers)
            Land(finger);
        Field.Follow(fingers, top == panels[0], Seconds);
        if (now.Keys.AnyPressed)
            LastUsed = Device.Keys;
        if (now.Pad.AnyPressed || now.LeftStick.Length() > 0.5f)
            LastUsed = Device.Pad;
        if (Field.HasKeys && LastUsed != Device.Pointer)
            top.Focus = default;
        MoveFocus(Field.HasKeys ? default : Way(now, wallSeconds, out isRepeated), isRepeated);
        confirm.Move(
            default,
            now.Keys.WasPressed(Key.Enter) || now.Pad.WasPressed(PadButton.A),
            now.Keys.WasReleased(Key.Enter) || now.Pad.WasReleased(PadButton.A)
        );
        if (confirm.Pressed && !Field.HasKeys)
            confirm.Hold(top, top.Focus);
    }

    /// <summary>Keeps one finger for the mouse and one for each touch.</summary>
    void Follow(Controls now)
    {
        Mouse.Move(ToCanvas(now.Pointer), now.Mouse.WasPressed(MouseButton.Left), now.Mouse.WasReleased(MouseButton.Left));
        fingers.RemoveAll(static f => f.IsGone);
        foreach (var touch in now.Touches)
            Finger(touch.Finger).Move(ToCanvas(touch.Place), touch.Landed, touch.Lifted);
    }

    Finger Finger(int id)
    {
        foreach (var finger in fingers)
            if (finger.Id == id)
                return finger;
        fingers.Add(new(id));
        return fingers[^1];
    }

    /// <summary>A finger that lands holds the control under it; what it touches, or the mouse points at, gets the focus.</summary>
    void Land(Finger finger)
    {
        if (finger.Pressed || (finger == Mouse && finger.Step != default))
            LastUsed = Device.Pointer;
        else if (finger != Mouse || LastUsed != Device.Pointer)
            return;
        var under = top.At(finger.Place.X, finger.Place.Y);
        if (finger.Pressed)
            finger.Hold(top, under.Name);
        if (under.TakesFocus && (finger.Pressed || !finger.IsDown))
            top.Focus = under.Name;
    }

    /// <summary>The direction of arrow keys, the pad's cross or its left stick: at once, and again while it is held.</summary>
    Vector2 Way(Controls now, float wallSeconds, out bool isRepeated)
    {
        const float pushed = 0.6f;
        var stick = now.LeftStick;
        var way = Vector2.Zero;
        if (IsOn(now, Key.Left, PadButton.Left) || stick.X < -pushed)
            way.X = -1;
        else if (IsOn(now, Key.Right, PadButton.Right) || stick.X > pushed)
            way.X = 1;
        else if (IsOn(now, Key.Up, PadButton.Up) || stick.Y < -pushed)
            way.Y = -1;
        else if (IsOn(now, Key.Down, PadButton.Down) || stick.Y > pushed)
            way.Y = 1;

        repeatIn -= wallSeconds;
        isRepeated = way == heldWay;
        heldWay = way;
        if (isRepeated && repeatIn > 0)
            return default;
        repeatIn = isRepeated ? Timing.RepeatNext : Timing.RepeatFirst;
        return way;
    }

    /// <summary>Also true for a press so short that it ended in the same frame.</summary>
    static bool IsOn(Controls now, Key key, PadButton button) =>
        now.Keys.IsDown(key) || now.Keys.WasPressed(key) || now.Pad.IsDown(button) || now.Pad.WasPressed(button);

    /// <summary>Changes the focused control's value, or moves on. Holding a direction never leaves a control at its last value.</summary>
    void MoveFocus(Vector2 way, bool isRepeated)
    {
        bool wasChanging = isRepeated && isChanging;
        Step = 0;
        if (way == default || top.Seen.Count == 0)
            return;
        int at = Panel.Find(top.Seen, top.Focus);
        isChanging = at >= 0 && top.Seen[at].Keeps.HasFlag(Toward(way));
        if (isChanging)
            Step = (int)(way.X + way.Y);
        else if (!wasChanging)
            top.Focus = Neighbours.Nearest(top.Seen, at, way);
        else
            isChanging = true;
    }

    static Keeps Toward(Vector2 way) =>
        way.X < 0 ? Keeps.Left
        : way.X > 0 ? Keeps.Right
        : way.Y < 0 ? Keeps.Up
        : Keeps.Down;

    /// <summary>A place of the window, in canvas units.</summary>
    public Vector2 ToCanvas(Vector2 pixels) => (pixels - origin) / Scale;

    SKRect Units(SKRectI pixels) =>
        new(
            (pixels.Left - origin.X) / Scale,
            (pixels.Top - origin.Y) / Scale,
            (pixels.Right - origin.X) / Scale,
            (pixels.Bottom - origin.Y) / Scale
        );
}
