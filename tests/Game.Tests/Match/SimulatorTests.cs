using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match;
using Zorvanta.Game.Match.AutoPlay;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Tests.Match;

public sealed class SimulatorTests
{
    /// <summary>Real first innings of the world's top level, within what luck allows.</summary>
    [Theory]
    [InlineData(20, 189, 15, 14, 8)]
    [InlineData(50, 290, 25, 9, 2.5)]
    public void Simulated_innings_look_like_cricket(int overs, double runs, double off, double fours, double sixes)
    {
        using var ground = new MatchGround(overs, saves: false);
        ground.Host.Preferences.Set("PREFS_MATCH_DIFFICULTY", 2);
        ground.Match.Engine.Start.LoadMatchSetting();
        var innings = Enumerable.Range(0, 200).Select(_ => Simulate(ground)).ToList();

        Assert.Empty(innings.SelectMany(CardTests.FaultsOf));
        Assert.InRange(innings.Average(card => card.RunsTaken), runs - off, runs + off);
        double balls = innings.Sum(card => card.BallsComplete) / 100.0;
        var batsmen = innings.SelectMany(card => card.GetBatsmenScore().Values).ToList();
        Assert.InRange(batsmen.Sum(card => card.fours) / balls, fours * 0.7, fours * 1.3);
        Assert.InRange(batsmen.Sum(card => card.sixes) / balls, sixes * 0.7, sixes * 1.3);
        Assert.All(innings, card => Assert.All(card.GetBowlerInfo().Values, bowler => Assert.True(bowler.overs <= overs / 5)));
    }

    [Theory]
    [InlineData(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY)]
    [InlineData(AutoScoreHelper.FIVEOVERS_AUTOPLAY)]
    public void Overs_simulated_at_any_ball_leave_a_card_that_adds_up(int mode)
    {
        for (int seed = 0; seed < 25; seed++)
        {
            using var ground = new MatchGround(10, seed, saves: false);
            int ball = seed;
            ground.PlayUntil(() => ground.Play.BallsBowled > ball);
            var batting = ground.Score.GetTeam(ground.Score.GetScore().GetBattingTeam().id);
            int before = batting.totalBallsFaced;
            bool fits = ground.Score.BallsRemaining > 31;
            ground.Match.QueueAutoScore(true, mode);
            ground.PlayUntil(() => !ground.Match.IsAutoScoreQueued);
            bool isCut = batting.totalWicketsLost == 10 || ground.Score.Innings == 2;
            if (mode == AutoScoreHelper.FIVEOVERS_AUTOPLAY && fits && !isCut)
                Assert.InRange(batting.totalBallsFaced - before, 30, 31);
            ground.PlayOut();
            Assert.Empty(CardTests.FaultsOf(ground.Score.GetScore()));
        }
    }

    [Fact]
    public void A_simulated_chase_stops_when_it_is_won()
    {
        using var ground = new MatchGround(20, saves: false);
        for (int match = 0; match < 100; match++)
        {
            int target = Simulate(ground).RunsTaken + 1;
            ground.Match.Engine.InningsStart.PlayerChooseTeam(Team.Bowling, MatchManager.Innings.Second, hotUpdate: true);
            ground.Score.GenerateAutoScoreForWickets(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY, () => { });
            var chase = ground.Score.GetScore();
            Assert.InRange(chase.RunsTaken, 0, target);
            Assert.True(chase.RunsTaken == target || chase.BallsRemaining == 0 || chase.Wickets == 10);
        }
    }

    [Fact]
    public void A_chase_that_nobody_can_win_is_still_planned()
    {
        using var ground = new MatchGround(1, saves: false);
        Restart(ground);
        ground.Score.GetScore().InningsReset(1, Score.MAX_WICKETS, targetRuns: 60, potentialRunRate: 60, MatchManager.Innings.Second);
        Assert.InRange(ground.Score.GenerateBatsmenScoreList()!.targetScore, 30, 36);
    }

    [Fact]
    public void A_challenge_begins_with_a_card_that_tells_how_it_came_to_this()
    {
        using var ground = new MatchGround(20, saves: false);
        Simulate(ground);
        var challenge = new GivenInnings(TotalOvers: 20, MaxBowlerOvers: 4, PotentialRunRate: 8)
        {
            Runs = 117,
            Balls = 87,
            Wickets = 4,
            Striker = (3, 41),
            NonStriker = (7, 0),
            BowlerId = 29,
        };
        Restart(ground);
        ground.Score.GeneratePlayerTeamScoreForChallenge(challenge);
        var card = ground.Score.GetScore();
        Assert.Equal((117, 87, 4), (card.RunsTaken, card.BallsComplete, card.Wickets));
        Assert.Equal((3, 7, 29), (card.StrikerId, card.NonStrikerId, card.BowlerId));
        Assert.Equal((41, 0, true), (card.GetRuns(3), card.GetRuns(7), card.IsBowlerBowling()));
        Assert.Empty(CardTests.FaultsOf(card));
    }

    static Score Simulate(MatchGround ground)
    {
        Restart(ground);
        ground.Score.GenerateAutoScoreForWickets(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY, () => { });
        return ground.Score.GetScore();
    }

    static void Restart(MatchGround ground)
    {
        ground.Score.SetScore(new());
        ground.Match.Engine.InningsStart.PlayerChooseTeam(Team.Batting, MatchManager.Innings.First, hotUpdate: true);
    }
}
