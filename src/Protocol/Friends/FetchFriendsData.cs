namespace Zorvanta.Protocol;

/// <summary>Asks for the friends board by one statistic.</summary>
public sealed class FetchFriendsData : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
    public string search_key { get; set; } = "";
}
