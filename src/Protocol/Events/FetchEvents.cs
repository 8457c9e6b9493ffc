namespace Zorvanta.Protocol;

/// <summary>Asks for the live events.</summary>
public sealed class FetchEvents : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
}
