/*
 * Describes one advert as an entry of the list in ResponseFetchAdCampaigns. Totals and dates
 * arrive as text and need parsing before they are compared, because as strings "9" sorts after
 * "10".
 */
namespace Zorvanta.Protocol;

/// <summary>One campaign. It fills the advert unit of the same name.</summary>
public sealed class ResponseFetchAdCampaignsResult
{
    /// <summary>
    /// TrackCampaignAd names the campaign by a field of the same name when it reports what the
    /// player did.
    /// </summary>
    public string campaign_id { get; set; } = "";
    public string name { get; set; } = "";
    public string type { get; set; } = "";
    public string description { get; set; } = "";
    public string platform { get; set; } = "";
    public string link_text { get; set; } = "";
    public string ads_url { get; set; } = "";
    public string total_impression { get; set; } = "";
    public string total_click { get; set; } = "";
    public string total_ads_view { get; set; } = "";
    public string status { get; set; } = "";
    public string start_date { get; set; } = "";
    public string end_date { get; set; } = "";
    public string created_on { get; set; } = "";
    public string updated_on { get; set; } = "";
    public string image { get; set; } = "";
}
