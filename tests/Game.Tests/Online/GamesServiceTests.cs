/*
 * Checks two services for achievements and leaderboards: the local one, which keeps its own
 * record, and the script that reports to the device's service. The first is read through the words
 * on the menus, the second through what the silent service noted down.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.GamesService;
using Zorvanta.Game.Tests.FrontEnd;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;

namespace Zorvanta.Game.Tests.Online;

public sealed class GamesServiceTests
{
    [Fact]
    public void The_games_service_keeps_what_was_achieved_over_a_reset_and_a_restart()
    {
        var menus = new Menus().Open(SceneNames.Home);
        var service = new LocalGamesService();
        menus[GameData.S_MATCHES_PLAYED] = 3;
        service.Unlock("hundred");
        service.ReportScore("high_score", 212);
        // The lower score comes last, so the 212 found below shows that the best is kept.
        service.ReportScore("high_score", 50);
        service.ShowAchievements();
        Assert.Contains("2 of 12 won", menus.Wait().Words);

        PreferenceUtility.ResetAllPrefs();
        // Made from the earlier menus, this stands for a restart after the reset.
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
        // Lets the sign-in succeed, but the first request for the leaderboards only signs in. The
        // second one opens them.
        service.LetsIn = true;

        script.UnlockAcheivement("debut");
        script.showLeaderboardUI();
        Assert.Empty(service.Reports.Concat(service.OpenedScreens));
        script.showLeaderboardUI();
        Assert.Equal(["leaderboards"], service.OpenedScreens);
    }
}
