namespace Zorvanta.Server.Rooms;

/// <summary>A member, and how his room reaches him.</summary>
[GenerateSerializer, Immutable]
sealed record Occupant(RoomMember Member, IRoomListener Listener, SiloAddress Node);
