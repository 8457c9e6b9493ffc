namespace Zorvanta.Protocol;

/// <summary>The answer with the friends board.</summary>
public sealed class ResponseFriendsData : ServerAnswer<ResponseFriendsResult>;
