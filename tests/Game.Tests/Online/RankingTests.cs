using Zorvanta.Game.Foundation;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.GamesService;
using Zorvanta.Game.Tests.FrontEnd;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;

namespace Zorvanta.Game.Tests.Online;

public sealed class RankingTests
{
    [Fact]
    public void The_ranking_steps_round_its_statistics_and_recovers_from_a_lost_server()
    {
        var menus = new Menus().Start(SceneNames.Home, static host => TestServer.SignUp(host)).SettleAtHome();
        menus[GameData.S_MATCHES_PLAYED] = 20;
        menus[GameData.S_WICKETS_TAKEN] = 199;
        menus.Host.Scenes.Require<UserManagerHome>().PushCurUserDataToServer(clearAllData: false, goToLogin: false);

        Assert.Contains("-", menus.Press("RANKINGS").Words); // without experience he has no rank
        menus.Press("statistic less");
        Assert.Contains("wickets_taken", menus.Words);
        Assert.Equal(
            ["1", $"{Account.UserName} (YOU)", "199", "1", Account.UserName, "199"],
            menus.Words.SkipWhile(word => word != "1").Take(6)
        );

        TestServer.GoOffline(menus.Host);
        Assert.DoesNotContain("199", menus.Press("statistic more").Words);
        TestServer.Join(menus.Host);
        Assert.Contains($"{Account.UserName} (YOU)", menus.Press("TRY AGAIN").Words);
        Assert.Contains("current_xps", menus.Words);
    }

    [Fact]
    public void The_games_service_keeps_what_was_achieved_over_a_reset_and_a_restart()
    {
        var menus = new Menus().Open(SceneNames.Home);
        var service = new LocalGamesService();
        menus[GameData.S_MATCHES_PLAYED] = 3;
        service.Unlock("hundred");
        service.ReportScore("high_score", 212);
        service.ReportScore("high_score", 50);
        service.ShowAchievements();
        Assert.Contains("2 of 12 won", menus.Wait().Words);

        PreferenceUtility.ResetAllPrefs();
        menus = new Menus(before: menus).Open(SceneNames.Home);
        new LocalGamesService().ShowLeaderboards();
        Assert.Contains("212", menus.Wait().Words);
    }

    [Fact]
    public void Signed_out_nothing_is_reported_and_the_leaderboards_sign_in_first()
    {
        var host = new Host(new());
        var service = (SilentGamesService)host.Device.Services.Games;
        var script = ClientManager.AddTo(host.Scenes).Object.Add<GooglePlayServicesScript>();
        service.LetsIn = true;

        script.UnlockAcheivement("debut");
        script.showLeaderboardUI();
        Assert.Empty(service.Reports.Concat(service.OpenedScreens));
        script.showLeaderboardUI();
        Assert.Equal(["leaderboards"], service.OpenedScreens);
    }

    [Theory]
    [InlineData(true, true, "INFO")]
    [InlineData(false, false, "NO INTERNET!")]
    public void The_internet_message_follows_the_network_and_stops_a_match(bool hasNetwork, bool isInMatch, string title)
    {
        var host = new Host(new() { Device = new SilentDevice { HasNetwork = hasNetwork } });
        host.Scenes.Add("indicator").Add<NetworkConnectionHandler>(indicator => indicator.IsInGameScene = isInMatch).ShowPopUp();
        host.Advance(0.5f);
        Assert.Contains(title, host.Ui.Words);
        Assert.Equal((isInMatch, hasNetwork), (host.Time.IsHeld, host.Ui.Words.Any(static text => text.Contains("DOUBLE COINS"))));

        host.Ui.Press("OK");
        host.Advance(0.2f);
        Assert.False(host.Time.IsHeld);
    }
}
