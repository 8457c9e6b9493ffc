/*
 * Checks how NextBowler picks from made-up bowling figures, without playing a ball. The choice is
 * random, so each test repeats it many times, drawing on the chance that the MatchGround sets up.
 */
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Tests.Match;

public sealed class NextBowlerTests : IDisposable
{
    // For its stream of chance.
    readonly MatchGround ground = new(saves: false);

    public void Dispose() => ground.Dispose();

    /// <summary>
    /// Five bowlers with 4 overs each make exactly 20, and with 10 each exactly 50. Nothing is
    /// spare, so one careless choice early on would leave the last over to a man who has just
    /// bowled.
    /// </summary>
    [Theory]
    [InlineData(20, 4)]
    [InlineData(50, 10)]
    public void Five_bowlers_see_an_innings_out_within_their_quota(int overs, int quota)
    {
        for (int innings = 0; innings < 200; innings++)
        {
            var bowlers = Bowlers(0, 0, 0, 0, 0);
            // Numbers start at 1, so 0 means that nobody has bowled yet.
            int last = 0;
            for (int oversLeft = overs; oversLeft > 0; oversLeft--)
            {
                var next = NextBowler.GetNextBowler(bowlers, last, quota, oversLeft);
                Assert.True(next.id != last && next.overs < quota, $"Nobody was left for over {overs - oversLeft + 1}.");
                next.overs++;
                last = next.id;
            }
        }
    }

    [Fact]
    public void While_there_are_overs_to_spare_anybody_may_be_chosen()
    {
        // The first man has used his quota and the second bowled last. The other four have 1 + 2 +
        // 2 + 4 = 9 overs for the 6 left, so each must turn up.
        var bowlers = Bowlers(4, 3, 3, 2, 2, 0);

        var chosen = Enumerable.Range(0, 100).Select(_ => NextBowler.GetNextBowler(bowlers, lastBowlerId: 2, quota: 4, oversLeft: 6).id);

        Assert.Equal([3, 4, 5, 6], chosen.Distinct().Order());
    }

    static List<Score.BowlersInfo> Bowlers(params int[] oversBowled) =>
        [.. oversBowled.Select((overs, index) => new Score.BowlersInfo { id = index + 1, overs = overs })];
}
