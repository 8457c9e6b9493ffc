using System.Collections.Immutable;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation;

/// <summary>Where one kind of tournament lives: its scenes, its state file, and its progress among the preferences.</summary>
/// <param name="Format">The match format under which the home screen lists it.</param>
/// <param name="Kind">The name of the kind in keys.</param>
/// <param name="SceneKind">The name of the kind in the names of its scenes.</param>
/// <param name="Root">The root element of its file.</param>
public sealed record TournamentKeep(int Format, string Kind, string SceneKind, string Root)
{
    // The series' score: the number of its next match, the player's wins and the opponent's.
    public const string PREFS_ODIS_CMN = nameof(PREFS_ODIS_CMN);
    public const string PREFS_ODIS_PW = nameof(PREFS_ODIS_PW);
    public const string PREFS_ODIS_OW = nameof(PREFS_ODIS_OW);

    // csharpier-ignore
    public static readonly ImmutableArray<TournamentKeep> All =
    [
        new(GameData.PLC, "IPL", "PLC", "ipl_tournament_state") { PlayoffsKey = "PREFS_PLAYOFFS_SET" },
        new(GameData.PPL, "PPL", "PPL", "ppl_tournament_state"),
        new(GameData.BSL, "BSL", "BSL", "bsl_tournament_state"),
        new(GameData.APL, "APL", "APL", "apl_tournament_state"),
        new(GameData.COF, "COF", "COF", "cof_tournament_state"),
        new(GameData.ASIA_CUP, "ASIA_CUP", "ASIA_CUP", "asia_cup_tournament_state") { MatchFormat = GameData.BEACH_CUP },
        new(GameData.WORLD_CUP_50, "WORLD_CUP_50", "WORLD_CUP_50", "wc50_tournament_state") { PlayoffsKey = "PREFS_WORLD_CUP_50STAGES_SET" },
        new(GameData.WORLD_CUP_20, "WORLD_CUP_20", "WORLD_CUP_20", "wc20_tournament_state") { PlayoffsKey = "PREFS_WORLD_CUP_20STAGES_SET" },
        new(GameData.ODI_SERIES, "ODIS", "ODISeries", "odis_tournament_state"),
    ];

    /// <summary>The tournament that is listed or played under a format; null for formats of other modes.</summary>
    public static TournamentKeep? Of(int format) => All.FirstOrDefault(keep => keep.Format == format || keep.MatchFormat == format);

    /// <summary>The format under which its matches are played and saved.</summary>
    public int MatchFormat { get; private init; } = Format;

    public string SetUpScene { get; } = $"SceneTeamSel_{SceneKind}";
    public string FixturesScene { get; } = $"SceneFixtures_{SceneKind}";

    public string File { get; } = $"{Root}.xml";

    public string StartedKey { get; } = $"PREFS_NEW_{Kind}_STARTED";
    public string PlayoffsKey { get; private init; } = $"PREFS_{Kind}_PLAYOFFS_SET";
    public string WinnerKey { get; } = $"PREFS_{Kind}_WINNER";
    public string RunnerKey { get; } = $"PREFS_{Kind}_RUNNER";

    // Which of the player's matches is being played.
    public string MatchTypeKey { get; } = $"PREFS_{Kind}_MATCH_TYPE";
    public string MatchNumberKey { get; } = $"PREFS_{Kind}_CURRENT_MATCH_NUM";

    public static void NoteSeriesScore(PreferenceStore preferences, int nextMatch, int wins, int losses)
    {
        preferences.Set(PREFS_ODIS_CMN, nextMatch);
        preferences.Set(PREFS_ODIS_PW, wins);
        preferences.Set(PREFS_ODIS_OW, losses);
    }

    public void NoteFinalists(PreferenceStore preferences, string winner, string runnerUp)
    {
        preferences.Set(WinnerKey, winner);
        preferences.Set(RunnerKey, runnerUp);
    }

    /// <summary>From now on no tournament of this kind is running.</summary>
    public void ResetKeys(PreferenceStore preferences)
    {
        preferences.Set(StartedKey, 0);
        preferences.Set(PlayoffsKey, 0);
        NoteFinalists(preferences, "", "");
    }
}
