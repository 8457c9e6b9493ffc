/*
 * Plays whole twenty-over matches, one seed after another, until both an LBW and a nick behind
 * have fallen, and fails once fifteen seeds were not enough. The local predicate is polled by
 * PlayUntil: it looks at each new wicket and stops at the end of the match. Both flags outlive a
 * match, so the two dismissals may come from different seeds.
 */
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Match.Rules;

namespace Zorvanta.Game.Tests.Fielding;

public class AppealTests
{
    [Fact]
    [Trait("Speed", "Slow")]
    public void Off_the_beach_men_are_out_leg_before_and_caught_behind_now_and_then()
    {
        bool isLegBefore = false;
        bool isCaughtBehind = false;
        for (int seed = 1; !(isLegBefore && isCaughtBehind); seed++)
        {
            Assert.True(seed <= 15, $"Leg before: {isLegBefore}, caught behind: {isCaughtBehind}.");
            using var ground = new FieldingGround(seed, overs: 20, isBeach: false);
            var score = ground.Match.GetScoreController();
            int wickets = 0;
            ground.PlayUntil(WatchWickets, 9000);

            bool WatchWickets()
            {
                if (score.Wickets > wickets)
                {
                    isLegBefore |= score
                        .GetScore()
                        .GetBatsmenScore()
                        .Values.Any(static card => card.wicketBy.StartsWith("LBW", StringComparison.Ordinal));
                    isCaughtBehind |= ground.Batting.LastStrikeResult == StrikeController.Result.Nick;
                }
                // Copied even when the count falls, so after a drop from 7 to 0 the next wicket is
                // noticed again.
                wickets = score.Wickets;
                return ground.Match.CurrentGameStatus == MatchManager.GameStatus.GameEnded;
            }
        }
    }
}
