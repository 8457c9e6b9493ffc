using System.Globalization;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>Which tournaments are open to the player, and what opens the others: coins, a level, or a later version of the game.</summary>
sealed class TournamentUnlocks(PreferenceStore store)
{
    static readonly Dictionary<int, int> levels = new()
    {
        [GameData.COF] = GameData.COF_UNLOCK_LEVEL,
        [GameData.WORLD_CUP_20] = GameData.WORLD_CUP_20_UNLOCK_LEVEL,
    };

    /// <summary>The account's own mark for each tournament that coins can open.</summary>
    static readonly Dictionary<int, string> marks = new()
    {
        [GameData.PLC] = GameData.S_PREFS_PLC_UNLOCKED,
        [GameData.PPL] = GameData.S_PREFS_PPL_UNLOCKED,
        [GameData.BSL] = GameData.S_PREFS_BSL_UNLOCKED,
        [GameData.WORLD_CUP_50] = GameData.S_PREFS_WORLD_CUP_50_UNLOCKED,
    };

    public static bool IsComingSoon(int format) => format is GameData.CHAMPIONS_LEAGUE or GameData.KNOCKOUT_CUP;

    /// <summary>The level that opens a tournament; null where coins do.</summary>
    public static int? LevelOf(int format) => levels.TryGetValue(format, out int level) ? level : null;

    public static int CostOf(int format) => GameData.FORMATS_UNLOCK_COST[format - 1];

    public bool IsTournamentUnlocked(int format) =>
        !IsComingSoon(format)
        && (
            format is GameData.APL or GameData.ASIA_CUP
            || PreferenceUtility.GetCurXPLevel() >= LevelOf(format)
            || store.GetList(GameData.PREFS_TOURNAMENTS_UNLOCKSTATUS).Contains(Id(format))
        );

    public void Buy(int format) => Deal.Buy(CostOf(format), () =>
        {
            PreferenceUtility.StoreUnlockedTournament(Id(format));
            store.Set(marks[format], 1);
        });

    static string Id(int format) => format.ToString(CultureInfo.InvariantCulture);
}
