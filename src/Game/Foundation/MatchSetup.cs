using Zorvanta.Platform.Storage;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Foundation;

/// <summary>
/// The set-up of a match, as the screens before it have chosen it. Only this record knows the keys under which it is stored, and the
/// defaults.
/// </summary>
public sealed record MatchSetup
{
    public const int MostWickets = 10;
    const string PP_TOTAL_WICKETS = "TOTAL_WICKETS";

    static readonly MatchSetup unchosen = new();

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

    public int Format { get; init; } = QUICK_MATCH;
    public string PlayerTeamType { get; init; } = "ODI";
    public string PlayerTeamId { get; init; } = "";
    public string OpponentTeamType { get; init; } = "ODI";
    public string OpponentTeamId { get; init; } = "";

    public int TotalOvers { get; init; } = 2;

    public int TotalWickets { get; init; } = MostWickets;

    /// <summary>
    /// 1 is easy, 2 medium and 3 hard. A harder match has narrower timing and rarer sixes for the player (assets/batting), a faster bowling
    /// meter, better fielders (assets/fielding/skill.txt), opponents who bat better (assets/batting/computer.txt) and score faster
    /// (assets/match/run-rates.csv), and more coins.
    /// </summary>
    public int Difficulty { get; init; } = DIFF_MEDIUM;

    /// <summary>The stadium, unless the ground is a beach: see <see cref="ChosenGround"/>.</summary>
    public string StadiumId { get; init; } = "1";

    public int PitchType { get; init; } = PITCH_GREEN;

    public int MatchTime { get; init; } = TIME_DAY;

    /// <summary>1 is fine and 2 cloudy. Only the older pages ask for it.</summary>
    public int Weather { get; init; } = 1;

    /// <summary>The result of a toss that was played before the match.</summary>
    public bool PlayerBatsFirst { get; init; } = true;

    /// <summary>The long innings of a Test match are played like those of fifty overs.</summary>
    public MatchOvers MatchOvers => lengths.GetValueOrDefault(TotalOvers, MatchOvers.Overs_50);

    public string FormatName => MATCH_FORMAT_NAMES[Format - 1];
    public string DifficultyName => DIFFICULTY_NAMES[Difficulty - 1];

    public static bool IsMatchLength(int overs) => lengths.ContainsKey(overs) || TEST_OVERS.Contains(overs);

    /// <summary>The chosen format, or a quick match if the game doesn't know it.</summary>
    public static int FormatIn(PreferenceStore chosen) =>
        Within(chosen.Get(PREFS_MATCH_FORMAT, 0), MATCH_FORMAT_NAMES.Length, otherwise: QUICK_MATCH);

    /// <summary>The ids of both teams, for screens that ask in every frame.</summary>
    public static (string Opponent, string Player) SidesIn(PreferenceStore chosen) =>
        (chosen.Get(PREFS_LAST_SEL_OPPONENT_TEAM, ""), chosen.Get(PREFS_LAST_SEL_PLAYER_TEAM, ""));

    /// <param name="otherwise">What a screen begins with if nothing has been chosen yet.</param>
    public static MatchSetup Read(PreferenceStore chosen, MatchSetup? otherwise = null)
    {
        otherwise ??= unchosen;
        int overs = chosen.Get(PREFS_MATCH_OVERS, otherwise.TotalOvers);
        return new()
        {
            Format = FormatIn(chosen),
            PlayerTeamType = chosen.Get(PREFS_LAST_SEL_PLAYER_TEAM_TYPE, otherwise.PlayerTeamType),
            PlayerTeamId = chosen.Get(PREFS_LAST_SEL_PLAYER_TEAM, otherwise.PlayerTeamId),
            OpponentTeamType = chosen.Get(PREFS_LAST_SEL_OPPONENT_TEAM_TYPE, otherwise.OpponentTeamType),
            OpponentTeamId = chosen.Get(PREFS_LAST_SEL_OPPONENT_TEAM, otherwise.OpponentTeamId),
            TotalOvers = IsMatchLength(overs) ? overs : 50,
            TotalWickets = Within(chosen.Get(PP_TOTAL_WICKETS, 0), MostWickets, otherwise: MostWickets),
            Difficulty = Within(chosen.Get(PREFS_MATCH_DIFFICULTY, otherwise.Difficulty), DIFF_HARD, otherwise.Difficulty),
            StadiumId = chosen.Get(PREFS_SELECTED_STADIUM, otherwise.StadiumId),
            PitchType = chosen.Get(PREFS_PITCH_TYPE, otherwise.PitchType),
            MatchTime = chosen.Get(PREFS_MATCH_TIME, otherwise.MatchTime),
            Weather = chosen.Get(PREFS_PITCH_WEATHER, otherwise.Weather),
            PlayerBatsFirst = chosen.Get(PREFS_MATCH_TOSS, TOSS_BATTING) == TOSS_BATTING,
        };
    }

    /// <summary>Stores the choices of a screen. Those that it leaves out stay as they were.</summary>
    public static void Choose(
        PreferenceStore store,
        int? format = null,
        string? playerTeamType = null,
        string? playerTeamId = null,
        string? opponentTeamType = null,
        string? opponentTeamId = null,
        int? overs = null,
        int? difficulty = null,
        string? stadiumId = null,
        int? pitchType = null,
        int? matchTime = null,
        int? weather = null,
        bool? playerBatsFirst = null
    )
    {
        Set(PREFS_MATCH_FORMAT, format);
        SetText(PREFS_LAST_SEL_PLAYER_TEAM_TYPE, playerTeamType);
        SetText(PREFS_LAST_SEL_PLAYER_TEAM, playerTeamId);
        SetText(PREFS_LAST_SEL_OPPONENT_TEAM_TYPE, opponentTeamType);
        SetText(PREFS_LAST_SEL_OPPONENT_TEAM, opponentTeamId);
        Set(PREFS_MATCH_OVERS, overs);
        Set(PREFS_MATCH_DIFFICULTY, difficulty);
        SetText(PREFS_SELECTED_STADIUM, stadiumId);
        Set(PREFS_PITCH_TYPE, pitchType);
        Set(PREFS_MATCH_TIME, matchTime);
        Set(PREFS_PITCH_WEATHER, weather ?? matchTime); // The later pages choose no weather: the time of the match tells it, too.
        Set(PREFS_CUR_MATCH_TIME, matchTime);
        if (playerBatsFirst != null)
            store.Set(PREFS_MATCH_TOSS, playerBatsFirst.Value ? TOSS_BATTING : TOSS_BOWLING);

        void Set(string key, int? value)
        {
            if (value is { } chosen)
                store.Set(key, chosen);
        }

        void SetText(string key, string? value)
        {
            if (value != null)
                store.Set(key, value);
        }
    }

    /// <summary>For developers: replaces whatever was chosen by one fixed short match.</summary>
    public static void OverrideParams(PreferenceStore store) =>
        Choose(
            store,
            format: QUICK_MATCH,
            playerTeamType: "COF",
            playerTeamId: "ATS",
            opponentTeamType: "COF",
            opponentTeamId: "BLM",
            difficulty: DIFF_MEDIUM,
            overs: 2,
            stadiumId: "5",
            pitchType: PITCH_DEAD,
            matchTime: TIME_DAY
        );

    static int Within(int value, int highest, int otherwise) => value >= 1 && value <= highest ? value : otherwise;
}
