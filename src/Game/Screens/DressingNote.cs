using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>Tells how far somebody is dressed, at the place where he will stand. A short wait passes without it.</summary>
sealed class DressingNote : IProgress<float>
{
    const float PatienceSeconds = 1;
    const float Width = 300;
    const float Top = 780;

    volatile float done;

    public void Report(float value) => done = value;

    /// <summary>Call this in every frame of the wait.</summary>
    /// <param name="x">His middle.</param>
    public void Show(Ui ui, float x)
    {
        if (ui.Since("dressing") < PatienceSeconds)
            return;
        var box = new Box(x - Width / 2, Top, Width, Space.Control);
        ui.Write($"Getting dressed  {LoadingPanel.Percent(done)}", box.CutTop(Space.Wide), Face.Row, Tone.Chalk, Align.Center);
        ui.Progress(done, box.AtTop(Space.Near));
    }
}
