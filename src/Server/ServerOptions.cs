using Microsoft.Extensions.Logging;

namespace Zorvanta.Server;

/// <summary>The options of a server.</summary>
public sealed record ServerOptions
{
    public const int UsualRequestsPerMinute = 600;
    public const int UsualLogInsPerMinute = 20;

    /// <summary>Where it listens, parted by semicolons. The default is a free port that only this machine can reach.</summary>
    public string Urls { get; init; } = "http://127.0.0.1:0";

    /// <summary>The server's own folder. Its events.json, campaigns.json and pictures go over the delivered ones.</summary>
    public required string DataPath { get; init; }

    /// <summary>Where the delivered events and campaigns lie.</summary>
    public string ContentPath { get; init; } = Path.Combine(AppContext.BaseDirectory, "assets", "server");

    /// <summary>A PostgreSQL database, which any number of servers may share. Empty for SQLite in the server's folder.</summary>
    public string ConnectionString { get; init; } = "";

    /// <summary>A PEM file with a certificate and its RSA key, which encrypts the cookies' keys in the database. Empty for none.</summary>
    public string KeyCertificate { get; init; } = "";

    /// <summary>It holds the duel's rooms as well. They take seconds to start, so the game's own server does without them.</summary>
    public bool HasRooms { get; init; }

    /// <summary>A Redis connection string. Servers with the same one share their rooms; empty for a server that stands alone.</summary>
    public string Redis { get; init; } = "";

    /// <summary>Where the other nodes reach this one, such as "10.0.0.5:11111". Empty for a free port on loopback.</summary>
    public string NodeAddress { get; init; } = "";

    public required ServiceCredential Credential { get; init; }

    /// <summary>From one address.</summary>
    public int RequestsPerMinute { get; init; } = UsualRequestsPerMinute;

    /// <summary>Sign-ups and log-ins from one address: each is a guess at a password, and costly to check.</summary>
    public int LogInsPerMinute { get; init; } = UsualLogInsPerMinute;

    /// <summary>Rounds of the password hash, as OWASP advises for PBKDF2 with SHA-512.</summary>
    public int HashIterations { get; init; } = 210_000;

    /// <summary>Makes a campaign's picture by its file name when there is no such file; null when it can't.</summary>
    public Func<string, byte[]?> PaintPicture { get; init; } = static _ => null;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Where warnings and errors go; nowhere when left out.</summary>
    public Action<ILoggingBuilder>? Logging { get; init; }

    internal DateOnly Today => DateOnly.FromDateTime(Time.GetLocalNow().DateTime);

    /// <summary>The path of a file of content, the server's own before the delivered one, or null when there is neither.</summary>
    internal string? FindContent(string name) =>
        new[] { DataPath, ContentPath }.Select(folder => Path.Combine(folder, name)).FirstOrDefault(File.Exists);
}
