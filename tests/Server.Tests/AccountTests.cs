/*
 * Signs players up, logs them in and out and tries to misuse their sessions over HTTP, then checks
 * the answer codes and in places the stored rows. The tests of the class share one RunningServer,
 * so the accounts of one test are still there in the next and a fixed name such as "twin" can be
 * signed up only once. Where a second node or a restart matters, a test starts another GameServer
 * on options that share the database.
 */
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.EntityFrameworkCore;
using Microsoft.Extensions.DependencyInjection;
using Zorvanta.Server.Storage;

namespace Zorvanta.Server.Tests;

public sealed class AccountTests(RunningServer server) : IClassFixture<RunningServer>
{
    /// <summary>
    /// Each read makes a new Player without cookies, so two uses of Stranger in one test are two
    /// different machines.
    /// </summary>
    Player Stranger => new(server.Address);

    [Fact]
    public async Task What_was_pushed_comes_back_at_the_next_log_in_whatever_the_case_of_the_name()
    {
        var player = await Stranger.SignUp("Zoë_मित्र");
        var totals = new UserSettings
        {
            user_id = player.Id,
            current_coins = "77",
            is_wc_unlocked = "212",
            unlocked_format_ids = "3;5;",
        };
        await player.Code(url_user_settings, totals);

        // This Stranger has no cookies from the sign-up, so the totals can only come from the
        // server's store. The Ë shows that case is ignored beyond the letters A to Z.
        var answer = await Stranger.Post<Response>(url_login, Player.Form("ZOË_मित्र"));

        Assert.Equal((LoggedIn, "Zoë_मित्र", "77"), (answer.response_code, answer.result.username, answer.result.current_coins));
        // Comparing the whole JSON also catches a field that was left unset in the push and came
        // back with a value.
        Assert.Equal(totals.ToJson(), answer.result.user_setting!.ToJson());
        using var scope = server.Server.Services.CreateScope();
        var stored = await scope.ServiceProvider.GetRequiredService<GameDatabase>().Accounts.SingleAsync(a => a.Name == player.Name);
        // The whole row is written out and searched, so the plain password may not turn up in any
        // column that gets written.
        Assert.DoesNotContain(Player.Password, Wire.Write(stored));
    }

    [Theory]
    [InlineData("username", "ab")]
    [InlineData("username", "GUEST$")]
    [InlineData("username", "../../etc")]
    [InlineData("username", "pl\u0430yer")] // Cyrillic among Latin letters
    [InlineData("username", "play\u3164er")] // a letter that nobody sees
    [InlineData("username", "\uff50layer")] // a wide p
    [InlineData("username", "Zoe\u0308")] // an accent apart from its letter
    [InlineData("password", "short")]
    [InlineData("email", "nobody")]
    [InlineData("fullname", "a\0b")]
    [InlineData("login_type", "2")]
    public async Task A_bad_form_is_refused(string field, string value)
    {
        // The form is good but for the one field set below, so the refusal is due to that value.
        // As no case succeeds, the name stays free for the next.
        var form = Player.Form("hopeful");
        Wire.SetField(form, field, value);
        Assert.Equal(Refused, await Stranger.Code(url_sign_up, form));
    }

    [Fact]
    public async Task Of_many_who_sign_up_under_one_name_at_once_one_gets_it()
    {
        // All six are under way together, in two spellings that count as one name, so looking the
        // name up before storing it is not enough to keep it unique.
        string[] codes = await Task.WhenAll(
            Enumerable.Range(0, 6).Select(i => Stranger.Code(url_sign_up, Player.Form(i < 3 ? "twin" : "TWIN")))
        );
        // Any of the six may win, so the codes are sorted first: 10003 five times, then 10011.
        Assert.Equal([.. Enumerable.Repeat(Refused, 5), SignedUp], codes.Order());
    }

