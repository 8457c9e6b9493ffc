namespace Zorvanta.Protocol;

/// <summary>
/// A message of the rooms service to a client. They come in the order in which things happened, without the client's own writes and calls.
/// </summary>
public sealed record RoomEvent(RoomEvent.Kind What)
{
    public enum Kind
    {
        /// <summary>He may join or create a room. <see cref="Member"/> is he himself, <see cref="Name"/> a listed room or empty.</summary>
        Ready,
        NoRoomFound,

        /// <summary>He is in a room, where <see cref="Member"/> has been waiting, or alone.</summary>
        Joined,
        OtherEntered,
        OtherLeft,
        OtherLoadedScene,

        /// <summary>The table of <see cref="Member"/> is new: the other's, or his own when he was timed out.</summary>
        PropertiesChanged,
        Called,

        /// <summary>The last event. The client's own end of the line reports it.</summary>
        Disconnected,
    }

    public string Name { get; init; } = "";
    public RoomMember? Member { get; init; }
    public RemoteCall? Call { get; init; }

    /// <summary>Whether it has all fields that its kind needs. A stranger who answers at the service's address may send anything.</summary>
    public bool IsSound() =>
        RoomRules.IsName(Name)
        && (Member == null || Member.IsSound())
        && What switch
        {
            Kind.Ready or Kind.OtherEntered or Kind.PropertiesChanged => Member != null,
            Kind.Called => Call?.IsSound() == true,
            Kind.Disconnected => false,
            _ => Enum.IsDefined(What),
        };
}
