namespace Zorvanta.Platform.Interface;

/// <summary>The state that a control shows.</summary>
public enum ControlState
{
    Normal,
    Focused,
    Down,
    Disabled,
}