    [Fact]
    public async Task A_wrong_password_or_a_social_id_opens_no_session()
    {
        var (owner, thief) = (await server.SignUp(), Stranger);
        var guess = Player.Form(owner.Name);
        guess.password = "wrong guess";

        Assert.Equal(Refused, await thief.Code(url_login, guess));
        Assert.Equal(Refused, await thief.Code(url_login, Player.Form("no\0body")));
        Assert.Equal(Refused, await thief.Code(url_socialid_check, new SocialIdCheck { social_id = "-1" }));
        // Knowing the owner's id is not enough. The same request from the owner, whose cookies
        // hold a session, is accepted on the next line.
        Assert.Equal(Refused, await thief.Code(url_user_authentication, new FetchEvents { user_id = owner.Id }));
        Assert.Equal(SessionHolds, await owner.Code(url_user_authentication, new FetchEvents { user_id = owner.Id }));
    }

    [Fact]
    public async Task Who_has_guessed_ten_times_gets_no_further_even_with_the_right_password()
    {
        var owner = await server.SignUp();
        await GuessTenTimes(Stranger, owner.Name);
        // This is a new Stranger, not the one who guessed, so the count goes with the name and not
        // with the guesser alone.
        Assert.Equal(TryLater, await Stranger.Code(url_login, Player.Form(owner.Name)));
        // The limit is on logging in; the session that the sign-up opened goes on.
        Assert.Equal(SessionHolds, await owner.Code(url_user_authentication, new UserOnly { user_id = owner.Id }));
    }

    [Fact]
    public async Task Strangers_who_guess_keep_nobody_out_who_has_logged_in_from_his_machine_before()
    {
        var (owner, sister) = (await server.SignUp(), await server.SignUp());
        await owner.Code(url_login, Player.Form(sister.Name)); // on the same machine
        // Ends the session but must leave the machine known, or the log-ins below would meet the
        // strangers' limit.
        await owner.Code(url_log_out, new UserOnly());
        foreach (string name in new[] { owner.Name, sister.Name })
            await GuessTenTimes(Stranger, name);

        Assert.Equal(LoggedIn, await owner.Code(url_login, Player.Form(owner.Name)));
        Assert.Equal(LoggedIn, await owner.Code(url_login, Player.Form(sister.Name)));
        // A second server on the same options: what the owner's cookies say about his machine must
        // be understood there too.
        await using var node = await GameServer.StartAsync(server.Options);
        owner.Server = node.Addresses[0];
        await GuessTenTimes(new Player(owner.Server), owner.Name);
        Assert.Equal(LoggedIn, await owner.Code(url_login, Player.Form(owner.Name)));
    }

    [Fact]
    public async Task A_known_machine_is_known_for_its_own_accounts_only_and_has_ten_guesses_too()
    {
        // The thief's machine is known as well, but for his own account; the forger has only a
        // made-up cookie value. Both must count as strangers to the owner's name.
        var (owner, thief, forger) = (await server.SignUp(), await server.SignUp(), Stranger);
        await GuessTenTimes(thief, owner.Name);
        forger.Http.DefaultRequestHeaders.Add("Cookie", $"{DeviceCookie.Name}=known");
        Assert.Equal(TryLater, await thief.Code(url_login, Player.Form(owner.Name)));
        Assert.Equal(TryLater, await forger.Code(url_login, Player.Form(owner.Name)));

        // The strangers' ten are already used up, yet each of these is still answered with
        // Refused: a known machine has a count of its own.
        await GuessTenTimes(owner, owner.Name);
        Assert.Equal(TryLater, await owner.Code(url_login, Player.Form(owner.Name)));
    }

    /// <summary>
    /// Checks every answer, so it also proves that the limit does not set in before the tenth guess
    /// is over.
    /// </summary>
    static async Task GuessTenTimes(Player guesser, string name)
    {
        var guess = Player.Form(name);
        guess.password = "wrong guess";
        for (int i = 0; i < 10; i++)
            Assert.Equal(Refused, await guesser.Code(url_login, guess));
    }

    [Fact]
    public async Task A_copied_session_ends_with_the_owners_log_out()
    {
        var (owner, thief) = (await server.SignUp(), Stranger);
        thief.Http.DefaultRequestHeaders.Add("Cookie", owner.Session);
        var asked = new UserOnly { user_id = owner.Id };
        Assert.Equal(SessionHolds, await thief.Code(url_user_authentication, asked));

        await owner.Code(url_log_out, asked);

        // The thief still sends the same cookie as before, so the log-out must end the session on
        // the server and not just clear the owner's cookie.
        Assert.Equal(HttpStatusCode.Unauthorized, (await thief.Send(url_user_authentication, asked.ToJson())).Status);
    }

