namespace Zorvanta.Protocol;

/// <summary>The newest version of the game in each store.</summary>
public sealed class AppVersionCode
{
    public string android_version_code { get; set; } = "";
    public string ios_version_code { get; set; } = "";
    public string android_description { get; set; } = "";
    public string ios_description { get; set; } = "";
}
