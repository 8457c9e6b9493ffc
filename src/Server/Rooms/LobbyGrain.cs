namespace Zorvanta.Server.Rooms;

/// <summary>The lobby isn't told when a player gives up waiting. The next player finds that room closed, and asks again.</summary>
sealed class LobbyGrain : Grain, ILobbyGrain
{
    string waiting = "";
    long? owner;

    public Task<string> Listed() => Task.FromResult(waiting);

    public Task<string> Take(string offered, long? accountId)
    {
        string taken = "";
        bool isOwn = accountId != null && owner == accountId;
        if (waiting != "" && !isOwn)
            (taken, waiting, owner) = (waiting, "", null);
        else if (offered != "")
            (waiting, owner) = (offered, accountId);
        return Task.FromResult(taken);
    }
}
