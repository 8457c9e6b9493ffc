using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Tournaments.Saving;

/// <summary>What is saved of one kind of tournament, including its half-played match.</summary>
sealed class SavedTournament(TournamentKind kind)
{
    readonly TournamentStateSaver tournamentStateSaver = new(kind);
    readonly MatchStateSaver matchStateSaver = new();

    static PreferenceStore Preferences => Host.Current.Preferences;

    /// <summary>Whether one was begun and not cleared away, whatever has happened to its file.</summary>
    public bool IsStarted => Preferences.Get(kind.Competition.StartedKey, 0) != 0;

    /// <summary>What the tournament's card says to a player who has left it unfinished.</summary>
    public string Tag =>
        !IsStarted ? ""
        : IsPrizeWaiting() ? "PRIZE WAITING"
        : "IN PROGRESS";

    /// <summary>Whether the file holds a tournament that this version of the game can go on with.</summary>
    public bool IsSavedXMLAccessible() =>
        tournamentStateSaver.LoadTournamentState() is { version: GameData.SAVED_XML_TAG, state: not null };

    /// <summary>Null if the file holds no tournament.</summary>
    public TournamentState.State? Load() => tournamentStateSaver.LoadTournamentState()?.state;

    public void Save(Tournament tournament) => tournamentStateSaver.SaveData(tournament);

    /// <summary>Whether the tournament is over and the player hasn't collected his share.</summary>
    public bool IsPrizeWaiting() =>
        Load() is { } state
        && new Tournament(kind.Rules, state).Outcome?.ShareOf(state.player_team_id, Preferences.Get(kind.PrizeKey, 0)) > 0;

    public bool IsMatchOnGoing() => SavedMatchIn(matchStateSaver.LoadMatchState()) != null;

    /// <summary>
    /// Writes the teams and conditions of the half-played match, if any, to the preferences, where the match scene reads them.
    /// </summary>
    public void WriteMatchSetUp()
    {
        if (SavedMatchIn(matchStateSaver.LoadMatchState()) is { } match)
            matchStateSaver.WriteGameSceneData(match);
    }

    public void RemoveSavedMatch()
    {
        var matches = matchStateSaver.LoadMatchState();
        if (SavedMatchIn(matches) is { } match && matches!.formats!.Remove(match))
            matchStateSaver.SaveMatchState(matches);
    }

    public void ClearTournamentState() =>
        Preferences.SaveTogether(() =>
        {
            kind.Competition.ResetKeys(Preferences);
            tournamentStateSaver.RemoveCurrentTournamentState();
            RemoveSavedMatch();
            new PrefsStateSaver().ForgetReceipt(kind.Competition.KeyName);
        });

    MatchStateSaver.MatchState.Format? SavedMatchIn(MatchStateSaver.MatchState? matches) =>
        matches?.formats?.Find(match => match.id == kind.Competition.MatchFormat);
}
