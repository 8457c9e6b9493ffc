namespace Zorvanta.Protocol;

/// <summary>A player as the other member of his room sees him.</summary>
public sealed record RoomMember(string DisplayName, PlayerProperties Properties)
{
    /// <summary>The service gives each connection an id.</summary>
    public string Id { get; init; } = "";

    /// <summary>Whether the service runs inside his copy of the game. If it stops, he has left.</summary>
    public bool HostsService { get; init; }

    public bool IsSound() => RoomRules.IsName(DisplayName) && Properties?.IsSound() == true;
}
