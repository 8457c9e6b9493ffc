/*
 * Tests how unlocks, experience, coins and energy are kept in the preferences, and what a full
 * reset leaves behind. The static helpers reach the preferences of the host built for the test
 * without being handed it, so a test can write through one side and read through the other. Energy
 * depends on the clock, which the tests replace before they stamp or refill.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Foundation;

public sealed class PreferenceTests
{
    readonly Host host = new(new());

    /// <summary>
    /// An id counts only when a semicolon closes it, so "11;3" keeps just 11. Of twelve ids the
    /// first ten stay, because there are ten slots.
    /// </summary>
    [Theory]
    [InlineData("11;3;", "11;3;")]
    [InlineData("11;3", "11;")]
    [InlineData("", "")]
    [InlineData("1;2;3;4;5;6;7;8;9;10;11;12;", "1;2;3;4;5;6;7;8;9;10;")]
    public void Tournaments_come_back_from_the_server_into_ten_slots(string sent, string kept)
    {
        host.Preferences.Set(GameData.S_UNLOCKED_FORMAT_IDS, sent);
        PreferenceUtility.SetUnlockedTournamentsToLocalPrefs();
        Assert.Equal(10, host.Preferences.GetList(GameData.PREFS_TOURNAMENTS_UNLOCKSTATUS).Length);
        Assert.Equal(kept, PreferenceUtility.GetUnlockedTournamentIdsInServerFormat());
    }

    [Fact]
    public void The_free_stadium_takes_the_first_slot_when_stadiums_come_back_from_the_server()
    {
        host.Preferences.SetList(GameData.PREFS_STADIUMS_UNLOCKSTATUS, ["4", "", "2"]);
        Assert.Equal("4;2;", PreferenceUtility.GetUnlockedStadiumIdsInServerFormat());
        host.Preferences.Set(GameData.S_UNLOCKED_STADIUM_IDS, "3;2;");
        PreferenceUtility.SetUnlockStadiumsToLocalPrefs();
        // Stadium 4 stands in the first slot although the server sent 3 there; 2 keeps the second
        // slot, and the third stays empty.
        Assert.Equal(["4", "2", ""], host.Preferences.GetList(GameData.PREFS_STADIUMS_UNLOCKSTATUS));
    }

    [Fact]
    public void Levels_follow_the_experience()
    {
        // The points add up to 349, 350 and 1049, which puts the first step exactly at 350. Taking
        // 700 away leaves 349 and so level 0 again.
        foreach (var (xps, level) in new[] { (349, 0), (1, 1), (699, 2) })
        {
            PreferenceUtility.AddXPs(xps);
            Assert.Equal(level, PreferenceUtility.GetCurXPLevel());
        }
        PreferenceUtility.DeductXPs(700);
        Assert.Equal(0, PreferenceUtility.GetCurXPLevel());
    }

    [Fact]
    public void A_full_reset_forgets_all_but_the_token_wallet_and_the_challenge()
    {
        string[] kept = [StateFiles.Tokens, StateFiles.Challenge];
        foreach (string file in (string[])[.. kept, StateFiles.Match, StateFiles.Career, .. Competition.All.Select(t => t.File)])
            host.Data.Write(file, [1]);
        // Without coins to lose, the zero expected after the reset would prove nothing.
        PreferenceUtility.AddCoins(70);

        PreferenceUtility.ResetAllPrefs();

        Assert.All(kept, file => Assert.True(host.Data.Exists(file)));
        Assert.False(host.Data.Exists(StateFiles.Match) || host.Data.Exists(StateFiles.Career));
        Assert.All(Competition.All, tournament => Assert.False(host.Data.Exists(tournament.File)));
        Assert.Equal(0, PreferenceUtility.GetCurrentCoins());
        // The default of -1 tells a stored 5 from a missing entry.
        Assert.Equal(5, host.Preferences.Get(GameData.PREFS_TOTAL_ENERGY, -1));
    }

    [Theory]
    [InlineData(1799, 2)]
    [InlineData(1800, 5)]
    public void Energy_comes_back_half_an_hour_after_the_last_spent_bar(int seconds, int energy)
    {
        var spent = new DateTime(2026, 3, 4, 23, 45, 0);
        // The clock stands still at the moment of spending, so the stamp is exact. From 23:45 the
        // half hour also runs past midnight.
        host.Time.Calendar = () => spent;
        host.Preferences.Set(GameData.PREFS_TOTAL_ENERGY, 2);
        StoredTime.Stamp(GameData.PREFS_LAST_SAVED_ENERGY_TIME);

        host.Time.Calendar = () => spent.AddSeconds(seconds);
        host.Scenes.Add("time").Add<EnergyRefill>();

        Assert.Equal(energy, host.Preferences.Get(GameData.PREFS_TOTAL_ENERGY, -1));
        // Despite its name, the method is expected to return the time gone by since the stamp:
        // 1799 after 1799 seconds.
        Assert.Equal(seconds, EnergyRefill.GetRemainingEnergyRefillTime().TotalSeconds);
    }

    /// <summary>
    /// A time in another layout and one far ahead of the clock both count as unknown, which gives
    /// full energy and no time gone by.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("04/03/2026 23:45")]
    [InlineData("2999-01-01T00:00:00.0000000")]
    public void Energy_is_full_when_the_last_spending_is_unknown(string stored)
    {
        host.Preferences.Set(GameData.PREFS_LAST_SAVED_ENERGY_TIME, stored);
        host.Scenes.Add("time").Add<EnergyRefill>();
        Assert.Equal(5, host.Preferences.Get(GameData.PREFS_TOTAL_ENERGY, -1));
        Assert.Equal(TimeSpan.Zero, EnergyRefill.GetRemainingEnergyRefillTime());
    }
}
