namespace Zorvanta.Protocol;

/// <summary>Asks for the matches of a live event.</summary>
public sealed class FetchEventMatches : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
    public string event_id { get; set; } = "";
}
