using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Online.Campaigns;

/// <summary>Looks after the match's advert units, and is the engagement window: a campaign at full size, over the stopped game.</summary>
public sealed class ServerAdCampaignManager() : Screen(ScreenLayer.Panel, holdsTime: true)
{
    public const string Tag = "server_ad_manager";

    ServerAd engagement = null!;

    /// <summary>What clicks and impressions are looked up in. Without a list they lead nowhere.</summary>
    public AdCampaigns? Results { get; set; }

    /// <summary>The audience for which the match takes campaigns. Nobody belongs to it unless he is put there.</summary>
    public bool IsIndianUser { get; set; } = MiscManager.IsIndianUser();

    public static ServerAdCampaignManager AddTo(SceneDirector scene)
    {
        var holder = scene.Add("server adverts");
        holder.Tag = Tag;
        var window = holder
            .AddChild("engagement")
            .Add<ServerAd>(static ad => (ad.AdType, ad.AdUnitname) = (AdUnit.AD_TYPE.ENGAGEMENT_UI, "match_window"));
        return holder.Add<ServerAdCampaignManager>(manager => manager.engagement = window);
    }

    public bool IsMultiplayerMode() =>
        Host.Preferences.Get(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH) == GameData.MULTIPLAYER_SCORE;

    /// <summary>What a click on a button unit does.</summary>
    public void OpenEngagementWindow() => Open();

    public void CloseEngagementWindow() => Close();

    public void OnEngagementWindowClick(string unitName) => AdCampaigns.Follow(Host, Results?.GetEngagementURL(unitName) ?? "");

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
        ui.Fill(new Dim(0.72f), Arrived);
        using var fade = ui.Fade(Arrived);
        if (engagement.Show(ui, Layout.Content.CenteredAcross(Layout.Content.Height * Ui.Width / Ui.Height)))
            OnEngagementWindowClick(engagement.AdUnitname);
        if (ui.Button("CLOSE", Layout.Foot.CenteredAcross(320), Weight.Primary, Icon.Close))
            CloseEngagementWindow();
    }
}
