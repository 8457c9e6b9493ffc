/*
 * Numbers the choices of a match: difficulty, time, pitch, commentary, camera and toss. Codes
 * start at 1, so name arrays are read at the code minus 1, while the names of times are looked up
 * by the code itself. Because codes are stored, renumbering them would change what saved values
 * mean.
 */
using System.Collections.Immutable;

namespace Zorvanta.Game.Foundation;

/// <summary>The codes that set-up screens store and the match reads back.</summary>
public static partial class GameData
{
    public const int DIFF_EASY = 1;
    public const int DIFF_MEDIUM = 2;
    public const int DIFF_HARD = 3;

    // By the code minus 1.
    public static readonly ImmutableArray<string> DIFFICULTY_NAMES = ["EASY", "MEDIUM", "HARD"];
    /// <summary>
    /// In the same order as DIFFICULTY_NAMES, so code 2 finds "Medium" at index 1.
    /// </summary>
    public static readonly ImmutableArray<string> DIFFICULTIES = ["Easy", "Medium", "Hard"];

    public const int TIME_DAY = 1;
    public const int TIME_NIGHT = 2;
    public const int TIME_DAY_OVERCAST = 3;
    public const int TIME_NIGHT_OVERCAST = 4;
    public const int TIME_AFTERNOON = 5;
    public const int TIME_EVENING = 6;
    public const int TIME_DUSK = 7;

    public static readonly IReadOnlyDictionary<int, string> MATCHTIME_NAMES = new Dictionary<int, string>
    {
        [TIME_DAY] = "DAY",
        [TIME_NIGHT] = "NIGHT",
        [TIME_DAY_OVERCAST] = "DAY (OVERCAST)",
        [TIME_NIGHT_OVERCAST] = "NIGHT (OVERCAST)",
        [TIME_AFTERNOON] = "AFTERNOON",
        [TIME_EVENING] = "EVENING",
        [TIME_DUSK] = "DUSK",
    };

    /// <summary>
    /// The order differs from that of the codes: index 1 holds TIME_DAY_OVERCAST, which is 3, so an
    /// index must be turned into its element before it is used as a time.
    /// </summary>
    public static readonly ImmutableArray<int> ODI_TIME =
    [
        TIME_DAY,
        TIME_DAY_OVERCAST,
        TIME_AFTERNOON,
        TIME_EVENING,
        TIME_DUSK,
        TIME_NIGHT,
        TIME_NIGHT_OVERCAST,
    ];

    public const int PITCH_GREEN = 1;
    public const int PITCH_DEAD = 2;
    public const int PITCH_DUSTY = 3;
    public const int PITCH_COMMON = 4;

    /// <summary>By the code minus 1.</summary>
    public static readonly ImmutableArray<string> PITCH_TYPE_NAMES = ["GREEN", "DEAD", "DUSTY", "NORMAL"];

    /// <summary>
    /// Leaves out PITCH_COMMON, which still has a name.
    /// </summary>
    public static readonly ImmutableArray<int> ODI_PITCH_TYPES = [PITCH_GREEN, PITCH_DEAD, PITCH_DUSTY];

    public const int COMM_ENGLISH = 1;
    public const int COMM_HINDI = 2;

    public const int BATSMAN_PRO_CAM = 1;
    public const int BATSMAN_BROADCAST_CAM = 2;
    /// <summary>
    /// The bowler's codes repeat the batsman's, so a bare 1 or 2 doesn't tell whose camera it is.
    /// </summary>
    public const int BOWLER_PRO_CAM = 1;
    public const int BOWLER_BROADCAST_CAM = 2;

    public const int TOSS_BATTING = 1;
    public const int TOSS_BOWLING = 2;
}
