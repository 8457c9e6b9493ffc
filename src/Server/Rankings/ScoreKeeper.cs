using Zorvanta.Server.Http;
using Zorvanta.Server.Storage;
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Rankings;

/// <summary>Stores an account's totals and its places in the rankings in one transaction.</summary>
sealed class ScoreKeeper(GameDatabase database, ServerOptions options)
{
    public async Task<Reply> Store(long id, UserSettings totals)
    {
        long now = options.Time.GetUtcNow().ToUnixTimeSeconds();
        await using var transaction = await database.Database.BeginTransactionAsync();

        // First, because this locks the account. A second push for it waits here, and then reads what this one has stored.
        var own = database.Accounts.Where(account => account.Id == id);
        if (await own.ExecuteUpdateAsync(static set => set.SetProperty(a => a.PushedAt, a => a.PushedAt)) == 0)
            return Reply.NotLoggedIn;
        var account = await database.Accounts.SingleAsync(account => account.Id == id);
        var scores = await database.Scores.Where(score => score.AccountId == id).ToListAsync();
        var before = scores.ToDictionary(static score => score.Statistic, static score => score.Value);
        account.Totals = totals.ToJson();

        // Invented totals are stored, but don't count in the rankings.
        if (PlausibleTotals.CanFollow(key => before.GetValueOrDefault(key), key => key.ValueIn(totals), now - account.PushedAt))
            account.PushedAt = now;
        else
            scores.Clear();

        var moves = new List<(Statistic Statistic, int Floor, int Players)>();
        foreach (var score in scores)
        {
            int from = ScoreBand.FloorOf(score.Value);
            score.Value = score.Statistic.ValueIn(totals);
            int to = ScoreBand.FloorOf(score.Value);
            if (from != to)
                moves.AddRange((score.Statistic, from, -1), (score.Statistic, to, +1));
        }
        await database.SaveChangesAsync();

        // All pushes lock the bands in the same order, so that no two of them wait for each other.
        foreach (var (statistic, floor, players) in moves.Where(move => move.Floor > 0).Order())
            await database.Database.ExecuteSqlAsync(
                $"""
                INSERT INTO "ScoreBands" ("Statistic", "Floor", "Players") VALUES ({(int)statistic}, {floor}, {players})
                ON CONFLICT ("Statistic", "Floor") DO UPDATE SET "Players" = "ScoreBands"."Players" + excluded."Players"
                """
            );
        await transaction.CommitAsync();
        return Reply.Of(RESPONSE_CODE_USER_SETTINGS_SUCCESSFUL, "Your progress is saved.");
    }
}
