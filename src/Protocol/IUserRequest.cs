namespace Zorvanta.Protocol;

/// <summary>A request in the name of a user, which the server takes from that user's session only.</summary>
public interface IUserRequest
{
    string user_id { get; }
}
