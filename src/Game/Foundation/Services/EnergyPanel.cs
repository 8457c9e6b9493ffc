using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>Opens when a challenge asks for energy and there is none: the player waits, or watches an advert for one bar.</summary>
public sealed class EnergyPanel : Component
{
    public bool IsOpen { get; set; }

    protected override void OnShow(Ui ui)
    {
        if (!IsOpen)
            return;
        string text =
            $"Every challenge takes one bar. All five are back in {TimeManager.GetRefillCountdown()}. Or watch a video, and one is yours at once.";
        int answer = ui.Message("OUT OF ENERGY", text, Tone.Good, Icon.Energy, "WAIT", "WATCH VIDEO");
        if (answer == MessageWidget.None)
            return;
        IsOpen = false;
        SFXManager.instance?.PlayButton();
        if (answer == 1)
            MyPluginManager.instance?.ShowIronsourceRewardedVideo("EnergyReward");
    }
}
