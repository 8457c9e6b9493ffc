using Zorvanta.Desktop.Commands;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Game.Online;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;
using Zorvanta.Server;

namespace Zorvanta.Desktop.Online;

/// <summary>The server that the game starts for itself if the settings name none. It runs on another thread and on a free port.</summary>
sealed class OwnServer : IDisposable
{
    static readonly TimeSpan mostShutdownTime = TimeSpan.FromSeconds(3);

    readonly Task<GameServer?> started;
    readonly LocalRooms rooms;

    OwnServer(Host host)
    {
        var folder = new DataFolder(host.Data.PathOf("server"));
        var options = ServerSettings.Read(host.Settings, folder.Path) with { Logging = logging => LogFile.AddTo(logging, folder) };
        started = Task.Run(() => Start(options, host.Log));
        rooms = new(options, (int)host.Settings.Number("roomsPort", LocalRooms.UsualPort));
    }

    /// <summary>Returns at once. Only the game's first requests wait for the server.</summary>
    /// <param name="waitsForAnswers">For a rehearsal, whose time would run away from any server.</param>
    public static OwnServer? StartFor(Host host, bool waitsForAnswers)
    {
        var client = host.Scenes.Require<ClientManager>();
        client.WaitsForAnswers = waitsForAnswers;
        if (host.Settings.Text(ServerConnection.AddressSetting) != "")
            return null;
        var server = new OwnServer(host);
        client.Connection = new ServerConnection(server.Address(), host.Settings);
        host.Scenes.Require<RoomClient>().FindLocalService = server.rooms.Find;
        return server;
    }

    /// <summary>Everything that the server has confirmed is on the disk, so the game needn't wait long for it to stop.</summary>
    public void Dispose()
    {
        if (started is { IsCompletedSuccessfully: true, Result: { } server })
            server.DisposeAsync().AsTask().Wait(mostShutdownTime);
    }

    static async Task<GameServer?> Start(ServerOptions options, Log log)
    {
        try
        {
            return await GameServer.StartAsync(options);
        }
        catch (Exception e)
        {
            log.Warn($"The game's own server didn't start, so the game is offline: {e.Message}");
            return null;
        }
    }

    async Task<Uri?> Address() => (await started)?.Addresses[0];
}
