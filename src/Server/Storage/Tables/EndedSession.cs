namespace Zorvanta.Server.Storage.Tables;

/// <summary>A session whose player has logged out. Its cookie would still be valid for some days.</summary>
sealed class EndedSession
{
    public required string Id { get; set; }

    public long ForgetAfter { get; set; }
}
