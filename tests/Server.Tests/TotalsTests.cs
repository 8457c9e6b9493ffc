/*
 * Checks that totals which contradict each other are still answered as stored, but leave the
 * player's ranked runs at 0.
 */
namespace Zorvanta.Server.Tests;

public sealed class TotalsTests(RunningServer server) : IClassFixture<RunningServer>
{
    /// <summary>
    /// Runs without balls, runs without matches, and more wins than matches each keep the 900 runs
    /// out.
    /// </summary>
    [Theory]
    [InlineData(900, 600, 3, 3, true)]
    [InlineData(900, 0, 3, 3, false)]
    [InlineData(900, 600, 0, 0, false)]
    [InlineData(900, 600, 3, 4, false)]
    [InlineData(2_000_000_000, 2_000_000_000, 2_000_000_000, 0, false)]
    public async Task Only_what_matches_can_have_brought_is_ranked(int runs, int balls, int matches, int won, bool isRanked)
    {
        var player = await server.SignUp();
        Assert.Equal(TotalsStored, await player.Push(runs, balls, matches, won));
        Assert.Equal(isRanked ? $"{runs}" : "0", (await player.Ranking()).mypoint.runs_scored);
    }
}
