using Npgsql;

namespace Zorvanta.Server.Tests;

/// <summary>
/// A real server on an empty database: SQLite, or a new database of the PostgreSQL that ZORVANTA_TEST_POSTGRES connects to.
/// </summary>
public sealed class RunningServer : IAsyncLifetime
{
    public static readonly ServiceCredential Credential = new("access", "secret");

    static int players;

    public ServerOptions Options { get; private set; } =
        new()
        {
            DataPath = Directory.CreateTempSubdirectory("zorvanta-").FullName,
            Credential = Credential,
            RequestsPerMinute = int.MaxValue,
            LogInsPerMinute = int.MaxValue,
            HashIterations = 1,
            Time = new StoppedClock(new(2030, 1, 2, 12, 0, 0, TimeSpan.Zero)),
        };

    public GameServer Server { get; private set; } = null!;

    public Uri Address => Server.Addresses[0];

    /// <summary>The connection string of an empty database; an empty text where the tests run on SQLite.</summary>
    public static async Task<string> NewDatabase()
    {
        if (Environment.GetEnvironmentVariable("ZORVANTA_TEST_POSTGRES") is not { Length: > 0 } cluster)
            return "";
        string name = $"test_{Guid.NewGuid():N}";
        await using var source = NpgsqlDataSource.Create(cluster);
        await source.CreateCommand($"CREATE DATABASE {name}").ExecuteNonQueryAsync();
        return new NpgsqlConnectionStringBuilder(cluster) { Database = name, MaxPoolSize = 10 }.ToString();
    }

    public async Task InitializeAsync()
    {
        Options = Options with { ConnectionString = await NewDatabase() };
        Server = await GameServer.StartAsync(Options);
    }

    public async Task DisposeAsync() => await Server.DisposeAsync();

    public Task<Player> SignUp() => new Player(Address).SignUp($"player{Interlocked.Increment(ref players)}");

    sealed class StoppedClock(DateTimeOffset now) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => now;
    }
}
