/*
 * Adds a finished match to lifetime counters in the preference store, reading, raising and writing
 * back each one under its own key. Nothing here remembers which matches were added, so a second
 * call with the same match would count it twice; ResultRecorder prevents that by checking the
 * match id before it calls.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>The totals of all matches that the player has finished.</summary>
sealed class LifetimeStatistics(PreferenceStore store)
{
    public void Add(FinishedMatch match, bool winsTournament, string highScoreKey)
    {
        var totals = match.Totals;
        Add(GameData.S_MATCHES_PLAYED, 1);
        Add(KeyOf(match.Result), 1);
        if (match.IsWon)
            Add(GameData.S_MOM_AWARDS, 1); // Every won match counts as a man-of-the-match award.
        if (winsTournament)
            Add(GameData.S_TOURNAMENTS_WON, 1);
        Add(GameData.S_TOTAL_RUNS, totals.Runs);
        Add(GameData.S_TOTAL_BALLS, totals.BallsFaced);
        Add(GameData.S_FOURS, totals.Fours);
        Add(GameData.S_SIXERS, totals.Sixes);
        Add(GameData.S_FIFTIES, totals.Fifties);
        Add(GameData.S_HUNDREDS, totals.Hundreds);
        Add(GameData.S_DOUBLE_HUNDREDS, totals.DoubleHundreds);
        Add(GameData.S_BALLS_BOWLED, totals.BallsBowled);
        Add(GameData.S_WICKETS_TAKEN, totals.Wickets);
        Add(GameData.S_MAIDEN_OVERS, totals.Maidens);
        // The best score is a maximum and not a sum: with 80 stored, 54 changes nothing and 101
        // replaces it.
        store.Set(highScoreKey, Math.Max(store.Get(highScoreKey, 0), totals.HighestScore));
    }

    static string KeyOf(PlayerResult result) =>
        result switch
        {
            PlayerResult.Win => GameData.S_MATCHES_WON,
            PlayerResult.Tied => GameData.S_MATCHES_TIED,
            _ => GameData.S_MATCHES_LOST,
        };

    /// <summary>
    /// A key that isn't stored yet counts as 0.
    /// </summary>
    void Add(string key, int amount) => store.Set(key, store.Get(key, 0) + amount);
}
