using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Online;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Rooms;

/// <summary>
/// The player's view of his room, which lives as long as the program. His own changes take effect at once. The other's come in once a
/// frame, except while a scene loads.
/// </summary>
public sealed class RoomClient : Component, IRoomSceneLoader
{
    readonly Queue<RoomEvent> unreported = [];
    RoomLink? link;
    string ownId = "";

    // How many scenes each game has loaded since both are in the room.
    int ownLoads;
    int otherLoads;

    /// <summary>Finds or starts this machine's rooms service. If this is null, the game server's rooms are used.</summary>
    public Func<Task<RoomsAddress?>>? FindLocalService { get; set; }

    public IRoomHandler? Handler { get; set; }

    public string DisplayName { get; set; } = "";

    public PlayerProperties Properties { get; private set; } = new();

    /// <summary>The other member, with his last known values. He is kept after he has left.</summary>
    public RoomMember? Other { get; private set; }

    /// <summary>Also true while the connection is being made.</summary>
    public bool IsConnected => link != null;

    public bool IsInRoom { get; private set; }

    public bool IsFull { get; private set; }

    public bool IsAlone => IsInRoom && !IsFull;

    /// <summary>The room id that friends used last, kept for their next duel.</summary>
    public string PrivateRoomId { get; set; } = "";

    /// <summary>The open room that the service named at the last connection.</summary>
    public string ListedRoom { get; private set; } = "";

    /// <summary>Starts this machine's service, or renews the player's session, while he chooses his team.</summary>
    public void WakeService()
    {
        if (FindLocalService is { } find)
            Task.Run(find);
        else
            Require<ClientManager>().PostAndLog(new UserOnly { user_id = Account.UserId }, Endpoints.url_user_authentication);
    }

    public void Connect(string gameVersion)
    {
        Disconnect();
        var server = Require<ClientManager>().Connection;
        link = new(FindLocalService ?? (() => RoomsOf(server)), gameVersion, new(DisplayName, Properties));
    }

    /// <summary>Leaves the room too. The handler isn't told.</summary>
    public void Disconnect()
    {
        link?.Dispose();
        link = null;
        unreported.Clear();
        Other = null;
        IsInRoom = false;
        IsFull = false;
    }

    public void JoinRandomRoom() => link?.Send(new(RoomRequest.Kind.JoinRandomRoom));

    /// <param name="name">Makes the room private. Without a name, anybody can join it.</param>
    public void CreateRoom(string name = "") => link?.Send(new(RoomRequest.Kind.CreateRoom) { Name = name });

    public void JoinRoom(string name) => link?.Send(new(RoomRequest.Kind.JoinRoom) { Name = name });

    public void LeaveRoom()
    {
        if (IsInRoom)
            link?.Send(new(RoomRequest.Kind.LeaveRoom));
        IsInRoom = false;
        IsFull = false;
    }

    public void SetProperties(PlayerProperties table)
    {
        Properties = IsInRoom ? table.After(Properties) : table;
        link?.Send(new(RoomRequest.Kind.SetProperties) { Properties = Properties });
    }

    /// <summary>Asks the service to end the duel, because the other player is silent. If it agrees, his table changes.</summary>
    public void SetOthersForfeit() => link?.Send(new(RoomRequest.Kind.TimeOutOther));

    /// <summary>Runs a call in both players' games. Does nothing outside a room.</summary>
    public void Call(string method, params string[] arguments)
    {
        if (!IsInRoom)
            return;
        var call = new RemoteCall(method, arguments);
        link?.Send(new(RoomRequest.Kind.Call) { Call = call });
        Handler?.OnRemoteCall(call, isOwn: true);
    }

    /// <summary>The scene opens when both games have prepared it, so that a slow machine is no disadvantage.</summary>
    public void LoadInStep(string sceneName)
    {
        Handler = null;
        Run(Load(Host.Scenes.Load(sceneName)));
    }

    protected override void OnFrame()
    {
        Report();
        while (link != null && link.Events.TryRead(out var news))
        {
            if (Apply(news) is { } applied)
                unreported.Enqueue(applied);
            Report();
        }
    }

    static async Task<RoomsAddress?> RoomsOf(ServerConnection server) =>
        await server.Address is { } address ? new(address, server.Credential) { Cookies = server.Cookies } : null;

    IEnumerator<Wait> Load(SceneLoad load)
    {
        load.IsHeld = true;
        while (!load.IsPrepared)
            yield return Wait.Frame;
        ownLoads++;
        link?.Send(new(RoomRequest.Kind.SceneLoaded));
        double latest = Time.Wall + RoomRules.LongestSilence;
        while (IsFull && otherLoads < ownLoads && Time.Wall < latest)
            yield return Wait.Frame;
        load.IsHeld = false;
    }

    /// <summary>Takes over a change, and returns what the handler has to be told, if anything.</summary>
    RoomEvent? Apply(RoomEvent news)
    {
        switch (news.What)
        {
            case RoomEvent.Kind.Ready:
                ownId = news.Member!.Id;
                ListedRoom = news.Name;
                break;
            case RoomEvent.Kind.Joined:
                Other = news.Member;
                IsInRoom = true;
                IsFull = news.Member != null;
                ownLoads = 0;
                otherLoads = 0;
                break;
            case RoomEvent.Kind.Disconnected when IsInRoom && Other is { HostsService: true }:
                // The other player has closed his game, and with it the service that ran in it.
                link = null;
                IsFull = false;
                return new(RoomEvent.Kind.OtherLeft);
            case RoomEvent.Kind.Disconnected:
                Host.Log.Note($"The line to the rooms is down. {news.Name}");
                link = null;
                IsInRoom = false;
                IsFull = false;
                break;
            case RoomEvent.Kind.NoRoomFound:
                break;
            case var _ when !IsInRoom:
                return null; // All other events were sent before the player left the room.
            case RoomEvent.Kind.OtherEntered:
                Other = news.Member;
                IsFull = true;
                break;
            case RoomEvent.Kind.OtherLeft:
                IsFull = false;
                break;
            case RoomEvent.Kind.OtherLoadedScene:
                otherLoads++;
                break;
            case RoomEvent.Kind.PropertiesChanged when news.Member!.Id == ownId:
                Properties = Properties.After(news.Member.Properties);
                break;
            case RoomEvent.Kind.PropertiesChanged:
                Other = news.Member;
                break;
        }
        return news;
    }

    void Report()
    {
        while (Handler is { } handler && unreported.TryDequeue(out var news))
        {
            if (news.Call is { } call)
                handler.OnRemoteCall(call, isOwn: false);
            else
                handler.OnRoomEvent(news.What);
        }
    }
}
