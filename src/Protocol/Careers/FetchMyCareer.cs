namespace Zorvanta.Protocol;

/// <summary>Asks for the user's career batsman.</summary>
public sealed class FetchMyCareer : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
}
