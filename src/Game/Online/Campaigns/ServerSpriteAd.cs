using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Online.Campaigns;

/// <summary>
/// An advert unit of the beach's home. Until it is given a campaign, a click leads to the game's own page and isn't counted.
/// </summary>
public sealed class ServerSpriteAd : AdUnit
{
    public AdCampaigns? Results { get; set; }
    public string EngagementURL { get; set; } = "";

    public void TrackClick()
    {
        if (Results != null)
            AdCampaigns.TrackServerAdData(Client, CampaignId, AdCampaigns.AD_VARIATON_CLICK);
    }

    public void OnEngagementWindowClick()
    {
        if (EngagementURL == "")
        {
            AdCampaigns.Follow(Host, GameData.URL_PLAYSTORE);
            return;
        }
        AdCampaigns.TrackServerAdData(Client, CampaignId, AdCampaigns.AD_VARIATON_URL);
        AdCampaigns.Follow(Host, EngagementURL);
    }
}
