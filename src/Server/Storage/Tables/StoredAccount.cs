namespace Zorvanta.Server.Storage.Tables;

/// <summary>A player who has signed up.</summary>
sealed class StoredAccount
{
    public long Id { get; set; }
    public required string Name { get; set; }

    /// <summary>The name in capitals. It must be unique.</summary>
    public required string NameKey { get; set; }
    public required string FullName { get; set; }
    public required string Email { get; set; }
    public string PasswordHash { get; set; } = "";

    /// <summary>The <see cref="UserSettings"/> last pushed, as JSON.</summary>
    public required string Totals { get; set; }

    /// <summary>When the totals were last pushed, in Unix seconds.</summary>
    public long PushedAt { get; set; }

    /// <summary>Zero characters are replaced, because PostgreSQL fails on them. No valid name has one.</summary>
    public static string KeyOf(string name) => name.Trim().ToUpperInvariant().Replace('\0', '?');
}
