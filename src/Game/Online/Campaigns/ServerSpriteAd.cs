using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Online.Campaigns;

/// <summary>An advert unit of the beach's home. Without a campaign, a click leads to the game's own page and isn't counted.</summary>
sealed class ServerSpriteAd : AdUnit
{
    public AdCampaigns? Results { get; set; }
    public string EngagementURL { get; set; } = "";

    protected override string Address =>
        EngagementURL != "" ? EngagementURL
        : PreferenceUtility.StoreAddress != "" ? PreferenceUtility.StoreAddress
        : GameData.URL_PLAYSTORE;

    public void TrackClick()
    {
        if (Results != null)
            AdCampaigns.TrackServerAdData(Client, CampaignId, AdCampaigns.AD_VARIATON_CLICK);
    }

    public void OnEngagementWindowClick()
    {
        if (EngagementURL != "")
            AdCampaigns.TrackServerAdData(Client, CampaignId, AdCampaigns.AD_VARIATON_URL);
        AdCampaigns.Follow(Host, Address);
    }
}
