using Zorvanta.Game.Tests.Online;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.WholeGame;

/// <summary>The whole game on a data folder of its own, with its server and without a window.</summary>
sealed class Installation : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;
    readonly StringWriter warnings = new();
    int seed;

    public Installation(int seed, string firstScene = SceneNames.Start)
    {
        this.seed = seed;
        Start(firstScene);
    }

    public Host Host { get; private set; } = null!;

    public event Action? FramePassed;

    /// <summary>All that the game has complained of, over all its starts.</summary>
    public string Warnings => warnings.ToString();

    /// <summary>Starts the game anew, as after a kill: only what is on the disk remains.</summary>
    public void Start(string firstScene = SceneNames.Start)
    {
        Host = new Host(
            new()
            {
                DataPath = folder,
                Seed = seed++,
                Console = warnings,
            }
        );
        Host.Time.Calendar = static () => TestServer.Noon;
        ZorvantaGame.Begin(Host, firstScene);
        TestServer.Join(Host);
    }

    /// <summary>Lets time pass. It stands still while a scene is prepared, so that a seed plays the same on any machine.</summary>
    public void Wait(float seconds)
    {
        const float frame = 1 / 30f;
        for (float secondsLeft = seconds; secondsLeft > 0 || Host.Ui.Hands.AreBusy; secondsLeft -= frame)
        {
            Host.AwaitPreparation();
            Host.Controls.BeginFrame();
            Host.Frame(frame);
            FramePassed?.Invoke();
        }
    }

    public bool CanPress(string name) => Host.Ui.UsableControls.Any(control => control.IsEnabled && control.Name.ToString() == name);

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
