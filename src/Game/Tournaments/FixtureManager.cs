using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Game.Tournaments.Saving;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Tournaments;

/// <summary>The player's tournament between two matches, without a screen.</summary>
sealed class FixtureManager
{
    readonly SavedTournament saved;
    readonly TournamentNotes notes;
    bool isPaid;

    FixtureManager(TournamentKind kind, TournamentState.State state)
    {
        Kind = kind;
        Tournament = new(kind.Rules, state);
        saved = new(kind);
        notes = new(kind, Tournament);
    }

    public TournamentKind Kind { get; }

    public Tournament Tournament { get; }

    /// <summary>Whether the player's next match was begun and left.</summary>
    public bool IsMatchInProgress { get; private set; }

    /// <summary>What the winner's panel shows on this visit; null if it stays closed.</summary>
    public TournamentOutcome? WinnerToShow { get; private set; }

    /// <summary>What the winner gets.</summary>
    public int FullPrize => Preferences.Get(Kind.PrizeKey, 0);

    /// <summary>What the player gets. This is 0 until the tournament is over.</summary>
    public int PlayersPrize => Tournament.Outcome?.ShareOf(Tournament.MyTeamName, FullPrize) ?? 0;

    static PreferenceStore Preferences => Host.Current.Preferences;

    /// <summary>
    /// Resumes the running tournament, or begins the one that the set-up screen has chosen. Returns null if one is running and its file
    /// can't be read: it may be readable again on the next visit, so no new one takes its place.
    /// </summary>
    public static FixtureManager? Open(TournamentKind kind)
    {
        MatchSetup.Choose(Preferences, format: kind.Competition.MatchFormat);
        var manager = new SavedTournament(kind).IsStarted ? LoadDataFromXML(kind) : GenerateFixtures(kind);
        manager?.UpdateMatchResults();
        return manager;
    }

    /// <summary>Plays the tournament up to the player's next match and saves it.</summary>
    public void UpdateMatchResults()
    {
        bool wasOver = Tournament.Outcome != null;
        Tournament.UpdateMatchResults();
        saved.Save(Tournament);
        notes.WriteProgress();

        // The winner of a final between two other teams isn't always noted. Then it is shown only on the visit that decides the final.
        bool isWinnerNoted = Kind.Rules.IsSeries || Preferences.Get(Kind.Competition.WinnerKey, "") != "";
        WinnerToShow = !wasOver || isWinnerNoted ? Tournament.Outcome : null;

        // If the game was stopped just after it had entered a match, that match is still among the saved ones.
        if (FixtureReference.Read(Kind.Competition).FixtureIn(Tournament) is { isFinished: true })
            saved.RemoveSavedMatch();
        IsMatchInProgress = saved.IsMatchOnGoing();
    }

    /// <summary>Sends the player to his next match, or back into it. Does nothing if he has none.</summary>
    public void LoadMatch()
    {
        if (Tournament.CurrentMatch is not { } match)
            return;
        string opponent = match.OpponentOf(Tournament.MyTeamName);
        FixtureReference.For(match).Write(Kind.Competition);
        Preferences.Switch(GameData.PREFS_IS_TOURNAMENT_FINALS, Tournament.IsFinalNext);
        MatchSetup.Choose(
            Preferences,
            playerTeamType: Kind.MatchTeamType ?? Tournament.TeamTypeOf(Tournament.MyTeamName),
            opponentTeamType: Kind.MatchTeamType ?? Tournament.TeamTypeOf(opponent),
            opponentTeamId: opponent
        );
        Host.Current.Scenes.Load(IsMatchInProgress ? SceneNames.LoadingMatch : Kind.MatchSetUpScene);
    }

    /// <summary>Pays the prize of a finished tournament, clears the tournament away and goes home.</summary>
    public void OnPlayOffsExitClicked()
    {
        if (isPaid || Tournament.Outcome == null)
            return;
        isPaid = true;
        Transaction.Run(PayAndClear);
        Host.Current.Scenes.Load(SceneNames.LoadingHome);
    }

    void PayAndClear()
    {
        // An earlier version of the game paid the beach first, and may have been stopped then. The receipt prevents a second payment.
        if (Kind.PrizeBalances.HasFlag(CoinBalances.Beach))
        {
            PreferenceUtility.EnsureBeachRecord();
            new PrefsStateSaver().AddCoinsOnce(PlayersPrize, receipt: Kind.Competition.KeyName);
        }
        if (Kind.PrizeBalances.HasFlag(CoinBalances.Account))
            PreferenceUtility.AddCoins(PlayersPrize);
        if (Kind.Rules.IsSeries)
            Competition.NoteSeriesScore(Preferences, nextMatch: 0, wins: 0, losses: 0);
        saved.ClearTournamentState();
    }

    static FixtureManager GenerateFixtures(TournamentKind kind)
    {
        var chosen = MatchSetup.Read(
            Preferences,
            new()
            {
                PlayerTeamId = kind.DefaultTeam,
                OpponentTeamId = "AUS",
                TotalOvers = 10,
                Difficulty = GameData.DIFF_MEDIUM,
            }
        );
        var state = new TournamentState.State
        {
            player_team_id = chosen.PlayerTeamId,
            total_overs = chosen.TotalOvers,
            difficulty_level = chosen.Difficulty,
        };
        if (kind.Rules.IsSeries)
        {
            state.oppo_team_id = chosen.OpponentTeamId;
            state.total_matches = Preferences.Get(GameData.PREFS_SERIES_TOTAL_MATCHES, 3);
            state.player_team_type = chosen.PlayerTeamType;
            state.oppo_team_type = chosen.OpponentTeamType;
        }
        var manager = new FixtureManager(kind, state);
        manager.saved.ClearTournamentState();
        manager.Tournament.GenerateFixtures();
        manager.notes.WriteSetUp();
        return manager;
    }

    static FixtureManager? LoadDataFromXML(TournamentKind kind)
    {
        if (new SavedTournament(kind).Load() is not { } state)
        {
            Host.Current.Log.Warn("STATE NOT AVAILABLE!!!");
            return null;
        }
        var manager = new FixtureManager(kind, state);
        manager.notes.WriteSetUp();
        return manager;
    }
}
