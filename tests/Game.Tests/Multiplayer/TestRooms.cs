using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Protocol;
using Zorvanta.Server;

namespace Zorvanta.Game.Tests.Multiplayer;

/// <summary>The real rooms service, on a clock that moves only when a test says so.</summary>
public sealed class TestRooms : TimeProvider, IAsyncLifetime
{
    public static readonly ServiceCredential Credential = new("access", "secret");

    /// <summary>For what takes a millisecond on an idle machine.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    GameServer server = null!;
    long secondsPassed;

    public RoomsAddress Address => new(server.Addresses[0], Credential);

    public static string NewName() => $"room{Guid.NewGuid():N}"[..12];

    public void Pass(int seconds) => Interlocked.Add(ref secondsPassed, seconds);

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddSeconds(Interlocked.Read(ref secondsPassed));

    public async Task InitializeAsync() =>
        server = await GameServer.StartRoomsAsync(
            new()
            {
                DataPath = "",
                Credential = Credential,
                Time = this,
            }
        );

    public async Task DisposeAsync() => await server.DisposeAsync();
}
