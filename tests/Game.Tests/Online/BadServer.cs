/*
 * Plays a faulty or odd server on the local machine, for tests of how the game copes with its
 * answers. The constructor starts listening and serves in the background, one caller at a time,
 * until Dispose cancels it.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Zorvanta.Game.Tests.Online;

/// <summary>A server that says the same bytes to everything, then hangs up or just hangs. It remembers the last request.</summary>
sealed class BadServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free one, which Address then reports.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource stop = new();

    public BadServer(string says, bool hangs = false)
    {
        listener.Start();
        Task.Run(() => Serve(Encoding.UTF8.GetBytes(says), hangs));
    }

    public Task<Uri?> Address => Task.FromResult<Uri?>(new($"http://{listener.LocalEndpoint}"));

    public string Heard { get; private set; } = "";

    /// <summary>
    /// The length is counted in bytes, not characters: "é" counts as two.
    /// </summary>
    public static string Answer(string body, int status = 200) =>
        $"HTTP/1.1 {status} X\r\nConnection: close\r\nLocation: /\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\n\r\n{body}";

    public void Dispose()
    {
        stop.Cancel();
        listener.Dispose();
    }

    async Task Serve(byte[] says, bool hangs)
    {
        byte[] buffer = new byte[16 * 1024];
        while (true)
        {
            using var caller = await listener.AcceptSocketAsync(stop.Token);
            string heard = "";
            // A request can arrive in pieces. A POST is complete at the brace that closes its
            // body, anything else at the blank line after the headers.
            do heard += Encoding.Latin1.GetString(buffer, 0, await caller.ReceiveAsync(buffer, stop.Token));
            while (!heard.EndsWith(heard.StartsWith("POST") ? "}" : "\r\n\r\n"));
            Heard = heard;
            await caller.SendAsync(says, stop.Token);
            // The caller stays connected and no other is accepted until Dispose.
            if (hangs)
                await Task.Delay(Timeout.Infinite, stop.Token);
        }
    }
}
