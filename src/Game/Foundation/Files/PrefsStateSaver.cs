using System.Xml.Serialization;
using static Zorvanta.Game.Foundation.Files.StoredNumber;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>The beach's purse and record: coins, lifetime totals, and unlocked beaches and tournaments.</summary>
public sealed class PrefsStateSaver() : PrefsFile<PrefsStateSaver.PrefsState>(StateFiles.Beach, "LOAD_PREFS_STATE")
{
    [XmlRoot("prefs_state")]
    public sealed class PrefsState : EncryptedStateFile<PrefsState>
    {
        public string? deviceId;
        public string total_coins = "0";
        public string total_xps = "0";
        public string total_matches = "0";
        public string total_score = "0";
        public string total_wins = "0";
        public string total_fifties = "0";
        public string total_hundreds = "0";
        public string total_wickets = "0";
        public string highest_score = "0";

        /// <summary>Ids in the order in which they were unlocked, with ";" after each.</summary>
        public string unlocked_stadiums = "";

        public string unlocked_tournaments = "";
        public string misc = "";

        /// <summary>The latest matches that these totals include.</summary>
        public string booked_matches = "";

        /// <summary>Receipts of prizes whose tournaments haven't been cleared away yet.</summary>
        [XmlElement("prize_receipt")]
        public List<string> receipts = [];
    }

    public int GetPrefsTotalCoins() => Number(state => state.total_coins);

    public int GetPrefsTotalXPS() => Number(state => state.total_xps);

    public int GetPrefsTotalMatches() => Number(state => state.total_matches);

    public int GetPrefsTotalWins() => Number(state => state.total_wins);

    public int GetPrefsTotalScore() => Number(state => state.total_score);

    public int GetPrefsTotalFifties() => Number(state => state.total_fifties);

    public int GetPrefsTotalHundreds() => Number(state => state.total_hundreds);

    public int GetPrefsTotalWickets() => Number(state => state.total_wickets);

    public int GetPrefsHighestScore() => Number(state => state.highest_score);

    public string GetPrefsUnlockedStadiums() => LoadMatchState()?.unlocked_stadiums ?? "";

    public string GetPrefsUnlockedTournaments() => LoadMatchState()?.unlocked_tournaments ?? "";

    public void AddCoins(int coins) => Change(state => state.total_coins = Text(Parse(state.total_coins) + coins));

    /// <summary>
    /// Adds coins unless the receipt is known. Both reach the disk together, so asking again after a crash pays nothing more.
    /// </summary>
    public void AddCoinsOnce(int coins, string receipt) =>
        Change(state =>
        {
            if (state.receipts.Contains(receipt))
                return;
            state.receipts.Add(receipt);
            state.total_coins = Text(Parse(state.total_coins) + coins);
        });

    public void ForgetReceipt(string receipt)
    {
        if (LoadMatchState() is { } state && state.receipts.Remove(receipt))
            SaveMatchState(state);
    }

    /// <summary>The caller checks the balance first.</summary>
    public void DeductCoins(int coins) => AddCoins(-coins);

    public void UpdateStadiums(int id) => Change(state => state.unlocked_stadiums += Text(id) + ";");

    public void UpdateTournaments(int id) => Change(state => state.unlocked_tournaments += Text(id) + ";");

    public void SetTotalMatches(int matches) => Change(state => state.total_matches = Text(matches));

    public void SetTotalWins(int wins) => Change(state => state.total_wins = Text(wins));

    public void SetTotalScore(int runs) => Change(state => state.total_score = Text(runs));

    public void SetTotalFifties(int fifties) => Change(state => state.total_fifties = Text(fifties));

    public void SetTotalHundreds(int hundreds) => Change(state => state.total_hundreds = Text(hundreds));

    public void SetTotalWickets(int wickets) => Change(state => state.total_wickets = Text(wickets));

    public void SetHighestScore(int runs) => Change(state => state.highest_score = Text(runs));

    /// <summary>Without a file, a fresh record is written and the change is dropped. The game creates the file before it is used.</summary>
    void Change(Action<PrefsState> change)
    {
        var state = LoadMatchState();
        if (state != null)
            change(state);
        SaveMyPrefs(state);
    }

    int Number(Func<PrefsState, string> field) => LoadMatchState() is { } state ? Parse(field(state)) : 0;
}
