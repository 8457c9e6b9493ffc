namespace Zorvanta.Platform.Timing;

/// <summary>A function that will be called later, unless it is cancelled first.</summary>
public sealed class DelayedCall
{
    Action? action;

    internal DelayedCall(object owner, Action action, double due, long madeInFrame, bool atOnce)
    {
        Owner = owner;
        this.action = action;
        Due = due;
        MadeInFrame = madeInFrame;
        AtOnce = atOnce;
    }

    public bool IsPending => action != null;

    internal object Owner { get; }
    internal double Due { get; private set; }
    internal long MadeInFrame { get; }
    internal bool AtOnce { get; }

    public void Cancel() => action = null;

    /// <summary>Makes it happen in the next frame.</summary>
    public void CallSoon() => Due = 0;

    internal void Postpone(float seconds) => Due += seconds;

    internal void Call()
    {
        var now = action;
        action = null;
        now?.Invoke();
    }
}
