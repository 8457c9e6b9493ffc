namespace Zorvanta.Protocol;

/// <summary>Puts another user on the player's board.</summary>
public sealed class AddFriend : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
    public string username { get; set; } = "";
}
