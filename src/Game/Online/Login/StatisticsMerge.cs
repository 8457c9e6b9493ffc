using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform.Storage;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.Login;

/// <summary>
/// Makes the records of the device and the server equal at log-in. The side with more XP counts, or else the one with more matches, with
/// the unlocks of both.
/// </summary>
static class StatisticsMerge
{
    /// <summary>
    /// Writes the outcome to the record and to the device. Returns whether the device had news that must be sent to the server.
    /// </summary>
    public static bool Run(UserSettings record, PreferenceStore store)
    {
        int coins = store.Get(GameData.S_PREFS_TOTAL_COINS, 0);
        int xps = store.Get(GameData.S_PREFS_TOTAL_XPS, 0);
        int matches = store.Get(GameData.S_MATCHES_PLAYED, 0);
        int serverXps = Wire.Number(record.current_xps);
        int serverMatches = Wire.Number(record.matches_played);
        int serverTokensUsed = Wire.Number(record.is_plc_unlocked); // Whatever the name says.

        // A lost match can leave coins and XP unchanged. A player who has played and owns nothing has spent it all.
        bool hasPlayed = coins >= 1 || xps >= 1 || matches >= 1;
        bool hasOtherCoins = hasPlayed && coins != Wire.Number(record.current_coins);
        bool hasOtherXps = xps >= 1 && xps != serverXps;
        bool hasOtherMatches = matches >= 1 && matches != serverMatches;
        bool hasMoreFormats = IdsIn(PreferenceUtility.GetUnlockedTournamentIdsInServerFormat())
            .Except(IdsIn(record.unlocked_format_ids))
            .Any();
        bool hasNews = hasOtherCoins || hasOtherXps || hasOtherMatches || hasMoreFormats;

        var wallet = new MyXMLPrefs();
        int tokens = TokensOf(wallet.GetPrefsTokens(), Wire.Number(record.current_gems), serverTokensUsed);
        wallet.SavePrefsTokens(tokens);
        if (hasNews)
        {
            string stadiums = Joined(PreferenceUtility.GetUnlockedStadiumIdsInServerFormat(), record.unlocked_stadium_ids);
            string formats = Joined(PreferenceUtility.GetUnlockedTournamentIdsInServerFormat(), record.unlocked_format_ids);
            if (xps > serverXps || (xps == serverXps && matches >= serverMatches))
                AccountTotals.Pack(record, store);
            record.unlocked_stadium_ids = stadiums;
            record.unlocked_format_ids = formats;
            record.current_gems = Wire.Text(tokens);
        }
        AccountTotals.ReadBack(record, store);
        wallet.SetPrefsTokensUsed(serverTokensUsed);
        return hasNews;
    }

    /// <param name="onDevice">-1 if there is no wallet.</param>
    static int TokensOf(int onDevice, int onServer, int used) =>
        onDevice == -1 && onServer <= 0 && used == 0 ? GameData.FREE_TOKENS
        : onDevice >= 1 ? onDevice
        : onServer;

    static string Joined(string ids, string more) => string.Concat(IdsIn(ids).Union(IdsIn(more)).Select(static id => id + ";"));

    static string[] IdsIn(string ids) => ids.Split(';', StringSplitOptions.RemoveEmptyEntries);
}
