namespace Zorvanta.Protocol;

/// <summary>The player's own row, and those of his friends from the best down.</summary>
public sealed class GetMyFriends
{
    public FriendData myposition { get; set; } = new();
    public List<FriendData> other_user_point { get; set; } = [];
}
