/*
 * Checks that the scorecard adds up, first over 250 whole matches and then in narrow cases set up
 * by hand. The matches are varied by their seed, and faults from the play and from ScorecardCheck
 * are gathered in one list for each. The other tests feed Score directly or overwrite bowlers'
 * cards.
 */
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Tests.Match;

public sealed class CardTests
{
    [Fact]
    public void Every_card_adds_up_whatever_happens_to_the_balls() => ManyMatches.Play(250, seed =>
        {
            // Later conditions win: seed 7 gives 2 overs, seed 10 gives 5 and seed 100 gives 20.
            int overs = 1 + seed % 2;
            if (seed % 5 == 0)
                overs = 5;
            if (seed % 50 == 0)
                overs = 20;
            using var ground = new MatchGround(overs, seed, playerBats: seed % 3 > 0, isBeach: seed % 2 == 0, saves: false);
            ground.PlayOut();
            return [.. ground.Play.Faults, .. ScorecardCheck.FaultsOf(ground.Score.GetScore())];
        });

    [Fact]
    public void The_runs_of_an_unfinished_over_do_not_spoil_the_first_maiden_of_the_chase()
    {
        using var ground = new MatchGround(saves: false);
        var (mine, theirs) = (ground.Match.Engine.Squads.GetMyCurrentTeam(), ground.Match.Engine.Squads.GetMyOpponentTeam());
        var score = new Score();
        score.SetBattingTeam(mine);
        score.SetBowlingTeam(theirs);
        score.AddRuns(mine.players[0].id, 4, RunType.Secured);

        // The four runs belong to an over that was never completed. If the reset kept them, the
        // six scoreless balls below would not make a maiden.
        score.InningsReset(totalOvers: 2, totalWickets: 10, targetRuns: 5, potentialRunRate: 2.5f, Innings.Second);
        score.SetBattingTeam(theirs);
        score.SetBowlingTeam(mine);
        score.SetBowler(mine.players[10].id);
        score.AddBalls(theirs.players[0].id, Score.BALLS_PER_OVER);
        score.OverComplete();

        Assert.Equal(1, score.GetBowlerInfo(score.BowlerId).maidens);
    }

    [Fact]
    public void Nobody_leads_the_wickets_before_one_has_fallen_and_the_cheapest_bowler_is_the_one_with_the_fewest_runs_an_over()
    {
        using var ground = new MatchGround(20, saves: false);
        ground.PlayUntil(() => ground.Play.BallsBowled > 0);
        var cards = ground.Score.GetTeam("AUS").bowlersInfo;
        (cards[27].overs, cards[27].economy) = (1, 12);
        (cards[28].overs, cards[28].economy) = (1, 6);
        // No wicket has fallen, so the first id is -1. The cards are changed in place, and the
        // match reads the same ones.
        Assert.Equal((-1, 28), (ground.Match.GetTopWicketTakerId("AUS"), ground.Match.GetTopEconomicalBowlerId("AUS")));
        cards[28].wickets = 1;
        Assert.Equal(28, ground.Match.GetTopWicketTakerId("AUS"));
    }
}
