using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Headless;

/// <summary>Plays a short match beforehand, because code is slow the first time it runs. Its thread gives way to drawing.</summary>
public static class WarmUp
{
    // On a busy machine, the warm-up may last longer than the player should wait.
    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(3);

    static Task done = Task.CompletedTask;

    /// <summary>A match waits for this while it loads.</summary>
    public static Task Wait() => Task.WhenAny(done, Task.Delay(longestWait));

    /// <summary>Called once, when the program starts.</summary>
    public static void Begin(Log log)
    {
        var end = new TaskCompletionSource();
        done = end.Task;
        QuietThread.Start("Warm-up", () =>
        {
            try
            {
                new SimulatedMatch(Seed: 1, Overs: 1, Difficulty: 2, "IND", "AUS") { IsWarmUp = true }.Play();
            }
            catch (Exception e)
            {
                log.Note($"The warm-up ended early: {e}"); // The player's own match will show what is wrong.
            }
            end.SetResult();
        });
    }
}
