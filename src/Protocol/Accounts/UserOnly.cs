namespace Zorvanta.Protocol;

/// <summary>A request that contains only the user.</summary>
public sealed class UserOnly : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
}
