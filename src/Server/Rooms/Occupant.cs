namespace Zorvanta.Server.Rooms;

/// <summary>A member of a room, and the listener through which the room reaches him.</summary>
/// <param name="AccountId">Null on a service without accounts.</param>
[GenerateSerializer, Immutable]
sealed record Occupant(RoomMember Member, IRoomListener Listener, SiloAddress Node, long? AccountId)
{
    public bool IsSameAccount(Occupant other) => AccountId != null && AccountId == other.AccountId;
}
