namespace Zorvanta.Protocol;

/// <summary>
/// A message of the rooms service to a client, in the order of events. The client's own changes and calls aren't sent back to it.
/// </summary>
public sealed record RoomEvent(RoomEvent.Kind What)
{
    public enum Kind
    {
        /// <summary>
        /// The player may join or create a room. <see cref="Member"/> is himself, and <see cref="Name"/> an open room, if there is one.
        /// </summary>
        Ready,
        NoRoomFound,

        /// <summary>The player is in a room. <see cref="Member"/> is the other player, if one was waiting there.</summary>
        Joined,
        OtherEntered,
        OtherLeft,
        OtherLoadedScene,

        /// <summary>The table of <see cref="Member"/> has changed. It is the other player's, or his own if he was timed out.</summary>
        PropertiesChanged,
        Called,

        /// <summary>Always the last event. The client itself creates it.</summary>
        Disconnected,
    }

    public string Name { get; init; } = "";
    public RoomMember? Member { get; init; }
    public RemoteCall? Call { get; init; }

    /// <summary>Whether it has all fields that its kind needs. An unknown program at the service's address may send anything.</summary>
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
