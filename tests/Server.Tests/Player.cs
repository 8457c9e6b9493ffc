/*
 * Sends the tests' requests to the server as one client and keeps what identifies him. Every
 * request goes through Send; Post reads the answer as a wire type, and Code keeps only its
 * response code. SignUp comes first for whatever sends Id, which is empty until then, and the
 * cookies it brings go along with all later requests.
 */
using System.Net;

namespace Zorvanta.Server.Tests;

/// <summary>Somebody at the other end of the wire, with his own cookies.</summary>
public sealed class Player(Uri server)
{
    public const string Password = "cover drive";

    readonly CookieContainer cookies = new();

    /// <summary>
    /// Made at the first use and then kept, so a header that a test changes stays changed for this
    /// player.
    /// </summary>
    public HttpClient Http =>
        field ??= new(new SocketsHttpHandler { UseProxy = false, CookieContainer = cookies })
        {
            DefaultRequestHeaders = { { "Authorization", RunningServer.Credential.Header } },
        };

    /// <summary>The cookies by which the server knows him.</summary>
    public string Session => cookies.GetCookieHeader(Server);

    /// <summary>
    /// Can be set to another node in the middle of a test. Cookies are kept by host and not by
    /// port, so on the same host the session goes along.
    /// </summary>
    public Uri Server { get; set; } = server;
    public string Id { get; private set; } = "";
    public string Name { get; private set; } = "";

    public static User Form(string name) =>
        new()
        {
            fullname = "Test Player",
            username = name,
            email = "player@example.com",
            password = Password,
            login_type = "1",
        };

    public async Task<Player> SignUp(string name)
    {
        var answer = await Post<Response>(url_sign_up, Form(name));
        // Checked here, so that a failed sign-up shows at once and not later as an empty Id.
        Assert.Equal(SignedUp, answer.response_code);
        Id = answer.result.user_id;
        Name = name;
        return this;
    }

    /// <summary>
    /// Leaves the HTTP status unread; a test that cares about it calls Send.
    /// </summary>
    public async Task<T> Post<T>(string path, WireRecord request)
        where T : class => Wire.Read<T>((await Send(path, request.ToJson())).Text)!;

    public async Task<string> Code(string path, WireRecord request) => (await Post<Envelope>(path, request)).response_code;

    /// <summary>
    /// Takes the body as plain text, so that a test can also send broken JSON.
    /// </summary>
    public async Task<(HttpStatusCode Status, string Text)> Send(string path, string body)
    {
        using var answer = await Http.PostAsync(new Uri(Server, path), new StringContent(body));
        return (answer.StatusCode, await answer.Content.ReadAsStringAsync());
    }

    /// <summary>Some matches have brought him so many runs, one a ball.</summary>
    public async Task Push(int runs) => Assert.Equal(TotalsStored, await Push(runs, balls: runs, matches: runs / 300 + 1));

    /// <summary>
    /// The short form above counts one match for every 300 runs begun: 299 runs make 1 match, 300
    /// make 2.
    /// </summary>
    public Task<string> Push(int runs, int balls, int matches, int won = 0) =>
        Code(
            url_user_settings,
            new UserSettings
            {
                user_id = Id,
                runs_scored = Wire.Text(runs),
                balls_faced = Wire.Text(balls),
                matches_played = Wire.Text(matches),
                matches_won = Wire.Text(won),
            }
        );

    public async Task<LeaderboardResult> Ranking(string key = "runs_scored") =>
        (await Post<LeaderboardResponse>(url_leaderboard, new Leaderboard { user_id = Id, search_key = key })).result;

    /// <summary>
    /// Returns the career as the server answers it, with the career_id that later requests need.
    /// </summary>
    public async Task<MyCareerFetchedUserData> BeginCareer(string average = "0", int runs = 0)
    {
        var career = new MyCareerUserData
        {
            user_id = Id,
            name = Name,
            batting_average = average,
            runs_scored = Wire.Text(runs),
        };
        return (await Post<ResponseMyCareerNewUser>(url_mycareer_create_player, career)).result.my_career;
    }

    /// <summary>
    /// Names just the code, so it can read the answer of any endpoint, whatever its result looks
    /// like.
    /// </summary>
    sealed record Envelope(string response_code);
}
