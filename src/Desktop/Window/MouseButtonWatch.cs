using Raylib_cs;
using Zorvanta.Platform.Input;
using MouseButton = Zorvanta.Platform.Input.MouseButton;

namespace Zorvanta.Desktop.Window;

/// <summary>Reads one mouse button so that a click shorter than a frame, such as a tap on a touch pad, still counts.</summary>
/// <remarks>
/// raylib keeps only a button's last state, but it keeps it twice: as a button and as a touch. The watch makes the two differ after
/// each reading. While they differ, the button is both "down" and "up" and nothing has happened; any event makes them agree again.
/// </remarks>
sealed class MouseButtonWatch(Raylib_cs.MouseButton watched, MouseButton button)
{
    // The kinds of raylib's automation events that set the touch's state.
    const uint TouchUp = 14;
    const uint TouchDown = 15;

    bool isDown;
    bool isArmed;

    // The player switched to another window with the button held. The library then reports its release twice.
    bool isLetGoTwice;

    public void Read(Buttons<MouseButton> buttons)
    {
        bool down = Raylib.IsMouseButtonDown(watched);
        bool hadEvent = down != Raylib.IsMouseButtonUp(watched);
        if (hadEvent)
        {
            if (isArmed && down == isDown && !isLetGoTwice)
                buttons.Set(button, !down); // there and back again since the last frame
            isLetGoTwice = isDown && !down && !Raylib.IsWindowFocused();
            buttons.Set(button, isDown = down);
        }
        Arm();
    }

    unsafe void Arm()
    {
        var touch = new AutomationEvent { Type = isDown ? TouchUp : TouchDown };
        touch.Params[0] = (int)watched;
        Raylib.PlayAutomationEvent(touch);
        isArmed = true;
    }
}
