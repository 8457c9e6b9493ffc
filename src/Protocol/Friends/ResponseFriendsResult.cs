namespace Zorvanta.Protocol;

/// <summary>Wraps the friends board.</summary>
public sealed class ResponseFriendsResult
{
    public GetMyFriends get_my_friends { get; set; } = new();
}
