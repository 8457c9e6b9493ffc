using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;
using Zorvanta.Protocol;
using Campaign = Zorvanta.Protocol.ResponseFetchAdCampaignsResult;

namespace Zorvanta.Game.Online.Campaigns;

/// <summary>The server's advertising campaigns, found by the name of the unit that they fill. The first that fits counts.</summary>
sealed class AdCampaigns(IReadOnlyList<Campaign> results)
{
    public const string AD_CAMPAIGN_PLATFORM_ANDROID = "1";
    public const string AD_CAMPAIGN_PLATFORM_IOS = "2";
    public const string AD_VARIATON_IMPRESSION = "1";
    public const string AD_VARIATON_CLICK = "2";
    public const string AD_VARIATON_URL = "3";

    const string Active = "1";

    public static AdCampaigns? Stored(Host host) =>
        Wire.Read<ResponseFetchAdCampaigns>(host.Preferences.Get(GameData.PREFS_AD_DATA, "")) is { } answer ? new(answer.result) : null;

    public static string GetPlatform(Host host) =>
        host.Device.Platform == PlatformKind.IPhone ? AD_CAMPAIGN_PLATFORM_IOS : AD_CAMPAIGN_PLATFORM_ANDROID;

    /// <summary>The answer is stored whenever it comes, even if another scene plays by then.</summary>
    public static void FetchAdCampaigns(ClientManager client)
    {
        var request = new FetchAdCampaigns { user_id = Account.UserId, platform = GetPlatform(client.Host) };
        client.PostFetchAdCampaignsData(request.ToJson(), Endpoints.url_fetch_all_ad_campaigns, (answer, _) =>
        {
            if (answer == null)
                client.SetInternetStatus(false);
            else if (answer.response_code == ResponseCodes.RESPONSE_CODE_FETCH_AD_CAMPAIGNS_SUCCESSFUL)
                client.Host.Preferences.Set(GameData.PREFS_AD_DATA, answer.ToJson());
        });
    }

    /// <summary>Reports that a campaign was seen, clicked or followed, if the server can be reached.</summary>
    public static void TrackServerAdData(ClientManager client, string campaign_id, string type)
    {
        var report = new TrackCampaignAd
        {
            user_id = Account.UserId,
            campaign_id = campaign_id,
            variation = type,
            platform = GetPlatform(client.Host),
        };
        client.PostIfConnected(() => report, Endpoints.url_campaign_ad_tracking);
    }

    /// <summary>Opens a campaign's address in the browser, if it leads to the web.</summary>
    public static void Follow(Host host, string address)
    {
        if (WebAddress.Parse(address) is { } page)
            host.Device.OpenAddress(page.AbsoluteUri);
    }

    public Campaign? ActiveFor(string unitName) => Running(unitName).FirstOrDefault();

    public string GetImgURLForUnitName(string unitName) => ActiveFor(unitName)?.image ?? "";

    public string GetEngagementURL(string unitName) => Running(unitName).FirstOrDefault(static c => c.ads_url != "")?.ads_url ?? "";

    /// <summary>The id of this unit's campaign, even if it has been switched off.</summary>
    public string GetCampaignIdFromUnitName(string unitName) => Named(unitName).FirstOrDefault()?.campaign_id ?? "";

    public bool IsIndianCampaign(string unitName) =>
        Running(unitName).Any(static campaign => campaign.description.StartsWith("IND_", StringComparison.OrdinalIgnoreCase));

    IEnumerable<Campaign> Named(string unitName) => results.Where(campaign => campaign.name.Trim() == unitName);

    IEnumerable<Campaign> Running(string unitName) => Named(unitName).Where(static campaign => campaign.status == Active);
}
