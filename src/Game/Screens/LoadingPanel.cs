using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>The foot of a page that waits: what is being made, and a row of stitches that fills.</summary>
static class LoadingPanel
{
    public static void Show(Ui ui, float progress, string making = "")
    {
        var foot = Layout.Foot;
        ui.Progress(progress, foot.CutBottom(Space.Gap), stitches: 48);
        ui.Write("LOADING", foot.CutLeft(Face.Action.Measure("LOADING"), Space.Gap), Face.Action, Tone.Chalk);
        ui.Write(making, foot, Face.Row, Tone.Muted);
        ui.Write(Percent(progress), foot, Face.Figure, Tone.Muted, Align.Right);
    }

    public static string Percent(float progress) => $"{(int)(Math.Clamp(progress, 0, 1) * 100)} %";
}
