using Zorvanta.Game.Career;
using Zorvanta.Game.Career.Sync;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Login;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tests.FrontEnd;
using Zorvanta.Platform;
using Zorvanta.Protocol;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Tests.Online;

public sealed class LoginTests
{
    readonly string name = TestServer.NewName();
    Menus menus = new Menus().Start();

    ClientManager Client => menus.Host.Scenes.Require<ClientManager>();
    bool IsWaiting => menus.Host.Scenes.Find<WaitingPanel>() != null;

    [Fact]
    public void Who_signs_up_is_logged_in_at_the_next_start_and_loses_nothing_by_logging_out()
    {
        menus.SignUp(name).SettleAtHome();
        Assert.Equal((2000, FREE_TOKENS), (menus[S_PREFS_TOTAL_COINS], new MyXMLPrefs().GetPrefsTokens()));
        Assert.Contains("match_window", menus.Host.Preferences.Get(PREFS_AD_DATA, ""));

        Restart().SettleAtHome();
        Assert.Contains(name, menus.Words);
        Assert.All(Directory.GetFiles(menus.Host.Data.Path), file => Assert.DoesNotContain(TestServer.Password, File.ReadAllText(file)));

        menus.Play(xps: 800, runs: 123, "5");
        menus[S_ODI_HIGH_SCORE] = 77;
        new MyXMLPrefs().SavePrefsTokens(7);
        menus.Press("LOG OUT", "LOG OUT");
        Assert.Equal((SceneNames.Login, 0, -1), (menus.Scene, menus[S_TOTAL_RUNS], new MyXMLPrefs().GetPrefsTokens()));
        Assert.Equal(SceneNames.Login, Restart().Scene);

        menus.LogIn(name).SettleAtHome();
        Assert.Equal((123, 77, 2), (menus[S_TOTAL_RUNS], menus[S_ODI_HIGH_SCORE], menus[PREFS_XP_LEVEL]));
        Assert.Equal((7, "5;"), (new MyXMLPrefs().GetPrefsTokens(), PreferenceUtility.GetUnlockedTournamentIdsInServerFormat()));
    }

    [Fact]
    public void Strangers_who_guess_a_password_keep_nobody_out_at_his_next_start()
    {
        menus.SignUp(name).SettleAtHome();
        TestServer.GuessPassword(menus.Host, name);

        Restart().SettleAtHome();
        Assert.Contains(name, menus.Words);
        menus.Press("LOG OUT", "LOG OUT").LogIn(name).SettleAtHome();
    }

    [Theory]
    [InlineData("", "ann@example.com", "FULL NAME")]
    [InlineData("Ann", "ann", "E-MAIL")]
    [InlineData("Ann", "ann@example.com", "USER NAME")] // it is taken
    public void After_a_refused_form_the_cursor_stands_in_the_field_at_fault(string fullName, string email, string field)
    {
        string taken = TestServer.SignUp(new Menus().Host);
        menus.Press("SIGN UP").Type("FULL NAME", fullName).Type("USER NAME", taken).Type("E-MAIL", email).Submit(TestServer.Password);
        menus.Press("OK");
        Assert.Equal(field, menus.Host.Ui.Focus);
    }

