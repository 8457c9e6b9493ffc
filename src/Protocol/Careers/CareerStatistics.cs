/*
 * Supplies the figures shared by CareerFields and FriendData. A property added here therefore
 * appears both in the career records, sent and fetched, and in the rows of the friends board.
 */
namespace Zorvanta.Protocol;

/// <summary>The figures of a career. In the JSON they follow the fields of the derived record.</summary>
public abstract class CareerStatistics : WireRecord
{
    public string international_rank { get; set; } = "";
    public string matches_played { get; set; } = "";
    public string matches_won { get; set; } = "";
    public string tournaments_won { get; set; } = "";
    public string momawards_won { get; set; } = "";
    public string mosawards_won { get; set; } = "";
    public string runs_scored { get; set; } = "";
    public string balls_faced { get; set; } = "";
    public string times_out { get; set; } = "";
    /// <summary>
    /// Sent as a figure of its own: nothing here works it out from runs_scored and times_out, so
    /// whoever changes those must set it too.
    /// </summary>
    public string batting_average { get; set; } = "";
    public string fours { get; set; } = "";
    public string sixes { get; set; } = "";
    public string fifties { get; set; } = "";
    public string centuries { get; set; } = "";
    public string double_centuries { get; set; } = "";
    public string balls_bowled { get; set; } = "";
    public string wickets_taken { get; set; } = "";
    public string hatrick_wickets { get; set; } = "";
    public string maiden_overs { get; set; } = "";
    /// <summary>
    /// UserSettings has the shorter name extras.
    /// </summary>
    public string extras_bowled { get; set; } = "";
}
