using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Orleans.Configuration;
using Orleans.Serialization;
using StackExchange.Redis;
using Zorvanta.Server.Http;

namespace Zorvanta.Server.Rooms;

/// <summary>The duel's rooms: SignalR carries the messages, Orleans holds the rooms, alone or as a cluster over Redis.</summary>
static class RoomService
{
    const string Cluster = "zorvanta";

    public static void AddRooms(this IServiceCollection services, ServerOptions options)
    {
        services.AddSignalR(hub =>
        {
            hub.MaximumReceiveMessageSize = RoomRules.LargestMessage;
            hub.KeepAliveInterval = RoomRules.Heartbeat;
            hub.ClientTimeoutInterval = RoomRules.DeadLine;
        });

        // At every start it would advise the server's garbage collector, which doesn't suit a program that is a game as well.
        services.AddLogging(static log => log.AddFilter(typeof(Silo).FullName, LogLevel.Error));
        services.AddOrleans(silo => Configure(silo, options));
        services.AddSerializer(static types => types.AddJsonSerializer(static type => type.Assembly == typeof(RoomEvent).Assembly));
        services
            .AddSingleton<ClusterNodes>()
            .AddSingleton<RoomConnections>()
            .AddHostedService(static made => made.GetRequiredService<RoomConnections>());
    }

    /// <param name="needsLogIn">False where there are no accounts: each copy of the game on a machine keeps its own.</param>
    public static void MapRooms(this WebApplication app, bool needsLogIn)
    {
        app.Use(
            (http, next) =>
                !http.Request.Path.StartsWithSegments(RoomRules.Path)
                || (RequestGate.HasCredential(http) && (!needsLogIn || http.AccountId() != null))
                    ? next(http)
                    : Reply.NotLoggedIn.SendAsync(http)
        );
        app.MapHub<RoomHub>(RoomRules.Path, static lines => lines.Transports = HttpTransportType.WebSockets);
    }

    static void Configure(ISiloBuilder silo, ServerOptions options)
    {
        var own = options.NodeAddress == "" ? FreeLoopbackPort() : IPEndPoint.Parse(options.NodeAddress);
        silo.Configure<ClusterOptions>(static cluster => cluster.ClusterId = cluster.ServiceId = Cluster);
        silo.ConfigureEndpoints(own.Address, own.Port, gatewayPort: 0);
        if (options.Redis == "")
        {
            silo.UseDevelopmentClustering(own);
            return;
        }
        silo.UseRedisClustering(options.Redis);

        // The default directory is spread over the nodes, so that one of them dying would break duels on the others.
        silo.UseRedisGrainDirectoryAsDefault(directory => directory.ConfigurationOptions = ConfigurationOptions.Parse(options.Redis));

        // By default a frozen node is given up after a minute, which is longer than a duel waits.
        silo.Configure<ClusterMembershipOptions>(static membership =>
        {
            membership.ProbeTimeout = TimeSpan.FromSeconds(1.5);
            membership.IAmAliveTablePublishTimeout = TimeSpan.FromSeconds(5);
        });
    }

    // Orleans refuses port 0, and would share a port that is taken without a word.
    static IPEndPoint FreeLoopbackPort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return (IPEndPoint)probe.LocalEndpoint;
    }
}
