/*
 * Looks for contradictions in a scorecard and returns each as a sentence, so an empty sequence
 * means that the card adds up. FaultsOf takes every team's batting together with the bowling of
 * its opponent, since one innings is spread over the cards of both. Totals, batsmen and bowlers
 * are then checked separately, and the batting team's id is put before each fault. The card is
 * only read.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Adds a scorecard up.</summary>
static class ScorecardCheck
{
    /// <summary>What a scorer would object to.</summary>
    /// <param name="isInvented">A challenge begins with an invented card, on which a bowler bowls all his overs in one go.</param>
    public static IEnumerable<string> FaultsOf(Score score, bool isInvented = false)
    {
        foreach (var batting in score.GetTeams().Values)
        {
            var fielding = score.GetTeam(score.GetOpponentTeamOf(batting.team.id).id);
            string[] faults =
            [
                .. FaultsOfTotals(batting, fielding),
                .. FaultsOfBatsmen(batting.batsmenScore.Values),
                .. FaultsOfBowlers(fielding.bowlersInfo.Values, batting.totalBallsFaced, score.MaxBowlerOvers, isInvented),
            ];
            foreach (string fault in faults)
                yield return $"{batting.team.id}: {fault}";
        }
    }

    static IEnumerable<string> FaultsOfTotals(Score.Team batting, Score.Team fielding)
    {
        var (batsmen, bowlers, extras) = (batting.batsmenScore.Values, fielding.bowlersInfo.Values, batting.extras);

        // Runs off the bat and the four kinds of extras must make the total: 150 and 10 extras are
        // 160.
        int fromBat = batsmen.Sum(card => card.runs);
        int fromExtras = extras.byes + extras.legByes + extras.wide + extras.noBall;
        if (fromBat + fromExtras != batting.totalRunsSecured)
            yield return $"{fromBat} + {fromExtras} extras make {batting.totalRunsSecured}";

        int conceded = bowlers.Sum(card => card.runs);
        // Wides and no-balls are charged to the bowler, byes and leg byes are not. A total of 160
        // with 4 byes and 2 leg byes leaves 154 for the bowlers.
        int concededByRules = batting.totalRunsSecured - extras.byes - extras.legByes;
        if (conceded != concededByRules)
            yield return $"the bowlers gave {conceded}, not {concededByRules}";

        // Overs are turned into balls before adding, since the loose balls of several bowlers can
        // exceed an over. With six to the over, 3 overs and 2 balls are 20.
        int bowled = bowlers.Sum(card => card.overs * Score.BALLS_PER_OVER + card.balls);
        int faced = batsmen.Sum(card => card.balls);
        if (bowled != batting.totalBallsFaced || fielding.totalBallsBowled != batting.totalBallsFaced || faced != batting.totalBallsFaced)
            yield return $"{batting.totalBallsFaced} balls, {fielding.totalBallsBowled} bowled: {faced} by batsmen, {bowled} by bowlers";

        int dismissed = batsmen.Count(card => card.isOut);
        if (dismissed != batting.totalWicketsLost)
            yield return $"{dismissed} are out, and {batting.totalWicketsLost} wickets have fallen";

        // A run-out belongs to no bowler, so 5 out with 1 run out leaves 4 wickets for them. It is
        // known only by the start of the text in wicketBy, so a change of that wording would upset
        // this count.
        int runOut = batsmen.Count(card => card.isOut && card.wicketBy.StartsWith("RUNOUT", StringComparison.Ordinal));
        int taken = bowlers.Sum(card => card.wickets);
        if (taken != dismissed - runOut)
            yield return $"the bowlers took {taken} of {dismissed - runOut}";
    }

    static IEnumerable<string> FaultsOfBatsmen(IReadOnlyCollection<BatsmanScore> cards)
    {
        if (cards.Any(card => card.isOut && card.isPlaying))
            yield return "somebody is out and in";
        // Fewer than two is allowed.
        if (cards.Count(card => card.isPlaying) > 2)
            yield return "more than two bat";
        // Boundaries set a lower limit: two fours and a six need at least 14 runs.
        if (cards.Any(card => card.runs < card.fours * 4 + card.sixes * 6))
            yield return "more boundaries than runs";
        // A fifty that grew into a hundred no longer counts as one. So 120 runs are 1 hundred and
        // 120 / 50 % 2 = 0 fifties, and 170 runs are 1 and 3 % 2 = 1.
        if (cards.Any(card => card.hundreds != card.runs / 100 || card.fifties != card.runs / 50 % 2))
            yield return "a milestone is missing";
    }

    static IEnumerable<string> FaultsOfBowlers(IEnumerable<Score.BowlersInfo> cards, int balls, int quota, bool isInvented)
    {
        // Rounds up, so an over counts from its first ball: with six to the over, 13 balls are (13
        // + 5) / 6 = 3 overs begun.
        int oversBegun = (balls + Score.BALLS_PER_OVER - 1) / Score.BALLS_PER_OVER;
        foreach (var card in cards)
        {
            int begunByHim = card.overs + (card.balls > 0 ? 1 : 0);
            if (begunByHim > quota)
                yield return $"{card.name} bowls {begunByHim} overs, and may bowl {quota}";
            // Nobody may bowl two overs running, so a bowler has at most every other one: 3 of 5,
            // or 2 of 4. Invented cards do not keep to this.
            if (!isInvented && begunByHim > (oversBegun + 1) / 2)
                yield return $"{card.name} bowls {begunByHim} of {oversBegun} overs, so two of them running";
        }
    }
}
