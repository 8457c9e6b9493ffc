/*
 * Checks ranks and the list of leaders after values rise and fall, and that an unknown search key
 * is refused.
 */
namespace Zorvanta.Server.Tests;

public sealed class RankingTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Fact]
    public async Task Every_rank_is_right_after_values_have_gone_up_and_down_at_once()
    {
        var random = new Random(5);
        var runs = new Dictionary<Player, int>();
        // Three players tie at 0 and share rank 38; the other 37 get distinct values, as 7 and 40
        // share no factor.
        for (int i = 0; i < 40; i++)
            runs[await server.SignUp()] = i < 3 ? 0 : 1000 + i * 7 % 40 * 5;
        // Six players race to 5000 first, so the pushes below must also lower a ranking.
        await Task.WhenAll(runs.Keys.Take(6).SelectMany(player => new[] { player.Push(random.Next(2000)), player.Push(5000) }));
        foreach (var (player, value) in runs)
            await player.Push(value);

        foreach (var (player, value) in runs)
            Assert.Equal(Wire.Text(1 + runs.Values.Count(other => other > value)), (await player.Ranking()).mypoint.myrank);
        var first = runs.Keys.First();
        // The top 25 hold no ties, so their order is certain.
        Assert.Equal(
            runs.OrderByDescending(entry => entry.Value).Take(25).Select(entry => (entry.Key.Name, Wire.Text(entry.Value))),
            (await first.Ranking()).other_user_point.Select(row => (row.username, row.runs_scored))
        );
        Assert.Equal(
            Refused,
            await first.Code(url_leaderboard, new Leaderboard { user_id = first.Id, search_key = "1; DROP TABLE Scores" })
        );
    }
}
