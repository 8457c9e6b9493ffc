using System.Numerics;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>Keyboard and game pad: they move the focus, change the focused control's value, and press it.</summary>
sealed class Navigation
{
    const int ConfirmId = -2;
    const float StickThreshold = 0.6f;

    Vector2 heldDirection;
    float repeatIn;
    bool isChangingValue;

    /// <summary>Holds the focused control as a finger would.</summary>
    public Finger Confirm { get; } = new(ConfirmId);

    public int Step { get; private set; }

    /// <param name="isOff">Whether the keys steer the play on the field instead.</param>
    public void Follow(Controls controls, Panel top, float wallSeconds, bool isOff)
    {
        Step = 0;
        if (!isOff)
        {
            Steer(Direction(controls), top, wallSeconds);
            if (controls.Keys.WasPressed(Key.Tab))
                top.Focus = Neighbours.Next(top.Seen, top.Focus, controls.Keys.IsDown(Key.Shift) ? -1 : 1);
        }
        bool pressed = controls.Keys.WasPressed(Key.Enter) || controls.Pad.WasPressed(PadButton.A);
        bool released = controls.Keys.WasReleased(Key.Enter) || controls.Pad.WasReleased(PadButton.A);
        Confirm.Move(default, pressed, released);
        if (pressed && !isOff)
            Confirm.Hold(top, top.Focus);
    }

    static Vector2 Direction(Controls controls)
    {
        var stick = controls.LeftStick;
        if (IsOn(controls, Key.Left, PadButton.Left) || stick.X < -StickThreshold)
            return -Vector2.UnitX;
        if (IsOn(controls, Key.Right, PadButton.Right) || stick.X > StickThreshold)
            return Vector2.UnitX;
        if (IsOn(controls, Key.Up, PadButton.Up) || stick.Y < -StickThreshold)
            return -Vector2.UnitY;
        if (IsOn(controls, Key.Down, PadButton.Down) || stick.Y > StickThreshold)
            return Vector2.UnitY;
        return default;
    }

    /// <summary>True even for a press so short that it ended in the same frame.</summary>
    static bool IsOn(Controls controls, Key key, PadButton button) =>
        controls.Keys.IsDown(key) || controls.Keys.WasPressed(key) || controls.Pad.IsDown(button) || controls.Pad.WasPressed(button);

    static KeptDirections Toward(Vector2 direction) =>
        direction switch
        {
            { X: < 0 } => KeptDirections.Left,
            { X: > 0 } => KeptDirections.Right,
            { Y: < 0 } => KeptDirections.Up,
            _ => KeptDirections.Down,
        };

    void Steer(Vector2 direction, Panel top, float wallSeconds)
    {
        bool isRepeat = direction == heldDirection;
        heldDirection = direction;
        repeatIn -= wallSeconds;
        if (isRepeat && repeatIn > 0)
            return;
        repeatIn = isRepeat ? TransitionTimes.RepeatNext : TransitionTimes.RepeatFirst;
        if (direction == default || top.Seen.Count == 0)
            return;

        int focused = Panel.Find(top.Seen, top.Focus);
        bool changesValue = focused >= 0 && top.Seen[focused].Keeps.HasFlag(Toward(direction));

        // When a held direction has brought a control to its last value, it doesn't move on to the next control.
        isChangingValue = changesValue || (isRepeat && isChangingValue);
        if (changesValue)
            Step = (int)(direction.X + direction.Y);
        else if (!isChangingValue)
            top.Focus = Neighbours.Nearest(top.Seen, focused, direction);
    }
}
