using System.Text.RegularExpressions;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The words of the shot table's document. The tool that writes it and the game that reads it share them.</summary>
static partial class ShotTableWords
{
    public const string XML_FILE = "batting_conseq";

    /// <summary>The lengths in the order of their numbers, from 1.</summary>
    public static readonly string[] Lengths = ["ball_yorker", "ball_full", "ball_good", "ball_short", "ball_veryshort"];

    /// <summary>A shot that is much too early counts as early, and one that is too late meets nothing.</summary>
    public static readonly string[] Timings = ["early", "good", "perfect", "late"];

    /// <summary>The bowling types in the order of their numbers, from 0.</summary>
    public static readonly string[] BowlingTypes =
    [
        "right_arm_fast",
        "right_arm_medfast",
        "left_arm_fast",
        "left_arm_medfast",
        "right_arm_offspin",
        "right_arm_legspin",
        "left_arm_offspin",
        "left_arm_legspin",
    ];

    /// <summary>The outcomes by their words: "four_level_1", "inside_edge_bowled", "lbw".</summary>
    public static readonly IReadOnlyDictionary<string, StrikeController.Result> Results = Enum.GetValues<StrikeController.Result>()
        .Where(static result => result != StrikeController.Result.None)
        .ToDictionary(static result => WordBreak().Replace($"{result}", "_").ToLowerInvariant());

    [GeneratedRegex("(?<=[a-z])(?=[A-Z])")]
    private static partial Regex WordBreak();
}
