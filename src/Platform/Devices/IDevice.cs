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
    /// <summary>Stays the same for as long as the game is installed.</summary>
    string Identifier { get; }

    PlatformKind Platform { get; }
    int ProcessorCount { get; }
    string ApplicationVersion { get; }

    /// <summary>Whether some network is connected. That doesn't mean that the internet answers.</summary>
    bool HasNetwork { get; }

    DeviceServices Services { get; }

    void OpenAddress(string address);

    int FrameRate { get; set; }

    bool HasGraphicsCard { get; }

    Quality Quality { get; set; }

    void Quit();
}
