/*
 * Builds a ranking from the highest scores and adds a row for the player who asks. Rank looks for
 * the player among the top rows first, and calls CountAbove only if they aren't there. That count
 * takes whole bands from ScoreBands and single scores only within the player's own band, so the
 * rank is right only while the bands' player counts agree with Scores.
 */
using Zorvanta.Server.Http;
using Zorvanta.Server.Storage;
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Rankings;

/// <summary>
/// The best accounts by one statistic, and the rank of the player who asks. Of two equal accounts, the older comes first.
/// </summary>
sealed class RankingService(GameDatabase database)
{
    public const int Rows = 25;

    public async Task<Reply> Rank(long id, string key)
    {
        if (Statistics.Named(key) is not { } statistic)
            return Reply.Refused("There is no ranking by that.");
        if (await database.Accounts.FindAsync(id) is not { } player)
            return Reply.NotLoggedIn;

        // Take limits the scores before the join. The order is stated again afterwards because a
        // join doesn't promise to keep it.
        var best = await (
            from score in database
                .Scores.Where(score => score.Statistic == statistic)
                .OrderByDescending(score => score.Value)
                .ThenBy(score => score.AccountId)
                .Take(Rows)
            join account in database.Accounts on score.AccountId equals account.Id
            orderby score.Value descending, score.AccountId
            select new { Account = account, score.Value }
        )
            .AsNoTracking()
            .ToListAsync();

        // A sum, so that a player without a score gets 0 instead of an error.
        int own = await database
            .Scores.Where(score => score.AccountId == id && score.Statistic == statistic)
            .SumAsync(score => score.Value);
        // FindIndex gives -1 for a player who isn't listed, which becomes 0 here.
        int rank = best.FindIndex(row => row.Account.Id == id) + 1;
        // CountAbove leaves out equal scores. If 20 accounts are higher and the player is a newer
        // one among many equals, it gives 20, but 25 rows are taken, so the rank is 26 and not 21.
        if (rank == 0)
            rank = 1 + Math.Max(Rows, await CountAbove(statistic, own));
        var ranking = new LeaderboardResult
        {
            mypoint = Row(player, rank, statistic, own),
            other_user_point = [.. best.Select((row, place) => Row(row.Account, place + 1, statistic, row.Value))],
        };
        return Reply.Of(RESPONSE_CODE_LEADERBOARD_FETCH_SUCCESSFUL, "The ranking.", ranking);
    }

    async Task<int> CountAbove(Statistic statistic, int value)
    {
        // The two counts meet at the ceiling without overlap. If the ceiling of 130 were 199,
        // scores from 131 to 199 would be counted singly and bands with a floor from 200 up as a
        // whole.
        int ceiling = ScoreBand.CeilingOf(value);
        return await database.ScoreBands.Where(band => band.Statistic == statistic && band.Floor > ceiling).SumAsync(band => band.Players)
            + await database.Scores.CountAsync(score => score.Statistic == statistic && score.Value > value && score.Value <= ceiling);
    }

    /// <summary>Other players see only the ranked value, and nothing else of an account.</summary>
    static LeaderdboardPoint Row(StoredAccount account, int rank, Statistic statistic, int value)
    {
        var row = new LeaderdboardPoint
        {
            userd_id = Wire.Text(account.Id),
            username = account.Name,
            myrank = Wire.Text(rank),
        };
        // The value goes into the field named like the statistic, so the two names must stay the
        // same.
        Wire.SetField(row, statistic.ToString(), Wire.Text(value));
        return row;
    }
}
