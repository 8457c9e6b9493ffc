/*
 * Names each path of the server once, so that callers share the same text. Each path begins with a
 * slash, so a base address that is joined to it by plain concatenation must not end with one. The
 * values are constants, which the compiler copies into the assemblies that use them, so those must
 * be rebuilt after a change.
 */
namespace Zorvanta.Protocol;

/// <summary>The paths of the game server, below its base address.</summary>
public static class Endpoints
{
    public const string url_sign_up = "/signup";
    public const string url_login = "/login";
    /// <summary>
    /// The path says login, but the request, SocialIdCheck, only asks whether an account exists.
    /// </summary>
    public const string url_socialid_check = "/social_login";
    public const string url_user_settings = "/user_setting";
    public const string url_leaderboard = "/search_point";
    public const string url_get_events = "/events";
    public const string url_get_events_matches = "/events/matches";
    public const string url_get_events_match_result = "/events/match_summary";
    public const string url_mycareer_get_player = "/get_my_career";
    public const string url_mycareer_create_player = "/create_my_career";
    public const string url_mycareer_update_player = "/update_my_career";
    /// <summary>
    /// Plural here, while the paths for deleting and getting friends are singular.
    /// </summary>
    public const string url_mycareer_add_friend = "/add_friends";
    public const string url_mycareer_delete_friend = "/delete_friend";
    public const string url_mycareer_get_friends = "/get_friend";
    public const string url_fetch_all_ad_campaigns = "/campaign";
    public const string url_campaign_ad_tracking = "/campaign_tracking";
    public const string url_user_authentication = "/user_authentication";
    public const string url_log_out = "/log_out";
    public const string url_update_primary_career = "/update_primary_career";

    /// <summary>The only path for GET. It answers with success as long as the server works.</summary>
    public const string Health = "/health";
}
