namespace Zorvanta.Protocol;

/// <summary>One career on the friends board.</summary>
public sealed class FriendData
{
    public string user_id { get; set; } = "";
    public string username { get; set; } = "";
    public string name { get; set; } = "";
    public string position { get; set; } = "";
    public string board_friend_id { get; set; } = "";
    public string career_id { get; set; } = "";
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
}
