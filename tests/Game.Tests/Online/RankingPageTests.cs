using Zorvanta.Game.Foundation;
using Zorvanta.Game.Online;
using Zorvanta.Game.Tests.FrontEnd;

namespace Zorvanta.Game.Tests.Online;

public sealed class RankingPageTests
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
}
