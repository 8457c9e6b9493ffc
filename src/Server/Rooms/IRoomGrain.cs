namespace Zorvanta.Server.Rooms;

/// <summary>A room of two, under its game version and name.</summary>
interface IRoomGrain : IGrainWithStringKey
{
    /// <summary>Returns the node that holds the room; null when the name is taken.</summary>
    Task<SiloAddress?> Create(Occupant first);

    /// <summary>Returns the node that holds the room; null when nobody waits in it.</summary>
    Task<SiloAddress?> Join(Occupant second);

    /// <summary>False when the room has no such member.</summary>
    Task<bool> Handle(string memberId, [Immutable] RoomRequest request);

    /// <summary>Lets go of the members whose node has died. False when the room has no such member.</summary>
    Task<bool> CallRoll(string memberId);
}
