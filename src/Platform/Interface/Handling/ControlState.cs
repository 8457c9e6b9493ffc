namespace Zorvanta.Platform.Interface.Handling;

/// <summary>The state that a control shows.</summary>
public enum ControlState
{
    Normal,
    Focused,
    Down,
    Disabled,
}
