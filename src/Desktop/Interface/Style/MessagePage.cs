using Zorvanta.Platform.Interface;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>A message over a screen that can't be used meanwhile.</summary>
sealed class MessagePage
{
    bool asks = true;

    public void Show(Ui ui)
    {
        ui.Ground(Tone.Ball);
        ui.Header("MESSAGE", "Escape gives the first answer");
        if (ui.Button("ASK AGAIN", Space.Margin, 168, 320, Weight.Primary))
            asks = true;
        if (!asks)
            return;
        int answer = ui.Message(
            "LEAVE THE MATCH?",
            "Your team plays on without you. The energy for this match is spent.",
            Tone.Danger,
            Icon.Info,
            "LEAVE",
            "STAY"
        );
        asks = answer == MessageWidget.None;
    }
}
