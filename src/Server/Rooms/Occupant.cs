namespace Zorvanta.Server.Rooms;

/// <summary>A member, and how his room reaches him.</summary>
/// <param name="AccountId">Null where there are no accounts.</param>
[GenerateSerializer, Immutable]
sealed record Occupant(RoomMember Member, IRoomListener Listener, SiloAddress Node, long? AccountId)
{
    public bool IsSameAccount(Occupant other) => AccountId != null && AccountId == other.AccountId;
}
