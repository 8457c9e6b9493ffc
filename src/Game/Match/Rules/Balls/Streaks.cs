using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>
/// Finds three wickets, sixes, fours or blocks in a row. It looks after the third, fourth and fifth ball of an over only. Four byes over
/// the rope count as a four, but six byes don't count as a six.
/// </summary>
sealed class Streaks
{
    const int StreakLength = 3;

    // By the number of legal balls bowled, so a wide shares its number with a neighbour.
    readonly Dictionary<int, List<BallResult>> balls = [];

    public void Clear() => balls.Clear();

    public void Add(int number, IEnumerable<BallResult> results)
    {
        if (!balls.TryGetValue(number, out var known))
            balls[number] = known = [];
        known.AddRange(results);
    }

    /// <summary>
    /// The line of commentary for the streak that the latest outcome completes. A later outcome of the same ball, such as the return of a
    /// blocked one, doesn't repeat it.
    /// </summary>
    public Comment? CheckHatrick(int number, BallResult[] latest)
    {
        if (balls.Count < StreakLength || number % Score.BALLS_PER_OVER < StreakLength)
            return null;
        // A fourth wicket in a row is celebrated again, a fourth six isn't.
        if (Streak(result => result is >= BallResult.Wicket_BallCaught_Fielder and <= BallResult.Wicket_Bowled) >= StreakLength)
            return Comment.BowlerHatrickWicket;
        if (Streak(result => result == BallResult.Sixer) == StreakLength)
            return Comment.HatrickSixers;
        if (Streak(result => result == BallResult.Boundary) == StreakLength)
            return Comment.HatrickFour;
        return Streak(result => result == BallResult.BatsmanDefended) == StreakLength ? Comment.HatrickDotBall : null;

        int Streak(Func<BallResult, bool> counts) => latest.Any(counts) ? InARow(number, counts) : 0;
    }

    int InARow(int number, Func<BallResult, bool> counts)
    {
        int row = 0;
        for (int ball = number - StreakLength; ball <= number; ball++)
            if (balls.TryGetValue(ball, out var results))
                row = results.Exists(result => counts(result)) ? row + 1 : 0;
        return row;
    }
}
