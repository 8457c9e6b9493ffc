/*
 * Drives an iterator one step at a time and decides when the next step may run. Routines calls
 * Step once at the start, then asks IsReady on each pass and steps again when it answers true.
 * While the owner is suspended, Postpone moves the due time along instead.
 */
namespace Zorvanta.Platform.Timing;

/// <summary>A sequence of steps with waits between them, written as an iterator.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    Wait wait;
    double due;
    long steppedIn;

    internal Routine(object owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    public bool IsRunning { get; private set; } = true;

    internal object Owner { get; }

    internal Type Kind => steps.GetType();

    /// <summary>Ends it where it stands. No further step runs, not even a finally block.</summary>
    public void Stop() => IsRunning = false;

    internal void Step(GameClock clock)
    {
        if (!IsRunning)
            return;
        // Recorded before the step runs, so that IsReady refuses another step in this frame unless
        // the wait is for its end.
        steppedIn = clock.Frame;
        if (!steps.MoveNext())
        {
            IsRunning = false;
            return;
        }
        wait = steps.Current;
        // Counts from the end of the step: Seconds(0.5) yielded at a Now of 10 is due at 10.5.
        due = wait.Time + (wait.For == Wait.Kind.WallSeconds ? clock.Wall : clock.Now);
    }

    internal void Postpone(GameClock clock) => due += wait.For == Wait.Kind.WallSeconds ? clock.WallDelta : clock.Delta;

    internal bool IsReady(GameClock clock, bool frameEnds)
    {
        // Tested before steppedIn, so a routine that yields EndOfFrame in the middle of a frame
        // goes on at the end of that same frame.
        if (wait.For == Wait.Kind.EndOfFrame)
            return frameEnds;
        if (frameEnds || steppedIn == clock.Frame)
            return false;
        return wait.For switch
        {
            Wait.Kind.Seconds => clock.Now >= due,
            Wait.Kind.WallSeconds => clock.Wall >= due,
            Wait.Kind.Routine => !wait.Other!.IsRunning,
            _ => true,
        };
    }
}
