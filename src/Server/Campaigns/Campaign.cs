namespace Zorvanta.Server.Campaigns;

/// <summary>An advertising campaign from campaigns.json.</summary>
/// <param name="Unit">The name of the advert unit that it fills.</param>
/// <param name="Picture">A PNG or JPEG file beside campaigns.json.</param>
/// <param name="Address">The web page that a click opens, if any.</param>
/// <param name="Platform">"1" for Android and the desktop, "2" for iOS, and "3" for both.</param>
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
