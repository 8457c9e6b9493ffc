/*
 * Adds the user and the place on the board to the inherited figures, and serves in GetMyFriends
 * for the player's own row and his friends' rows alike.
 */
namespace Zorvanta.Protocol;

/// <summary>One career on the friends board.</summary>
public sealed class FriendData : CareerStatistics
{
    public string user_id { get; set; } = "";
    public string username { get; set; } = "";
    public string name { get; set; } = "";
    public string position { get; set; } = "";
    public string board_friend_id { get; set; } = "";
    public string career_id { get; set; } = "";
}
