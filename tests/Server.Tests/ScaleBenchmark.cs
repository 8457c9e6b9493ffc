/*
 * Measures how much slower a push and a ranking get when a server holds 100,000 accounts instead
 * of 1,000. Populate fills each database directly with SQL and signs up one real player, and
 * Slowdown times that player's requests on both servers and compares the medians. The small server
 * comes first in each array of players, since Slowdown divides the second median by the first.
 */
using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Microsoft.EntityFrameworkCore;
using Microsoft.Extensions.DependencyInjection;
using Xunit.Abstractions;
using Zorvanta.Server.Rankings;
using Zorvanta.Server.Storage;
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Tests;

/// <summary>Two servers take turns, so that whatever else the machine does slows both alike.</summary>
[Trait("Speed", "Slow")]
public sealed class ScaleBenchmark(ITestOutputHelper output) : IAsyncLifetime
{
    const int Rounds = 300;

    readonly RunningServer village = new();
    readonly RunningServer city = new();

    public Task InitializeAsync() => Task.WhenAll(village.InitializeAsync(), city.InitializeAsync());

    public async Task DisposeAsync()
    {
        // The servers stop first, then the pools let go of the SQLite file, since an open file
        // can't be deleted on Windows.
        await Task.WhenAll(village.DisposeAsync(), city.DisposeAsync());
        SqliteConnection.ClearAllPools();
        Directory.Delete(city.Options.DataPath, recursive: true);
    }

    [Fact]
    public async Task A_hundred_times_the_accounts_slow_a_push_at_most_twice_and_a_ranking_at_most_five_times()
    {
        Player[] players = [await Populate(village, 1_000), await Populate(city, 100_000)];

        // The value moves with the round, from 0 to 299 * 31 = 9,269, so the pushes travel through
        // the range that the other accounts fill.
        Assert.InRange(
            await Slowdown("push", players, (player, round) => player.Code(url_user_settings, Totals(player, round * 31))),
            0,
            2
        );
        foreach (int value in new[] { 1, 5_000 }) // with everybody above him, and in the middle of the crowd
        {
            await Task.WhenAll(players.Select(player => player.Push(value)));
            Assert.InRange(await Slowdown($"ranking with {value} runs", players, (player, _) => player.Ranking()), 0, 5);
        }
        // With ten accounts on each value from 0 to 9,999, 49,990 stand above 5,000, so the rank
        // should be near 49,991. This shows that the timed rankings really saw the crowd.
        Assert.InRange(Wire.Number((await players[1].Ranking()).mypoint.myrank), 49_000, 51_000);
    }

    /// <summary>
    /// Fields are set by the statistic's name, so UserSettings must have a field for each name used
    /// here.
    /// </summary>
    static UserSettings Totals(Player player, int value)
    {
        var totals = new UserSettings { user_id = player.Id };
        foreach (var statistic in Statistics.All.Except([Statistic.maiden_over]))
            Wire.SetField(totals, statistic.ToString(), Wire.Text(value));
        return totals;
    }

    /// <summary>Adds accounts with values spread from 0 to 10,000, and returns one real player among them.</summary>
    static async Task<Player> Populate(RunningServer server, int accounts)
    {
        using var scope = server.Server.Services.CreateScope();
        var tables = scope.ServiceProvider.GetRequiredService<GameDatabase>();
        var database = tables.Database;
        database.SetCommandTimeout(TimeSpan.FromMinutes(10));
        await database.ExecuteSqlAsync(
            $"""
            WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < {accounts})
            INSERT INTO "Accounts" ("Name", "NameKey", "FullName", "Email", "PasswordHash", "Totals")
            SELECT 'p' || i, 'P' || i, '', '', '', {new UserSettings().ToJson()} FROM n
            """
        );
        // The join without a condition gives each account one score per statistic. As 7919 shares
        // no factor with 10,000, any 10,000 consecutive ids take each value once.
        await database.ExecuteSqlAsync(
            $"""
            WITH RECURSIVE s(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM s WHERE i + 1 < {Statistics.All.Count})
            INSERT INTO "Scores" ("AccountId", "Statistic", "Value") SELECT "Id", i, ("Id" * 7919 + i) % 10000 FROM "Accounts", s
            """
        );
        var counts = await tables
            .Scores.GroupBy(s => new { s.Statistic, s.Value })
            .Select(g => new { g.Key, Players = g.Count() })
            .ToListAsync();
        // The SQL above wrote scores without any bands, so the bands are counted here from the
        // scores themselves. Both must agree.
        tables.ScoreBands.AddRange(
            counts
                .GroupBy(count => (count.Key.Statistic, Floor: ScoreBand.FloorOf(count.Key.Value)), count => count.Players)
                .Select(band => new ScoreBand
                {
                    Statistic = band.Key.Statistic,
                    Floor = band.Key.Floor,
                    Players = band.Sum(),
                })
        );
        await tables.SaveChangesAsync();
        if (database.IsNpgsql())
            await database.ExecuteSqlRawAsync("VACUUM ANALYZE"); // as it would by itself within a minute
        // Signing up comes last, or the SQL above would have given this player scores too.
        return await server.SignUp();
    }

    async Task<double> Slowdown(string what, Player[] players, Func<Player, int, Task> request)
    {
        List<double>[] times =
        [
            [],
            [],
        ];
        // The servers alternate within each round, so a slow spell of the machine falls on both.
        for (int round = 0; round < Rounds; round++)
        for (int i = 0; i < players.Length; i++)
        {
            long start = Stopwatch.GetTimestamp();
            await request(players[i], round);
            times[i].Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        // A median keeps a few slow requests from deciding the result; of 300 sorted times it
        // takes the one at index 150.
        double[] medians = [.. times.Select(measured => measured.Order().ElementAt(Rounds / 2))];
        output.WriteLine($"{what}: {medians[0]:0.00} ms with 1,000 accounts, {medians[1]:0.00} ms with 100,000");
        return medians[1] / medians[0];
    }
}
