using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Headless;

/// <summary>
/// The first match of a start runs code that has never run, which would cost its first frames up to a second. So the computer plays a
/// short one by itself beforehand, on a thread that gives way to drawing.
/// </summary>
public static class WarmUp
{
    // On a busy machine it may go on after the match has begun.
    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(3);

    static Task done = Task.CompletedTask;

    /// <summary>What a match waits for while it loads; done already if nobody has begun a warm-up.</summary>
    public static Task Wait() => Task.WhenAny(done, Task.Delay(longestWait));

    /// <summary>Begins it, once for the whole program.</summary>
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
                log.Note($"The warm-up ended early: {e}"); // the player's own match says what is wrong
            }
            end.SetResult();
        });
    }
}
