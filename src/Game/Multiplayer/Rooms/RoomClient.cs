using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Online;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Rooms;

/// <summary>
/// The player's view of his room, alive for the whole run and idle until a duel is opened. His own writes and calls take effect at once;
/// the other's come in once a frame, and wait for the next scene's handler while one is loading.
/// </summary>
public sealed class RoomClient : Component, IRoomSceneLoader
{
    readonly Queue<RoomEvent> unheard = [];
    RoomLink? link;
    string ownId = "";
    int ownLoads;
    int otherLoads;

    /// <summary>Finds or starts this machine's rooms service. Without it, the rooms are the game server's.</summary>
    public Func<Task<RoomsAddress?>>? FindLocalService { get; set; }

    public IRoomHandler? Handler { get; set; }

    public string DisplayName { get; set; } = "";

    public PlayerProperties Properties { get; private set; } = new();

    /// <summary>The other member, as he was last heard of: he is remembered after he has left.</summary>
    public RoomMember? Other { get; private set; }

    /// <summary>Also while the line is still being laid.</summary>
    public bool IsConnected => link != null;

    public bool IsInRoom { get; private set; }

    public bool IsFull { get; private set; }

    public bool IsAlone => IsInRoom && !IsFull;

    /// <summary>What friends agreed on last. It is kept for their next duel.</summary>
    public string PrivateRoomId { get; set; } = "";

    /// <summary>The room that the service listed at the last connection.</summary>
    public string ListedRoom { get; private set; } = "";

    /// <summary>Gets ready while the player chooses his team: this machine's service starts, or his session is renewed.</summary>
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

    /// <summary>Leaves the room as well, and reports nothing.</summary>
    public void Disconnect()
    {
        link?.Dispose();
        link = null;
        unheard.Clear();
        Other = null;
        IsInRoom = false;
        IsFull = false;
    }

    public void JoinRandomRoom() => link?.Send(new(RoomRequest.Kind.JoinRandomRoom));

    /// <summary>A room with a name is private; one without is listed for random joiners.</summary>
    public void CreateRoom(string name = "") => link?.Send(new(RoomRequest.Kind.CreateRoom) { Name = name });

    public void JoinRoom(string name) => link?.Send(new(RoomRequest.Kind.JoinRoom) { Name = name });

    public void LeaveRoom()
    {
        if (IsInRoom)
            link?.Send(new(RoomRequest.Kind.LeaveRoom));
        IsInRoom = IsFull = false;
    }

    public void SetProperties(PlayerProperties table)
    {
        Properties = IsInRoom ? table.After(Properties) : table;
        link?.Send(new(RoomRequest.Kind.SetProperties) { Properties = Properties });
    }

    /// <summary>The service has the last word: if it agrees, the other's table changes.</summary>
    public void SetOthersForfeit() => link?.Send(new(RoomRequest.Kind.TimeOutOther));

    /// <summary>Runs a call on every member. Outside a room nobody hears it.</summary>
    public void Call(string method, params string[] arguments)
    {
        if (!IsInRoom)
            return;
        var call = new RemoteCall(method, arguments);
        link?.Send(new(RoomRequest.Kind.Call) { Call = call });
        Handler?.OnRemoteCall(call, isOwn: true);
    }

    /// <summary>The scene opens when both have prepared it, so that a quick machine gains no balls on a slow one.</summary>
    public void LoadInStep(string sceneName)
    {
        Handler = null;
        Run(Load(Host.Scenes.Load(sceneName)));
    }

    protected override void OnFrame()
    {
        Announce();
        while (link != null && link.Events.TryRead(out var news))
        {
            if (Apply(news) is { } applied)
                unheard.Enqueue(applied);
            Announce();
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
        for (double limit = Time.Wall + RoomRules.LongestSilence; IsFull && otherLoads < ownLoads && Time.Wall < limit; )
            yield return Wait.Frame;
        load.IsHeld = false;
    }

    /// <summary>Returns what the handler is to hear of it, if anything.</summary>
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
                // He has closed his game, and the service with it.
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
                return null; // it was on its way when he left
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

    void Announce()
    {
        while (Handler is { } handler && unheard.TryDequeue(out var news))
        {
            if (news.Call is { } call)
                handler.OnRemoteCall(call, isOwn: false);
            else
                handler.OnRoomEvent(news.What);
        }
    }
}
