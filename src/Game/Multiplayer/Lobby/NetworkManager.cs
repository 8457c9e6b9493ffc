/*
 * Turns a wish to play into a room shared with an opponent. Connect starts a search, random or
 * private; the service's Ready then leads to FindRoom, which joins or creates a room according to
 * the private fields. Once two players are in the room, Meet stops the lobby's timer. Events
 * arrive only while this object is the RoomClient's Handler, which OnStart sets.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Game.Online;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Lobby;

/// <summary>Gets the player into a room of the rooms service. If that fails, the lobby's search runs out.</summary>
sealed class NetworkManager : Component, IRoomHandler
{
    public const string MP_VERSION = "1.3.7";

    // A friend's room may not exist yet, so joining it is tried again and again.
    const float SecondsBetweenTries = 2;

    bool isPrivateMode;
    bool isPrivateCreate;
    string privateRoomName = "";

    RoomClient Room => field ??= Require<RoomClient>();

    MPScoreModeManager Lobby => field ??= Require<MPScoreModeManager>();

    public void StartRandomConnection()
    {
        isPrivateMode = false;
        Connect();
    }

    public void StartPrivateConnection(string roomId, bool isCreate)
    {
        isPrivateMode = true;
        isPrivateCreate = isCreate;
        privateRoomName = roomId;
        Connect();
    }

    public void SearchAgain() => Connect();

    public void OnRoomEvent(RoomEvent.Kind what)
    {
        switch (what)
        {
            case RoomEvent.Kind.Ready:
                FindRoom();
                break;
            case RoomEvent.Kind.NoRoomFound:
                Room.CreateRoom();
                break;
            // The guard covers both kinds. Joined with a full room means the other was there
            // before; joining an empty one matches nothing here, and the player waits for
            // OtherEntered.
            case RoomEvent.Kind.Joined or RoomEvent.Kind.OtherEntered when Room.IsFull:
                Meet(wasFirst: what == RoomEvent.Kind.OtherEntered);
                break;
            case RoomEvent.Kind.OtherLeft when Lobby.AwaitsVenue:
                SearchAgain();
                break;
        }
    }

    public void OnRemoteCall(RemoteCall call, bool isOwn)
    {
        // Needs exactly three arguments. RoomClient.Call also hands a call to its sender, so this
        // runs in both games.
        if (call is { Method: RemoteCall.SetOpponentTeam, Arguments: [var stadium, var pitch, var matchTime] })
            Lobby.SetOpponentTeam(stadium, Wire.Number(pitch), Wire.Number(matchTime));
    }

    protected override void OnStart() => Room.Handler = this;

    // The match goes on with the room, and has taken this handler's place. In all other scenes the player leaves it.
    protected override void OnDestroy()
    {
        if (Room.Handler != this)
            return;
        Room.Handler = null;
        Room.Disconnect();
    }

    void Connect()
    {
        CancelCalls();
        Room.Disconnect();
        Room.DisplayName = $"{Account.UserName}_{LooksRandom.Random(1, 9999)}";
        // Comes after Disconnect, because outside a room the new table replaces the old one
        // instead of being merged with it, and before Room.Connect, which introduces the player
        // with the name and table of that moment.
        Room.SetProperties(
            new()
            {
                USERNAME = Account.UserName,
                TEAM_TYPE = DuelTerms.Chosen(Host.Preferences).PlayerTeamType,
                TEAM_ID = DuelTerms.Chosen(Host.Preferences).PlayerTeamId,
            }
        );
        Room.Connect(MP_VERSION);
        Lobby.StartFindingOpponent();
    }

    void FindRoom()
    {
        if (!isPrivateMode)
            Room.JoinRandomRoom();
        else if (isPrivateCreate)
            Room.CreateRoom(privateRoomName);
        else
            TryToJoin();
    }

    void TryToJoin()
    {
        // Ends the retries once the player is in a room or the link is gone.
        if (Room.IsInRoom || !Room.IsConnected)
            return;
        Room.JoinRoom(privateRoomName);
        After(SecondsBetweenTries, TryToJoin);
    }

    void Meet(bool wasFirst)
    {
        // The lobby's timer keeps running in this case.
        if (Room.Other!.Properties.IN_GAME_SCENE == 1)
        {
            Room.LeaveRoom();
            return;
        }
        Lobby.StopTimerCouroutine();
        if (wasFirst)
            Lobby.DoRPC();
    }
}
