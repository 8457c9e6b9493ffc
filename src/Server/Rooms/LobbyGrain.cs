namespace Zorvanta.Server.Rooms;

/// <summary>It isn't told when a player gives up waiting: the next one finds that room shut, and asks again.</summary>
sealed class LobbyGrain : Grain, ILobbyGrain
{
    string waiting = "";

    public Task<string> Listed() => Task.FromResult(waiting);

    public Task<string> Take(string offered)
    {
        string taken = waiting;
        waiting = taken == "" ? offered : "";
        return Task.FromResult(taken);
    }
}
