/*
 * Files what the balls of an innings came to under a number and picks the commentary for them. Add
 * collects outcomes, CommentOn looks up the line for a single one, and Streak reads the newest
 * numbers back through InARow. Add has to come before Streak for the same number, or the newest
 * ball is missing from the row. Outcomes stay until Clear, so a number used again would join its
 * old list.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;
using Result = Zorvanta.Game.Match.MatchManager.BallResult;

namespace Zorvanta.Game.Match;

/// <summary>The outcomes of an innings, ball by ball: what to say about them, and which of them make a streak.</summary>
sealed class BallResults
{
    const int StreakLength = 3;

    static readonly Dictionary<Result, Comment> comments = new()
    {
        [Result.RunsSecured] = Comment.BatsmanStrugglingToScore,
        [Result.BatsmanDefended] = Comment.BatsmanDefended,
        [Result.Wicket_BallCaught_Fielder] = Comment.CaughtByFielder,
        [Result.Wicket_BallCaught_Bowler] = Comment.CaughtByBowler,
        [Result.Wicket_BallCaught_Keeper] = Comment.FieldingTeamAppeal,
        [Result.Wicket_Bowled] = Comment.Bowled,
        [Result.Wicket_StumpHit] = Comment.DirectStumpHit,
        [Result.Attempt_BallCaught] = Comment.FieldingTeamAppeal,
        [Result.Attempt_StumpHit] = Comment.DirectStumpHit,
        [Result.Boundary] = Comment.Four,
        [Result.Sixer] = Comment.Sixer,
        [Result.Byes_Boundary] = Comment.Byes,
        [Result.Byes_Sixer] = Comment.Byes,
        [Result.Byes] = Comment.Byes,
        [Result.BatsmanHurt_Body] = Comment.BatsmanHurtBody,
        [Result.BatsmanHurt_Head] = Comment.BatsmanHurtHead,
        [Result.Wide] = Comment.Wide,
        [Result.NoBall] = Comment.NoBall,
        [Result.HitPads] = Comment.HitPads,
        [Result.LBW] = Comment.LBWOut,
        [Result.BatsmanMissed] = Comment.BatsmanMissedAndSafe,
    };

    // By the number of legal balls when they were recorded: a wide shares the number of a neighbour.
    readonly Dictionary<int, List<Result>> balls = [];

    /// <summary>
    /// An outcome without an entry gives null, not the default Comment that a failed lookup leaves
    /// behind.
    /// </summary>
    public static Comment? CommentOn(Result result) => comments.TryGetValue(result, out var comment) ? comment : null;

    /// <summary>
    /// This compares enum values, so the order of the members in BallResult decides what counts.
    /// </summary>
    public static bool IsCheered(Result result) => result is >= Result.Wicket_BallCaught_Fielder and <= Result.Wicket_StumpHit;

    public void Clear() => balls.Clear();

    public void Add(int number, IEnumerable<Result> results)
    {
        if (!balls.TryGetValue(number, out var known))
            balls[number] = known = [];
        known.AddRange(results);
    }

    /// <summary>What to say about the last balls when they were alike: three wickets, sixes, fours or blocks in a row.</summary>
    public Comment? Streak(int number)
    {
        // The remainder keeps a streak within one over: 9 leaves 3 and goes on, while 12, 13 and
        // 14 leave 0, 1 and 2 and give null.
        if (balls.Count < StreakLength || number % Score.BALLS_PER_OVER < StreakLength)
            return null;
        // A fourth wicket in a row is announced again, unlike the streaks below, which must be
        // exactly three long.
        if (InARow(number, result => result is >= Result.Wicket_BallCaught_Fielder and <= Result.Wicket_Bowled) >= StreakLength)
            return Comment.BowlerHatrickWicket;
        if (InARow(number, result => result == Result.Sixer) == StreakLength)
            return Comment.HatrickSixers;
        if (InARow(number, result => result == Result.Boundary) == StreakLength)
            return Comment.HatrickFour;
        return InARow(number, result => result == Result.BatsmanDefended) == StreakLength ? Comment.HatrickDotBall : null;
    }

    int InARow(int number, Func<Result, bool> counts)
    {
        int row = 0;
        // The window holds four numbers, one more than a streak: sixes at 7, 8, 9 and 10 give
        // three at ball 9 but four at ball 10, so they are announced once. A number without a
        // record neither breaks nor lengthens the row.
        for (int ball = number - StreakLength; ball <= number; ball++)
            if (balls.TryGetValue(ball, out var results))
                row = results.Exists(result => counts(result)) ? row + 1 : 0;
        return row;
    }
}
