using System.Collections.Immutable;

namespace Zorvanta.Game.Foundation;

/// <summary>What one kind of tournament keeps between starts: its state file, and its progress among the preferences.</summary>
/// <param name="Kind">The name of the kind in keys.</param>
public sealed record TournamentKeep(string Kind, string File)
{
    public static readonly ImmutableArray<TournamentKeep> All =
    [
        new("IPL", "ipl_tournament_state.xml") { PlayoffsKey = "PREFS_PLAYOFFS_SET" },
        new("PPL", "ppl_tournament_state.xml"),
        new("BSL", "bsl_tournament_state.xml"),
        new("APL", "apl_tournament_state.xml"),
        new("COF", "cof_tournament_state.xml"),
        new("ASIA_CUP", "asia_cup_tournament_state.xml"),
        new("WORLD_CUP_50", "wc50_tournament_state.xml") { PlayoffsKey = "PREFS_WORLD_CUP_50STAGES_SET" },
        new("WORLD_CUP_20", "wc20_tournament_state.xml") { PlayoffsKey = "PREFS_WORLD_CUP_20STAGES_SET" },
        new("ODIS", "odis_tournament_state.xml"),
    ];

    public string StartedKey { get; } = $"PREFS_NEW_{Kind}_STARTED";
    public string PlayoffsKey { get; private init; } = $"PREFS_{Kind}_PLAYOFFS_SET";
    public string WinnerKey { get; } = $"PREFS_{Kind}_WINNER";
    public string RunnerKey { get; } = $"PREFS_{Kind}_RUNNER";
}
