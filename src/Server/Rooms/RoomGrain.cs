using Orleans.Placement;
using static Zorvanta.Protocol.RoomEvent.Kind;

namespace Zorvanta.Server.Rooms;

/// <summary>
/// Keeps two players' tables, and passes their calls on. It is in the memory of its creator's node, so a dying node only ends duels whose
/// players were connected to it. It handles one request at a time and awaits each delivery, which keeps the order.
/// </summary>
[PreferLocalPlacement, CollectionAgeLimit(Hours = 12)]
sealed class RoomGrain(ServerOptions options, ClusterNodes nodes) : Grain, IRoomGrain
{
    // A little shorter than the game's own limit, because the player's clock starts a moment before his last table arrives here.
    static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(RoomRules.LongestSilence - 2);

    readonly List<Occupant> occupants = [];

    // Once two players have met, nobody else can join, even if one of them leaves.
    bool isOpen;
    DateTimeOffset lastBall;

    public async Task<SiloAddress?> Create(Occupant first)
    {
        if (occupants.Count > 0)
            return null;
        occupants.Add(first);
        isOpen = true;
        await Tell(first, new(Joined));
        return nodes.Own;
    }

    public async Task<SiloAddress?> Join(Occupant second)
    {
        if (!isOpen || occupants is not [var first] || first.IsSameAccount(second))
        {
            EndIfEmpty();
            return null;
        }
        occupants.Add(second);
        isOpen = false;
        lastBall = options.Time.GetUtcNow();
        await Tell(second, new(Joined) { Member = first.Member });
        await Tell(first, new(OtherEntered) { Member = second.Member });
        return nodes.Own;
    }

    public async Task<bool> Handle(string memberId, RoomRequest request)
    {
        if (Find(memberId) is not { } sender)
            return false;
        var other = occupants.Find(occupant => occupant.Member.Id != memberId);
        await (
            request.What switch
            {
                RoomRequest.Kind.SetProperties => Tell(other, Write(sender, request.Properties!)),
                RoomRequest.Kind.Call => Tell(other, new(Called) { Call = request.Call }),
                RoomRequest.Kind.SceneLoaded => Tell(other, new(OtherLoadedScene)),
                RoomRequest.Kind.TimeOutOther when other != null && IsKeptWaiting(sender, other) => TimeOut(other, sender),
                RoomRequest.Kind.LeaveRoom => Remove(sender),
                _ => Task.CompletedTask,
            }
        );
        return true;
    }

    public async Task<bool> CallRoll(string memberId)
    {
        foreach (var lost in occupants.FindAll(occupant => nodes.IsDead(occupant.Node)))
            await Remove(lost);
        return Find(memberId) != null;
    }

    Occupant? Find(string memberId)
    {
        EndIfEmpty();
        return occupants.Find(occupant => occupant.Member.Id == memberId);
    }

    RoomEvent Write(Occupant owner, PlayerProperties table)
    {
        var member = owner.Member with { Properties = table.After(owner.Member.Properties) };
        occupants[occupants.IndexOf(owner)] = owner with { Member = member };
        if (table.HasPlayedSince(owner.Member.Properties))
            lastBall = options.Time.GetUtcNow();
        return new(PropertiesChanged) { Member = member };
    }

    // The silence counts from the last ball of either player. If only the other's counted, somebody who kept him waiting himself could play
    // several balls at once, and then claim that time.
    bool IsKeptWaiting(Occupant asker, Occupant other) =>
        asker.Member.Properties.WaitsFor(other.Member.Properties) && options.Time.GetUtcNow() - lastBall >= longestSilence;

    async Task TimeOut(Occupant silent, Occupant asker)
    {
        var news = Write(silent, silent.Member.Properties with { IS_FORFEIT = 1 });
        await Tell(silent, news);
        await Tell(asker, news);
    }

    async Task Remove(Occupant gone)
    {
        if (occupants.RemoveAll(occupant => occupant.Member.Id == gone.Member.Id) == 0)
            return;
        isOpen = false;
        EndIfEmpty();
        await Tell(occupants.FirstOrDefault(), new(OtherLeft));
    }

    /// <summary>A player who has missed one message can't play on, so he is removed from the room.</summary>
    async Task Tell(Occupant? occupant, RoomEvent news)
    {
        if (occupant == null)
            return;
        try
        {
            await occupant.Listener.Hear(news);
        }
        catch (Exception e) when (ClusterNodes.IsOutage(e))
        {
            await Remove(occupant);
        }
    }

    void EndIfEmpty()
    {
        if (occupants.Count == 0)
            DeactivateOnIdle();
    }
}
