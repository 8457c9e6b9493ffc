namespace Zorvanta.Server.Storage.Tables;

/// <summary>How often a campaign was seen, clicked or followed. The players aren't stored.</summary>
sealed class CampaignCount
{
    public const string Impression = "1";
    public const string Click = "2";
    public const string AddressOpened = "3";

    public required string CampaignId { get; set; }
    public required string Variation { get; set; }
    public long Times { get; set; }
}
