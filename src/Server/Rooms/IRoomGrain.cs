namespace Zorvanta.Server.Rooms;

/// <summary>A room for two players. Its key is made of the game's version and the room's name.</summary>
interface IRoomGrain : IGrainWithStringKey
{
    /// <summary>Returns the node that holds the room, or null if the name is taken.</summary>
    Task<SiloAddress?> Create(Occupant first);

    /// <summary>Returns the node that holds the room, or null if nobody waits in it.</summary>
    Task<SiloAddress?> Join(Occupant second);

    /// <summary>Returns false if the room has no such member.</summary>
    Task<bool> Handle(string memberId, [Immutable] RoomRequest request);

    /// <summary>Removes the members whose node has died. Returns false if the room has no such member.</summary>
    Task<bool> CallRoll(string memberId);
}
