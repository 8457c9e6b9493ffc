namespace Zorvanta.Platform.Timing;

/// <summary>
/// Calls functions after some game time, but never inside the call that asks for it. A delay of 0 waits for the next frame, even while the
/// game is held.
/// </summary>
public sealed class DelayedCalls(GameClock clock)
{
    readonly List<DelayedCall> pending = [];
    readonly List<DelayedCall> due = [];

    public DelayedCall After(object owner, float seconds, Action action)
    {
        var call = new DelayedCall(owner, action, clock.Now + seconds, clock.Frame, seconds <= 0);
        int place = pending.Count;
        while (place > 0 && pending[place - 1].Due > call.Due)
            place--;
        pending.Insert(place, call);
        return call;
    }

    /// <summary>Cancels everything that this owner has waiting now, but no later calls.</summary>
    public void CancelAll(object owner)
    {
        foreach (var call in pending)
            if (call.Owner == owner)
                call.Cancel();
        foreach (var call in due)
            if (call.Owner == owner)
                call.Cancel();
    }

    internal void RunDue()
    {
        due.Clear();
        pending.RemoveAll(call => !call.IsPending);
        foreach (var call in pending)
            if (call.Owner is ISuspendable { IsSuspended: true })
                call.Postpone(clock.Delta);
            else if (IsDue(call))
                due.Add(call);
        if (due.Count == 0)
            return;
        foreach (var call in due)
            pending.Remove(call);
        for (int i = 0; i < due.Count; i++)
            due[i].Call();
        due.Clear();
    }

    bool IsDue(DelayedCall call) => call.MadeInFrame < clock.Frame && (call.AtOnce || call.Due <= clock.Now);
}
