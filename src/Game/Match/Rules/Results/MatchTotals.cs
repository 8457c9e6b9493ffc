/*
 * Condenses one team's scorecard into the figures that the statistics and the beach record add up,
 * taking team totals as they stand and working out the rest from the batsmen's and bowlers' cards.
 */
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>The totals of the human player's team in a match.</summary>
sealed record MatchTotals(
    int Runs,
    int BallsFaced,
    int Fours,
    int Sixes,
    int Fifties,
    int Hundreds,
    int DoubleHundreds,
    int BallsBowled,
    int Wickets,
    int Maidens,
    int HighestScore,
    int HighestScorerId
)
{
    public static readonly MatchTotals None = new(0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0);

    public static MatchTotals Of(Score.Team team)
    {
        var cards = team.batsmenScore.Values;
        var best = cards.MaxBy(card => card.runs);
        // Each innings falls into one class: 99 is a fifty, 199 a hundred, and 230 only a double
        // hundred. An innings of 400 counts as two double hundreds. Without cards, or if nobody
        // scored, the best score and its scorer's id are both 0.
        return new(
            team.totalRunsSecured,
            team.totalBallsFaced,
            cards.Sum(card => card.fours),
            cards.Sum(card => card.sixes),
            cards.Count(card => card.runs is >= 50 and < 100),
            cards.Count(card => card.runs is >= 100 and < 200),
            cards.Sum(card => card.runs / 200),
            team.totalBallsBowled,
            team.totalWicketsTaken,
            team.bowlersInfo.Values.Sum(card => card.maidens),
            best?.runs ?? 0,
            best is { runs: > 0 } ? best.id : 0
        );
    }
}
