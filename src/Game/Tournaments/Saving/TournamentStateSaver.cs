using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tournaments.Saving;

/// <summary>Reads and writes the file of one kind of tournament. Nothing is cached.</summary>
sealed class TournamentStateSaver(TournamentKind kind)
{
    /// <summary>
    /// Null if the file is missing, can't be read, or contains something that is impossible in a tournament of this kind.
    /// </summary>
    public TournamentState? LoadTournamentState()
    {
        var record = TournamentState.Load(kind.Competition.File, kind.Competition.Root);
        if (record?.state is not { } state || TournamentCheck.Fits(new Tournament(kind.Rules, state)))
            return record;
        Host.Current.Log.Warn($"{kind.Competition.File} holds no {kind.Name} and counts as missing.");
        return null;
    }

    public void SaveTournamentState(TournamentState record) => record.Save(kind.Competition.File, kind.Competition.Root);

    /// <summary>Replaces the file by this tournament, stamped with the present version.</summary>
    public void SaveData(Tournament tournament)
    {
        tournament.State.current_match_num = tournament.Fixtures.NextOf(tournament.MyTeamName)?.matchNum ?? -1;
        SaveTournamentState(new() { version = GameData.SAVED_XML_TAG, state = tournament.State });
    }

    /// <summary>The file keeps only its version. One that can't be read stays as it is.</summary>
    public void RemoveCurrentTournamentState()
    {
        if (LoadTournamentState() is { state: not null } record)
            SaveTournamentState(new() { version = record.version });
    }

    public void DeleteFile() => Host.Current.Data.Delete(kind.Competition.File);
}
