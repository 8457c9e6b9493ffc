/*
 * Tests the simulator that fills scorecards without playing the balls: whole innings, the rest of
 * an innings, chases, given challenges and overs requested in the middle of play. Most tests work
 * on a MatchGround, lay out a fresh card with Restart, let the simulator fill or plan it and read
 * the card back from the ground's score. Simulate joins these steps for a complete first innings.
 * Beyond the numbers each test is after, ScorecardCheck looks for contradictions within a card.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Rules.AutoPlay;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Tests.Match;

public sealed class SimulatorTests
{
    [Theory]
    [InlineData(2, 0, 1)]
    [InlineData(15, 0, 0)]
    [InlineData(20, 3, 6)]
    [InlineData(50, 5, 10)]
    public void A_simulated_innings_keeps_to_its_run_rate_and_to_the_wickets_of_its_length(int overs, int fewest, int most)
    {
        using var ground = new MatchGround(overs, saves: false);
        var innings = Enumerable.Range(0, 100).Select(_ => Simulate(ground)).ToList();

        Assert.Empty(innings.SelectMany(static card => ScorecardCheck.FaultsOf(card)));
        Assert.All(innings, card => Assert.True(card.IsInningsOver));
        // These are not mere bounds: among the hundred innings the fewest and the most wickets
        // must both occur. For 20 overs, one innings has to lose only 3 and another 6.
        Assert.Equal((fewest, most), (innings.Min(card => card.Wickets), innings.Max(card => card.Wickets)));
        // Runs against the plan: at a rate of 8, 20 overs should bring 160, so the average innings
        // may lie between 144 and about 163.
        Assert.InRange(innings.Average(card => card.RunsTaken / (card.PotentialRunRate * overs)), 0.9, 1.02);
    }

    [Theory]
    [InlineData(60, 2, 3)]
    [InlineData(96, 1, 1)]
    [InlineData(108, 0, 1)]
    public void The_rest_of_an_innings_loses_its_part_of_the_wickets(int ballsBowled, int fewest, int most)
    {
        using var ground = new MatchGround(20, saves: false);
        Restart(ground);
        var card = ground.Score.GetScore();
        // Sets only the totals, as if the balls had been played. Of the 120 balls of the innings,
        // 108 bowled leave 12 to plan.
        card.SetTotals(runs: 80, ballsBowled);
        var wickets = Enumerable.Range(0, 100).Select(_ => ground.Simulator.GenerateBatsmenScoreList()!.totalWickets).ToList();
        Assert.Equal((fewest, most), (wickets.Min(), wickets.Max()));
    }

    [Theory]
    [InlineData(0, 6)]
    [InlineData(5, 1)]
    [InlineData(17, 4)]
    [InlineData(160, 120)]
    [InlineData(100, 3)]
    public void Totals_are_split_without_losing_a_run(int total, int count)
    {
        using var ground = new MatchGround(saves: false);
        for (int draw = 0; draw < 50; draw++)
        {
            // Both ways of splitting must give exactly the number of parts asked for, none
            // negative, with the sum unchanged. 17 in 4 may fall in many ways, but always adds up
            // to 17.
            foreach (var parts in new[] { TotalSplitter.Shares(total, count), TotalSplitter.Balls(total, count) })
                Assert.Equal((total, count, true), (parts.Sum(), parts.Count, parts.Min() >= 0));
        }
        // The edge case of a 0 as second argument: the parts must still add up to the total.
        Assert.Equal(total, TotalSplitter.LimitFragmentValues(total, 0).Sum());
    }

    [Theory]
    [InlineData(2)]
    [InlineData(20)]
    public void An_innings_is_simulated_until_the_chosen_batsman_is_in(int overs)
    {
        using var ground = new MatchGround(overs, saves: false);
        for (int draw = 0; draw < 90; draw++)
        {
            // Runs through positions 3 to 11, ten times each. The first two are in from the start,
            // so number 3 comes in at the first wicket and number 11 at the ninth.
            int position = 3 + draw % 9;
            Restart(ground);
            ground.Simulator.FillUntil(position);
            var card = ground.Score.GetScore();
            Assert.Equal((position - 2, true, false), (card.Wickets, card.GetBatsmanScore(position).isPlaying, card.IsInningsOver));
            // He has just come in and faced nothing, and the balls of the unfinished over are all
            // listed.
            Assert.Equal((0, card.Balls), (card.GetBalls(position), card.ThisOver.Count));
            Assert.Empty(ScorecardCheck.FaultsOf(card));
            Assert.All(card.ThisOver, static ball => Assert.InRange(ball.Runs, 0, 6));
        }
    }

    [Theory]
    [InlineData(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY)]
    [InlineData(AutoScoreHelper.FIVEOVERS_AUTOPLAY)]
    public void Overs_simulated_at_any_ball_leave_a_card_that_adds_up(int mode)
    {
        for (int seed = 0; seed < 25; seed++)
        {
            using var ground = new MatchGround(10, seed, saves: false);
            // The seed also sets the moment of the request, which comes during the first ball for
            // seed 0 and during the 25th for seed 24.
            int ball = seed;
            ground.PlayUntil(() => ground.Play.BallsBowled > ball);
            // Taken before the simulation, so that the count below still belongs to this side if
            // the innings changes.
            var batting = ground.Score.GetTeam(ground.Score.GetScore().GetBattingTeam().id);
            int before = batting.totalBallsFaced;
            bool fits = ground.Score.BallsRemaining > 31;
            ground.Match.QueueAutoScore(autoScoreQueued: true, mode);
            ground.PlayUntil(() => !ground.Match.IsAutoScoreQueued);
            // All out or already in the second innings, the side need not have faced the full five
            // overs.
            bool isCut = batting.totalWicketsLost == 10 || ground.Score.Innings == 2;
            // Five overs are 30 balls; one more is allowed for the ball under way when the request
            // came.
            if (mode == AutoScoreHelper.FIVEOVERS_AUTOPLAY && fits && !isCut)
                Assert.InRange(batting.totalBallsFaced - before, 30, 31);
            ground.PlayOut();
            Assert.Empty(ScorecardCheck.FaultsOf(ground.Score.GetScore()));
        }
    }

    [Fact]
    public void Five_overs_that_were_paid_for_are_played_when_no_more_are_left()
    {
        using var ground = new MatchGround(10, saves: false);
        for (int ball = 0; ball < 30; ball++)
        {
            // With 60 balls in the innings, 31 remain just before the 30th ball. Once that is
            // bowled, exactly five overs are left, the simulation uses them up and the next ball
            // belongs to the second innings.
            if (ground.Score.BallsRemaining == 31)
                ground.Match.QueueAutoScore(autoScoreQueued: true, AutoScoreHelper.FIVEOVERS_AUTOPLAY);
            ground.Bowl(play =>
            {
                play.Deliver();
                play.Pass();
                play.Gather(play.Keeper());
            });
        }
        ground.PlayUntil(() => ground.Play.BallsBowled > 30);
        Assert.Equal(2, ground.Score.Innings);
    }

    [Fact]
    public void A_simulated_chase_stops_when_it_is_won()
    {
        using var ground = new MatchGround(20, saves: false);
        for (int match = 0; match < 100; match++)
        {
            int target = Simulate(ground).RunsTaken + 1;
            // No Restart here: the chase needs the first innings that was just simulated.
            ground.Match.Engine.InningsStart.PlayerChooseTeam(Team.Bowling, Innings.Second, hotUpdate: true);
            ground.Simulator.Fill(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY);
            var chase = ground.Score.GetScore();
            // A chase may not run past its target, not even with the last hit.
            Assert.InRange(chase.RunsTaken, 0, target);
            Assert.True(chase.RunsTaken == target || chase.BallsRemaining == 0 || chase.Wickets == 10);
        }
    }

    [Fact]
    public void A_chase_that_nobody_can_win_is_still_planned()
    {
        using var ground = new MatchGround(1, saves: false);
        Restart(ground);
        ground.Score.GetScore().InningsReset(1, Score.MAX_WICKETS, targetRuns: 60, potentialRunRate: 60, Innings.Second);
        // Sixty runs are wanted from one over, where six sixes bring 36. The plan must still hold
        // all six balls.
        Assert.Equal(6, ground.Simulator.GenerateBatsmenScoreList()!.runs.Values.Sum(plan => plan.runsList.Count));
    }

    [Theory]
    [InlineData(117, 87, 4)]
    [InlineData(50, 30, 0)]
    [InlineData(60, 4, 2)]
    [InlineData(190, 114, 9)]
    public void A_challenge_begins_with_a_card_that_tells_how_it_came_to_this(int runs, int balls, int wickets)
    {
        using var ground = new MatchGround(20, saves: false);
        // A complete innings goes first, so that anything of it that outlived Restart would show
        // in the numbers below.
        Simulate(ground);
        var challenge = new GivenInnings(TotalOvers: 20, MaxBowlerOvers: 4, PotentialRunRate: 8)
        {
            Runs = runs,
            Balls = balls,
            Wickets = wickets,
            Striker = (3, 41),
            NonStriker = (7, 0),
            BowlerId = 29,
        };
        Restart(ground);
        ground.Simulator.FillGivenTeamScore(challenge);
        var card = ground.Score.GetScore();
        Assert.Equal((runs, balls, wickets), (card.RunsTaken, card.BallsComplete, card.Wickets));
        Assert.Equal((3, 7, 29), (card.StrikerId, card.NonStrikerId, card.BowlerId));
        Assert.Equal((41, 0, true), (card.GetRuns(3), card.GetRuns(7), card.IsBowlerBowling()));
        // One row asks for 60 runs off 4 balls, more than sixes could bring; the check is told
        // that the card is invented.
        Assert.Empty(ScorecardCheck.FaultsOf(card, isInvented: true));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Simulated_batsmen_are_leg_before_wicket_only_where_the_game_has_it(bool isBeach, bool hasLbw)
    {
        using var ground = new MatchGround(20, saves: false, isBeach: isBeach);
        var ways = Enumerable
            .Range(0, 20)
            .SelectMany(_ => Simulate(ground).GetBatsmenScore().Values.Select(card => HowOut.Read(card.wicketBy)));
        // One such wicket in the twenty innings is enough where it is expected; where it is not, a
        // single one fails the test.
        Assert.Equal(hasLbw, ways.ToList().Contains(WicketType.LBW));
    }

    static Score Simulate(MatchGround ground)
    {
        Restart(ground);
        ground.Simulator.Fill(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY);
        return ground.Score.GetScore();
    }

    /// <summary>
    /// Puts down an empty card and opens the first innings with the player's side batting, so that
    /// each simulation starts from nothing.
    /// </summary>
    static void Restart(MatchGround ground)
    {
        ground.Score.SetScore(new());
        ground.Match.Engine.InningsStart.PlayerChooseTeam(Team.Batting, Innings.First, hotUpdate: true);
    }
}
