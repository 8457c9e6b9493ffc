/*
 * Lists what a control can show; UiInput.StateOf returns all but Disabled.
 */
namespace Zorvanta.Platform.Interface.Handling;

public enum ControlState
{
    Normal,
    Focused,
    Down,
    Disabled,
}
