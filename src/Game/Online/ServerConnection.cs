using System.Net;
using System.Text;
using Zorvanta.Platform.Storage;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online;

/// <summary>
/// HTTP to the game server, without delaying a frame. Every call ends in time, and none throws: a failure is an empty answer.
/// </summary>
/// <param name="address">The server's base address, once it is known; null if there is no server.</param>
public sealed class ServerConnection(Task<Uri?> address, Settings settings) : IDisposable
{
    public const string AddressSetting = "serverAddress";

    /// <summary>The size in bytes of an answer or a picture.</summary>
    const int LargestAnswer = 2 << 20;

    static readonly string refusalWithoutHttps = new Response
    {
        response_code = ResponseCodes.RESPONSE_CODE_FORM_VALIDATION_ERROR,
        message = "Your password wasn't sent: the server's address isn't https. Please change the setting serverAddress.",
    }.ToJson();

    readonly string probePage = settings.Text("probeAddress");
    readonly bool allowsPlainPasswords = settings.Switch("allowPlainPasswords", false);
    HttpClient? http;

    public Task<Uri?> Address => address;

    public ServiceCredential Credential { get; } = CredentialIn(settings);

    /// <summary>The cookies contain the player's session.</summary>
    public CookieContainer Cookies { get; } = new();

    public TimeSpan ProbeLimit { get; init; } = TimeSpan.FromSeconds(3);
    public TimeSpan RequestLimit { get; init; } = TimeSpan.FromSeconds(15);

    public static ServiceCredential CredentialIn(Settings settings) => new(settings.Text("myAccessKey"), settings.Text("mySecretKey"));

    public static ServerConnection From(Settings settings) =>
        new(Task.FromResult(WebAddress.Parse(settings.Text(AddressSetting))), settings);

    /// <summary>Posts a record. The text is null unless the status means success. The status is 0 if no answer came.</summary>
    /// <param name="session">A cookie that the client has dropped already.</param>
    public async Task<(HttpStatusCode Status, string? Text)> Post(string path, string json, string? session = null)
    {
        if (await address is not { } server)
            return default;
        bool isSafe = server.Scheme == Uri.UriSchemeHttps || server.IsLoopback || allowsPlainPasswords;
        if (!isSafe && path is (Endpoints.url_login or Endpoints.url_sign_up))
            return (HttpStatusCode.OK, refusalWithoutHttps);

        using var request = new HttpRequestMessage(HttpMethod.Post, Below(server, path));
        request.Headers.Add("Authorization", Credential.Header);
        if (session != null)
            request.Headers.Add("Cookie", session);
        request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(json)) { Headers = { ContentType = new("application/json") } };
        var (status, body) = await Send(request, RequestLimit);
        return (status, body == null ? null : Encoding.UTF8.GetString(body));
    }

    /// <summary>Whether the probe page answers with a status from 200 to 298, whatever it contains.</summary>
    public async Task<bool> Probe()
    {
        if (await address is not { } server)
            return false;
        using var request = new HttpRequestMessage(HttpMethod.Get, WebAddress.Parse(probePage) ?? Below(server, Endpoints.Health));
        return await Send(request, ProbeLimit) is { Status: < (HttpStatusCode)299, Body: not null };
    }

    public async Task<byte[]?> Download(Uri file)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, file);
        return (await Send(request, RequestLimit)).Body;
    }

    /// <summary>
    /// Forgets the cookie by which the server knows the player, and makes the server forget it, too. Nobody waits for that. The
    /// machine stays known.
    /// </summary>
    public void EndSession()
    {
        string session = address is { IsCompletedSuccessfully: true, Result: { } server } ? Cookies.GetCookieHeader(server) : "";
        foreach (var cookie in Cookies.GetAllCookies().Where(static cookie => cookie.Name != DeviceCookie.Name))
            cookie.Expired = true;
        if (session != "")
            Task.Run(() => Post(Endpoints.url_log_out, "{}", session));
    }

    public void Dispose() => http?.Dispose();

    static Uri Below(Uri server, string path) => new(server.AbsoluteUri.TrimEnd('/') + path);

    async Task<(HttpStatusCode Status, byte[]? Body)> Send(HttpRequestMessage request, TimeSpan limit)
    {
        using var timeout = new CancellationTokenSource(limit);
        try
        {
            using var answer = await LazyInitializer.EnsureInitialized(ref http, MakeClient).SendAsync(request, timeout.Token);
            return (answer.StatusCode, answer.IsSuccessStatusCode ? await answer.Content.ReadAsByteArrayAsync(timeout.Token) : null);
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException or IOException or ObjectDisposedException)
        {
            return default;
        }
    }

    // A redirect could take a password elsewhere, and a proxy can't reach this machine's own server.
    HttpClient MakeClient() =>
        new(
            new SocketsHttpHandler
            {
                CookieContainer = Cookies,
                AllowAutoRedirect = false,
                UseProxy = address is not { IsCompletedSuccessfully: true, Result.IsLoopback: true },
            }
        )
        {
            MaxResponseContentBufferSize = LargestAnswer,
        };
}
