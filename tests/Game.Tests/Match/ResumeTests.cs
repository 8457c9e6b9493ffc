using System.Collections.Concurrent;
using System.Text.Json;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Pause;

namespace Zorvanta.Game.Tests.Match;

public sealed class ResumeTests
{
    static readonly int matches = int.TryParse(Environment.GetEnvironmentVariable("ZORVANTA_MATCHES"), out int asked) ? asked : 20;
    static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    [Fact]
    public void A_match_that_is_cut_off_again_and_again_ends_as_if_it_never_was()
    {
        var faults = new ConcurrentQueue<string>();
        Parallel.For(0, matches, new() { MaxDegreeOfParallelism = 4 }, seed =>
        {
            int overs = seed % 10 == 0 ? 5 : 2;
            bool playerBats = seed % 3 > 0;
            bool isBeach = seed % 2 == 0;
            using var whole = new MatchGround(overs, seed, playerBats: playerBats, isBeach: isBeach);
            whole.PlayOut();

            var random = new Random(seed);
            var cut = new MatchGround(overs, seed, playerBats: playerBats, isBeach: isBeach);
            var cuts = new List<string>();
            while (cuts.Count < 100)
            {
                int frames = random.Next(20, 700);
                cut.PlayUntil(() => frames-- <= 0);
                if (cut.Result.IsOpen)
                    break;
                bool saves = random.Next(2) == 0 && cut.Match.CurrentGameStatus == MatchManager.GameStatus.GameStarted;
                cuts.Add(
                    $"{(saves ? "left" : "cut")} at ball {cut.Score.BallsComplete} of innings {cut.Score.Innings} ({string.Join(' ', cut.Match.States)})"
                );
                if (saves)
                {
                    cut.Match.OnPause();
                    cut.Host.Scenes.Find<PauseMenu>()!.SaveAndExit();
                }
                cut = new MatchGround(overs, seed, cut.Host.Data.Path);
            }
            if (Describe(cut) != Describe(whole))
                faults.Enqueue($"match {seed}, {string.Join(", ", cuts)}:\n{Describe(whole)}\n{Describe(cut)}");
            int counted = cut.Host.Preferences.Get(GameData.S_MATCHES_PLAYED, 0);
            if (counted != 1)
                faults.Enqueue($"match {seed} counts {counted} times");
            cut.Dispose();
        });
        Assert.True(faults.IsEmpty, $"{faults.Count} faults\n" + string.Join('\n', faults.Take(3)));
    }

    static string Describe(MatchGround ground) =>
        ground.Result.Info
        + JsonSerializer.Serialize(
            ground
                .Score.GetScore()
                .GetTeams()
                .Values.OrderBy(team => team.team.id)
                .Select(team => new
                {
                    team.extras,
                    team.totalRunsSecured,
                    team.totalWicketsLost,
                    Batting = team
                        .batsmenScore.Values.Where(card => card.balls > 0 || card.isOut)
                        .Select(card => new
                        {
                            card.id,
                            card.runs,
                            card.balls,
                            card.fours,
                            card.fifties,
                            card.wicketBy,
                        }),
                    Bowling = team
                        .bowlersInfo.Values.Where(card => card.overs > 0 || card.balls > 0)
                        .Select(card => new
                        {
                            card.id,
                            card.overs,
                            card.balls,
                            card.runs,
                            card.wickets,
                            card.maidens,
                        }),
                }),
            format
        );
}
