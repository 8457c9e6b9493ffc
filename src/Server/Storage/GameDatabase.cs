using Microsoft.AspNetCore.DataProtection.EntityFrameworkCore;
using Microsoft.Data.Sqlite;
using Microsoft.EntityFrameworkCore.Diagnostics;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Npgsql;
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Storage;

/// <summary>The server's tables, in SQLite or PostgreSQL. Both write a change to the disk before they confirm it.</summary>
sealed class GameDatabase(DbContextOptions<GameDatabase> options) : DbContext(options), IDataProtectionKeyContext
{
    const int SqliteUniqueViolation = 2067;
    const int SqlitePrimaryKeyViolation = 1555;

    public DbSet<StoredAccount> Accounts => Set<StoredAccount>();
    public DbSet<EndedSession> EndedSessions => Set<EndedSession>();
    public DbSet<AccountScore> Scores => Set<AccountScore>();
    public DbSet<ScoreBand> ScoreBands => Set<ScoreBand>();
    public DbSet<EventResult> EventResults => Set<EventResult>();
    public DbSet<Career> Careers => Set<Career>();
    public DbSet<Friendship> Friendships => Set<Friendship>();
    public DbSet<CampaignCount> CampaignCounts => Set<CampaignCount>();
    public DbSet<DataProtectionKey> DataProtectionKeys => Set<DataProtectionKey>();

    public static void Choose(DbContextOptionsBuilder database, ServerOptions options)
    {
        // The caller decides whether a refused change is a failure. For a taken user name it isn't.
        database.ConfigureWarnings(static events =>
            events.Log((CoreEventId.SaveChangesFailed, LogLevel.Debug), (RelationalEventId.CommandError, LogLevel.Debug))
        );
        if (options.ConnectionString != "")
        {
            database.UseNpgsql(options.ConnectionString);
            return;
        }
        Directory.CreateDirectory(options.DataPath);
        string file = Path.Combine(options.DataPath, "server.db");
        KeepPrivate(file);
        database.UseSqlite(new SqliteConnectionStringBuilder { DataSource = file }.ToString());
    }

    public static async Task MigrateAsync(IServiceProvider services, CancellationToken cancel)
    {
        await using var scope = services.CreateAsyncScope();
        var database = scope.ServiceProvider.GetRequiredService<GameDatabase>().Database;
        if (!(await database.GetPendingMigrationsAsync(cancel)).Any())
            return;
        // In SQLite, the lock for migrations is a row. If the process was killed, it is still there, and every later start would wait for
        // it.
        if (database.IsSqlite())
            await database.ExecuteSqlRawAsync("PRAGMA journal_mode = WAL; DROP TABLE IF EXISTS __EFMigrationsLock", cancel);
        await database.MigrateAsync(cancel);
    }

    /// <summary>
    /// Stores a new row, or returns false if its key is taken. The database checks this, so two requests at once can't both succeed.
    /// </summary>
    public async Task<bool> TryAdd(object row)
    {
        Add(row);
        try
        {
            await SaveChangesAsync();
            return true;
        }
        catch (DbUpdateException e)
            when (e.InnerException
                    is SqliteException { SqliteExtendedErrorCode: SqliteUniqueViolation or SqlitePrimaryKeyViolation }
                        or PostgresException { SqlState: PostgresErrorCodes.UniqueViolation }
            )
        {
            ChangeTracker.Clear();
            return false;
        }
    }

    /// <summary>Other users of the machine must not read the password hashes. In Windows the folder's own rights keep them out.</summary>
    static void KeepPrivate(string file)
    {
        if (OperatingSystem.IsWindows())
            return;
        using (File.Open(file, FileMode.OpenOrCreate)) { }
        File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
    }

    protected override void OnModelCreating(ModelBuilder model)
    {
        model.Entity<AccountScore>().HasKey(score => new { score.AccountId, score.Statistic });
        model.Entity<ScoreBand>().HasKey(band => new { band.Statistic, band.Floor });
        model
            .Entity<EventResult>()
            .HasKey(result => new
            {
                result.AccountId,
                result.EventId,
                result.MatchNumber,
            });
        model.Entity<Friendship>().HasKey(friendship => new { friendship.AccountId, friendship.FriendId });
        model.Entity<CampaignCount>().HasKey(count => new { count.CampaignId, count.Variation });
    }
}
