namespace Zorvanta.Server.Rooms;

/// <summary>The way from a room to a player's connection, on whichever node that is.</summary>
interface IRoomListener : IGrainObserver
{
    Task Hear([Immutable] RoomEvent news);
}
