/*
 * Serves the configured campaigns and keeps one counter in the database for each pair of campaign
 * and variation. List joins both and gives each entry an image address that leads back to Picture.
 * Count and Picture look the requested id up with Find first, so an unknown id reaches neither the
 * table nor the file search.
 */
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Extensions;
using Zorvanta.Server.Http;
using Zorvanta.Server.Storage;
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Campaigns;

/// <summary>Lists the advertising campaigns, hands out their pictures and counts what players do with them.</summary>
sealed class CampaignService(GameDatabase database, IReadOnlyList<Campaign> campaigns, ServerOptions options)
{
    public const string PicturePath = "/campaign/pictures/";

    public async Task<Reply> List(FetchAdCampaigns asked, HttpContext http)
    {
        // A pair that was never counted has no row, and GetValueOrDefault then gives 0.
        var counts = await database.CampaignCounts.ToDictionaryAsync(count => (count.CampaignId, count.Variation), count => count.Times);
        // A game that asks for platform "1" gets the campaigns marked "1" and "3", but not those
        // marked "2". Inactive ones are listed too, with status "0".
        var listed = campaigns
            .Where(campaign => campaign.Platform == Campaign.EveryPlatform || campaign.Platform == asked.platform)
            .Select(campaign => new ResponseFetchAdCampaignsResult
            {
                campaign_id = campaign.Id,
                name = campaign.Unit,
                description = campaign.Description,
                platform = campaign.Platform,
                ads_url = campaign.Address,
                total_impression = Wire.Text(counts.GetValueOrDefault((campaign.Id, CampaignCount.Impression))),
                total_click = Wire.Text(counts.GetValueOrDefault((campaign.Id, CampaignCount.Click))),
                total_ads_view = Wire.Text(counts.GetValueOrDefault((campaign.Id, CampaignCount.AddressOpened))),
                status = campaign.Active ? "1" : "0",
                image = UriHelper.BuildAbsolute(http.Request.Scheme, http.Request.Host, path: PicturePath + campaign.Id),
            });
        return Reply.Of(RESPONSE_CODE_FETCH_AD_CAMPAIGNS_SUCCESSFUL, "The campaigns.", listed.ToList());
    }

    public async Task<Reply> Count(TrackCampaignAd tracked)
    {
        if (Find(tracked.campaign_id) == null)
            return Reply.Refused("There is no such campaign.");
        // With the check above, this keeps the table to three rows at most for each configured
        // campaign.
        if (tracked.variation is not (CampaignCount.Impression or CampaignCount.Click or CampaignCount.AddressOpened))
            return Reply.Refused("That isn't counted.");
        // The first event inserts a row with 1, and later ones add 1 to it. Because the database
        // does this in a single statement, simultaneous events aren't lost, as they could be by
        // reading and saving. The inserted values are sent as parameters, not as SQL text.
        await database.Database.ExecuteSqlAsync(
            $"""
            INSERT INTO "CampaignCounts" ("CampaignId", "Variation", "Times") VALUES ({tracked.campaign_id}, {tracked.variation}, 1)
            ON CONFLICT ("CampaignId", "Variation") DO UPDATE SET "Times" = "CampaignCounts"."Times" + 1
            """
        );
        return Reply.Of(RESPONSE_CODE_AD_CAMPAIGN_TRACKING_SUCCESSFUL, "Counted.");
    }

    /// <summary>The request contains only a campaign's id, and never a path.</summary>
    public IResult Picture(string id)
    {
        if (Find(id)?.Picture is not { } name)
            return Results.NotFound();
        string type = name.EndsWith(".png", StringComparison.OrdinalIgnoreCase) ? "image/png" : "image/jpeg";
        // A file on disk goes before a painted picture. The path is made absolute because
        // Results.File would look for a relative one under the web root.
        if (options.FindContent(name) is { } path)
            return Results.File(Path.GetFullPath(path), type);
        return options.PaintPicture(name) is { } painted ? Results.Bytes(painted, type) : Results.NotFound();
    }

    Campaign? Find(string id) => campaigns.FirstOrDefault(campaign => campaign.Id == id);
}
