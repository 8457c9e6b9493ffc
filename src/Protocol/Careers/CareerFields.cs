namespace Zorvanta.Protocol;

/// <summary>What a career player consists of in both directions. On the wire these follow the fields of the derived record.</summary>
public abstract class CareerFields : WireRecord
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
    public string international_rank { get; set; } = "";
    public string matches_played { get; set; } = "";
    public string matches_won { get; set; } = "";
    public string tournaments_won { get; set; } = "";
    public string momawards_won { get; set; } = "";
    public string mosawards_won { get; set; } = "";
    public string runs_scored { get; set; } = "";
    public string balls_faced { get; set; } = "";
    public string times_out { get; set; } = "";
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
    public string extras_bowled { get; set; } = "";
    public string misc1 { get; set; } = "";
    public string misc2 { get; set; } = "";
    public string misc3 { get; set; } = "";
    public string primary_career { get; set; } = "";
}
