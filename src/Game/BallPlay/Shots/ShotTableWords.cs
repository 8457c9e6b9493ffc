using System.Text.RegularExpressions;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The words in the shot table's document. The tool that writes it and the game share them.</summary>
static partial class ShotTableWords
{
    public const string XML_FILE = "batting_conseq";

    /// <summary>In the order of BallLength, from 1.</summary>
    public static readonly string[] Lengths = ["ball_yorker", "ball_full", "ball_good", "ball_short", "ball_veryshort"];

    /// <summary>In the order of ActionTime, from 1. The earliest and the latest have no rows of their own.</summary>
    public static readonly string[] Timings = ["early", "good", "perfect", "late"];

    /// <summary>In the order of BowlingType, from 0.</summary>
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

    public static readonly IReadOnlyDictionary<string, StrikeController.Result> Results = Enum.GetValues<StrikeController.Result>()
        .Where(static result => result != StrikeController.Result.None)
        .ToDictionary(static result => WordBreak().Replace($"{result}", "_").ToLowerInvariant());

    [GeneratedRegex("(?<=[a-z])(?=[A-Z])")]
    private static partial Regex WordBreak();
}
