using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Rooms;

/// <summary>Hears what happens in the room: the lobby first, and then the match.</summary>
public interface IRoomHandler
{
    /// <summary>Called after the <see cref="RoomClient"/> has taken over the change.</summary>
    void OnRoomEvent(RoomEvent.Kind what);

    void OnRemoteCall(RemoteCall call, bool isOwn);
}
