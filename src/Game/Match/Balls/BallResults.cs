using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Balls;

/// <summary>The outcomes of an innings, ball by ball: what to say about them, and which of them make a streak.</summary>
sealed class BallResults
{
    const int StreakLength = 3;

    static readonly Dictionary<BallResult, Comment> comments = new()
    {
        [BallResult.RunsSecured] = Comment.BatsmanStrugglingToScore,
        [BallResult.BatsmanDefended] = Comment.BatsmanDefended,
        [BallResult.Wicket_BallCaught_Fielder] = Comment.CaughtByFielder,
        [BallResult.Wicket_BallCaught_Bowler] = Comment.CaughtByBowler,
        [BallResult.Wicket_BallCaught_Keeper] = Comment.FieldingTeamAppeal,
        [BallResult.Wicket_Bowled] = Comment.Bowled,
        [BallResult.Wicket_StumpHit] = Comment.DirectStumpHit,
        [BallResult.Attempt_BallCaught] = Comment.FieldingTeamAppeal,
        [BallResult.Attempt_StumpHit] = Comment.DirectStumpHit,
        [BallResult.Boundary] = Comment.Four,
        [BallResult.Sixer] = Comment.Sixer,
        [BallResult.Byes_Boundary] = Comment.Byes,
        [BallResult.Byes_Sixer] = Comment.Byes,
        [BallResult.Byes] = Comment.Byes,
        [BallResult.BatsmanHurt_Body] = Comment.BatsmanHurtBody,
        [BallResult.BatsmanHurt_Head] = Comment.BatsmanHurtHead,
        [BallResult.Wide] = Comment.Wide,
        [BallResult.NoBall] = Comment.NoBall,
        [BallResult.HitPads] = Comment.HitPads,
        [BallResult.LBW] = Comment.LBWOut,
        [BallResult.BatsmanMissed] = Comment.BatsmanMissedAndSafe,
    };

    // By the number of legal balls when they were recorded: a wide shares the number of a neighbour.
    readonly Dictionary<int, List<BallResult>> balls = [];

    public static Comment? CommentOn(BallResult result) => comments.TryGetValue(result, out var comment) ? comment : null;

    public void Clear() => balls.Clear();

    public void Add(int number, IEnumerable<BallResult> results)
    {
        if (!balls.TryGetValue(number, out var known))
            balls[number] = known = [];
        known.AddRange(results);
    }

    /// <summary>
    /// What to say about the last balls when they were alike: three wickets, sixes, fours or blocks in a row. A later outcome of the same
    /// ball, as when a blocked ball is returned, doesn't say it again.
    /// </summary>
    /// <param name="latest">The outcomes that were just added.</param>
    public Comment? CheckHatrick(int number, BallResult[] latest)
    {
        if (balls.Count < StreakLength || number % Score.BALLS_PER_OVER < StreakLength)
            return null;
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
