using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Pause;

/// <summary>After an advert the game stands still until the player is back: nobody is dropped into a live ball.</summary>
sealed class ReadyPrompt() : Screen(ScreenLayer.Panel, holdsTime: true)
{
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

    // Other listeners may still close the panel that asked for the advert.
    void OnAdvertWatched(string placement) => After(0, OpenIfPlayGoesOn);

    void OpenIfPlayGoesOn()
    {
        if (!Time.IsHeld && Require<MatchManager>().IsGameUIShown)
            Open();
    }
}
