/*
 * Drives the rooms service over a RoomLink in place of the game's own client. The sending methods
 * return the peer, so requests can be chained, and none of them waits for an answer. What the
 * service says back is read in order through Next and Hears, which use events up.
 */
using Zorvanta.Game.Multiplayer.Lobby;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Multiplayer;

/// <summary>A client without a game behind it, who can say anything.</summary>
sealed class Peer(RoomsAddress address, string version = NetworkManager.MP_VERSION, RoomMember? member = null) : IDisposable
{
    /// <summary>
    /// Shared by the tests as a starting point. They vary it using "with", which makes a changed
    /// copy.
    /// </summary>
    public static readonly PlayerProperties Table = new() { TEAM_TYPE = "ODI", TEAM_ID = "ENG" };

    readonly RoomLink link = new(() => Task.FromResult<RoomsAddress?>(address), version, member ?? new("peer_1", Table));

    public Peer Send(RoomRequest.Kind what, string name = "") => Send(new RoomRequest(what) { Name = name });

    public Peer Write(PlayerProperties table) => Send(new RoomRequest(RoomRequest.Kind.SetProperties) { Properties = table });

    /// <summary>Plays this many balls, one after the other.</summary>
    public Peer Bat(int balls)
    {
        // Each table carries the running total, so Bat(2) writes 1, then 2. A second Bat would
        // begin at 1 again.
        for (int ball = 1; ball <= balls; ball++)
            Write(Table with { BALL_COMPLETE = ball });
        return this;
    }

    public Peer Call(string method, params string[] arguments) =>
        Send(new RoomRequest(RoomRequest.Kind.Call) { Call = new(method, arguments) });

    public Peer Send(RoomRequest request)
    {
        link.Send(request);
        return this;
    }

    /// <summary>
    /// The time limit turns an event that never comes into a TimeoutException instead of a hanging
    /// test.
    /// </summary>
    public async Task<RoomEvent> Next() => await link.Events.ReadAsync().AsTask().WaitAsync(TestRooms.Patience);

    /// <summary>These events come next, and no others between them.</summary>
    public async Task Hears(params RoomEvent.Kind[] kinds)
    {
        // Checks the kinds only, and says nothing of events that come after the last one named.
        foreach (var kind in kinds)
            Assert.Equal(kind, (await Next()).What);
    }

    public void Dispose() => link.Dispose();
}
