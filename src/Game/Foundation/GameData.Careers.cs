using System.Collections.Immutable;

namespace Zorvanta.Game.Foundation;

/// <summary>
/// The career of one batsman, and the ladder of stages that he climbs. Lists that are stored as one text have ";" after every element, so
/// the last part of their split is empty.
/// </summary>
public static partial class GameData
{
    /// <summary>From this age on he may retire.</summary>
    public const int AGE_RETIREMENT = 36;

    /// <summary>At this age he must.</summary>
    public const int AGE_FORCED_RETIREMENT = 38;

    // Why he meets the press.
    public const int MYCAREER_GAVEUP_CAPTAIN = 1;
    public const int MYCAREER_RETIRED = 2;

    public const int MYCAREER_INIT_BATTING_SKILL = 51;
    public const int MYCAREER_INIT_BATSMAN_BOWLING_SKILL = 10;

    // The choices of a new batsman.
    public static readonly ImmutableArray<string> MY_CAREER_GENDER = ["MALE", "FEMALE"];
    public static readonly ImmutableArray<string> MY_CAREER_ROLES = ["BATSMAN", "WK-BATSMAN"];
    public static readonly ImmutableArray<string> MY_CAREER_BATTINGSTYLES = ["RIGHT", "LEFT"];
    public static readonly ImmutableArray<string> MY_CAREER_BOWLINGSTYLES = ["RIGHT", "LEFT"];
    public static readonly ImmutableArray<string> MY_CAREER_BATTINGPOS_NAMES = ["OPENER", "TOP ORDER", "MIDDLE ORDER"];
    public static readonly ImmutableArray<int> MY_CAREER_BATTINGPOS = [1, 3, 5];
    public static readonly ImmutableArray<string> MY_CAREER_BATTINGBEHAVIOURS = ["BALANCED", "DEFENSIVE", "AGGRESSIVE"];
    public static readonly ImmutableArray<string> MY_CAREER_BOWLINGTYPES = ["MEDFAST", "FAST", "OFFSPIN", "LEGSPIN"];

    public static readonly ImmutableArray<string> MYCAREER_COUNTRIES =
    [
        "INDIA",
        "PAKISTAN",
        "BANGLADESH",
        "SRI LANKA",
        "AUSTRALIA",
        "SOUTH AFRICA",
        "ENGLAND",
        "WEST INDIES",
    ];

    public static readonly IReadOnlyDictionary<string, string> MYCAREER_COUNTRY_NAMES = new Dictionary<string, string>
    {
        ["INDIA"] = "IND",
        ["PAKISTAN"] = "PAK",
        ["BANGLADESH"] = "BAN",
        ["SRI LANKA"] = "SL",
        ["AUSTRALIA"] = "AUS",
        ["SOUTH AFRICA"] = "RSA",
        ["ENGLAND"] = "ENG",
        ["WEST INDIES"] = "WI",
    };

    public static readonly ImmutableArray<int> MYCAREER_TIME = [TIME_DAY, TIME_NIGHT];

    /// <summary>The figures that friends compare, in the order in which the board shows them.</summary>
    public static readonly ImmutableArray<string> MY_CAREER_LEADERBOARD_DATA =
    [
        "runs_scored",
        "fours",
        "sixes",
        "fifties",
        "centuries",
        "double_centuries",
        "matches_played",
        "batting_average",
        "matches_won",
        "tournaments_won",
        "momawards_won",
        "balls_faced",
        "times_out",
    ];

    /// <summary>The first run through the ladder. Afterwards, the repeating cycle goes round and round.</summary>
    public static readonly ImmutableArray<string> MYCAREER_STAGE_BASIC_CYCLE =
    [
        "STREET_P",
        "STREET_TC",
        "SCHOOL_P",
        "DISRICT_TC",
        "CLUB_P",
        "CLUB_TC",
        "U19_P",
        "U19WC_TC",
        "STATE_P",
        "BSL_TP",
        "PPL_TP",
        "NATIONAL_TC",
        "PLC_TP",
        "TEAMA_P",
        "TEAMA_TP",
        "ODIS_TP",
        "T20S_TP",
        "PPL_TC",
        "ASIAC_TC",
        "PLC_TC",
        "WT20_TC",
        "WC_TC",
    ];

    public static readonly ImmutableArray<string> MYCAREER_STAGE_REPEATING_CYCLE =
    [
        "BSL_TC",
        "PPL_TC",
        "ASIAC_TC",
        "PLC_TC",
        "WT20_TC",
        "ODIS_TC",
        "T20S_TC",
        "WC_TC",
    ];

    /// <summary>His age at each stage of the first run.</summary>
    public static readonly ImmutableArray<int> MYCAREER_AGES =
    [
        16,
        16,
        17,
        17,
        17,
        17,
        18,
        18,
        19,
        20,
        21,
        22,
        23,
        24,
        24,
        25,
        25,
        26,
        26,
        27,
        28,
        29,
    ];

    public static readonly IReadOnlyDictionary<string, string> ZVT_MYCAREER_CHAPTER_NAMES = new Dictionary<string, string>
    {
        ["1"] = "Street Player",
        ["2"] = "My Street Tournament",
        ["3"] = "Inter-School Tournament",
        ["4"] = "Club Tournament",
        ["5"] = "Inter Zonal Tournament",
        ["6"] = "State Tournament",
        ["7"] = "National Tournament",
        ["8"] = "Getting into U19 Squad",
        ["9"] = "U19 World Cup",
        ["10"] = "Domestic League",
        ["11"] = "Champions League",
        ["12"] = "National Trophy A",
        ["13"] = "National Trophy B",
        ["14"] = "Getting into Team A",
        ["15"] = "International Team Playing XI",
        ["16"] = "World Cup T20",
        ["17"] = "World Cup",
    };

    /// <summary>The number of challenges in each chapter.</summary>
    public static readonly ImmutableArray<int> ZVT_MYCAREER_CHAPTER_CHALLENGS_COUNT =
    [
        2,
        2,
        2,
        10,
        10,
        10,
        10,
        10,
        10,
        10,
        10,
        10,
        10,
        10,
        10,
        10,
        10,
    ];
}
