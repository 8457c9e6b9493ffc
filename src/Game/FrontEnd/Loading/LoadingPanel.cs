using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>The foot of every loading scene: the word, and a row of stitches that fills.</summary>
static class LoadingPanel
{
    public static void Show(Ui ui, float progress)
    {
        var foot = Layout.Foot;
        ui.Progress(progress, foot.CutBottom(Space.Gap), stitches: 48);
        ui.Write("LOADING", foot, Face.Action, Tone.Chalk);
        ui.Write($"{(int)(Math.Clamp(progress, 0, 1) * 100)} %", foot, Face.Figure, Tone.Muted, Align.Right);
    }
}
