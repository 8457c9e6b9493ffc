using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Adds a scorecard up.</summary>
static class ScorecardCheck
{
    /// <summary>What a scorer would object to.</summary>
    /// <param name="isInvented">A challenge begins with an invented card, on which a bowler bowls all his overs in one go.</param>
    public static IEnumerable<string> FaultsOf(Score score, bool isInvented = false)
    {
        foreach (var team in score.GetTeams().Values)
        {
            var batsmen = team.batsmenScore.Values;
            var opponents = score.GetTeam(score.GetOpponentTeamOf(team.team.id).id);
            var bowlers = opponents.bowlersInfo.Values;
            var extras = team.extras;
            int fromBat = batsmen.Sum(card => card.runs);
            int given = extras.byes + extras.legByes + extras.wide + extras.noBall;
            int byBowlers = team.totalRunsSecured - extras.byes - extras.legByes;
            string who = team.team.id;

            if (fromBat + given != team.totalRunsSecured)
                yield return $"{who}: {fromBat} + {given} extras make {team.totalRunsSecured}";
            if (bowlers.Sum(card => card.runs) != byBowlers)
                yield return $"{who}: the bowlers gave {bowlers.Sum(card => card.runs)}, not {byBowlers}";
            if (bowlers.Sum(card => card.overs * 6 + card.balls) != team.totalBallsFaced)
                yield return $"{who}: {bowlers.Sum(card => card.overs * 6 + card.balls)} balls bowled, {team.totalBallsFaced} faced";
            if (opponents.totalBallsBowled != team.totalBallsFaced)
                yield return $"{who}: {opponents.totalBallsBowled} balls bowled in all, {team.totalBallsFaced} faced";
            if (batsmen.Sum(card => card.balls) != team.totalBallsFaced)
                yield return $"{who}: the batsmen faced {batsmen.Sum(card => card.balls)} balls";
            if (batsmen.Count(card => card.isOut) != team.totalWicketsLost)
                yield return $"{who}: {batsmen.Count(card => card.isOut)} are out";
            int notRunOut = batsmen.Count(card => card.isOut && !card.wicketBy.StartsWith("RUNOUT", StringComparison.Ordinal));
            if (bowlers.Sum(card => card.wickets) != notRunOut)
                yield return $"{who}: the bowlers took {bowlers.Sum(card => card.wickets)} of {notRunOut}";
            if (batsmen.Any(card => card.isOut && card.isPlaying))
                yield return $"{who}: somebody is out and in";
            if (batsmen.Count(card => card.isPlaying) > 2)
                yield return $"{who}: more than two bat";
            if (batsmen.Any(card => card.runs < card.fours * 4 + card.sixes * 6))
                yield return $"{who}: more boundaries than runs";
            if (batsmen.Any(card => card.hundreds != card.runs / 100 || card.fifties != card.runs / 50 % 2))
                yield return $"{who}: a milestone is missing";

            int oversBegun = (team.totalBallsFaced + Score.BALLS_PER_OVER - 1) / Score.BALLS_PER_OVER;
            foreach (var bowler in bowlers)
            {
                int begun = bowler.overs + (bowler.balls > 0 ? 1 : 0);
                if (begun > score.MaxBowlerOvers)
                    yield return $"{who}: {bowler.name} bowls {begun} overs, and may bowl {score.MaxBowlerOvers}";
                if (!isInvented && begun > (oversBegun + 1) / 2)
                    yield return $"{who}: {bowler.name} bowls {begun} of {oversBegun} overs, so two of them running";
            }
        }
    }
}
