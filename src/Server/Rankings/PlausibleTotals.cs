using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Rankings;

/// <summary>Whether totals can have come from matches. Nobody shall stand first in a ranking with one made-up request.</summary>
static class PlausibleTotals
{
    // The shortest match is skipped through in about this time, and some may have been played just before the last push.
    const int SecondsAMatch = 20;
    const int MatchesToSpare = 20;

    // Challenges, videos and tournaments bring experience too.
    const int XpsAMatch = 5000;

    // Wides and no-balls count as balls faced in some places: a little more than the 300 of the longest innings.
    const int BallsAMatch = 400;
    const int MostRunsOffBall = 8;

    /// <param name="before">What was stored last.</param>
    /// <param name="now">What is to take its place. It may be less: an older device has the last word now and then.</param>
    public static bool CanFollow(Func<Statistic, int> before, Func<Statistic, int> now, long secondsBetween)
    {
        long mostMatches = MatchesToSpare + secondsBetween / SecondsAMatch;
        return Gained(Statistic.matches_played) <= mostMatches
            && Gained(Statistic.current_xps) <= XpsAMatch * mostMatches
            && IsWithin(Statistic.balls_faced, Statistic.matches_played, BallsAMatch)
            && IsWithin(Statistic.balls_bowled, Statistic.matches_played, BallsAMatch)
            && IsWithin(Statistic.runs_scored, Statistic.balls_faced, MostRunsOffBall)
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
