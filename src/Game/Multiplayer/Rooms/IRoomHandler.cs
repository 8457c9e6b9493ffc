using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Rooms;

/// <summary>Who answers to the room in a scene: the lobby, and then the match.</summary>
public interface IRoomHandler
{
    /// <summary>The <see cref="RoomClient"/> already shows what has happened.</summary>
    void OnRoomEvent(RoomEvent.Kind what);

    void OnRemoteCall(RemoteCall call, bool isOwn);
}
