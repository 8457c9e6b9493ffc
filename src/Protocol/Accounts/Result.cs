/*
 * Carries the account inside a Response; user_setting is the only property that starts as null, so
 * check it before use.
 */
namespace Zorvanta.Protocol;

/// <summary>The account that has logged in.</summary>
public sealed class Result
{
    public string user_id { get; set; } = "";
    public string username { get; set; } = "";
    public UserSettings? user_setting { get; set; }
    public AppVersionCode app_version_code { get; set; } = new();
    public string current_coins { get; set; } = "";
}
