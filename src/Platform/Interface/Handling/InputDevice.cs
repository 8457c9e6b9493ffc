namespace Zorvanta.Platform.Interface.Handling;

/// <summary>The device that the player used last. Hints on buttons follow it.</summary>
public enum InputDevice
{
    Pointer,
    Keys,
    Pad,
}
