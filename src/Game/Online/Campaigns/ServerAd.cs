namespace Zorvanta.Game.Online.Campaigns;

/// <summary>An advert unit of the match. It takes a campaign only online, for the regional audience, and never for a guest.</summary>
sealed class ServerAd : AdUnit
{
    ServerAdCampaignManager? manager;

    public bool DisableInMultiplayer { get; set; }

    protected override string Address => manager?.Results?.GetEngagementURL(AdUnitname) ?? "";

    protected override void OnStart()
    {
        manager = Host.Scenes.Find<ServerAdCampaignManager>();
        if (manager == null)
            return;
        Client.IsInternetConnected(Probed, this);

        void Probed(bool isOnline)
        {
            // Without a campaign, the window and the board show the game's own poster. The button goes.
            if (!isOnline || (DisableInMultiplayer && manager.IsMultiplayerMode()))
                Object.IsOn = AdType != AD_TYPE.BUTTON_UI;
            else if (AdType == AD_TYPE.TEXTURE && manager.IsIndianUser)
                Init();
        }
    }

    void Init()
    {
        if (Account.IsGuest || AdCampaigns.Stored(Host)?.ActiveFor(AdUnitname) is not { } campaign)
            return;
        CampaignId = campaign.campaign_id;
        SetSprite(campaign.image);
    }
}
