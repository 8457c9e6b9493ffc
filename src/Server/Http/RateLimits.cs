using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;

namespace Zorvanta.Server.Http;

/// <summary>Limits the requests of one address in a minute.</summary>
static class RateLimits
{
    public const string LogIns = nameof(LogIns);

    static readonly Reply tooMany = Reply.Of(RESPONSE_CODE_TRY_AGAIN, "Too many tries. Please wait a minute and try again.");

    public static void AddRateLimits(this IServiceCollection services, ServerOptions options) =>
        services.AddRateLimiter(limits =>
        {
            limits.GlobalLimiter = PartitionedRateLimiter.Create((HttpContext http) => PerMinute(http, options.RequestsPerMinute));
            limits.AddPolicy(LogIns, http => PerMinute(http, options.LogInsPerMinute));
            limits.OnRejected = static (rejected, _) => new ValueTask(Refuse(rejected.HttpContext));
        });

    static RateLimitPartition<string> PerMinute(HttpContext http, int permits) =>
        RateLimitPartition.GetFixedWindowLimiter(AskerOf(http.Connection.RemoteIpAddress), _ =>
            new() { PermitLimit = permits, Window = TimeSpan.FromMinutes(1) }
        );

    /// <summary>A single customer has a whole network of IPv6 addresses, so the network counts as one.</summary>
    static string AskerOf(IPAddress? address) =>
        address switch
        {
            null => "",
            { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false } => Convert.ToHexString(
                address.GetAddressBytes(),
                0,
                8
            ),
            _ => address.MapToIPv4().ToString(),
        };

    // The login screen shows an answer's message. Everywhere else, the game would take an answer without a result for "nothing stored".
    static Task Refuse(HttpContext http)
    {
        if (http.Request.Path.Value is Endpoints.url_login or Endpoints.url_sign_up)
            return tooMany.SendAsync(http);
        http.Response.StatusCode = StatusCodes.Status429TooManyRequests;
        return Task.CompletedTask;
    }
}
