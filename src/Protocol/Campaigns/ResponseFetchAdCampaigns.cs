namespace Zorvanta.Protocol;

/// <summary>The answer with the advertising campaigns.</summary>
public sealed class ResponseFetchAdCampaigns : ServerAnswer<List<ResponseFetchAdCampaignsResult>>;
