/*
 * Answers the game's questions from plain properties that the caller can set beforehand, and turns
 * requests to the machine into a flag or a list entry to check afterwards.
 */
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Platform.Devices;

/// <summary>A machine without a window, which remembers what it was asked to do.</summary>
public sealed class SilentDevice : IDevice
{
    public string Identifier { get; set; } = "silent";
    public PlatformKind Platform { get; set; } = PlatformKind.Desktop;
    public int ProcessorCount { get; set; } = 8;
    public string ApplicationVersion { get; set; } = "0";
    /// <summary>
    /// Starts as false, so the game is offline until somebody sets it.
    /// </summary>
    public bool HasNetwork { get; set; }
    public int FrameRate { get; set; } = 60;
    public bool HasGraphicsCard { get; set; } = true;
    public Quality Quality { get; set; }
    public bool HasQuit { get; private set; }
    public DeviceServices Services { get; init; } = new();

    public List<string> OpenedAddresses { get; } = [];

    /// <summary>
    /// Only sets the flag: the caller's code runs on afterwards.
    /// </summary>
    public void Quit() => HasQuit = true;

    public void OpenAddress(string address) => OpenedAddresses.Add(address);
}
