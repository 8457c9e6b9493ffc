using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Modes;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Game.Tournaments.Saving;

namespace Zorvanta.Game.Tournaments;

/// <summary>One fixture of a league, a cup or a series.</summary>
sealed class TournamentMode : MatchMode
{
    bool? isFinal;

    public override bool AllowsAutoScore => Kind is not { AllowsAutoScore: false };
    public override bool HasWeather => Kind is { HasWeather: true };
    public override string UmpireDress => Kind?.Competition.UmpireDress ?? base.UmpireDress;

    public override (int Wins, int Losses)? SeriesScore =>
        Kind is { Rules.IsSeries: true }
            ? (Preferences.Get(Competition.PREFS_ODIS_PW, 0), Preferences.Get(Competition.PREFS_ODIS_OW, 0))
            : null;

    // All tournaments share the preference, so this tournament's own record decides. It is read once, before the result changes it.
    public override bool IsFinal => isFinal ??= ReadIsFinal();

    public override string NextScene => Competition.Of(Setup.Format)?.FixturesScene ?? SceneNames.LoadingHome;

    // Null for a format under which no tournament plays its matches.
    TournamentKind? Kind => TournamentKinds.Of(Setup.Format) is { } kind && kind.Competition.MatchFormat == Setup.Format ? kind : null;

    /// <summary>A series goes to the side with more wins, whoever wins its last match.</summary>
    public override bool WinsCup(FinishedMatch match)
    {
        if (SeriesScore is not var (wins, losses))
            return base.WinsCup(match);
        wins += match.IsWon ? 1 : 0;
        losses += match.Result == PlayerResult.Loose ? 1 : 0;
        return IsFinal && wins > losses;
    }

    public override void Record(FinishedMatch match, ResultExit exit)
    {
        if (Kind is { } kind)
            UpdateTournamentResult(new(kind), match.Result);
    }

    bool ReadIsFinal()
    {
        if (Kind is not { } kind)
            return false;
        return new TournamentStateSaver(kind).LoadTournamentState()?.state is { } state
            ? new Tournament(kind.Rules, state).IsFinalNext
            : Preferences.IsOn(GameData.PREFS_IS_TOURNAMENT_FINALS);
    }

    void UpdateTournamentResult(TournamentResultWriter writer, PlayerResult result)
    {
        Preferences.Switch(GameData.PREFS_IS_TOURNAMENT_FINALS, false);
        if (result == PlayerResult.Win)
            writer.UpdateMyWin();
        else if (result == PlayerResult.Loose)
            writer.UpdateMyLose();
        else
            writer.UpdateMyTie();
    }
}
