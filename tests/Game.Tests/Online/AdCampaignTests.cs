/*
 * Checks the adverts of a match: which campaign serves a unit, who gets to see it, what a click
 * opens and which pictures are accepted. The tests place a ServerAdCampaignManager in the host's
 * scenes, and give it campaigns by hand or let Fetch get them from the test server. Adverts load
 * and draw only as the host advances, so each check on the screen follows a call to Advance.
 */
using SkiaSharp;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Screens;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Campaigns;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Tests.Online;

public sealed class AdCampaignTests
{
    /// <summary>
    /// The test framework makes a new instance for each case, so no case sees another's preferences
    /// or campaigns.
    /// </summary>
    readonly Host host = new(new());

    /// <summary>
    /// For "board" the picture is "c", from the third campaign: the first differs in case, the
    /// second isn't active, and the spaces around the third name are ignored. The address is "on",
    /// from the fourth, because the third has none. The id is "2", as the lookup of ids takes the
    /// first exact name whether active or not.
    /// </summary>
    [Fact]
    public void A_units_picture_and_address_come_from_active_campaigns_and_its_id_from_the_first_of_its_name()
    {
        var campaigns = new AdCampaigns([
            new()
            {
                campaign_id = "1",
                name = "Board",
                status = "1",
                image = "a",
            },
            new()
            {
                campaign_id = "2",
                name = "board",
                status = "0",
                image = "b",
                ads_url = "off",
            },
            new()
            {
                campaign_id = "3",
                name = " board ",
                status = "1",
                image = "c",
            },
            new()
            {
                campaign_id = "4",
                name = "board",
                status = "1",
                image = "d",
                ads_url = "on",
                description = "ind_x",
            },
        ]);
        Assert.Equal(("c", "on"), (campaigns.GetImgURLForUnitName("board"), campaigns.GetEngagementURL("board")));
        Assert.Equal(
            ("2", true, false),
            (campaigns.GetCampaignIdFromUnitName("board"), campaigns.IsIndianCampaign("board"), campaigns.IsIndianCampaign("Board"))
        );
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_unit_of_the_match_downloads_its_poster_for_the_regional_audience_only(bool isRegional)
    {
        TestServer.SignUp(host);
        // Fetched first, so that the campaigns are already stored when the manager starts.
        Fetch();
        ServerAdCampaignManager.AddTo(host.Scenes).IsIndianUser = isRegional;
        host.Advance(0.2f);
        Assert.Equal(isRegional, host.Scenes.Require<IMatchAdverts>().Board is AdPicture);
    }

    /// <summary>
    /// The first case is changed in one respect at a time: without a connection, or in a duel, the
    /// button is missing.
    /// </summary>
    [Theory]
    [InlineData(true, GameData.QUICK_MATCH, true)]
    [InlineData(false, GameData.QUICK_MATCH, false)]
    [InlineData(true, GameData.MULTIPLAYER_SCORE, false)]
    public void The_matchs_button_is_there_only_online_and_outside_duels(bool isOnline, int format, bool isThere)
    {
        if (isOnline)
            TestServer.Join(host);
        else
            TestServer.GoOffline(host);
        host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, format);
        var adverts = ServerAdCampaignManager.AddTo(host.Scenes);
        host.Scenes.Add("pause").Add<ButtonHolder>();
        host.Advance(0.2f);
        Assert.Equal(isThere, host.Ui.ShownControls.Any(control => control.Name == "match_button"));
        if (!isThere)
            return;
        host.Ui.Press("match_button");
        host.Advance(0.5f);
        Assert.True(adverts.IsOpen);
    }

    [Theory]
    [InlineData("https://example.com/offer", true)]
    [InlineData("", false)]
    public void The_matchs_large_poster_is_a_button_only_if_it_leads_to_a_page(string address, bool isButton)
    {
        TestServer.Join(host);
        var adverts = ServerAdCampaignManager.AddTo(host.Scenes);
        // Set by hand, so the address under test is the only difference between the two cases.
        adverts.Results = new([
            new()
            {
                name = "match_window",
                status = "1",
                ads_url = address,
            },
        ]);
        adverts.Open();
        host.Advance(0.5f);
        // The poster must be found in both cases; only whether it can be pressed depends on the
        // address.
        Assert.Equal(isButton, host.Ui.Find("match_window")!.Value.IsEnabled);
    }

    /// <summary>
    /// ShowButton draws into the layout of another screen, so a test needs this one to hold the
    /// button. The manager must be in the scenes before it draws, or Require finds no adverts.
    /// </summary>
    sealed class ButtonHolder : Screen
    {
        protected override void Draw(Ui ui) => Require<IMatchAdverts>().ShowButton(ui, Layout.Next);
    }

    [Fact]
    public void The_server_counts_an_impression_of_a_player_without_an_account()
    {
        // Joins the server without signing up, which is the point of the test.
        TestServer.Join(host);
        var manager = ServerAdCampaignManager.AddTo(host.Scenes);
        manager.Results = Fetch();
        manager.OnBoardShown();
        host.Advance(0.2f);
        // Fetched anew, because the count is kept by the server and the manager's campaigns date
        // from before the impression.
        Assert.Equal("1", Fetch().ActiveFor("match_board")!.total_impression);
    }

    /// <summary>
    /// A web address is opened as it is, and a file address opens nothing. An empty one falls back
    /// on the store's address from the settings.
    /// </summary>
    [Theory]
    [InlineData("https://example.com/offer", "https://example.com/offer")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("", "https://zorvanta.example/store")]
    public void A_click_opens_a_page_of_the_web_or_nothing(string address, string? opened)
    {
        host.Data.Write("settings.json", """{"playStoreAddress":"https://zorvanta.example/store"}"""u8.ToArray());
        // The settings file is written first and a second Host is made on the same folder, so that
        // it starts with them.
        var game = new Host(new() { DataPath = host.Data.Path });
        TestServer.GoOffline(game);
        game.Scenes.Add("poster").Add<ServerSpriteAd>(ad => ad.EngagementURL = address).OnEngagementWindowClick();
        // Gives null if nothing was opened, and throws if a click opened more than one page.
        Assert.Equal(opened, ((SilentDevice)game.Device).OpenedAddresses.SingleOrDefault());
    }

    /// <summary>
    /// A width of 2048 is still taken and 2049 is not. The third picture is tiny, so only its
    /// format can be the reason for refusing it.
    /// </summary>
    [Theory]
    [InlineData(SKEncodedImageFormat.Png, 2048, true)]
    [InlineData(SKEncodedImageFormat.Png, 2049, false)]
    [InlineData(SKEncodedImageFormat.Webp, 16, false)]
    public void Only_a_small_png_or_jpeg_is_decoded(SKEncodedImageFormat format, int width, bool isTaken)
    {
        using var picture = new SKBitmap(width, 4);
        byte[] file = picture.Encode(format, 80).ToArray();
        Assert.Equal(isTaken, AdPicture.Decode(file) != null);
        // A file cut off after twelve bytes must give null and not an exception.
        Assert.Null(AdPicture.Decode(file[..12]));
    }

    /// <summary>
    /// Asks the server, lets a tenth of a second pass for the answer and returns what was stored.
    /// The host must have joined the server before.
    /// </summary>
    AdCampaigns Fetch()
    {
        AdCampaigns.FetchAdCampaigns(host.Scenes.Require<ClientManager>());
        host.Advance(0.1f);
        return AdCampaigns.Stored(host)!;
    }
}
