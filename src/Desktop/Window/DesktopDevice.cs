using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Reflection;
using Raylib_cs;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Desktop.Online;
using Zorvanta.Game.Online.GamesService;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop.Window;

/// <summary>The computer on which the game runs.</summary>
/// <param name="forcedQuality">The command line's choice, which overrides the game's.</param>
sealed class DesktopDevice(DataFolder folder, GameWindow window, Quality? forcedQuality) : IDevice
{
    const string IdentifierFile = "device";

    long networkKnownUntil;
    int frameRate = 60; // until the start scene sets it, because other scenes can come first

    /// <summary>Made up once and kept beside the player's files. It reveals nothing about the computer.</summary>
    public string Identifier { get; } = ReadIdentifier(folder);

    public PlatformKind Platform => PlatformKind.Desktop;
    public int ProcessorCount => Environment.ProcessorCount;
    public string ApplicationVersion { get; } = Assembly.GetExecutingAssembly().GetName().Version!.ToString(3);
    public DeviceServices Services =>
        field ??= new() { Secrets = new SystemSecretStore(folder, Identifier), Games = new LocalGamesService() };

    /// <summary>Screens ask in every frame, but the system takes milliseconds to answer, so it is asked once a second.</summary>
    public bool HasNetwork
    {
        get
        {
            if (Environment.TickCount64 >= networkKnownUntil)
            {
                field = NetworkInterface.GetIsNetworkAvailable();
                networkKnownUntil = Environment.TickCount64 + 1000;
            }
            return field;
        }
    }

    public int FrameRate
    {
        get => frameRate;
        set => Raylib.SetTargetFPS(frameRate = value);
    }

    public bool HasGraphicsCard => Gl.HasGraphicsCard;

    public Quality Quality
    {
        get => window.Quality;
        set => window.Quality = forcedQuality ?? value;
    }

    public void Quit() => window.IsClosing = true;

    public void OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
            return;
        Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
    }

    static string ReadIdentifier(DataFolder folder)
    {
        if (folder.Read(IdentifierFile) is { } known && Guid.TryParse(known, out var kept))
            return kept.ToString("N");
        string made = Guid.NewGuid().ToString("N");
        folder.Write(IdentifierFile, System.Text.Encoding.ASCII.GetBytes(made));
        return made;
    }
}
