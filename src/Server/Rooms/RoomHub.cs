using Microsoft.AspNetCore.SignalR;

namespace Zorvanta.Server.Rooms;

/// <summary>Where the players' lines end. SignalR hands over one request of a line at a time.</summary>
sealed class RoomHub(RoomConnections seats) : Hub
{
    [HubMethodName(RoomRules.Ask)]
    public Task Ask(RoomRequest? request) => seats[Context].Ask(request);

    public override Task OnConnectedAsync()
    {
        seats.Add(Context, Clients.Caller);
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception) => seats.Remove(Context);
}
