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

/// <summary>
/// Sets up the rooms of duels. SignalR sends the messages, and Orleans holds the rooms, on one node or on several with Redis.
/// </summary>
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

        // Hides a warning that recommends the garbage collector for servers. This program is a game, too.
        services.AddLogging(static log => log.AddFilter(typeof(Silo).FullName, LogLevel.Error));
        services.AddOrleans(silo => Configure(silo, options));
        services.AddSerializer(static types => types.AddJsonSerializer(static type => type.Assembly == typeof(RoomEvent).Assembly));
        services
            .AddSingleton<ClusterNodes>()
            .AddSingleton<RoomConnections>()
            .AddHostedService(static made => made.GetRequiredService<RoomConnections>());
    }

    /// <param name="needsLogIn">False for a service without accounts, which the copies of the game on one machine share.</param>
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

        // The default directory is spread over the nodes, so a dying node would break duels on the others.
        silo.UseRedisGrainDirectoryAsDefault(directory => directory.ConfigurationOptions = ConfigurationOptions.Parse(options.Redis));

        // By default, a frozen node is noticed after a minute, which is longer than a duel waits.
        silo.Configure<ClusterMembershipOptions>(static membership =>
        {
            membership.ProbeTimeout = TimeSpan.FromSeconds(1.5);
            membership.IAmAliveTablePublishTimeout = TimeSpan.FromSeconds(5);
        });
    }

    // Orleans refuses port 0, and doesn't report a port that is taken.
    static IPEndPoint FreeLoopbackPort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return (IPEndPoint)probe.LocalEndpoint;
    }
}
