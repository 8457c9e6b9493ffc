/*
 * Shows two adverts of the beach's home: a small one that the home screen draws through
 * ShowButton, and a large one that this screen draws while it is open. AddTo must create the
 * panel, because only there do its two advert units get filled in.
 */
using Zorvanta.Game.Online.Campaigns;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Beach.Home;

/// <summary>The adverts of the beach's home: a small one in the corner, which opens a large one.</summary>
sealed class CrossAdPanel() : Screen(ScreenLayer.Panel)
{
    ServerSpriteAd button = null!;
    ServerSpriteAd window = null!;
    string adURL = "";

    public static void AddTo(SceneDirector scene)
    {
        var holder = scene.Add("adverts");
        var button = Unit("beach_home", AdUnit.AD_TYPE.BUTTON_UI);
        var window = Unit("beach_window", AdUnit.AD_TYPE.ENGAGEMENT_UI);
        holder.Add<CrossAdPanel>(panel => (panel.button, panel.window) = (button, window));

        // Each unit gets a child object of its own, with its name and type set as it is added.
        ServerSpriteAd Unit(string name, AdUnit.AD_TYPE type) =>
            holder.AddChild(name).Add<ServerSpriteAd>(unit => (unit.AdUnitname, unit.AdType) = (name, type));
    }

    public void ShowButton(Ui ui, Box box)
    {
        // Show draws the advert and returns true when it is pressed. The click is counted before
        // the large advert opens.
        if (!button.Show(ui, box))
            return;
        button.TrackClick();
        Open();
    }

    protected override void OnStart() => adURL = Host.Settings.Text("crossPromotionAddress");

    protected override void Draw(Ui ui)
    {
        using var fade = ui.Fade(Arrived);
        if (window.ShowAsWindow(ui, Close))
            window.OnEngagementWindowClick();
        // With no address in the settings, the button isn't drawn and the advert can only be
        // closed or pressed.
        if (adURL != "" && ui.NextButton("GET IT"))
            AdCampaigns.Follow(Host, adURL);
    }
}
