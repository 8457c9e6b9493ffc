using Microsoft.Extensions.Logging;

namespace Zorvanta.Server;

public sealed record ServerOptions
{
    public const int UsualRequestsPerMinute = 600;
    public const int UsualLogInsPerMinute = 20;

    /// <summary>
    /// The addresses at which it listens, separated by semicolons. The default is a free port that only this machine can reach.
    /// </summary>
    public string Urls { get; init; } = "http://127.0.0.1:0";

    /// <summary>The server's own folder. An events.json, campaigns.json or picture in it replaces the delivered one.</summary>
    public required string DataPath { get; init; }

    /// <summary>The folder of the delivered events and campaigns.</summary>
    public string ContentPath { get; init; } = Path.Combine(AppContext.BaseDirectory, "assets", "server");

    /// <summary>A PostgreSQL database, which any number of servers may share. Empty for SQLite in the server's folder.</summary>
    public string ConnectionString { get; init; } = "";

    /// <summary>A PEM file with a certificate and its RSA key, which encrypts the cookies' keys in the database. Empty for none.</summary>
    public string KeyCertificate { get; init; } = "";

    /// <summary>Whether it also holds the rooms of duels. They take seconds to start, so the server inside the game has none.</summary>
    public bool HasRooms { get; init; }

    /// <summary>A Redis connection string. Servers with the same one share their rooms. Empty for a single server.</summary>
    public string Redis { get; init; } = "";

    /// <summary>The address at which the other nodes reach this one, such as "10.0.0.5:11111". Empty for a free port on loopback.</summary>
    public string NodeAddress { get; init; } = "";

    public required ServiceCredential Credential { get; init; }

    /// <summary>The limit for one address.</summary>
    public int RequestsPerMinute { get; init; } = UsualRequestsPerMinute;

    /// <summary>
    /// The limit of sign-ups and log-ins for one address. It is lower, because passwords can be guessed and are slow to check.
    /// </summary>
    public int LogInsPerMinute { get; init; } = UsualLogInsPerMinute;

    /// <summary>Rounds of the password hash, as OWASP advises for PBKDF2 with SHA-512.</summary>
    public int HashIterations { get; init; } = 210_000;

    /// <summary>Paints a campaign's picture if there is no file with its name, or returns null.</summary>
    public Func<string, byte[]?> PaintPicture { get; init; } = static _ => null;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Sets up where warnings and errors are written. Without it, they aren't.</summary>
    public Action<ILoggingBuilder>? Logging { get; init; }

    internal DateOnly Today => DateOnly.FromDateTime(Time.GetLocalNow().DateTime);

    /// <summary>The path of the server's own file with this name, or else of the delivered one, or null.</summary>
    internal string? FindContent(string name) =>
        new[] { DataPath, ContentPath }.Select(folder => Path.Combine(folder, name)).FirstOrDefault(File.Exists);
}
