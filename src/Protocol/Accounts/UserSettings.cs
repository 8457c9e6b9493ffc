/*
 * Carries an account's totals between game and server, as a request of its own and as user_setting
 * inside Result. Every property is a string that starts empty, so a total must be parsed before it
 * is added to and turned back into text afterwards. An empty string therefore has to be handled
 * apart from "0", since it doesn't parse as a number.
 */
namespace Zorvanta.Protocol;

/// <summary>
/// An account's totals. Several is_…_unlocked fields contain other values than their names say, as the game's AccountTotals lists.
/// </summary>
public sealed class UserSettings : WireRecord, IUserRequest
{
    /// <summary>What a new account starts with: enough for a few match fees.</summary>
    public const int WelcomeCoins = 2000;

    public string user_id { get; set; } = "";
    public string current_xps { get; set; } = "";
    /// <summary>
    /// Text, while WelcomeCoins is an int, so the starting sum has to be converted to "2000" before
    /// it fits here. Result has a current_coins of its own beside these settings.
    /// </summary>
    public string current_coins { get; set; } = "";
    public string current_gems { get; set; } = "";
    public string matches_played { get; set; } = "";
    public string matches_won { get; set; } = "";
    public string matches_lost { get; set; } = "";
    public string matches_tied { get; set; } = "";
    public string tournaments_won { get; set; } = "";
    public string momawards_won { get; set; } = "";
    public string mosawards_won { get; set; } = "";
    public string fifties { get; set; } = "";
    public string centuries { get; set; } = "";
    public string double_centuries { get; set; } = "";
    public string runs_scored { get; set; } = "";
    public string balls_faced { get; set; } = "";
    public string fours { get; set; } = "";
    public string sixes { get; set; } = "";
    public string wickets_taken { get; set; } = "";
    /// <summary>
    /// Spelled the same way in CareerStatistics and LeaderdboardPoint.
    /// </summary>
    public string hatrick_wickets { get; set; } = "";
    public string maiden_overs { get; set; } = "";
    /// <summary>
    /// CareerStatistics calls its field extras_bowled, so copying between the two by name would
    /// miss it.
    /// </summary>
    public string extras { get; set; } = "";
    public string balls_bowled { get; set; } = "";
    public string unlocked_stadium_ids { get; set; } = "";
    public string unlocked_format_ids { get; set; } = "";
    public string last_unlocked_user_challenge_id { get; set; } = "";
    public string career_challenge_status { get; set; } = "";
    /// <summary>
    /// Being strings, this and the following fields can hold more than a flag, so don't convert
    /// them to bool.
    /// </summary>
    public string is_wc_unlocked { get; set; } = "";
    public string is_wct20_unlocked { get; set; } = "";
    public string is_asiacup_unlocked { get; set; } = "";
    public string is_champiostrophy_unlocked { get; set; } = "";
    public string is_plc_unlocked { get; set; } = "";
    public string is_ppl_unlocked { get; set; } = "";
    public string is_bpl_unlocked { get; set; } = "";
    public string is_apl_unlocked { get; set; } = "";
    public string is_championsleague_unlocked { get; set; } = "";
    public string is_mybattles_unlocked { get; set; } = "";
    public string is_dressingroom_unlocked { get; set; } = "";
}
