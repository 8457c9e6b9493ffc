using System.Threading.RateLimiting;
using Microsoft.AspNetCore.SignalR;
using Zorvanta.Server.Http;
using static Zorvanta.Protocol.RoomEvent.Kind;

namespace Zorvanta.Server.Rooms;

/// <summary>One player's connection, and his room. It is closed if he sends invalid requests, or too many.</summary>
sealed class RoomConnection(HubCallerContext line, IClientProxy client, IGrainFactory grains, ClusterNodes nodes)
    : IRoomListener,
        IAsyncDisposable
{
    // A room that doesn't answer is asked again for half a minute. By then, the cluster knows whether its node is alive.
    const int MostTries = 60;
    static readonly TimeSpan betweenTries = TimeSpan.FromSeconds(0.5);

    // A cheater could make an innings endless with wides and no-balls. In play, there are never more than this in a row.
    const int MostExtrasInARow = 6;

    // A duel needs two requests for each ball.
    readonly TokenBucketRateLimiter allowance = new(
        new()
        {
            TokenLimit = 100,
            TokensPerPeriod = 10,
            ReplenishmentPeriod = TimeSpan.FromSeconds(1),
            AutoReplenishment = false,
        }
    );

    // The game shows one emoji of a player at a time, for some seconds.
    readonly TokenBucketRateLimiter emojiAllowance = new(
        new()
        {
            TokenLimit = 2,
            TokensPerPeriod = 1,
            ReplenishmentPeriod = TimeSpan.FromSeconds(3),
            AutoReplenishment = false,
        }
    );
    readonly SemaphoreSlim turn = new(1);
    int extrasInARow;
    string version = "";
    Occupant? occupant;
    (IRoomGrain Grain, SiloAddress Node)? room;
    bool isClosed;

    /// <summary>Null on a service without accounts.</summary>
    public long? AccountId { get; } = line.GetHttpContext()?.AccountId();

    ILobbyGrain Lobby => grains.GetGrain<ILobbyGrain>(version);

    public Task Hear(RoomEvent news) => client.SendAsync(RoomRules.Hear, news);

    public Task Ask(RoomRequest? request)
    {
        allowance.TryReplenish();
        if (allowance.AttemptAcquire().IsAcquired && request?.IsSound() == true)
            return InTurn(() => Handle(request));
        line.Abort();
        return Task.CompletedTask;
    }

    /// <summary>Called when a node has died, which may have held his room or his opponent's connection.</summary>
    public Task CheckRoom() => InTurn(() => InRoom(static (room, id) => room.CallRoll(id)));

    public async ValueTask DisposeAsync()
    {
        await InTurn(Leave);
        await InTurn(() =>
        {
            isClosed = true;
            if (occupant != null)
                grains.DeleteObjectReference<IRoomListener>(occupant.Listener);
            return Task.CompletedTask;
        });
    }

    async Task InTurn(Func<Task> work)
    {
        await turn.WaitAsync();
        try
        {
            if (!isClosed)
                await work();
        }
        catch (Exception e) when (ClusterNodes.IsOutage(e))
        {
            line.Abort();
        }
        finally
        {
            turn.Release();
        }
    }

    async Task Handle(RoomRequest request)
    {
        switch (request.What)
        {
            case RoomRequest.Kind.Introduce when occupant == null:
                await Introduce(request.Name, request.Member!);
                break;
            case var _ when occupant == null:
                line.Abort();
                break;
            case RoomRequest.Kind.JoinRandomRoom when room == null:
                await JoinRandomRoom();
                break;
            case RoomRequest.Kind.CreateRoom when room == null:
                await (request.Name == "" ? CreateRandomRoom() : Enter(request.Name, isFirst: true));
                break;
            case RoomRequest.Kind.JoinRoom when room == null:
                await Enter(request.Name, isFirst: false);
                break;
            case RoomRequest.Kind.LeaveRoom:
                await Leave();
                await ReportReady();
                break;
            case RoomRequest.Kind.SetProperties when !CanWrite(request.Properties!):
                line.Abort();
                break;
            case RoomRequest.Kind.SetProperties:
                occupant = occupant with { Member = occupant.Member with { Properties = request.Properties! } };
                await PassOn(request);
                break;
            case RoomRequest.Kind.Call when request.Call!.Method == RemoteCall.ShowEmoji && !MaySendEmoji():
                break;
            default:
                await PassOn(request);
                break;
        }
    }

    bool CanWrite(PlayerProperties table)
    {
        var before = occupant!.Member.Properties;
        if (table.BALL_COMPLETE > before.BALL_COMPLETE)
            extrasInARow = 0;
        else if (table.HasPlayedSince(before))
            extrasInARow++;
        return table.CanFollow(before) && extrasInARow <= MostExtrasInARow;
    }

    bool MaySendEmoji()
    {
        emojiAllowance.TryReplenish();
        return emojiAllowance.AttemptAcquire().IsAcquired;
    }

    Task Introduce(string gameVersion, RoomMember member)
    {
        // A server with accounts never runs inside a copy of the game.
        bool hostsService = member.HostsService && AccountId == null;
        member = member with { Id = Guid.NewGuid().ToString("N"), HostsService = hostsService };
        version = gameVersion;
        occupant = new(member, grains.CreateObjectReference<IRoomListener>(this), nodes.Own, AccountId);
        return ReportReady();
    }

    async Task ReportReady() => await Hear(new(Ready) { Member = occupant!.Member, Name = await Lobby.Listed() });

    async Task JoinRandomRoom()
    {
        while (room == null)
        {
            string waiting = await Lobby.Take("", AccountId);
            if (waiting == "")
            {
                await Hear(new(NoRoomFound));
                return;
            }
            await Enter(waiting, isFirst: false);
        }
    }

    // Two players who find no room at the same moment both create one. The second then joins the first, or they would never meet.
    async Task CreateRandomRoom()
    {
        while (room == null)
        {
            string name = Guid.NewGuid().ToString("N");
            await Enter(name, isFirst: true);
            string waiting = await Lobby.Take(name, AccountId);
            if (waiting != "")
            {
                await Leave();
                await Enter(waiting, isFirst: false);
            }
        }
    }

    async Task Enter(string name, bool isFirst)
    {
        var grain = grains.GetGrain<IRoomGrain>($"{version}/{name}");
        if (await (isFirst ? grain.Create(occupant!) : grain.Join(occupant!)) is { } node)
            room = (grain, node);
    }

    async Task Leave()
    {
        await PassOn(new(RoomRequest.Kind.LeaveRoom));
        room = null;
    }

    Task PassOn(RoomRequest request) => InRoom((room, id) => room.Handle(id, request));

    async Task InRoom(Func<IRoomGrain, string, Task<bool>> ask)
    {
        if (room is not (var grain, var node))
            return;
        for (int tries = 0; tries < MostTries && !nodes.IsDead(node); tries++)
        {
            try
            {
                if (await ask(grain, occupant!.Member.Id))
                    return;
                break;
            }
            catch (Exception e) when (ClusterNodes.IsOutage(e))
            {
                await Task.Delay(betweenTries);
            }
        }

        // The room has gone with its node, which also held its creator's connection, or it has removed this player.
        room = null;
        if (nodes.IsDead(node))
            await Hear(new(OtherLeft));
        else
            line.Abort();
    }
}
