namespace Zorvanta.Protocol;

/// <summary>A client's request to the rooms service. One client's requests are carried out in the order in which he sent them.</summary>
public sealed record RoomRequest(RoomRequest.Kind What)
{
    public enum Kind
    {
        /// <summary>The first request, with <see cref="Member"/> and the game's version as <see cref="Name"/>.</summary>
        Introduce,
        JoinRandomRoom,

        /// <summary>A private room of this <see cref="Name"/>; without one, a room that random joiners find.</summary>
        CreateRoom,
        JoinRoom,
        LeaveRoom,
        SetProperties,

        /// <summary>Sets the other member's forfeit, which is all that can be written to his table, if he has really been silent.</summary>
        TimeOutOther,
        Call,

        /// <summary>The scene that both load is prepared here.</summary>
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
