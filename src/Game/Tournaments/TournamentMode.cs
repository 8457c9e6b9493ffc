using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Modes;
using Zorvanta.Game.Match.Results;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Saving;

namespace Zorvanta.Game.Tournaments;

/// <summary>One fixture of a league, a cup or a series.</summary>
sealed class TournamentMode : MatchMode
{
    public override bool AllowsAutoScore => Setup.Format != GameData.COF;

    public override bool HasWeather =>
        Setup.Format is (>= GameData.PLC and <= GameData.WORLD_CUP_20) or GameData.ASIA_CUP or GameData.COF or GameData.ODI_SERIES;

    // Without a tournament to write to, the mark is a leftover of another one.
    public override bool IsFinal => Kind != null && Preferences.Get(GameData.PREFS_IS_TOURNAMENT_FINALS, 0) == 1;

    public override string NextScene => TournamentKeep.Of(Setup.Format)?.FixturesScene ?? SceneNames.LoadingHome;

    // Null for the formats that keep no record.
    TournamentKind? Kind => TournamentKinds.Of(Setup.Format) is { } kind && kind.Keep.MatchFormat == Setup.Format ? kind : null;

    public override void Record(FinishedMatch match, ResultExit exit)
    {
        if (Kind is { } kind)
            UpdateTournamentResult(new(kind), match.Result);
    }

    void UpdateTournamentResult(SaveTournamentResult writer, StatsMenu.Result result)
    {
        Preferences.Set(GameData.PREFS_IS_TOURNAMENT_FINALS, 0);
        if (result == StatsMenu.Result.Win)
            writer.UpdateMyWin();
        else if (result == StatsMenu.Result.Loose)
            writer.UpdateMyLose();
        else
            writer.UpdateMyTie();
    }
}
