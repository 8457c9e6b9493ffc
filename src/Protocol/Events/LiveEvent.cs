/*
 * Forms one entry of events_list in EventsFetchResult, with its dates and total_matches as text.
 */
namespace Zorvanta.Protocol;

/// <summary>A series of matches that is open between two dates.</summary>
public sealed class LiveEvent
{
    public string event_info_id { get; set; } = "";
    /// <summary>
    /// FetchEventMatches and LiveMatches carry event_id and not event_info_id, so don't swap the
    /// two.
    /// </summary>
    public string event_id { get; set; } = "";
    public string event_name { get; set; } = "";
    public string event_start_date { get; set; } = "";
    public string event_end_date { get; set; } = "";
    public string total_matches { get; set; } = "";
    public string host_team_id { get; set; } = "";
    public string status { get; set; } = "";
    public string created_on { get; set; } = "";
    public string updated_on { get; set; } = "";
}