    [Theory]
    [InlineData(100, 5000)]
    [InlineData(300, 12)]
    [InlineData(900, 12)]
    public void A_guest_who_logs_in_keeps_the_record_with_more_xp_and_the_unlocks_of_both(int guestXps, int runs)
    {
        menus.SignUp(name).SettleAtHome().Play(xps: 300, runs: 5000, "3", "5");
        menus.Press("LOG OUT", "LOG OUT", "PLAY AS GUEST").SettleAtHome().Play(guestXps, runs: 12, "5", "8");
        menus[S_PREFS_TOTAL_COINS] = 50;

        menus.Press("LOG IN", "LOG IN").LogIn(name).SettleAtHome();

        Assert.Equal(runs, menus[S_TOTAL_RUNS]);
        var elsewhere = new Menus().Start().LogIn(name);
        Assert.Equal((runs, Math.Max(300, guestXps)), (elsewhere[S_TOTAL_RUNS], elsewhere[S_PREFS_TOTAL_XPS]));
        Assert.Equal("5;8;3;", PreferenceUtility.GetUnlockedTournamentIdsInServerFormat());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_guest_who_wants_an_account_is_warned_only_of_a_real_loss_and_before_he_fills_in_the_form(int matches, bool isAsked)
    {
        menus.Press("PLAY AS GUEST").SettleAtHome();
        menus[S_MATCHES_PLAYED] = matches;
        menus.Press("MY CAREER", "SIGN UP");
        Assert.Equal(isAsked, menus.CanPress("GO ON"));
        if (isAsked)
            menus.Press("GO ON");
        menus.SignUp(name);
        Assert.False(Account.IsGuest);
    }

    [Fact]
    public void A_lost_match_that_paid_nothing_is_still_there_after_the_next_log_in()
    {
        menus.SignUp(name).SettleAtHome();
        menus[S_MATCHES_PLAYED] = 1;
        menus[S_TOTAL_RUNS] = 9;
        Restart().SettleAtHome();
        Assert.Equal((1, 9), (menus[S_MATCHES_PLAYED], menus[S_TOTAL_RUNS]));
    }

    [Fact]
    public void One_account_is_never_poured_into_another_and_a_wrong_password_clears_nothing()
    {
        string other = TestServer.SignUp(new Host(new()));
        Restart().SignUp(name).Play(xps: 900, runs: 400);
        Account.KeepPassword(""); // as on a machine without a store for it
        Assert.Equal((SceneNames.Login, false), (Restart().Scene, IsWaiting));

        menus.LogIn(other, "wrong guess").Press("GO ON");
        Assert.True(menus.Wait(25).Shows("the password is wrong"));
        Assert.Equal(400, menus.Press("OK")[S_TOTAL_RUNS]);
        Assert.DoesNotContain(menus.Host.Ui.Words, static words => words.StartsWith('•'));

        Restart().LogIn(other).Press("GO ON").SettleAtHome();
        Assert.Equal((other, 0), (Account.UserName, menus[S_TOTAL_RUNS]));
    }

    [Fact]
    public void A_refused_automatic_log_in_says_why_and_gives_the_form_back()
    {
        menus.SignUp(name);
        Account.KeepPassword("an old password");
        Restart().Press("OK");
        Assert.Equal((SceneNames.Login, false), (menus.Scene, IsWaiting));
        menus.Submit(TestServer.Password).SettleAtHome();
    }

    [Fact]
    public void Without_a_server_a_returning_player_goes_home_and_cant_log_out()
    {
        menus.SignUp(name).Play(xps: 10, runs: 40);
        Restart(connect: TestServer.GoOffline).SettleAtHome().Press("LOG OUT", "LOG OUT");
        Assert.True(menus.Shows("Check your internet connection"));

        TestServer.Join(menus.Host);
        menus.Press("OK", "LOG OUT", "LOG OUT");
        Assert.Equal((SceneNames.Home, false, 40), (menus.Scene, IsWaiting, menus[S_TOTAL_RUNS]));
        menus.Press("LOG IN").SettleAtHome().Press("LOG OUT", "LOG OUT");
        Assert.Equal(SceneNames.Login, menus.Scene);
    }

    [Fact]
    public void A_career_match_that_the_server_has_missed_reaches_it_before_the_log_out_clears_it_here()
    {
        menus.SignUp(name).SettleAtHome();
        var career = CareerPacking.Pack(new MyCareerState());
        Client.PostMyCareerCreateUserData(career.ToJson(), Endpoints.url_mycareer_create_player, static (_, _) => { });
        menus.Wait();
        career.runs_scored = "88";
        UnsentCareer.Keep(menus.Host.Preferences, career);
        menus.Press("LOG OUT", "LOG OUT").LogIn(name).SettleAtHome();

        ResponseMyCareer? stored = null;
        var request = new FetchMyCareer { user_id = Account.UserId };
        Client.PostMyCareerData(request.ToJson(), Endpoints.url_mycareer_get_player, (answer, _) => stored = answer);
        menus.Wait();
        Assert.Equal("88", Assert.Single(stored!.result.my_career).runs_scored);
    }

    [Fact]
    public void A_log_out_that_the_server_refuses_clears_nothing()
    {
        menus.SignUp(name).SettleAtHome().Play(xps: 10, runs: 40);
        using var server = new BadServer(BadServer.Answer("""{"response_code":"10004"}"""));
        TestServer.Join(menus.Host, server.Address);
        menus.Press("LOG OUT", "LOG OUT", "OK");
        Assert.Equal((SceneNames.Home, false, 40), (menus.Scene, IsWaiting, menus[S_TOTAL_RUNS]));
    }

    [Fact]
    public void Every_wait_for_a_server_that_hangs_has_its_own_twenty_seconds()
    {
        TestServer.Join(menus.Host, new TaskCompletionSource<Uri?>().Task).WaitsForAnswers = false;
        for (int attempt = 0; attempt < 2; attempt++)
        {
            menus.Press("submit").Wait(17);
            Assert.True(IsWaiting);
            Assert.Contains("PLEASE TRY TO LOGIN AGAIN...", menus.Wait(4).Words);
            Assert.False(IsWaiting);
            menus.Press("OK");
        }
    }

    [Fact]
    public void An_unknown_social_id_opens_a_form_that_checks_name_and_address()
    {
        using var server = new BadServer(BadServer.Answer("""{"response_code":"10022"}"""));
        TestServer.Join(menus.Host, server.Address);
        var login = menus.Host.Scenes.Require<MyLoginManager>();
        login.OnPlayerConnected();
        Assert.Contains("Username should be greater than 5 characters!", menus.Wait().Press("SIGN UP").Words);

        login.OnSocialSignupClicked("sixsix", "a@example.com", "A@example.com");
        Assert.Contains("e-Mail Ids doesn't match! Please check it...", menus.Wait().Words);
    }

    [Theory]
    [InlineData(-1, "0", "0", 20)]
    [InlineData(-1, "0", "1", 0)]
    [InlineData(5, "12", "0", 5)]
    [InlineData(0, "12", "1", 12)]
    public void The_wallet_keeps_its_tokens_or_takes_the_servers(int onDevice, string onServer, string used, int expected)
    {
        var wallet = new MyXMLPrefs();
        if (onDevice >= 0)
            wallet.SavePrefsTokens(onDevice);
        var record = new UserSettings
        {
            current_gems = onServer,
            is_plc_unlocked = used,
            last_unlocked_user_challenge_id = "0",
        };

        Assert.False(StatisticsMerge.Run(record, menus.Host.Preferences));

        Assert.Equal((expected, Wire.Number(used)), (wallet.GetPrefsTokens(), wallet.IsPrefsTokensUsed()));
        Assert.Equal("1", menus.Host.Preferences.Get(S_LAST_UNLOCKED_USER_CHALLENGE_ID, ""));
    }

    Menus Restart(Action<Host>? connect = null) => menus = new Menus(before: menus).Start(connect: connect);
}
