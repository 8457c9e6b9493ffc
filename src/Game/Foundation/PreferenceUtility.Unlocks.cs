namespace Zorvanta.Game.Foundation;

/// <summary>Unlocked stadiums and tournaments: ids in a fixed number of slots, with an empty text in free ones.</summary>
static partial class PreferenceUtility
{
    /// <summary>Opens only the first stadium, as on a fresh installation.</summary>
    public static void OpenFirstStadium()
    {
        StoreSlots(GameData.PREFS_STADIUMS_UNLOCKSTATUS, GameData.intl_stadiumsdata.Count, [GameData.intl_stadiumsdata.Keys.First()]);
        Store.Switch(GameData.PREFS_FRESH_INSTALL, true);
    }

    /// <summary>Locks all stadiums that aren't free. The start-up then opens the first one again.</summary>
    public static void ResetAllStadiums() =>
        StoreSlots(
            GameData.PREFS_STADIUMS_UNLOCKSTATUS,
            GameData.intl_stadiumsdata.Count,
            GameData.intl_stadiumsdata.ContainsKey(GameData.FREE_STADIUM_ID) ? [GameData.FREE_STADIUM_ID] : []
        );

    public static void ResetAllTournaments() =>
        StoreSlots(GameData.PREFS_TOURNAMENTS_UNLOCKSTATUS, GameData.ZVT_TOURNAMENT_FORMAT_IDS.Length, []);

    public static void UnlockAllStadiums() => Store.SetList(GameData.PREFS_STADIUMS_UNLOCKSTATUS, [.. GameData.intl_stadiumsdata.Keys]);

    /// <summary>The free stadium replaces the first id.</summary>
    public static void SetUnlockStadiumsToLocalPrefs() =>
        StoreSlots(
            GameData.PREFS_STADIUMS_UNLOCKSTATUS,
            GameData.intl_stadiumsdata.Count,
            [GameData.FREE_STADIUM_ID, .. FromServer(GameData.S_UNLOCKED_STADIUM_IDS).Skip(1)]
        );

    public static void SetUnlockedTournamentsToLocalPrefs() =>
        StoreSlots(
            GameData.PREFS_TOURNAMENTS_UNLOCKSTATUS,
            GameData.ZVT_TOURNAMENT_FORMAT_IDS.Length,
            FromServer(GameData.S_UNLOCKED_FORMAT_IDS)
        );

    public static string GetUnlockedStadiumIdsInServerFormat() => ToServer(GameData.PREFS_STADIUMS_UNLOCKSTATUS);

    public static string GetUnlockedTournamentIdsInServerFormat() => ToServer(GameData.PREFS_TOURNAMENTS_UNLOCKSTATUS);

    public static void StoreUnlockedStadium(string id) =>
        StoreUnlock(GameData.PREFS_STADIUMS_UNLOCKSTATUS, GameData.S_UNLOCKED_STADIUM_IDS, id);

    public static void StoreUnlockedTournament(string id) =>
        StoreUnlock(GameData.PREFS_TOURNAMENTS_UNLOCKSTATUS, GameData.S_UNLOCKED_FORMAT_IDS, id);

    /// <summary>The id takes the first free slot, or a new one, so that what was paid for is never lost.</summary>
    static void StoreUnlock(string key, string serverKey, string id)
    {
        string[] slots = Store.GetList(key);
        int free = Array.IndexOf(slots, "");
        Store.SetList(key, free < 0 ? [.. slots, id] : [.. slots[..free], id, .. slots[(free + 1)..]]);
        Store.Set(serverKey, ToServer(key));
    }

    static void StoreSlots(string key, int count, IEnumerable<string> ids) =>
        Store.SetList(key, [.. ids.Concat(Enumerable.Repeat("", count)).Take(count)]);

    /// <summary>What follows the last ";" is no id.</summary>
    static IEnumerable<string> FromServer(string key) => Store.Get(key, "").Split(';').SkipLast(1);

    static string ToServer(string key) => string.Concat(Store.GetList(key).Where(id => id != "").Select(id => id + ";"));
}
