namespace Zorvanta.Server.Rooms;

/// <summary>The lobby isn't told when a player gives up waiting. The next player finds that room closed, and asks again.</summary>
sealed class LobbyGrain : Grain, ILobbyGrain
{
    string waiting = "";
    long? owner;

    public Task<string> Listed() => Task.FromResult(waiting);

    public Task<string> Take(string offered, long? accountId)
    {
        bool isOwn = accountId != null && owner == accountId;
        string taken = isOwn ? "" : waiting;
        if (isOwn && offered == "")
            return Task.FromResult("");
        waiting = taken == "" ? offered : "";
        owner = waiting == "" ? null : accountId;
        return Task.FromResult(taken);
    }
}
