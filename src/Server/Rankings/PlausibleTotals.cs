using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Rankings;

/// <summary>
/// Checks whether totals can come from real matches, so that nobody gets to the top of a ranking with an invented request.
/// </summary>
static class PlausibleTotals
{
    // The shortest match takes about this long if everything is skipped.
    const int SecondsAMatch = 20;

    const int MatchesToSpare = 20;

    // High, because challenges, videos and tournaments bring experience too.
    const int XpsAMatch = 5000;

    // A little more than the 300 balls of the longest innings, because some modes count wides and no-balls.
    const int BallsAMatch = 400;

    // An average over all balls. No single ball brings more either, so nobody gets near it.
    const int HighestRunsPerBall = 8;

    /// <param name="before">The stored totals.</param>
    /// <param name="now">The new totals. They may be lower, if they come from a device that wasn't used lately.</param>
    public static bool CanFollow(Func<Statistic, int> before, Func<Statistic, int> now, long secondsBetween)
    {
        long mostMatches = MatchesToSpare + secondsBetween / SecondsAMatch;
        return Gained(Statistic.matches_played) <= mostMatches
            && Gained(Statistic.current_xps) <= XpsAMatch * mostMatches
            && IsWithin(Statistic.balls_faced, Statistic.matches_played, BallsAMatch)
            && IsWithin(Statistic.balls_bowled, Statistic.matches_played, BallsAMatch)
            && IsWithin(Statistic.runs_scored, Statistic.balls_faced, HighestRunsPerBall)
            && IsWithin(Statistic.fours, Statistic.balls_faced, 1)
            && IsWithin(Statistic.sixes, Statistic.balls_faced, 1)
            && IsWithin(Statistic.fifties, Statistic.runs_scored, 1 / 50f)
            && IsWithin(Statistic.centuries, Statistic.runs_scored, 1 / 100f)
            && IsWithin(Statistic.double_centuries, Statistic.runs_scored, 1 / 200f)
            && IsWithin(Statistic.wickets_taken, Statistic.matches_played, 10)
            && IsWithin(Statistic.hatrick_wickets, Statistic.matches_played, 5)
            && IsWithin(Statistic.maiden_over, Statistic.balls_bowled, 1 / 6f)
            && IsWithin(Statistic.matches_won, Statistic.matches_played, 1)
            && IsWithin(Statistic.matches_lost, Statistic.matches_played, 1)
            && IsWithin(Statistic.matches_tied, Statistic.matches_played, 1)
            && IsWithin(Statistic.momawards_won, Statistic.matches_played, 1)
            && IsWithin(Statistic.mosawards_won, Statistic.matches_played, 1)
            && IsWithin(Statistic.tournaments_won, Statistic.matches_played, 1);

        long Gained(Statistic statistic) => Math.Max(0L, (long)now(statistic) - before(statistic));

        bool IsWithin(Statistic part, Statistic whole, float share) => now(part) <= (double)now(whole) * share;
    }
}
