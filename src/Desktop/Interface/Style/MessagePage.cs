using Zorvanta.Platform.Interface;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>A message over a screen that can't be used meanwhile.</summary>
static class MessagePage
{
    public static void Show(Ui ui)
    {
        ui.Ground(Tone.Ball);
        ui.Header("MESSAGE", "Escape gives the first answer");
        ui.BackButton();
        ui.NextButton("PLAY");
        ui.Message("LEAVE THE MATCH?", "Your team plays on without you. The energy for this match is spent.", Tone.Danger, Icon.Info, "LEAVE", "STAY");
    }
}
