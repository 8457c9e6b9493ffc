/*
 * Runs a coroutine from OnStart that writes a JSON object to standard output about every tenth of
 * a second of wall time. Report keeps the pace and hands the interface to Print, which gathers
 * scene, time, words and controls; Describe turns a control into a name, its texts and a point to
 * aim at.
 */
using System.Text.Json;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Desktop.Play;

/// <summary>Prints what is on the screen as a line of JSON, ten times a second, for a test that moves the real pointer.</summary>
sealed class ScreenReport : Component
{
    const double Interval = 0.1;

    protected override void OnStart() => Run(Report());

    IEnumerator<Wait> Report()
    {
        for (double next = 0; ; )
        {
            yield return Wait.EndOfFrame;
            if (Time.Wall < next)
                continue;
            // Counted from this print, not from the last due time, so a slow frame causes no burst
            // of lines.
            next = Time.Wall + Interval;
            Print(Host.Ui);
        }
    }

    void Print(Ui ui)
    {
        var controls = ui.UsableControls.Where(static control => control.IsEnabled && !control.Reach.IsEmpty).Select(Describe);
        Console.WriteLine(
            JsonSerializer.Serialize(
                new
                {
                    Scene = Host.Scenes.Current,
                    Time = Time.Wall,
                    ui.Words,
                    Controls = controls,
                }
            )
        );
    }

    object Describe(ShownControl control)
    {
        var (ui, box) = (Host.Ui, control.Reach);
        // X and Y are the middle of the reach, from the window's corner: 30 units from the left at
        // scale 2 gives X = 60.
        return new
        {
            Name = control.Name.ToString(),
            Words = ui.Writings.Where(writing => box.Contains(writing.Box.MidX, writing.Box.MidY)).Select(static writing => writing.Text),
            X = (int)((box.MidX - ui.Window.Left) * ui.Scale),
            Y = (int)((box.MidY - ui.Window.Top) * ui.Scale),
        };
    }
}
