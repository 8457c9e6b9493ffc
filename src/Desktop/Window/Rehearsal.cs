using Raylib_cs;
using Zorvanta.Game.Art;
using Zorvanta.Platform;

namespace Zorvanta.Desktop.Window;

/// <summary>
/// Plays by a plan, as fast as it goes: presses buttons and takes pictures at set times, and leaves after the last one.
/// Time stands still while a scene is prepared, so that the same plan gives the same pictures on every machine.
/// </summary>
sealed class Rehearsal(CommandLine plan, GameWindow window)
{
    const float Frame = 1 / 60f;

    readonly Queue<(string Name, double At)> presses = new(plan.Presses.OrderBy(p => p.At));
    readonly Queue<(string File, double At)> shots = new(plan.Shots.OrderBy(s => s.At));

    public void Run(Host host)
    {
        for (double time = 0; shots.Count > 0 && !host.IsOver; time += Frame)
        {
            while (host.Scenes.Coming is { IsPrepared: false }) Thread.Sleep(1);
            host.Controls.BeginFrame();
            (host.Controls.WindowWidth, host.Controls.WindowHeight) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
            while (presses.TryPeek(out var press) && press.At <= time) host.Ui.Press(presses.Dequeue().Name);
            host.Frame(Frame);
            if (shots.Peek().At <= time) Take(host);
        }
    }

    void Take(Host host)
    {
        while (Dresser.Of(host).IsBusy)
        {
            Thread.Sleep(5);
            host.Frame(0); // hands over who is dressed
        }
        window.IsPatient = true;
        window.Draw(host); // the window shows a frame only after the next one is begun
        window.Draw(host);
        GameWindow.Save(shots.Dequeue().File);
    }
}
