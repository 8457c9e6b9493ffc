/*
 * Turns one frame of raw input into focus, holds and clicks on the top panel. Read has to run
 * before the questions of a frame, since StateOf, IsPointedAt and WasPressed answer from what it
 * stored. The focus itself lives in the panel, so pointers and navigation change the same value.
 */
using System.Numerics;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Platform.Interface.Handling;

/// <summary>Mouse, fingers, keyboard and game pad all move one focus, and press the same controls.</summary>
sealed class UiInput(PanelStack panels)
{
    const float StickInUse = 0.5f;

    public Controls Controls { get; private set; } = new();
    public Pointers Pointers { get; } = new();
    public Navigation Navigation { get; } = new();
    public Typing Typing { get; } = new();
    public FieldGesture Field { get; } = new();
    public InputDevice LastUsed { get; private set; }

    public float IdleSeconds { get; private set; }

    public void Read(Controls controls, Viewport viewport, float wallSeconds)
    {
        var top = panels.Top;
        Controls = controls;
        Typing.BeginFrame();
        Pointers.Follow(controls, viewport);
        if (Pointers.WereUsed)
            LastUsed = InputDevice.Pointer;
        if (LastUsed == InputDevice.Pointer)
            Pointers.Point(top, Typing.IsActive);
        // Comes after Point, which sets what a finger holds: a field gesture begins only with a
        // finger that holds nothing.
        Field.Follow(Pointers.Fingers, top == panels.Base, wallSeconds);
        bool usesPad = controls.Pad.AnyPressed || controls.LeftStick.Length() > StickInUse;
        if (controls.Keys.AnyPressed)
            LastUsed = InputDevice.Keys;
        // The last check wins: with a click, a key and a pad button in one frame, the pad counts.
        if (usesPad)
            LastUsed = InputDevice.Pad;
        IdleSeconds = Pointers.WereUsed || controls.Keys.AnyPressed || usesPad ? 0 : IdleSeconds + wallSeconds;
        if (Field.HasKeys && LastUsed != InputDevice.Pointer)
            top.Focus = default;
        Navigation.Follow(controls, top, wallSeconds, isOff: Field.HasKeys);
    }

    public ControlState StateOf(ControlName name, Box box, out bool clicked)
    {
        var top = panels.Top;
        bool isFocused = top.Focus == name;
        bool isDown = isFocused && Navigation.Confirm.Holds(top, name);
        clicked = isDown && Navigation.Confirm.Released;
        // A finger let go outside the box gives neither Down nor a click.
        if (Pointers.Holding(top, name) is { } finger && finger.IsOn(box))
        {
            isDown = true;
            clicked |= finger.Released;
        }
        if (isDown && !clicked)
            return ControlState.Down;
        return isFocused ? ControlState.Focused : ControlState.Normal;
    }

    public bool IsPointedAt(ControlName name, Box box) =>
        LastUsed == InputDevice.Pointer ? Pointers.IsMouseIn(box) : panels.Top.Focus == name;

    /// <summary>
    /// While a field is edited, P is a letter and must not pause.
    /// </summary>
    public bool WasPressed(Shortcut shortcut) => !Typing.IsActive && shortcut.WasPressed(Controls);

    public void PassFocusDown()
    {
        var top = panels.Top;
        // A negative index, for no focus found, makes Nearest return the first control that takes
        // focus.
        top.Focus = Neighbours.Nearest(top.Seen, Panel.Find(top.Seen, top.Focus), Vector2.UnitY);
    }
}
