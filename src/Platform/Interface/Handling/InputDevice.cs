namespace Zorvanta.Platform.Interface.Handling;

/// <summary>What the player used last: hints on buttons follow it.</summary>
public enum InputDevice
{
    Pointer,
    Keys,
    Pad,
}
