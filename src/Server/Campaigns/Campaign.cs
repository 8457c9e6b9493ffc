namespace Zorvanta.Server.Campaigns;

/// <summary>An advertising campaign as campaigns.json tells it.</summary>
/// <param name="Unit">The name of the advert unit that it fills.</param>
/// <param name="Picture">A PNG or JPEG file beside campaigns.json.</param>
/// <param name="Address">What a click on it opens, if anything.</param>
/// <param name="Platform">"1" Android and the desktop, "2" iOS, "3" both.</param>
sealed record Campaign(
    string Id,
    string Unit,
    string Picture,
    string Description = "",
    string Address = "",
    string Platform = Campaign.EveryPlatform,
    bool Active = true
)
{
    public const string EveryPlatform = "3";
}
