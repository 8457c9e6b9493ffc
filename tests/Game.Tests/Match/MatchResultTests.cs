/*
 * Brings matches on a MatchGround to their result and checks what that leaves in the preferences.
 * The match and its runs are counted once the result is reached, while coins and points are paid
 * when the player leaves it through Home or RootToModePage. Restarted goes on from what was
 * stored, which is how closing the game on the result is played here. Earnings and the picture
 * path are asked directly, without playing a match out.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Rules.Saving;

namespace Zorvanta.Game.Tests.Match;

public sealed class MatchResultTests
{
    // In coins: 10 for each of 120 balls, and 2 for each of 10 fours and 3 for each of 5 sixes.
    const int ForWinning = 10 * 120;
    const int ForBoundaries = 2 * 10 + 3 * 5;

    [Fact]
    public void A_finished_match_is_counted_once_and_paid_once_however_often_the_game_is_closed_on_its_result()
    {
        var first = new MatchGround();
        first.PlayOut();
        var second = first.Restarted();
        second.PlayOut();
        using var ground = second.Restarted();
        ground.PlayOut();
        var store = ground.Host.Preferences;
        // Three grounds have come to the same result by now, and the count must still be 1.
        Assert.Equal(1, store.Get(GameData.S_MATCHES_PLAYED, 0));
        int runs = ground.Score.GetTeam("IND").totalRunsSecured;
        int coins = ground.Result.CoinsEarned;
        int xps = ground.Result.XpsEarned;
        Assert.Equal(runs, store.Get(GameData.S_TOTAL_RUNS, 0));
        // Nothing is paid while the result is open.
        Assert.Equal(0, store.Get(GameData.S_PREFS_TOTAL_COINS, 0));

        // Leaving three times, in two ways, must pay once.
        ground.Result.Home();
        ground.Result.Home();
        ground.Result.RootToModePage();
        Assert.Equal((coins, xps), (store.Get(GameData.S_PREFS_TOTAL_COINS, 0), store.Get(GameData.S_PREFS_TOTAL_XPS, 0)));
        Assert.Equal((coins, 1), (new PrefsStateSaver().GetPrefsTotalCoins(), new PrefsStateSaver().GetPrefsTotalMatches()));
        Assert.False(HasSavedMatch());
    }

    [Theory]
    [InlineData(true, false, 2 * (ForWinning + ForBoundaries))]
    [InlineData(true, true, 2 * 2 * (ForWinning + ForBoundaries))]
    [InlineData(false, false, 2 * ForBoundaries)]
    public void Winning_and_boundaries_earn_coins_which_difficulty_multiplies_and_a_connection_doubles(
        bool isWon,
        bool isConnected,
        int coins
    )
    {
        // The boundaries make 10 * 2 + 5 * 3 = 35, and a win adds 1200. Difficulty 2 turns 1235
        // into 2470 and a connection turns that into 4940; a match not won gets 35 * 2 = 70.
        var totals = MatchTotals.None with { Fours = 10, Sixes = 5 };
        Assert.Equal(coins, Earnings.OfTeam(totals, isWon, difficulty: 2, totalOvers: 20, isConnected).Coins);
    }

    [Theory]
    [InlineData(GameData.PLC, true)]
    [InlineData(GameData.QUICK_MATCH, false)]
    public void Only_a_match_of_the_tournament_wins_its_cup_and_ends_its_final(int format, bool isTournament)
    {
        using var ground = new MatchGround(overs: 1, format: format, choose: chosen => chosen.Set(GameData.PREFS_IS_TOURNAMENT_FINALS, 1));
        // 36 runs in the only over, answered by six balls without a run, make a certain win.
        ground.Hit(6, 6, 6, 6, 6, 6);
        ground.Hit(0, 0, 0, 0, 0, 0);
        ground.PlayOut();
        Assert.Equal(PlayerResult.Win, ground.Result.CurMatchResult);
        Assert.Equal(isTournament ? 1 : 0, ground.Host.Preferences.Get(GameData.S_TOURNAMENTS_WON, 0));
        ground.Result.RootToModePage();
        // The flag was 1 before the match: a tournament match clears it on leaving, a quick match
        // must not touch it.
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
        // Each of the six characters of "../../" becomes an underscore, and so does the space.
        Assert.StartsWith("______ann_b_myc_news_STREET_P", Path.GetFileName(path));
    }

    static bool HasSavedMatch()
    {
        var saver = new MatchStateSaver();
        return saver.GetFormat(saver.LoadMatchState()) != null;
    }
}
