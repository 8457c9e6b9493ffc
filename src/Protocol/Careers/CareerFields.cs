using System.Text.Json.Serialization;

namespace Zorvanta.Protocol;

/// <summary>
/// The fields of a career batsman that are sent in both directions. In the JSON they follow the fields of the derived record, and the last
/// four follow the statistics.
/// </summary>
public abstract class CareerFields : CareerStatistics
{
    public string name { get; set; } = "";
    public string gender { get; set; } = "";
    public string jersey_info { get; set; } = "";
    public string nationality { get; set; } = "";
    public string face_id { get; set; } = "";
    public string role { get; set; } = "";
    public string batting_order { get; set; } = "";
    public string batting_style { get; set; } = "";
    public string bowling_style { get; set; } = "";
    public string batting_type { get; set; } = "";
    public string bowling_type { get; set; } = "";
    public string batting_skill { get; set; } = "";
    public string bowling_skill { get; set; } = "";
    public string is_captain { get; set; } = "";
    public string is_wicket_keeper { get; set; } = "";
    public string experience_mark { get; set; } = "";

    [JsonPropertyOrder(1)]
    public string misc1 { get; set; } = "";

    [JsonPropertyOrder(1)]
    public string misc2 { get; set; } = "";

    [JsonPropertyOrder(1)]
    public string misc3 { get; set; } = "";

    [JsonPropertyOrder(1)]
    public string primary_career { get; set; } = "";
}
