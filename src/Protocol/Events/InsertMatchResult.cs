namespace Zorvanta.Protocol;

/// <summary>How a match of a live event has ended for a player.</summary>
public sealed class InsertMatchResult : WireRecord, IUserRequest
{
    /// <summary>Replaces the winning side's id after a tie.</summary>
    public const string NobodyWon = "TIE";

    public string user_id { get; set; } = "";
    public string match_info_id { get; set; } = "";
    public string event_id { get; set; } = "";
    public string match_number { get; set; } = "";
    public string winning_team_id { get; set; } = "";
    public string selected_team_id { get; set; } = "";
}
