using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation;

/// <summary>
/// Changes to the player's preferences that several parts of the game make: coins, experience, unlocks, and starting anew.
/// </summary>
static partial class PreferenceUtility
{
    // The next player uses the same screen and the same loudspeakers, so these stay.
    static readonly string[] ofMachine =
    [
        SFXManager.VolumeKey,
        BGMManager.VolumeKey,
        SoundManager.CrowdVolumeKey,
        GameData.PREFS_COMM_VOL,
        GameData.PREFS_COMMENTARY_LANG,
        GameData.PREFS_COMMENTARY_POPUP_SHOWN,
        GameData.PREFS_BATSMAN_CAM_ID,
        GameData.PREFS_BOWLER_CAM_ID,
        GameData.PREFS_GRAPHICS_LEVEL,
        GameData.FIRSTTIME_GRAPHICS_SETUP,
    ];

    static PreferenceStore Store => Host.Current.Preferences;

    public static int GetCurrentCoins() => Store.Get(GameData.S_PREFS_TOTAL_COINS, 0);

    public static void AddCoins(int coins) => Store.Set(GameData.S_PREFS_TOTAL_COINS, GetCurrentCoins() + coins);

    /// <summary>Takes the price alone. Put the goods into the same <see cref="Transaction"/>.</summary>
    public static void DeductCoins(int coins) => AddCoins(-coins);

    public static int GetCurXPLevel() => Store.Get(GameData.PREFS_XP_LEVEL, 0);

    public static int LevelOf(int xps) => xps / GameData.LEVEL_UP_POINTS;

    public static void SetCurrentXPLevel() => Store.Set(GameData.PREFS_XP_LEVEL, LevelOf(Store.Get(GameData.S_PREFS_TOTAL_XPS, 0)));

    public static void AddXPs(int xps)
    {
        Store.Set(GameData.S_PREFS_TOTAL_XPS, Store.Get(GameData.S_PREFS_TOTAL_XPS, 0) + xps);
        SetCurrentXPLevel();
    }

    public static void DeductXPs(int xps) => AddXPs(-xps);

    public static void IncrementRewardVideoCount() => Increment(GameData.S_REWARDED_ADS_WATCHED);

    public static void IncrementInterstiialAdCount() => Increment(GameData.S_INTERSTITIAL_ADS_SHOWN);

    /// <summary>The game's page in the store of this platform, if it has one.</summary>
    public static string StoreAddress =>
        Host.Current.Device.Platform switch
        {
            PlatformKind.Android => GameData.URL_PLAYSTORE,
            PlatformKind.IPhone => GameData.URL_APPSTORE,
            _ => Host.Current.Settings.Text("downloadAddress"),
        };

    public static void OpenStore()
    {
        if (StoreAddress != "")
            Host.Current.Device.OpenAddress(StoreAddress);
    }

    /// <summary>Makes the device forget the player, but not what was set to suit the machine.</summary>
    public static void ResetAllPrefs() =>
        Store.SaveTogether(static () =>
        {
            Store.DeleteAll(except: ofMachine);
            ClearAllXMLStates();
            Store.Switch(GameData.PREFS_FIRST_INIT, true);
            Energy.Refill(Store);
            Store.Switch(GameData.PREFS_EULA_FIRST_TIME, true);
            ResetAllStadiums();
            ResetAllTournaments();
        });

    /// <summary>Deletes the saved match, the career and all tournaments, and begins the beach record anew.</summary>
    public static void ClearAllXMLStates() =>
        Store.SaveTogether(static () =>
        {
            foreach (string file in new[] { StateFiles.Match, StateFiles.Career, StateFiles.Beach })
                Host.Current.Data.Delete(file);
            foreach (var tournament in Competition.All)
            {
                Host.Current.Data.Delete(tournament.File);
                tournament.ResetKeys(Store);
            }
            Competition.NoteSeriesScore(Store, nextMatch: 0, wins: 0, losses: 0);
            EnsureBeachRecord();
        });

    /// <summary>Creates the beach record if there is none. Without it, the first coins that a player earns there would be lost.</summary>
    public static void EnsureBeachRecord()
    {
        var record = new PrefsStateSaver();
        if (record.LoadMatchState() == null)
            record.SaveMyPrefs(new() { deviceId = Host.Current.Device.Identifier });
    }

    static void Increment(string key) => Store.Set(key, Store.Get(key, 0) + 1);
}
