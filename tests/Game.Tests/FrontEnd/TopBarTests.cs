/*
 * Opens the home scene with stored values and a clock set by hand, and reads the top bar's words
 * for energy, level, XP and coins.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;

namespace Zorvanta.Game.Tests.FrontEnd;

public sealed class TopBarTests
{
    static readonly DateTime noon = new(2030, 1, 1, 12, 0, 0);

    readonly Menus menus = new();

    /// <summary>
    /// Energy is back after 1800 seconds: 100 spent leave 1700, or 28:20. Halves round to the even
    /// second, so 59.5 left shows 01:00 and 0.5 left shows 00:00.
    /// </summary>
    [Theory]
    [InlineData(100, "28:20")]
    [InlineData(1740.5, "01:00")]
    [InlineData(1799.5, "00:00")]
    public void Spent_energy_counts_down_and_comes_back_all_at_once(double secondsAgo, string countdown)
    {
        menus[GameData.PREFS_TOTAL_ENERGY] = 3;
        menus.Host.Time.Calendar = () => noon;
        // The clock must stand at noon before the stamp, since the countdown runs from the stored
        // time.
        StoredTime.Stamp(GameData.PREFS_LAST_SAVED_ENERGY_TIME);
        menus.Host.Time.Calendar = () => noon.AddSeconds(secondsAgo);
        Assert.Contains(countdown, menus.Open(SceneNames.Home).Words);

        menus.Host.Time.Calendar = () => noon.AddSeconds(1800);
        Assert.DoesNotContain(countdown, menus.Wait().Words);
        Assert.Equal(5, menus[GameData.PREFS_TOTAL_ENERGY]);
    }

    [Fact]
    public void Nobody_waits_for_ever_or_owes_a_token_for_want_of_a_file()
    {
        // Energy is short but no time was stamped, so it is filled up at once.
        menus[GameData.PREFS_TOTAL_ENERGY] = 2;
        Assert.DoesNotContain("-1", menus.Open(SceneNames.Home).Words);
        Assert.Equal(5, menus[GameData.PREFS_TOTAL_ENERGY]);
    }

    [Fact]
    public void The_bar_shows_the_level_and_follows_a_reward()
    {
        menus[GameData.S_PREFS_TOTAL_XPS] = 875;
        menus.Open(SceneNames.Home);
        MyPluginManager.instance!.RewardVideoSucess("RewardCoins");
        Assert.Superset(new HashSet<string> { "Level 2", "875/1050 XP", "500" }, menus.Wait().Words.ToHashSet());
    }
}
