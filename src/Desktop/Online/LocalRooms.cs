using System.Net;
using System.Net.Sockets;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Server;

namespace Zorvanta.Desktop.Online;

/// <summary>
/// The rooms in which the copies of the game on this machine meet. The first copy that wants a duel starts them, and when it has gone, the
/// next one does.
/// </summary>
sealed class LocalRooms(ServerOptions options, int port)
{
    public const int UsualPort = 5281;

    readonly SemaphoreSlim turn = new(1);
    readonly RoomsAddress address = new(new($"http://{IPAddress.Loopback}:{port}"), options.Credential);

    // The rooms save nothing, so they needn't be shut down. They end with the program.
    GameServer? own;

    public async Task<RoomsAddress?> Find()
    {
        await turn.WaitAsync();
        try
        {
            if (own == null && !await IsListening())
                own = await GameServer.StartRoomsAsync(options with { Urls = address.Server.AbsoluteUri, Redis = "", NodeAddress = "" });
        }
        catch (IOException)
        {
            // Another copy was quicker to take the port.
        }
        finally
        {
            turn.Release();
        }
        return address with { IsOwn = own != null };
    }

    async Task<bool> IsListening()
    {
        using var probe = new TcpClient();
        try
        {
            await probe.ConnectAsync(IPAddress.Loopback, port);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
