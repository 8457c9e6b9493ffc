using System.Globalization;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>Which tournaments are open to the player, and what opens the others: coins, a level, or an update of the game.</summary>
sealed class TournamentUnlocks(PreferenceStore store)
{
    public static bool IsComingSoon(int format) => Competition.ComingSoon.Any(one => one.Format == format);

    /// <summary>The level that opens a tournament, or null if coins do.</summary>
    public static int? LevelOf(int format) => Competition.Of(format)?.OpensAtLevel;

    public static int CostOf(int format) => GameData.FORMATS_UNLOCK_COST[format - 1];

    public bool IsTournamentUnlocked(int format) =>
        !IsComingSoon(format)
        && (
            Competition.Of(format) is { OpensAtLevel: null, BoughtKey: null }
            || PreferenceUtility.GetCurXPLevel() >= LevelOf(format)
            || store.GetList(GameData.PREFS_TOURNAMENTS_UNLOCKSTATUS).Contains(Id(format))
        );

    public void Buy(int format) => Transaction.Buy(CostOf(format), () =>
        {
            PreferenceUtility.StoreUnlockedTournament(Id(format));
            if (Competition.Of(format)?.BoughtKey is { } mark)
                store.Switch(mark, true);
        });

    static string Id(int format) => format.ToString(CultureInfo.InvariantCulture);
}
