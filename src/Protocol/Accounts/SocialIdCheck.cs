namespace Zorvanta.Protocol;

/// <summary>Asks whether a player of the games service has an account.</summary>
public sealed class SocialIdCheck : WireRecord
{
    public string social_id { get; set; } = "";
}
