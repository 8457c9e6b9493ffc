namespace Zorvanta.Server.Campaigns;

/// <summary>How often a campaign was seen, clicked or followed. Who did it isn't kept.</summary>
sealed class CampaignCount
{
    public const string Impression = "1",
        Click = "2",
        AddressOpened = "3";

    public required string CampaignId { get; set; }
    public required string Variation { get; set; }
    public long Times { get; set; }
}
