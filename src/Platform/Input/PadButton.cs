namespace Zorvanta.Platform.Input;

/// <summary>The buttons of a game pad. Of the four on the right, A is the lowest, and B goes back.</summary>
public enum PadButton
{
    None,
    A,
    B,
    X,
    Y,
    Up,
    Down,
    Left,
    Right,
    LeftShoulder,
    RightShoulder,
    LeftTrigger,
    RightTrigger,
    LeftStick,
    RightStick,
    Start,
    Select,
}
