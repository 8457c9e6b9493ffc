using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>Sums an innings up for the recess: the score, the two best batsmen and the two best bowlers.</summary>
sealed class InningsSummaries(MatchEngine engine)
{
    ScoreController Scorer => engine.Scorer;

    public SessionScreen.InningsSummary Of(string teamId)
    {
        var team = Scorer.GetTeam(teamId).team;
        var batsmen = Scorer.GetTopScorers(teamId).Take(2);
        var bowlers = BestBowlers(Scorer.GetScore().GetOpponentTeamOf(teamId).id);
        return new(
            $"{team.country} - {Utility.NumberToName(engine.Summaries.InningsOf(teamId))} Innings",
            team.flag,
            engine.Summaries.GetTeamRunInfo(teamId),
            [.. batsmen.Select(batsman => (batsman.name, $"{batsman.runs}{(batsman.isOut ? "" : "*")}({batsman.balls})"))],
            [.. bowlers.Select(bowler => (bowler.name, $"{bowler.runs} - {bowler.wickets}"))]
        );
    }

    // The two with the most wickets. Instead of a bowler without a wicket, the most economical one is named.
    List<Score.BowlersInfo> BestBowlers(string teamId)
    {
        var byWickets = Scorer.GetTopWicketTakers(teamId);
        var byEconomy = Scorer.GetTopEconomicalBowlers(teamId);
        var first = byWickets[0].wickets > 0 ? byWickets[0] : byEconomy[0];
        var second = byWickets[1].wickets > 0 ? byWickets[1] : byEconomy.Find(bowler => bowler.name != first.name && bowler.overs > 0);
        return second == null ? [first] : [first, second];
    }
}
