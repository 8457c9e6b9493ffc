/*
 * Gives each match format a number and finds its details by position. The id minus 1 leads to the
 * name and, up to id 23, to the price, so an element added or removed in the middle of either
 * array shifts all that follow. The later arrays belong to single formats and list the overs and
 * difficulties on offer. Where a format has reward coins, they run parallel to its overs, or to
 * its numbers of matches for the ODI series. Nothing checks these pairings, so paired arrays must
 * change together.
 */
using System.Collections.Immutable;

namespace Zorvanta.Game.Foundation;

/// <summary>Match formats: their ids, names and prices, and what each set-up screen offers.</summary>
public static partial class GameData
{
    /// <summary>
    /// The ids run from 1 to 27 without a gap, as the lookups need: PLC is 3, so its name and its
    /// price of 350000 are both at index 2. A new format takes the next number and adds its name at
    /// the end.
    /// </summary>
    public const int QUICK_MATCH = 1;
    public const int TEST = 2;
    public const int PLC = 3; // Some keys, files and folders call it IPL.
    public const int PPL = 4;
    public const int BSL = 5;
    public const int APL = 6;
    public const int CHAMPIONS_LEAGUE = 7;
    public const int WORLD_CUP_50 = 8;
    public const int WORLD_CUP_20 = 9;
    public const int CHAMPIONS_TROPHY = 10;
    /// <summary>
    /// Its price, at index 10, is 0, the only such price among the formats of the tournaments
    /// panel.
    /// </summary>
    public const int ASIA_CUP = 11;
    public const int KNOCKOUT_CUP = 12;
    public const int SUPER_OVER = 13;
    public const int WORLD_TOUR = 14;
    public const int CHALLENGES = 15;
    public const int NET_PRACTICE = 16;
    public const int COF = 17;
    public const int GULLY_CRICKET = 18;
    public const int AUCTION_PLC = 19;
    public const int LEGENDS_CUP = 20;
    public const int MY_CAREER = 21;
    public const int LIVE_EVENTS = 22;
    public const int MY_CAREER_MATCH = 23;
    /// <summary>
    /// The first id past the end of FORMATS_UNLOCK_COST: it would need index 23, but the last is
    /// 22, so a lookup must be ruled out beforehand or it throws.
    /// </summary>
    public const int MULTIPLAYER_SCORE = 24;
    public const int ODI_SERIES = 25;
    public const int BEACH_CUP = 26;
    public const int BEACH_PREMIER_LEAGUE = 27;

    /// <summary>By the format's id minus 1.</summary>
    public static readonly ImmutableArray<string> MATCH_FORMAT_NAMES =
    [
        "Quick Match",
        "Test Series",
        "Rezazaz Izuvod Edo",
        "Duzadavi Zaruru Zid",
        "Rozivovudi Zozeviz Uzoziz",
        "Radidi Zaruzar Evizaz",
        "Champions League Cup",
        "World Cup",
        "World T20 Cup",
        "Champions Cup",
        "Asian Cup",
        "Knockout Cup",
        "Super Over",
        "World Tour",
        "Challenges",
        "Net Practise",
        "Zover Oz Izid",
        "Gully Cricket",
        "Auction PLC",
        "Legends Cup",
        "My Career",
        "Live Events",
        "My Career Match",
        "Player Vs Player",
        "ODI Series",
        "Beach Cricket",
        "Beach Premier League",
    ];

    /// <summary>
    /// Neither in the order of ids nor complete, so a position here says nothing about the id:
    /// index 0 holds 25.
    /// </summary>
    public static readonly ImmutableArray<int> ZVT_MODES = [ODI_SERIES, CHALLENGES, NET_PRACTICE, AUCTION_PLC, TEST, GULLY_CRICKET];

    /// <summary>The tournaments panel in its order. Each has one unlock slot.</summary>
    public static readonly ImmutableArray<int> ZVT_TOURNAMENT_FORMAT_IDS =
    [
        ASIA_CUP,
        PLC,
        PPL,
        BSL,
        APL,
        CHAMPIONS_LEAGUE,
        COF,
        KNOCKOUT_CUP,
        WORLD_CUP_20,
        WORLD_CUP_50,
    ];

    /// <summary>The coins that open a format, by its id minus 1. Formats from 24 on have no price.</summary>
    public static readonly ImmutableArray<int> FORMATS_UNLOCK_COST =
    [
        0,
        0,
        350000,
        300000,
        200000,
        250000,
        400000,
        700000,
        500000,
        250000,
        0,
        100000,
        0,
        0,
        0,
        0,
        100000,
        0,
        300000,
        0,
        0,
        0,
        0,
    ];

