namespace Zorvanta.Protocol;

/// <summary>Reports that a campaign was seen, clicked or followed. The user may be empty.</summary>
public sealed class TrackCampaignAd : WireRecord, IUserRequest
{
    public string user_id { get; set; } = "";
    public string campaign_id { get; set; } = "";
    public string variation { get; set; } = "";
    public string platform { get; set; } = "";
}
