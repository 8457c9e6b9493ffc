using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>
/// Records and pays a finished match exactly once, whenever the game is closed. The saved match is deleted in the same write that stores
/// pay and result, and until then the result is shown again.
/// </summary>
sealed class ResultRecorder(MatchEngine engine) : EnginePart(engine)
{
    // The preferences that list which matches the statistics have counted, and which were paid.
    const string CountedKey = "PREFS_COUNTED_MATCHES";
    const string PaidKey = "PREFS_PAID_MATCHES";

    // The match whose result is on the screen.
    FinishedMatch? waiting;

    /// <summary>Enters the match in the player's statistics. Everything else waits until he leaves the result.</summary>
    public FinishedMatch SaveMatchStats(MatchOutcome outcome)
    {
        var totals = MatchTotals.Of(Scorer.GetTeam(Progress.PlayerBats ? Batting.BattingTeam.id : Bowling.BowlingTeam.id));
        var match = new FinishedMatch(Engine.Saving.MatchId, outcome.Result, outcome.Winner.id, totals);
        Once(CountedKey, match, () => new LifetimeStatistics(Preferences).Add(match, Mode.WinsTournament(match), Mode.HighScoreKey));
        return waiting = match;
    }

    /// <summary>Pays the player, hands the result to the match's mode, and loads the next scene.</summary>
    public void Leave(ResultExit exit, Earnings earnings)
    {
        if (waiting is not { } match)
            return;
        waiting = null;
        Transaction.Run(() => Book(match, exit, earnings));
        Host.Time.Scale = GameData.DEFAULT_TIME_SCALE;
        if (exit == ResultExit.Next)
            MiscManager.StartBGM();
        Host.Scenes.Load(SceneAfter(exit));
    }

    void Book(FinishedMatch match, ResultExit exit, Earnings earnings)
    {
        Once(PaidKey, match, () => Pay(earnings));
        if (Mode.CountsOnBeach(exit))
            SaveResultDataToPrefs(match, earnings.Coins);
        Mode.Record(match, exit);
        if (exit == ResultExit.Home)
            Preferences.Switch(GameData.PREFS_MYCAREER_LEVELANIM, false);
        Engine.Saving.ClearMatchState();
    }

    string SceneAfter(ResultExit exit) =>
        exit switch
        {
            ResultExit.Restart => SceneNames.LoadingMatch,
            ResultExit.Home => SceneNames.LoadingHome,
            _ => Mode.NextScene,
        };

    void Once(string key, FinishedMatch match, Action book)
    {
        string booked = Preferences.Get(key, "");
        if (RecordedMatches.Hold(booked, match.Id))
            return;
        book();
        Preferences.Set(key, RecordedMatches.With(booked, match.Id));
        Preferences.Save();
    }

    static void Pay(Earnings earnings)
    {
        PreferenceUtility.AddCoins(earnings.Coins);
        PreferenceUtility.AddXPs(earnings.Xps);
    }

    // The beach keeps its own coins and record.
    static void SaveResultDataToPrefs(FinishedMatch match, int coins)
    {
        PreferenceUtility.EnsureBeachRecord();
        var file = new PrefsStateSaver();
        if (file.LoadMatchState() is not { } beach || RecordedMatches.Hold(beach.booked_matches, match.Id))
            return;
        var totals = match.Totals;
        Add(ref beach.total_coins, coins);
        Add(ref beach.total_matches, 1);
        Add(ref beach.total_wins, match.IsWon ? 1 : 0);
        Add(ref beach.total_score, totals.Runs);
        Add(ref beach.total_fifties, totals.Fifties);
        Add(ref beach.total_hundreds, totals.Hundreds);
        Add(ref beach.total_wickets, totals.Wickets);
        beach.highest_score = StoredNumber.Text(Math.Max(StoredNumber.Parse(beach.highest_score), totals.HighestScore));
        beach.booked_matches = RecordedMatches.With(beach.booked_matches, match.Id);
        file.SaveMatchState(beach);

        static void Add(ref string total, int amount) => total = StoredNumber.Text(StoredNumber.Parse(total) + amount);
    }
}
