using System.Collections.Concurrent;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.Hosting;

namespace Zorvanta.Server.Rooms;

/// <summary>The connections of this node. When another node dies, each of them checks its room.</summary>
sealed class RoomConnections(IGrainFactory grains, IClusterMembershipService cluster, ClusterNodes nodes) : BackgroundService
{
    // A player needs one, but a connection that has just broken may still count for a moment.
    const int MostPerAccount = 3;

    readonly ConcurrentDictionary<string, RoomConnection> taken = [];

    public RoomConnection this[HubCallerContext line] => taken[line.ConnectionId];

    public void Add(HubCallerContext line, IClientProxy client)
    {
        var seat = new RoomConnection(line, client, grains, nodes);
        taken[line.ConnectionId] = seat;
        if (seat.AccountId is { } account && taken.Values.Count(other => other.AccountId == account) > MostPerAccount)
            line.Abort();
    }

    public async Task Remove(HubCallerContext line)
    {
        if (taken.TryRemove(line.ConnectionId, out var seat))
            await seat.DisposeAsync();
    }

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        var before = cluster.CurrentSnapshot;
        await foreach (var now in cluster.MembershipUpdates.WithCancellation(stoppingToken))
        {
            if (now.CreateUpdate(before).Changes.Any(static node => node.Status == SiloStatus.Dead))
                await Task.WhenAll(taken.Values.Select(static seat => seat.CheckRoom()));
            before = now;
        }
    }
}
