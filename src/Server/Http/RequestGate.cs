using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.DependencyInjection;

namespace Zorvanta.Server.Http;

/// <summary>Checks every POST before a service gets it: the service credential, the JSON, and the user's own session.</summary>
static class RequestGate
{
    /// <summary>In bytes. The largest record, a career, has about 2,000.</summary>
    public const int LargestBody = 16 * 1024;

    /// <summary>Adds a path for anybody. A request that names a user must still come from that user.</summary>
    public static void MapOpen<TService, TRequest>(
        this IEndpointRouteBuilder routes,
        string path,
        Func<TService, TRequest, HttpContext, Task<Reply>> answer
    )
        where TService : notnull
        where TRequest : class => routes.MapPost(path, async http => await (await Admit(http, answer)).SendAsync(http));

    /// <summary>Adds a path for a user who is logged in. The service gets the account of the session, never the one in the body.</summary>
    public static void MapOwn<TService, TRequest>(
        this IEndpointRouteBuilder routes,
        string path,
        Func<TService, TRequest, long, Task<Reply>> answer
    )
        where TService : notnull
        where TRequest : class, IUserRequest =>
        routes.MapOpen(path, (TService service, TRequest request, HttpContext http) =>
            request.user_id != "" && http.AccountId() is { } id ? answer(service, request, id) : Task.FromResult(Reply.NotLoggedIn)
        );

    static async Task<Reply> Admit<TService, TRequest>(HttpContext http, Func<TService, TRequest, HttpContext, Task<Reply>> answer)
        where TService : notnull
        where TRequest : class
    {
        if (!HasCredential(http))
            return Reply.Of(RESPONSE_CODE_KEY_MISMATCH, "This copy of the game isn't known to the server. Please update it.");
        if (await ReadBody(http.Request) is not { } body)
            return Reply.Refused("The request is too large.");
        if (Wire.Read<TRequest>(body) is not { } request)
            return Reply.Of(RESPONSE_CODE_INVALID_JSON_INPUT, "The server couldn't read the request.");
        if (request is IUserRequest { user_id: not "" } named && !(http.AccountId() is { } id && named.user_id == Wire.Text(id)))
            return Reply.NotLoggedIn;
        return await answer(http.RequestServices.GetRequiredService<TService>(), request, http);
    }

    public static bool HasCredential(HttpContext http) =>
        CryptographicOperations.FixedTimeEquals(
            Encoding.UTF8.GetBytes(http.Request.Headers.Authorization.ToString()),
            Encoding.UTF8.GetBytes(http.RequestServices.GetRequiredService<ServerOptions>().Credential.Header)
        );

    static async Task<string?> ReadBody(HttpRequest request)
    {
        try
        {
            using var reader = new StreamReader(request.Body);
            return await reader.ReadToEndAsync();
        }
        catch (BadHttpRequestException e) when (e.StatusCode == StatusCodes.Status413PayloadTooLarge)
        {
            return null;
        }
    }
}
