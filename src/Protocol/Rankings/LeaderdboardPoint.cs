/*
 * Holds one row of LeaderboardResult, both for the asking player in mypoint and for the best in
 * other_user_point. It repeats many figures of UserSettings as text but derives from no shared
 * base, so a new statistic must be added here separately.
 */
namespace Zorvanta.Protocol;

/// <summary>One account in a ranking. The odd spellings are those on the wire.</summary>
public sealed class LeaderdboardPoint
{
    /// <summary>
    /// The requests call this user_id, so matching by name would miss it.
    /// </summary>
    public string userd_id { get; set; } = "";
    public string username { get; set; } = "";
    /// <summary>
    /// Present in the rows of other players too, where it is that row's rank.
    /// </summary>
    public string myrank { get; set; } = "";
    public string current_xps { get; set; } = "";
    public string runs_scored { get; set; } = "";
    public string balls_faced { get; set; } = "";
    public string fours { get; set; } = "";
    public string sixes { get; set; } = "";
    public string fifties { get; set; } = "";
    public string centuries { get; set; } = "";
    public string double_centuries { get; set; } = "";
    public string matches_played { get; set; } = "";
    public string matches_won { get; set; } = "";
    public string matches_lost { get; set; } = "";
    public string matches_tied { get; set; } = "";
    public string tournaments_won { get; set; } = "";
    public string momawards_won { get; set; } = "";
    public string mosawards_won { get; set; } = "";
    public string balls_bowled { get; set; } = "";
    public string wickets_taken { get; set; } = "";
    public string hatrick_wickets { get; set; } = "";
    /// <summary>
    /// Singular here, but maiden_overs in UserSettings and CareerStatistics.
    /// </summary>
    public string maiden_over { get; set; } = "";
}
