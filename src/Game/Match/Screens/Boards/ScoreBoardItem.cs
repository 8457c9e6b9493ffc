/*
 * Turns a batsman's score card into the finished texts and numbers of one scoreboard line; they
 * are taken once, so a later change of the card doesn't reach a line already made.
 */
using System.Globalization;
using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>One batsman's line of the scoreboard.</summary>
/// <param name="IsIn">Whether he is at the crease.</param>
readonly record struct ScoreBoardItem(
    int Id,
    string PlayerName,
    string WicketInfo,
    int Runs,
    int Balls,
    int Fours,
    int Sixers,
    string StrikeRate,
    bool IsIn
)
{
    /// <summary>
    /// A strike rate of 133.333 becomes "133.3", with a point whatever the culture of the machine.
    /// </summary>
    public static ScoreBoardItem Of(BatsmanScore card) =>
        new(
            card.id,
            card.name + (card.isCaptain ? " (C)" : ""),
            card.isPlaying ? "NOT OUT" : card.wicketBy,
            card.runs,
            card.balls,
            card.fours,
            card.sixes,
            card.strikeRate.ToString("0.0", CultureInfo.InvariantCulture),
            card.isPlaying
        );
}
