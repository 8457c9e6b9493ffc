using Zorvanta.Server.Accounts;
using Zorvanta.Server.Http;
using Zorvanta.Server.Storage;

namespace Zorvanta.Server.Rankings;

/// <summary>The best accounts by one statistic, and where the asking player stands. Of two equals the older account comes first.</summary>
sealed class RankingService(GameDatabase database)
{
    public const int Rows = 25;

    public async Task<Reply> Rank(long id, string key)
    {
        if (Statistics.Named(key) is not { } statistic)
            return Reply.Refused("There is no ranking by that.");
        if (await database.Accounts.FindAsync(id) is not { } player)
            return Reply.NotLoggedIn;

        var best = await (
            from score in database
                .Scores.Where(score => score.Statistic == statistic)
                .OrderByDescending(score => score.Value)
                .ThenBy(score => score.AccountId)
                .Take(Rows)
            join account in database.Accounts on score.AccountId equals account.Id
            orderby score.Value descending, score.AccountId
            select account
        )
            .AsNoTracking()
            .ToListAsync();

        int rank = best.FindIndex(account => account.Id == id) + 1;
        if (rank == 0)
            rank = 1 + Math.Max(Rows, await CountAbove(statistic, statistic.ValueIn(TotalsOf(player))));
        var ranking = new LeaderboardResult { mypoint = Row(player, rank), other_user_point = [.. best.Select((a, i) => Row(a, i + 1))] };
        return Reply.Of(RESPONSE_CODE_LEADERBOARD_FETCH_SUCCESSFUL, "The ranking.", ranking);
    }

    async Task<int> CountAbove(Statistic statistic, int value)
    {
        int ceiling = ScoreBand.CeilingOf(value);
        return await database.ScoreBands.Where(band => band.Statistic == statistic && band.Floor > ceiling).SumAsync(band => band.Players)
            + await database.Scores.CountAsync(score => score.Statistic == statistic && score.Value > value && score.Value <= ceiling);
    }

    static UserSettings TotalsOf(Account account) => Wire.Read<UserSettings>(account.Totals)!;

    /// <summary>Others get to see the ranked values only, and as numbers, whatever their owner has sent.</summary>
    static LeaderdboardPoint Row(Account account, int rank)
    {
        var totals = TotalsOf(account);
        var row = new LeaderdboardPoint
        {
            userd_id = Wire.Text(account.Id),
            username = account.Name,
            myrank = Wire.Text(rank),
        };
        foreach (var statistic in Statistics.All)
            Wire.SetField(row, statistic.ToString(), Wire.Text(statistic.ValueIn(totals)));
        return row;
    }
}
