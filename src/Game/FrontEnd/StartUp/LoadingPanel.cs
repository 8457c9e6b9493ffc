using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>What every loading scene shows at its foot: the word and a row of stitches that fills.</summary>
static class LoadingPanel
{
    public static void Show(Ui ui, float progress)
    {
        ui.Write("LOADING", Space.Margin, 956, Face.Action, Tone.Chalk);
        ui.Write($"{(int)(Math.Clamp(progress, 0, 1) * 100)} %", Ui.Width - Space.Margin, 956, Face.Figure, Tone.Muted, Align.Right);
        ui.Progress(progress, Space.Margin, 992, Space.Across, stitches: 48);
    }
}
