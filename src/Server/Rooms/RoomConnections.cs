using System.Collections.Concurrent;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.Hosting;

namespace Zorvanta.Server.Rooms;

/// <summary>The connections of this node. When another node dies, each of them checks its room.</summary>
sealed class RoomConnections(IGrainFactory grains, IClusterMembershipService cluster, ClusterNodes nodes) : BackgroundService
{
    // A player needs one, but a connection that has just broken may still count for a moment.
    const int MostPerAccount = 3;

    readonly ConcurrentDictionary<string, RoomConnection> connections = [];

    public RoomConnection this[HubCallerContext line] => connections[line.ConnectionId];

    public void Add(HubCallerContext line, IClientProxy client)
    {
        var connection = new RoomConnection(line, client, grains, nodes);
        connections[line.ConnectionId] = connection;
        if (connection.AccountId is { } account && connections.Values.Count(other => other.AccountId == account) > MostPerAccount)
            line.Abort();
    }

    public async Task Remove(HubCallerContext line)
    {
        if (connections.TryRemove(line.ConnectionId, out var connection))
            await connection.DisposeAsync();
    }

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        var before = cluster.CurrentSnapshot;
        await foreach (var now in cluster.MembershipUpdates.WithCancellation(stoppingToken))
        {
            if (now.CreateUpdate(before).Changes.Any(static node => node.Status == SiloStatus.Dead))
                await Task.WhenAll(connections.Values.Select(static connection => connection.CheckRoom()));
            before = now;
        }
    }
}
