namespace Zorvanta.Server.Storage.Tables;

/// <summary>A session whose player has logged out. Its cookie would hold for some days more.</summary>
sealed class EndedSession
{
    public required string Id { get; set; }

    /// <summary>When its cookie runs out by itself, in Unix seconds.</summary>
    public long ForgetAfter { get; set; }
}
