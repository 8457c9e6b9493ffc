using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform.Storage;
using Zorvanta.Protocol;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Online;

/// <summary>Copies an account's totals between the device's preferences and the server's record.</summary>
static class AccountTotals
{
    // csharpier-ignore
    static readonly (string Field, string Key)[] counts =
    [
        (nameof(UserSettings.current_xps), S_PREFS_TOTAL_XPS),
        (nameof(UserSettings.current_coins), S_PREFS_TOTAL_COINS),
        (nameof(UserSettings.matches_played), S_MATCHES_PLAYED),
        (nameof(UserSettings.matches_won), S_MATCHES_WON),
        (nameof(UserSettings.matches_lost), S_MATCHES_LOST),
        (nameof(UserSettings.matches_tied), S_MATCHES_TIED),
        (nameof(UserSettings.tournaments_won), S_TOURNAMENTS_WON),
        (nameof(UserSettings.momawards_won), S_MOM_AWARDS),
        (nameof(UserSettings.mosawards_won), S_MOS_AWARDS),
        (nameof(UserSettings.fifties), S_FIFTIES),
        (nameof(UserSettings.centuries), S_HUNDREDS),
        (nameof(UserSettings.double_centuries), S_DOUBLE_HUNDREDS),
        (nameof(UserSettings.runs_scored), S_TOTAL_RUNS),
        (nameof(UserSettings.balls_faced), S_TOTAL_BALLS),
        (nameof(UserSettings.fours), S_FOURS),
        (nameof(UserSettings.sixes), S_SIXERS),
        (nameof(UserSettings.wickets_taken), S_WICKETS_TAKEN),
        (nameof(UserSettings.maiden_overs), S_MAIDEN_OVERS),
        (nameof(UserSettings.balls_bowled), S_BALLS_BOWLED),

        // These fields carry other things than their names say.
        (nameof(UserSettings.is_wc_unlocked), S_ODI_HIGH_SCORE),
        (nameof(UserSettings.is_wct20_unlocked), S_TEST_HIGH_SCORE),
        (nameof(UserSettings.is_asiacup_unlocked), S_REWARDED_ADS_WATCHED),
        (nameof(UserSettings.is_champiostrophy_unlocked), S_INTERSTITIAL_ADS_SHOWN),
    ];

    static readonly (string Key, string Default)[] careerStatus =
    [
        (S_MYCAREER_LASTUNLOCKED_CHAPTER_ID, "1"),
        (S_MYCAREER_LASTUNLOCKED_CHALLENGE_ID, "1"),
        (S_MYCAREER_RUNS_SCORED, "0"),
        (S_MYCAREER_BALLS_FACED, "0"),
        (S_MYCAREER_FOURS, "0"),
        (S_MYCAREER_SIXERS, "0"),
        (S_MYCAREER_FIFTIES, "0"),
        (S_MYCAREER_HUNDREDS, "0"),
        (S_MYCAREER_ODIHIGHSCORE, "0"),
        (S_MYCAREER_MOMAWARDS, "0"),
    ];

    /// <summary>
    /// The record of the log-in that the client holds, overwritten with the device's values. It is null before a log-in: totals that were
    /// never compared with the server's must not replace them.
    /// </summary>
    public static UserSettings? PackHeld(ClientManager client)
    {
        if (client.GetCurResponseObj()?.result is not { } held || held.user_id != Account.UserId)
            return null;
        var record = held.user_setting ??= new();
        record.user_id = held.user_id;
        Pack(record, client.Host.Preferences);
        return record;
    }

    /// <summary>Overwrites everything in a record except its user.</summary>
    public static void Pack(UserSettings record, PreferenceStore store)
    {
        foreach (var (field, key) in counts)
            Wire.SetField(record, field, Wire.Text(store.Get(key, 0)));
        var wallet = new MyXMLPrefs();
        record.current_gems = Wire.Text(wallet.GetPrefsTokens());
        record.is_plc_unlocked = Wire.Text(wallet.IsPrefsTokensUsed()); // Whether tokens were used, whatever the name says.
        record.unlocked_stadium_ids = PreferenceUtility.GetUnlockedStadiumIdsInServerFormat();
        record.unlocked_format_ids = PreferenceUtility.GetUnlockedTournamentIdsInServerFormat();
        record.last_unlocked_user_challenge_id = store.Get(S_LAST_UNLOCKED_USER_CHALLENGE_ID, "1");
        record.career_challenge_status = string.Join(';', careerStatus.Select(part => store.Get(part.Key, part.Default)));
        record.hatrick_wickets = record.extras = "0";
        record.is_ppl_unlocked = record.is_bpl_unlocked = record.is_apl_unlocked = "0";
        record.is_championsleague_unlocked = record.is_mybattles_unlocked = record.is_dressingroom_unlocked = "0";
    }

    /// <summary>Writes a record to the device, except for the wallet of tokens. A count that is no number becomes 0.</summary>
    public static void ReadBack(UserSettings record, PreferenceStore store)
    {
        foreach (var (field, key) in counts)
            store.Set(key, Wire.Number(Wire.Field(record, field)));
        PreferenceUtility.SetCurrentXPLevel();
        store.Set(S_UNLOCKED_STADIUM_IDS, record.unlocked_stadium_ids);
        store.Set(S_UNLOCKED_FORMAT_IDS, record.unlocked_format_ids);
        PreferenceUtility.SetUnlockStadiumsToLocalPrefs();
        PreferenceUtility.SetUnlockedTournamentsToLocalPrefs();
        store.Set(S_LAST_UNLOCKED_USER_CHALLENGE_ID, Wire.Text(Math.Max(1, Wire.Number(record.last_unlocked_user_challenge_id))));
    }
}
