/*
 * Builds the three advert units of a match and connects them with the fetched campaigns. AddTo
 * creates the units as children of one tagged holder, then the manager that refers to them. A
 * press on the button opens this screen, which draws the engagement unit as a window until it is
 * closed, and a click there follows the campaign's address. The units look the manager up when
 * they start and read its Results for their own addresses.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Online.Campaigns;

/// <summary>Manages the match's advert units, and shows a campaign at full size over the stopped game.</summary>
sealed class ServerAdCampaignManager() : Screen(ScreenLayer.Panel, holdsTime: true), IMatchAdverts
{
    public const string Tag = "server_ad_manager";

    const int BoardPoster = 4;

    ServerAd button = null!;
    ServerAd engagement = null!;
    ServerAd board = null!;

    /// <summary>
    /// Null until somebody sets it. Meanwhile addresses come out empty and no impression is
    /// reported.
    /// </summary>
    public AdCampaigns? Results { get; set; }

    /// <summary>Whether the match takes campaigns. Nobody belongs to their audience unless this is set.</summary>
    public bool IsIndianUser { get; set; } = MiscManager.IsIndianUser();

    public ILook Board => board.Look;

    public static ServerAdCampaignManager AddTo(SceneDirector scene)
    {
        var holder = scene.Add("server adverts");
        holder.Tag = Tag;
        var button = Unit("match_button", AdUnit.AD_TYPE.BUTTON_UI);
        var window = Unit("match_window", AdUnit.AD_TYPE.ENGAGEMENT_UI);
        var board = Unit("match_board", AdUnit.AD_TYPE.TEXTURE);
        button.DisableInMultiplayer = true; // its window would stop a match in which somebody else plays on
        board.Poster = BoardPoster;
        // The fields are declared non-null without a value, so this assignment must stay: Board,
        // ShowButton and Draw use them unchecked.
        return holder.Add<ServerAdCampaignManager>(manager =>
            (manager.button, manager.engagement, manager.board) = (button, window, board)
        );

        ServerAd Unit(string name, AdUnit.AD_TYPE type) =>
            holder.AddChild(name).Add<ServerAd>(unit => (unit.AdUnitname, unit.AdType) = (name, type));
    }

    public void ShowButton(Ui ui, Box box)
    {
        if (button.Show(ui, box))
            OpenEngagementWindow();
    }

    public void OnBoardShown() => TrackTextureImpression(board.AdUnitname);

    /// <summary>
    /// Reads the chosen format from the preferences at each call, so the answer follows a change of
    /// the match setup.
    /// </summary>
    public bool IsMultiplayerMode() => MatchSetup.FormatIn(Host.Preferences) == GameData.MULTIPLAYER_SCORE;

    public void OpenEngagementWindow() => Open();

    public void CloseEngagementWindow() => Close();

    public void OnEngagementWindowClick(string unitName) => AdCampaigns.Follow(Host, Results?.GetEngagementURL(unitName) ?? "");

    /// <summary>
    /// Does nothing without Results, because the campaign's id is looked up there by the unit's
    /// name.
    /// </summary>
    public void TrackTextureImpression(string unitName)
    {
        if (Results != null)
            AdCampaigns.TrackServerAdData(
                Require<ClientManager>(),
                Results.GetCampaignIdFromUnitName(unitName),
                AdCampaigns.AD_VARIATON_IMPRESSION
            );
    }

    protected override void Draw(Ui ui)
    {
        using var fade = ui.Fade(Arrived);
        // The window gets the closing method as a callback, while its return value tells of a
        // click on the advert itself.
        if (engagement.ShowAsWindow(ui, CloseEngagementWindow))
            OnEngagementWindowClick(engagement.AdUnitname);
    }
}