    // Rewards are found by the index of the chosen overs, and for the ODI series by that of its length.
    public static readonly ImmutableArray<int> QUICKMATCH_OVERS = [2, 5, 10, 20, 50];
    /// <summary>
    /// These are codes, not positions: DIFF_EASY is 1, and its name is at index 0 of
    /// DIFFICULTY_NAMES.
    /// </summary>
    public static readonly ImmutableArray<int> QUICKMATCH_DIFFICULTIES = [DIFF_EASY, DIFF_MEDIUM, DIFF_HARD];

    public static readonly ImmutableArray<int> TEST_OVERS = [15, 30, 60, 90];
    public static readonly ImmutableArray<int> TEST_DIFFICULTIES = [DIFF_MEDIUM, DIFF_HARD];

    public static readonly ImmutableArray<int> PLC_OVERS = [5, 10, 20];
    public static readonly ImmutableArray<int> PLC_DIFFICULTIES = [DIFF_MEDIUM, DIFF_HARD];
    /// <summary>
    /// Parallel to PLC_OVERS: 10 overs are at index 1 and so pay 15000. An extra choice of overs
    /// needs its reward at the same index.
    /// </summary>
    public static readonly ImmutableArray<int> PLC_REWARD_COINS = [10000, 15000, 25000];

    public static readonly ImmutableArray<int> PPL_OVERS = [5, 10, 20];
    public static readonly ImmutableArray<int> PPL_DIFFICULTIES = [DIFF_MEDIUM, DIFF_HARD];
    /// <summary>
    /// Equal to PLC's rewards but an array of its own, as for BSL, APL and COF, so a change to one
    /// league leaves the others alone.
    /// </summary>
    public static readonly ImmutableArray<int> PPL_REWARD_COINS = [10000, 15000, 25000];

    public static readonly ImmutableArray<int> BSL_OVERS = [5, 10, 20];
    public static readonly ImmutableArray<int> BSL_DIFFICULTIES = [DIFF_MEDIUM, DIFF_HARD];
    public static readonly ImmutableArray<int> BSL_REWARD_COINS = [10000, 15000, 25000];

    public static readonly ImmutableArray<int> APL_OVERS = [5, 10, 20];
    public static readonly ImmutableArray<int> APL_DIFFICULTIES = [DIFF_MEDIUM, DIFF_HARD];
    public static readonly ImmutableArray<int> APL_REWARD_COINS = [10000, 15000, 25000];

    public static readonly ImmutableArray<int> COF_OVERS = [5, 10, 20];
    public static readonly ImmutableArray<int> COF_DIFFICULTIES = [DIFF_MEDIUM, DIFF_HARD];
    public static readonly ImmutableArray<int> COF_REWARD_COINS = [10000, 15000, 25000];

    public static readonly ImmutableArray<int> WORLD_CUP_50_OVERS = [50];
    public static readonly ImmutableArray<int> WORLD_CUP_50_DIFFICULTIES = [DIFF_MEDIUM, DIFF_HARD];
    public static readonly ImmutableArray<int> WORLD_CUP_50_REWARD_COINS = [50000];

    public static readonly ImmutableArray<int> WORLD_CUP_20_OVERS = [20];
    public static readonly ImmutableArray<int> WORLD_CUP_20_DIFFICULTIES = [DIFF_MEDIUM, DIFF_HARD];
    public static readonly ImmutableArray<int> WORLD_CUP_20_REWARD_COINS = [30000];

    public static readonly ImmutableArray<int> ASIA_CUP_OVERS = [5, 10, 20, 50];
    public static readonly ImmutableArray<int> ASIA_CUP_DIFFICULTIES = [DIFF_EASY, DIFF_MEDIUM, DIFF_HARD];
    /// <summary>
    /// The 7500 stands twice because 5 and 10 overs pay the same; without the repetition, 20 overs
    /// would find 15000 and 50 overs nothing.
    /// </summary>
    public static readonly ImmutableArray<int> ASIA_CUP_REWARD_COINS = [7500, 7500, 10000, 15000];

    public static readonly ImmutableArray<int> ODI_SERIES_OVERS = [50];
    public static readonly ImmutableArray<int> ODI_SERIES_DIFFICULTIES = [DIFF_MEDIUM, DIFF_HARD];
    public static readonly ImmutableArray<int> ODI_SERIES_MATCHES = [3, 5];
    /// <summary>
    /// Parallel to ODI_SERIES_MATCHES, not to the overs, which offer a single choice: a series of 5
    /// matches is at index 1 and pays 50000.
    /// </summary>
    public static readonly ImmutableArray<int> ODI_SERIES_REWARD_COINS = [30000, 50000];

    public static readonly ImmutableArray<int> MULTIPLAYER_OVERS = [2];
}
