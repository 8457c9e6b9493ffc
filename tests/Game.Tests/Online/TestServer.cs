using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Campaigns;
using Zorvanta.Platform;
using Zorvanta.Protocol;
using Zorvanta.Server;

namespace Zorvanta.Game.Tests.Online;

/// <summary>
/// The real server, started once for all tests; each test has users of its own. A host that has joined waits in every frame for the
/// answers under way, so an answer always comes in the frame after its request, however busy the machine is.
/// </summary>
static class TestServer
{
    public const string Password = "cover drive";

    /// <summary>The day on which all tests play, for the game as for its server: what is open never depends on the real calendar.</summary>
    public static readonly DateTime Noon = new(2030, 1, 2, 12, 0, 0);

    static readonly TimeSpan patience = TimeSpan.FromMinutes(2);
    static readonly Lazy<Task<Uri?>> address = new(static () => Start(ServerConnection.CredentialIn(Host.Current.Settings)));
    static int users;

    /// <summary>Connects the host's client, which is added if there is none yet. Nobody is logged in.</summary>
    public static ClientManager Join(Host host) => Join(host, address.Value);

    /// <summary>Connects to another address; to null, for a game that has lost its server.</summary>
    public static ClientManager Join(Host host, Task<Uri?> server)
    {
        var client = host.Scenes.Find<ClientManager>() ?? ClientManager.AddTo(host.Scenes);
        client.Connection = new ServerConnection(server, host.Settings) { ProbeLimit = patience, RequestLimit = patience };
        client.WaitsForAnswers = true;
        return client;
    }

    public static void GoOffline(Host host) => Join(host, Task.FromResult<Uri?>(null));

    /// <summary>Joins, and leaves the host logged in as a new user, whose name is returned. No frame passes.</summary>
    public static string SignUp(Host host)
    {
        var client = Join(host);
        var user = Account.Introduce(NewName(), Password);
        user.fullname = "Test Player";
        user.email = "player@example.com";
        var (_, text) = Task.Run(() => client.Connection.Post(Endpoints.url_sign_up, user.ToJson())).GetAwaiter().GetResult();
        var answer = Wire.Read<Response>(text!)!;
        Assert.Equal(ResponseCodes.RESPONSE_CODE_SIGNUP_SUCCESSFUL, answer.response_code);

        Account.UserName = user.username;
        Account.UserId = answer.result.user_id;
        Account.LoginType = Account.LOGIN_TYPE_APP;
        Account.KeepPassword(Password);
        client.SetCurResponseObj(answer);
        return user.username;
    }

    /// <summary>A stranger tries wrong passwords until the server listens to no stranger any more.</summary>
    public static void GuessPassword(Host host, string name)
    {
        using var stranger = new ServerConnection(address.Value, host.Settings);
        string guess = Account.Introduce(name, "wrong guess").ToJson();
        string code = "";
        while (code != ResponseCodes.RESPONSE_CODE_TRY_AGAIN)
        {
            var (_, text) = Task.Run(() => stranger.Post(Endpoints.url_login, guess)).GetAwaiter().GetResult();
            code = Wire.Read<Response>(text!)!.response_code;
        }
    }

    /// <summary>A user name that no other test has.</summary>
    public static string NewName() => $"player{Interlocked.Increment(ref users)}";

    static Task<Uri?> Start(ServiceCredential credential) =>
        Task.Run<Uri?>(async () =>
        {
            var options = new ServerOptions
            {
                DataPath = Directory.CreateTempSubdirectory("zorvanta-").FullName,
                Credential = credential,
                RequestsPerMinute = int.MaxValue,
                LogInsPerMinute = int.MaxValue,
                HashIterations = 1,
                PaintPicture = HousePosters.Find,
                Time = new StoppedClock(),
            };
            return (await GameServer.StartAsync(options)).Addresses[0];
        });

    sealed class StoppedClock : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => new(Noon, TimeSpan.Zero);
    }
}
