using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;
using static Zorvanta.Game.Match.MatchManager;

namespace Zorvanta.Game.Match.Engine;

/// <summary>What the screens before the match have chosen.</summary>
/// <param name="Difficulty">1 easy, 2 medium, 3 hard.</param>
/// <param name="IsBeach">No LBW and no edges: the game as it is played on the beach.</param>
public sealed record MatchSetup(
    int Format,
    string PlayerTeamId,
    string PlayerTeamType,
    string OpponentTeamId,
    int TotalOvers,
    int TotalWickets,
    int Difficulty,
    bool IsBeach
)
{
    const string PP_TOTAL_WICKETS = "TOTAL_WICKETS";

    static readonly Dictionary<int, MatchOvers> lengths = new()
    {
        [1] = MatchOvers.Overs_1,
        [2] = MatchOvers.Overs_2,
        [5] = MatchOvers.Overs_5,
        [10] = MatchOvers.Overs_10,
        [15] = MatchOvers.Overs_15,
        [20] = MatchOvers.Overs_20,
        [50] = MatchOvers.Overs_50,
    };

    /// <summary>The long innings of a Test match are played like those of fifty overs.</summary>
    public MatchOvers MatchOvers => lengths.GetValueOrDefault(TotalOvers, MatchOvers.Overs_50);
    public MatchDifficulty MatchDifficulty => (MatchDifficulty)(Difficulty - 1);
    public string FormatName => GameData.MATCH_FORMAT_NAMES[Format - 1];
    public string DifficultyName => GameData.DIFFICULTY_NAMES[Difficulty - 1];

    /// <summary>Whether there are matches of so many overs an innings.</summary>
    public static bool IsMatchLength(int overs) => lengths.ContainsKey(overs) || GameData.TEST_OVERS.Contains(overs);

    /// <summary>The chosen format; a quick match where it is none that the game knows.</summary>
    public static int FormatIn(PreferenceStore chosen) =>
        Within(chosen.Get(GameData.PREFS_MATCH_FORMAT, 0), GameData.MATCH_FORMAT_NAMES.Length, otherwise: GameData.QUICK_MATCH);

    public static MatchSetup Read(Host host)
    {
        var chosen = host.Preferences;
        int overs = chosen.Get(GameData.PREFS_MATCH_OVERS, 2);
        return new(
            FormatIn(chosen),
            chosen.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM, ""),
            chosen.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, "ODI"),
            chosen.Get(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, ""),
            IsMatchLength(overs) ? overs : 50,
            Within(chosen.Get(PP_TOTAL_WICKETS, 0), Score.MAX_WICKETS, otherwise: Score.MAX_WICKETS),
            Within(chosen.Get(GameData.PREFS_MATCH_DIFFICULTY, 0), GameData.DIFF_HARD, otherwise: GameData.DIFF_EASY),
            BeachProfile.IsOn(host.Settings)
        );
    }

    /// <summary>For developers: one fixed short match, in place of whatever was chosen.</summary>
    public static void OverrideParams(PreferenceStore chosen)
    {
        chosen.Set(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH);
        chosen.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, "COF");
        chosen.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "ATS");
        chosen.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM_TYPE, "COF");
        chosen.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "BLM");
        chosen.Set(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_MEDIUM);
        chosen.Set(GameData.PREFS_MATCH_OVERS, 2);
        chosen.Set(GameData.PREFS_SELECTED_STADIUM, "5");
        chosen.Set(GameData.PREFS_PITCH_TYPE, GameData.PITCH_DEAD);
        chosen.Set(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY);
    }

    static int Within(int value, int highest, int otherwise) => value >= 1 && value <= highest ? value : otherwise;
}
