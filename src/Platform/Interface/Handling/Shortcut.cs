using Zorvanta.Platform.Input;

namespace Zorvanta.Platform.Interface.Handling;

/// <summary>A key and a pad button that use a control, wherever the focus is.</summary>
public readonly record struct Shortcut(Key Key, PadButton Pad)
{
    public static readonly Shortcut Pause = new(Key.P, PadButton.Start);
    public static readonly Shortcut Back = new(Key.Escape, PadButton.B);

    internal bool WasPressed(Controls controls) =>
        (Key != Key.None && controls.Keys.WasPressed(Key)) || (Pad != PadButton.None && controls.Pad.WasPressed(Pad));

    /// <summary>The label of the key or button for the device that the player uses. It is empty for the mouse.</summary>
    public string Sign(InputDevice device) =>
        device switch
        {
            InputDevice.Keys when Key == Key.Escape => "ESC",
            InputDevice.Keys when Key != Key.None => Key.ToString().ToUpperInvariant(),
            InputDevice.Pad when Pad != PadButton.None => Pad switch
            {
                PadButton.LeftShoulder => "LB",
                PadButton.RightShoulder => "RB",
                PadButton.LeftTrigger => "LT",
                PadButton.RightTrigger => "RT",
                _ => Pad.ToString().ToUpperInvariant(),
            },
            _ => "",
        };
}
