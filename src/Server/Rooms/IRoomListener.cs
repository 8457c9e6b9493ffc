namespace Zorvanta.Server.Rooms;

/// <summary>Passes a room's events to a player's connection, which may be on another node.</summary>
interface IRoomListener : IGrainObserver
{
    Task Hear([Immutable] RoomEvent news);
}
