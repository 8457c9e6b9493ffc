/*
 * Shows a sample question with two buttons over a plain ground. What the buttons report isn't
 * used, so pressing them changes nothing on this page.
 */
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>A message over a darkened screen. The game shows messages with <see cref="Game.Screens.MessageBox"/>.</summary>
static class MessagePage
{
    static readonly Message question = new(
        "LEAVE THE MATCH?",
        "Your team plays on without you. The energy for this match is spent.",
        Tone.Danger,
        Icon.Info
    );

    public static void Show(Ui ui)
    {
        ui.Ground(Tone.Ball);
        ui.Header("MESSAGE");
        // The count has to match the columns the two buttons take below.
        var buttons = ui.MessageFrame(question, buttons: 2, arrived: 1);
        ui.Button("LEAVE", buttons.Column(0, 2));
        ui.Button("STAY", buttons.Column(1, 2), Weight.Primary);
    }
}
