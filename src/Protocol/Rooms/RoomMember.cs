namespace Zorvanta.Protocol;

/// <summary>A player as the other member of his room sees him.</summary>
public sealed record RoomMember(string DisplayName, PlayerProperties Properties)
{
    /// <summary>Given by the service, for one connection.</summary>
    public string Id { get; init; } = "";

    /// <summary>The service runs inside his copy of the game: when it goes, it is he who has gone.</summary>
    public bool HostsService { get; init; }

    public bool IsSound() => RoomRules.IsName(DisplayName) && Properties?.IsSound() == true;
}