    [Fact]
    public async Task No_path_serves_one_user_in_the_name_of_another()
    {
        var (owner, other) = (await server.SignUp(), await server.SignUp());
        // Takes the paths from the fields of Endpoints, so a new path is tested without a change
        // here. One that needs no session must be added to the exceptions below. The cast and the
        // null expect each public field to be a static string.
        var paths = typeof(Endpoints).GetFields().Select(field => (string)field.GetValue(null)!);
        foreach (string path in paths.Except([url_sign_up, url_login, url_socialid_check, Health]))
        foreach (var thief in new[] { other, Stranger })
            Assert.Equal(HttpStatusCode.Unauthorized, (await thief.Send(path, $$"""{"user_id":"{{owner.Id}}"}""")).Status);
    }

    [Fact]
    public async Task Rubbish_a_flood_of_bytes_and_a_wrong_credential_get_their_codes()
    {
        var player = Stranger;
        Assert.Contains($"\"{BadJson}\"", (await player.Send(url_login, "{\"username\":")).Text);
        Assert.Contains($"\"{BadJson}\"", (await player.Send(url_login, "{\"username\":\"\\ud800\"}")).Text);
        // Well-formed but far too long, so it is refused as a form and not as bad JSON.
        Assert.Equal(Refused, await player.Code(url_login, Player.Form(new string('x', 20_000))));
        // Replaces the credential that Player sends by default, so the answer no longer depends on
        // the form.
        player.Http.DefaultRequestHeaders.Authorization = new("Basic", "eDp5");
        Assert.Equal(WrongCredential, await player.Code(url_login, Player.Form("anybody")));
    }

    [Fact]
    public async Task The_keys_of_the_sessions_are_encrypted_with_the_operators_certificate()
    {
        string folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;
        string pem = Path.Combine(folder, "keys.pem");
        // Makes a self-signed certificate and puts it in one PEM file with its private key, which
        // the second server needs to decrypt what the first one stored.
        using (var key = RSA.Create())
        using (
            var own = new CertificateRequest("CN=keys", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1).CreateSelfSigned(
                DateTimeOffset.UtcNow,
                DateTimeOffset.UtcNow.AddDays(1)
            )
        )
            await File.WriteAllTextAsync(pem, own.ExportCertificatePem() + "\n" + key.ExportPkcs8PrivateKeyPem());
        // A new database holds no keys of other servers, so SingleAsync below finds exactly one
        // row.
        var options = server.Options with { DataPath = folder, ConnectionString = await RunningServer.NewDatabase(), KeyCertificate = pem };

        Player player;
        // The first server is gone before the second starts. The player's session then holds only
        // if the second can read the stored key.
        await using (var first = await GameServer.StartAsync(options))
            player = await new Player(first.Addresses[0]).SignUp("keyholder");
        await using var second = await GameServer.StartAsync(options);
        player.Server = second.Addresses[0];
        await player.Push(runs: 1);

        using var scope = second.Services.CreateScope();
        var stored = await scope.ServiceProvider.GetRequiredService<GameDatabase>().DataProtectionKeys.SingleAsync();
        // Data Protection writes an element of this name when it stores a key unencrypted.
        Assert.DoesNotContain("masterKey", stored.Xml);
    }

    [Fact]
    public async Task A_session_holds_on_another_node_and_guesses_there_are_limited()
    {
        var player = await server.SignUp();
        await using var node = await GameServer.StartAsync(server.Options with { LogInsPerMinute = 2 });
        player.Server = node.Addresses[0];

        await player.Push(runs: 1);
        // With a limit of 2 the first two tries are refused for the unknown name and the third for
        // the limit.
        foreach (string code in new[] { Refused, Refused, TryLater })
            Assert.Equal(code, await player.Code(url_login, Player.Form("nobody")));
    }
}
