/*
 * Stands between a client and a server and copies bytes both ways over one connection, so that a
 * test can cut it with Dispose.
 */
using System.Net;
using System.Net.Sockets;

namespace Zorvanta.Game.Tests.Multiplayer;

/// <summary>Carries one connection to a server, until it is pulled.</summary>
sealed class Cable : IDisposable
{
    readonly TcpListener plug = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource pulled = new();

    public Cable(Uri server)
    {
        plug.Start();
        Task.Run(() => Carry(server));
    }

    public Uri Address => new($"http://{plug.LocalEndpoint}");

    public void Dispose()
    {
        pulled.Cancel();
        plug.Dispose();
    }

    async Task Carry(Uri server)
    {
        using var near = await plug.AcceptTcpClientAsync(pulled.Token);
        using var far = new TcpClient(server.Host, server.Port);
        var (inner, outer) = (near.GetStream(), far.GetStream());
        // As soon as either direction ends or is cancelled, the method goes on to its end, and
        // leaving it closes both sockets.
        await Task.WhenAny(inner.CopyToAsync(outer, pulled.Token), outer.CopyToAsync(inner, pulled.Token));
    }
}
