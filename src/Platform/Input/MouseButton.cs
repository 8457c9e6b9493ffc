/*
 * Numbers the mouse buttons from 0; Buttons uses each value as a bit index.
 */
namespace Zorvanta.Platform.Input;

public enum MouseButton
{
    Left,
    Right,
    Middle,
}
