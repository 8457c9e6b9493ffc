namespace Zorvanta.Platform.Input;

/// <summary>The buttons of a game pad. A is the lower one of the four on the right, B the one that goes back.</summary>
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
