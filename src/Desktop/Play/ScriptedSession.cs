using Zorvanta.Desktop.Window;
using Zorvanta.Game.Art;
using Zorvanta.Game.FrontEnd.StartUp;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Desktop.Play;

/// <summary>
/// Plays by a plan, as fast as possible. Time stands still while a scene is prepared, so that the same plan gives the same pictures on
/// every machine.
/// </summary>
sealed class ScriptedSession(PlayOptions plan, GameWindow window)
{
    const float FrameSeconds = 1 / 60f;

    readonly Queue<(Action<Ui> Act, double At)> acts = new(plan.Acts.OrderBy(static act => act.At));
    readonly Queue<(string File, double At)> screenshots = new(plan.Screenshots.OrderBy(static screenshot => screenshot.At));

    public void Run(Host host)
    {
        window.IsPatient = true;
        ArtThreads.AreHurried = true;
        for (double time = 0; screenshots.Count > 0; time += FrameSeconds)
        {
            host.AwaitScene();
            while (host.Scenes.Find<SplashScript>() is { AwaitsTitle: true })
                host.Idle();
            host.AwaitDresser();
            host.BeginFrame();
            while (acts.TryPeek(out var next) && next.At <= time)
                acts.Dequeue().Act(host.Ui);
            host.Frame(FrameSeconds);
            if (host.View.Screenshots.Count > 0 || host.View.Figures.Exists(figure => figure.Visible && !host.View.CanDraw(figure.Body)))
                window.Draw(host);
            else if (!host.View.Photos.IsEmpty)
                window.TakePhoto(host);
            if (screenshots.Peek().At <= time)
                Take(host);
            else if (screenshots.Peek().At <= time + FrameSeconds)
                window.Draw(host); // a picture shows how the camera has moved since the frame before it
        }
    }

    void Take(Host host)
    {
        host.AwaitDresser();
        window.Draw(host); // the window shows a frame only after the next one has begun
        window.Draw(host);
        GameWindow.Save(screenshots.Dequeue().File);
    }
}
