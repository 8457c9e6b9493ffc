using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Rules.Saving;

namespace Zorvanta.Game.Tests.Match;

public sealed class MatchResultTests
{
    [Fact]
    public void A_finished_match_is_counted_once_and_paid_once_however_often_the_game_is_closed_on_its_result()
    {
        var ground = new MatchGround();
        ground.PlayOut();
        for (int closed = 0; closed < 2; closed++)
        {
            ground = new MatchGround(data: ground.Host.Data.Path);
            ground.PlayOut();
        }
        using var last = ground;
        var store = ground.Host.Preferences;
        Assert.Equal(1, store.Get(GameData.S_MATCHES_PLAYED, 0));
        int runs = ground.Score.GetTeam("IND").totalRunsSecured;
        int coins = ground.Result.CoinsEarned;
        int xps = ground.Result.XpsEarned;
        Assert.Equal(runs, store.Get(GameData.S_TOTAL_RUNS, 0));
        Assert.Equal(0, store.Get(GameData.S_PREFS_TOTAL_COINS, 0));

        PreferenceUtility.EnsureBeachRecord();
        ground.Result.Home();
        ground.Result.Home();
        ground.Result.RootToModePage();
        Assert.Equal((coins, xps), (store.Get(GameData.S_PREFS_TOTAL_COINS, 0), store.Get(GameData.S_PREFS_TOTAL_XPS, 0)));
        Assert.Equal((coins, 1), (new PrefsStateSaver().GetPrefsTotalCoins(), new PrefsStateSaver().GetPrefsTotalMatches()));
        Assert.Null(new MatchStateSaver().GetFormat(new MatchStateSaver().LoadMatchState()));
    }

    [Theory]
    [InlineData(PlayerResult.Win, false, 2470)]
    [InlineData(PlayerResult.Win, true, 4940)]
    [InlineData(PlayerResult.Loose, false, 70)]
    public void Winning_and_boundaries_earn_coins(PlayerResult result, bool isConnected, int coins)
    {
        var totals = MatchTotals.None with { Fours = 10, Sixes = 5 };
        Assert.Equal(coins, Earnings.OfTeam(totals, result == PlayerResult.Win, difficulty: 2, totalOvers: 20, isConnected).Coins);
    }

    [Theory]
    [InlineData(GameData.PLC, true)]
    [InlineData(GameData.QUICK_MATCH, false)]
    public void The_final_of_a_tournament_counts_for_the_cups_that_were_won_and_is_over_with_its_match(int format, bool isTournament)
    {
        using var ground = new MatchGround(format: format, choose: chosen => chosen.Set(GameData.PREFS_IS_TOURNAMENT_FINALS, 1));
        ground.PlayOut();
        bool isWon = ground.Result.CurMatchResult == PlayerResult.Win;
        Assert.Equal(isWon && isTournament ? 1 : 0, ground.Host.Preferences.Get(GameData.S_TOURNAMENTS_WON, 0));
        ground.Result.RootToModePage();
        Assert.Equal(isTournament ? 0 : 1, ground.Host.Preferences.Get(GameData.PREFS_IS_TOURNAMENT_FINALS, 0));
    }

    [Fact]
    public void A_players_name_never_leads_a_picture_out_of_its_folder()
    {
        using var ground = new MatchGround(format: GameData.MY_CAREER_MATCH, choose: chosen =>
            chosen.Set(GameData.S_CUR_USERNAME, "../../Ann B")
        );
        string path = ground.Match.Engine.Photos.getPath(Photos.PHOTO_MODE_NEWS);
        Assert.Equal(ground.Host.Data.Path, Path.GetDirectoryName(path));
        Assert.StartsWith("______ann_b_myc_news_STREET_P", Path.GetFileName(path));
    }
}
