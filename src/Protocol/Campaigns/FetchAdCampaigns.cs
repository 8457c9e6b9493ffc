namespace Zorvanta.Protocol;

/// <summary>Asks for the advertising campaigns. The user may be empty.</summary>
public sealed class FetchAdCampaigns : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
    public string platform { get; set; } = "";
}
