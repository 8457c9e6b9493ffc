using Zorvanta.Game.Online;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Online;

public sealed class ServerConnectionTests
{
    readonly Host host = new(new());

    ClientManager Client => host.Scenes.Require<ClientManager>();

    public static TheoryData<string> Failures =>
        [
            "",
            "rubbish",
            BadServer.Answer("<html>"),
            BadServer.Answer("null"),
            BadServer.Answer("""{"response_code":"10012","result":[1]}"""),
            BadServer.Answer("""{"response_code":"10012"}""", 500),
            BadServer.Answer("""{"response_code":"10012"}""")[..^5],
        ];

    [Fact]
    public void A_request_has_every_key_in_order_and_nothing_but_ascii()
    {
        using var server = new BadServer(BadServer.Answer("""{"response_code":10002,"strange":{},"message":null,"result":null}"""));
        TestServer.Join(host, server.Address);

        var answer = Post(Account.Introduce("Zoë", "pw"), Endpoints.url_login);

        Assert.Equal(("10002", "", ""), (answer!.response_code, answer.message, answer.result.user_id));
        Assert.StartsWith("POST /login ", server.Heard);
        Assert.Contains("Content-Type: application/json\r\n", server.Heard);
        Assert.Contains("Authorization: Basic em9ydmFudGE6Zmxvb2RsaXQtY3JpY2tldA==\r\n", server.Heard);
        Assert.EndsWith(
            """{"fullname":"","username":"Zo\u00EB","email":"","password":"pw","device_id":"silent","device_type":"3","login_type":"1","""
                + "\"social_id\":\"\",\"gender\":\"\",\"age\":\"\",\"country\":\"\",\"version_code\":\"\"}",
            server.Heard
        );
        Assert.StartsWith("""{"username":"","user_id":"","career_id":"","name":"",""", new MyCareerUserData().ToJson());
    }

    [Theory]
    [MemberData(nameof(Failures))]
    public void A_server_that_drops_or_answers_rubbish_is_an_error(string says)
    {
        using var server = new BadServer(says);
        TestServer.Join(host, server.Address);
        Assert.Null(Post(new FetchEvents(), Endpoints.url_get_events));
    }

    [Fact]
    public void A_server_that_hangs_stops_no_frame_and_ends_as_an_error()
    {
        using var server = new BadServer("", hangs: true);
        var late = new TaskCompletionSource<Uri?>();
        var brief = TimeSpan.FromMilliseconds(100);
        ClientManager.AddTo(host.Scenes).Connection = new(late.Task, host.Settings) { ProbeLimit = brief, RequestLimit = brief };
        var heard = new List<string>();
        Client.IsInternetConnected(isOnline => heard.Add($"online {isOnline}"));
        Client.PostData("{}", Endpoints.url_login, (_, isError) => heard.Add($"error {isError}"));

        host.Advance(1);
        Assert.Empty(heard);

        late.SetFromTask(server.Address);
        Client.WaitsForAnswers = true;
        host.Advance(1);
        Assert.Equal(["online False", "error True"], heard);
    }

    [Theory]
    [InlineData(204, true)]
    [InlineData(298, true)]
    [InlineData(299, false)]
    [InlineData(301, false)]
    public void The_probe_goes_by_the_status(int status, bool isOnline)
    {
        using var server = new BadServer(BadServer.Answer("", status));
        TestServer.Join(host, server.Address).SetInternetStatus(!isOnline);
        Client.CheckInternetConnection();
        host.Frame(0);
        Assert.Equal(isOnline, Client.IsInternetAvailable());
    }

    [Fact]
    public void A_password_doesnt_leave_the_machine_over_plain_http()
    {
        TestServer.Join(host, Task.FromResult<Uri?>(new("http://server.invalid")));
        Assert.Contains("https", Post(Account.Introduce("ann", "secret"), Endpoints.url_login)!.message);
    }

    [Fact]
    public void A_lost_session_is_renewed_with_the_kept_password_and_is_an_error_without()
    {
        TestServer.SignUp(host);
        var totals = new UserSettings { user_id = Account.UserId };
        Client.Connection.EndSession();
        Assert.Equal("10013", Post(totals, Endpoints.url_user_settings)?.response_code);

        Client.Connection.EndSession();
        Account.KeepPassword("");
        Assert.Null(Post(totals, Endpoints.url_user_settings));
    }

    [Fact]
    public void An_answer_for_an_owner_that_has_gone_is_dropped()
    {
        var screen = WaitingPanel.Show(host);
        TestServer.GoOffline(host);
        Client.IsInternetConnected(_ => Assert.Fail("answered"), owner: screen);
        screen.Close();
        host.Advance(0.1f);
    }

    Response? Post(WireRecord request, string url)
    {
        var answers = new List<(Response? Answer, bool IsError)>();
        Client.PostData(request.ToJson(), url, (answer, isError) => answers.Add((answer, isError)));
        Assert.Empty(answers);
        host.Advance(0.1f);
        var (only, failed) = Assert.Single(answers);
        Assert.Equal(only == null, failed);
        return only;
    }
}
