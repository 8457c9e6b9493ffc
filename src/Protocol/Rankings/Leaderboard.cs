namespace Zorvanta.Protocol;

/// <summary>Asks for the ranking by one statistic.</summary>
public sealed class Leaderboard : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
    public string search_key { get; set; } = "";
}
