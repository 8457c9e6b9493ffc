namespace Zorvanta.Server.Storage.Tables;

/// <summary>An account has another on its board. It holds one way only.</summary>
sealed class Friendship
{
    public long AccountId { get; set; }
    public long FriendId { get; set; }
}
