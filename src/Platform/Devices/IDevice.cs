using Zorvanta.Platform.Drawing;

namespace Zorvanta.Platform.Devices;

public enum PlatformKind
{
    Desktop,
    Android,
    IPhone,
}

/// <summary>The machine that the game runs on.</summary>
public interface IDevice
{
    /// <summary>A lasting identifier of this installation.</summary>
    string Identifier { get; }

    PlatformKind Platform { get; }
    int ProcessorCount { get; }
    string ApplicationVersion { get; }

    /// <summary>True when some network is connected; whether the internet answers is another question.</summary>
    bool HasNetwork { get; }

    DeviceServices Services { get; }

    void OpenAddress(string address);

    /// <summary>The frames a second that the window aims at.</summary>
    int FrameRate { get; set; }

    bool HasGraphicsCard { get; }

    /// <summary>How much work the window puts into a frame.</summary>
    Quality Quality { get; set; }

    /// <summary>Ends the program after this frame.</summary>
    void Quit();
}
