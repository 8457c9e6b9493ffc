namespace Zorvanta.Protocol;

/// <summary>A client's request to the rooms service. One client's requests are carried out in the order in which he sent them.</summary>
public sealed record RoomRequest(RoomRequest.Kind What)
{
    public enum Kind
    {
        /// <summary>The first request, with <see cref="Member"/> and the game's version as <see cref="Name"/>.</summary>
        Introduce,
        JoinRandomRoom,

        /// <summary>Creates a private room with this <see cref="Name"/>, or without a name, a room that anybody can join.</summary>
        CreateRoom,
        JoinRoom,
        LeaveRoom,
        SetProperties,

        /// <summary>Makes the other member forfeit, if he has really been silent. Nothing else in his table can be changed.</summary>
        TimeOutOther,
        Call,

        /// <summary>This game has prepared the scene that both load.</summary>
        SceneLoaded,
    }

    public string Name { get; init; } = "";
    public RoomMember? Member { get; init; }
    public PlayerProperties? Properties { get; init; }
    public RemoteCall? Call { get; init; }

    public bool IsSound() =>
        RoomRules.IsName(Name)
        && What switch
        {
            Kind.Introduce => Member?.IsSound() == true && !Member.Properties.HasPlayedSince(new()) && Version.TryParse(Name, out _),
            Kind.SetProperties => Properties?.IsSound() == true,
            Kind.Call => Call?.IsSound() == true,
            _ => Enum.IsDefined(What),
        };
}
