namespace Zorvanta.Protocol;

/// <summary>Takes a user off the player's board. The career is the player's own.</summary>
public sealed class RemoveFriend : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
    public string board_friend_id { get; set; } = "";
    public string career_id { get; set; } = "";
}
