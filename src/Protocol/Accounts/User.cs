/*
 * Holds the details of a sign-up or a log-in as text, age and version_code included, and a field
 * that nobody sets stays an empty string rather than null.
 */
namespace Zorvanta.Protocol;

/// <summary>The user who signs up or logs in.</summary>
public sealed class User : WireRecord
{
    public string fullname { get; set; } = "";
    public string username { get; set; } = "";
    public string email { get; set; } = "";
    public string password { get; set; } = "";
    public string device_id { get; set; } = "";
    public string device_type { get; set; } = "";
    public string login_type { get; set; } = "";
    /// <summary>
    /// SocialIdCheck asks about an account with a field of the same name.
    /// </summary>
    public string social_id { get; set; } = "";
    public string gender { get; set; } = "";
    public string age { get; set; } = "";
    public string country { get; set; } = "";
    public string version_code { get; set; } = "";
}
