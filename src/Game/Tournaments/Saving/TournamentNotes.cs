using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Tournaments.Saving;

/// <summary>What the preferences tell the other screens about the running tournament.</summary>
sealed class TournamentNotes(TournamentKind kind, Tournament tournament)
{
    static PreferenceStore Preferences => Host.Current.Preferences;

    /// <summary>
    /// Writes teams, overs and difficulty. All modes share these, so another one may have changed them since the last visit.
    /// </summary>
    public void WriteSetUp()
    {
        var state = tournament.State;
        MatchSetup.Choose(
            Preferences,
            playerTeamType: tournament.TeamTypeOf(state.player_team_id),
            playerTeamId: state.player_team_id,
            overs: state.total_overs,
            difficulty: state.difficulty_level
        );
        if (state.oppo_team_id is not { } opponent)
            return;
        MatchSetup.Choose(Preferences, opponentTeamType: tournament.TeamTypeOf(opponent), opponentTeamId: opponent);
        Preferences.Set(GameData.PREFS_SERIES_TOTAL_MATCHES, state.total_matches);
    }

    /// <summary>
    /// Writes how far the tournament is. That follows from its file, and is written after it: if the game stops between the two, the next
    /// visit writes it.
    /// </summary>
    public void WriteProgress()
    {
        Preferences.Set(kind.Competition.StartedKey, 1);
        Preferences.Set(kind.Competition.PlayoffsKey, tournament.Knockout.IsSet ? 1 : 0);
        if (kind.Rules.IsSeries)
        {
            var score = SeriesScore.Of(tournament.Fixtures);
            Competition.NoteSeriesScore(Preferences, tournament.CurrentMatch?.matchNum ?? -1, score.Wins, score.Losses);
        }
        if (tournament.Knockout.Outcome is { } outcome)
        {
            if (tournament.Knockout.Fixtures[^1].Involves(tournament.MyTeamName))
                kind.Competition.NoteFinalists(Preferences, outcome.Winner, outcome.RunnerUp);
            else if (kind.NotesSimulatedWinner)
                Preferences.Set(kind.Competition.WinnerKey, outcome.Winner);
        }
        Preferences.Save();
    }
}
