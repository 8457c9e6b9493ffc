using Microsoft.AspNetCore.Http;

namespace Zorvanta.Server.Http;

/// <summary>An answer to a request. The player may see its message.</summary>
sealed class Reply
{
    /// <summary>Sent as an HTTP error, so that the game doesn't take it for "this user has nothing stored".</summary>
    public static readonly Reply NotLoggedIn = Refused("Please log in again.", StatusCodes.Status401Unauthorized);

    public static readonly Reply NotYours = Refused("That belongs to another player.", StatusCodes.Status403Forbidden);

    readonly object envelope;
    readonly int status;

    Reply(string code, string message, object? result, int status = StatusCodes.Status200OK, string field = "")
    {
        envelope = new Envelope(code, message, field, result);
        this.status = status;
    }

    public static Reply Of(string code, string message, object? result = null) => new(code, message, result);

    public static Reply Refused(string why, int status = StatusCodes.Status200OK) =>
        new(RESPONSE_CODE_FORM_VALIDATION_ERROR, why, null, status);

    /// <summary>Names a field, to which the game moves the player's cursor.</summary>
    public static Reply RefusedFor(string field, string why) => new(RESPONSE_CODE_FORM_VALIDATION_ERROR, why, null, field: field);

    public Task SendAsync(HttpContext http)
    {
        http.Response.StatusCode = status;
        http.Response.ContentType = "application/json";
        return http.Response.WriteAsync(Wire.Write(envelope));
    }

    sealed record Envelope(string response_code, string message, string field, object? result);
}
