using Microsoft.AspNetCore.SignalR;

namespace Zorvanta.Server.Rooms;

/// <summary>The SignalR hub of the rooms. It gets one request of a connection at a time.</summary>
sealed class RoomHub(RoomConnections connections) : Hub
{
    [HubMethodName(RoomRules.Ask)]
    public Task Ask(RoomRequest? request) => connections[Context].Ask(request);

    public override Task OnConnectedAsync()
    {
        connections.Add(Context, Clients.Caller);
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception) => connections.Remove(Context);
}
