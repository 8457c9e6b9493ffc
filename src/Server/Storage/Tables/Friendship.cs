namespace Zorvanta.Server.Storage.Tables;

/// <summary>An account has another on its friends board. The other doesn't have to return that.</summary>
sealed class Friendship
{
    public long AccountId { get; set; }
    public long FriendId { get; set; }
}
