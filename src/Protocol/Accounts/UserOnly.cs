namespace Zorvanta.Protocol;

/// <summary>A request that only says who asks.</summary>
public sealed class UserOnly : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
}
