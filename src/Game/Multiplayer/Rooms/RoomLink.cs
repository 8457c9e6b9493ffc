using System.Net;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.DependencyInjection;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Rooms;

/// <summary>
/// One connection to the rooms service, on threads of its own. Its methods return at once and never throw. Requests are sent in their order
/// as soon as there is a connection. The last event always tells that it has ended, or couldn't be made.
/// </summary>
public sealed class RoomLink : IDisposable
{
    readonly Channel<RoomRequest> outbox = Channel.CreateUnbounded<RoomRequest>(new() { SingleReader = true });
    readonly Channel<RoomEvent> inbox = Channel.CreateUnbounded<RoomEvent>();

    /// <param name="locate">Returns null if there is no service.</param>
    public RoomLink(Func<Task<RoomsAddress?>> locate, string gameVersion, RoomMember player) =>
        Task.Run(() => Run(locate, gameVersion, player));

    public ChannelReader<RoomEvent> Events => inbox.Reader;

    public void Send(RoomRequest request) => outbox.Writer.TryWrite(request);

    /// <summary>Requests that were made before are still sent.</summary>
    public void Dispose() => outbox.Writer.TryComplete();

    async Task Run(Func<Task<RoomsAddress?>> locate, string gameVersion, RoomMember player)
    {
        string why = "";
        try
        {
            if (await locate() is { } address)
                await Carry(
                    address,
                    new(RoomRequest.Kind.Introduce) { Name = gameVersion, Member = player with { HostsService = address.IsOwn } }
                );
        }
        catch (Exception e) when (e is not OutOfMemoryException) // A connection breaks in many ways, and all are the same to the player.
        {
            why = e.Message;
        }
        inbox.Writer.TryWrite(new(RoomEvent.Kind.Disconnected) { Name = why });
        inbox.Writer.Complete();
    }

    async Task Carry(RoomsAddress address, RoomRequest introduction)
    {
        await using var hub = Build(address);
        hub.On<RoomEvent?>(RoomRules.Hear, news =>
        {
            if (news?.IsSound() == true)
                inbox.Writer.TryWrite(news);
            else
                outbox.Writer.TryComplete(new InvalidDataException("That is no rooms service."));
        });
        hub.Closed += failure => Task.FromResult(outbox.Writer.TryComplete(failure));
        await hub.StartAsync();
        await hub.SendAsync(RoomRules.Ask, introduction);
        await foreach (var request in outbox.Reader.ReadAllAsync())
            await hub.SendAsync(RoomRules.Ask, request);
    }

    static HubConnection Build(RoomsAddress address)
    {
        var builder = new HubConnectionBuilder();
        builder.Services.AddSingleton<IHubProtocol, BoundedProtocol>();
        return builder
            .WithUrl(address.Server.AbsoluteUri.TrimEnd('/') + RoomRules.Path, HttpTransportType.WebSockets, line =>
            {
                line.SkipNegotiation = true; // A single request, which any node can answer.
                line.Headers["Authorization"] = address.Credential.Header;
                line.Cookies = address.Cookies;
                if (address.Server.IsLoopback)
                    line.Proxy = new WebProxy();
            })
            .WithKeepAliveInterval(RoomRules.Heartbeat)
            .WithServerTimeout(RoomRules.DeadLine)
            .Build();
    }
}
