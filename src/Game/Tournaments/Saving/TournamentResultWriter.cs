using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tournaments.Saving;

/// <summary>
/// Writes the result of the player's match into the saved tournament at once. Tables and the other teams' matches wait for the
/// fixtures screen.
/// </summary>
sealed class TournamentResultWriter(TournamentKind kind)
{
    readonly TournamentStateSaver tournamentStateSaver = new(kind);

    public void UpdateMyWin() => Enter(PlayedResult.Win);

    public void UpdateMyLose() => Enter(PlayedResult.Loss);

    public void UpdateMyTie() => Enter(PlayedResult.Tie);

    void Enter(PlayedResult result)
    {
        if (tournamentStateSaver.LoadTournamentState() is not { state: { } state } record)
            return;
        var tournament = new Tournament(kind.Rules, state);

        // If the game was stopped just after it had entered this match, the match may be played and entered a second time.
        if (FixtureReference.Read(kind.Competition).FixtureIn(tournament) is not { isFinished: false } fixture)
            return;
        if (fixture is PlayOffsFixture)
            tournament.Knockout.SetMyTeamPlayOffsResult(fixture.matchNum, tournament.MyTeamName, result.WinsKnockout);
        else
            tournament.SetMyTeamResult(fixture.matchNum, result.Mine, result.Opponents);

        // The file of a series names its next match at once. That of a league waits until the fixtures screen has played the other matches.
        if (kind.Rules.IsSeries)
            tournamentStateSaver.SaveData(tournament);
        else
            tournamentStateSaver.SaveTournamentState(record);
        if (tournament.Knockout.Outcome is { } outcome)
            kind.Competition.NoteFinalists(Host.Current.Preferences, outcome.Winner, outcome.RunnerUp);
    }
}
