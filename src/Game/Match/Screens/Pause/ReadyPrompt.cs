using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Pause;

/// <summary>
/// After an advert, and after the picture of its reward, the game waits until the player is ready, so that nobody is dropped into a ball in
/// play.
/// </summary>
sealed class ReadyPrompt() : Screen(ScreenLayer.Panel, holdsTime: true)
{
    // One frame later, because other listeners may still close the panel that asked for the advert.
    public void Ask() => After(0, OpenIfPlayGoesOn);

    protected override void OnSwitchedOn() => MyPluginManager.OnRewardedAdsCompleteEvent += OnAdvertWatched;

    protected override void OnSwitchedOff() => MyPluginManager.OnRewardedAdsCompleteEvent -= OnAdvertWatched;

    protected override void Draw(Ui ui)
    {
        var column = Layout.Canvas.Centered(520, 264);
        ui.Fill(new Dim(0.45f), Arrived);
        using (Enter())
        {
            ui.Write("READY?", column.CutTop(152), Face.Hero, Tone.Chalk, Align.Center);
            if (ui.Button("PLAY ON", column.AtTop(Space.Large).CenteredAcross(Layout.Next.Width), Weight.Primary, Icon.Play))
                Close();
        }
    }

    void OnAdvertWatched(string placement) => Ask();

    void OpenIfPlayGoesOn()
    {
        if (!Time.IsHeld && Require<MatchManager>().IsGameUIShown && Host.Scenes.Find<KitCloseUp>() is not { IsExpected: true })
            Open();
    }
}
