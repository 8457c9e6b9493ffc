/*
 * Offers two ways out when energy is gone. Draw reads the refill countdown in each frame and
 * renews the message only when its text has changed. WAIT just closes the panel, while the other
 * button asks for a rewarded video and then closes it.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Screens;

/// <summary>Opens when the player needs energy and has none. He can wait, or watch an advert for one bar.</summary>
sealed class EnergyPanel() : Screen(ScreenLayer.Panel)
{
    string countdown = "";
    Message message;

    public void OnWatchVideoClicked()
    {
        // Only requests the video. The energy itself isn't added here, and the panel closes
        // without waiting for the outcome.
        MyPluginManager.instance?.ShowIronsourceRewardedVideo("EnergyReward");
        Close();
    }

    protected override void Draw(Ui ui)
    {
        string now = EnergyRefill.GetRefillCountdown();
        if (now != countdown)
        {
            countdown = now;
            message = new(
                "OUT OF ENERGY",
                $"All five bars are back in {now}.\nWatch a video, and one is yours at once.",
                Tone.Good,
                Icon.Energy
            );
        }
        var buttons = ui.MessageFrame(message, 2, Arrived);
        using var fade = ui.Fade(Arrived);
        // The label changes with the countdown, so the button gets a name that stays the same.
        if (ui.Button($"WAIT FOR {countdown}s", buttons.Column(0, 2), Weight.Primary, name: "WAIT"))
            Close();
        if (ui.Button("WATCH VIDEO", buttons.Column(1, 2), icon: Icon.Film))
            OnWatchVideoClicked();
    }
}
