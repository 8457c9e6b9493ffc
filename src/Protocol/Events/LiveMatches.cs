/*
 * Forms one entry of matches_list in MatchFetchResult, combining the fixture, its playing
 * conditions and its results. Numbers and dates are text that starts empty, so they need parsing
 * before use.
 */
namespace Zorvanta.Protocol;

/// <summary>One match of a live event, with the asking player's result and the sides that all players took.</summary>
public sealed class LiveMatches
{
    /// <summary>
    /// This id, event_id and match_number have counterparts of the same names in InsertMatchResult,
    /// which reports how the match ended.
    /// </summary>
    public string match_info_id { get; set; } = "";
    public string event_id { get; set; } = "";
    public string match_number { get; set; } = "";
    public string match_start_date { get; set; } = "";
    public string match_expiry_date { get; set; } = "";
    public string match_rewards { get; set; } = "";
    /// <summary>
    /// InsertMatchResult puts "TIE" in its field of this name when nobody won, so don't count on a
    /// team's id or a number.
    /// </summary>
    public string winning_team_id { get; set; } = "";
    public string selected_team_id { get; set; } = "";
    public string match_format { get; set; } = "";
    public string player_team_type { get; set; } = "";
    public string player_team_id { get; set; } = "";
    public string opponent_team_type { get; set; } = "";
    public string opponent_team_id { get; set; } = "";
    public string total_overs { get; set; } = "";
    public string stadium_id { get; set; } = "";
    public string pitch_id { get; set; } = "";
    public string weather_id { get; set; } = "";
    public string difficulty { get; set; } = "";
    public string status { get; set; } = "";
    public string created_on { get; set; } = "";
    public string updated_on { get; set; } = "";
    /// <summary>
    /// Counts and percentages are separate fields, and nothing here keeps them in step.
    /// </summary>
    public string player_team_count { get; set; } = "";
    public string opponent_team_count { get; set; } = "";
    public string player_percentage { get; set; } = "";
    public string opponent_percentage { get; set; } = "";
}
