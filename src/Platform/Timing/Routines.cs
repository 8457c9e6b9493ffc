namespace Zorvanta.Platform.Timing;

/// <summary>
/// Runs routines. Their first step runs inside the call that starts them, and the others once a frame when their wait is over.
/// </summary>
public sealed class Routines(GameClock clock)
{
    readonly List<Routine> running = [];

    // Those of this frame. A step may start others, which wait for the next one.
    readonly List<Routine> stepping = [];

    /// <summary>Starts a routine. If this owner has another of the same kind running, that one is stopped first.</summary>
    public Routine Start(object owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        foreach (var old in running)
            if (old.Owner == owner && old.Kind == routine.Kind)
                old.Stop();
        running.Add(routine);
        routine.Step(clock);
        return routine;
    }

    public void StopAll(object owner)
    {
        foreach (var routine in running)
            if (routine.Owner == owner)
                routine.Stop();
    }

    internal void Run(bool frameEnds)
    {
        running.RemoveAll(routine => !routine.IsRunning);
        stepping.Clear();
        stepping.AddRange(running);
        foreach (var routine in stepping)
        {
            if (routine.Owner is ISuspendable { IsSuspended: true })
            {
                if (!frameEnds)
                    routine.Postpone(clock);
            }
            else if (routine.IsRunning && routine.IsReady(clock, frameEnds))
                routine.Step(clock);
        }
    }
}
