using Zorvanta.Desktop.Commands;
using Zorvanta.Desktop.Interface;
using Zorvanta.Desktop.Window;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;

namespace Zorvanta.Desktop.Play;

/// <summary>Tells the player of a second copy that the first one uses the data folder.</summary>
static class AlreadyOpenNotice
{
    const string Name = "Zorvanta";

    /// <param name="hasReader">A player who has started the game by a double click sees no console, so he gets a window.</param>
    public static void Tell(string path, bool hasReader)
    {
        if (hasReader)
            ShowWindow();
        throw new UsageException($"{Name} is open already and plays with {path}. Another copy needs a folder of its own: --data DIR");
    }

    static void ShowWindow()
    {
        using var window = GameWindow.Open(Name, size: null);
        var data = Directory.CreateTempSubdirectory("zorvanta-");
        try
        {
            var host = new Host(new HostOptions { DataPath = data.FullName, Painter = new SpritePainter() });
            const string text = "The game is running in another window.\nTwo at a time would spoil each other's progress.";
            MessageBox.Tell(host, "OPEN ALREADY", text, () => window.IsClosing = true);
            window.Run(host, speed: 1);
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }
}
