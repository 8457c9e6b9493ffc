namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>Something that takes time, such as a scene, a screen or a choice. It calls back when it is over.</summary>
delegate void Step(Action whenOver);

/// <summary>
/// Takes one step after the other. Each begins inside the call that ends the one before, so no time is lost between them.
/// </summary>
sealed class Steps
{
    Action answer = static () => { };
    int taken;

    /// <summary>Drops the steps that are left, and begins with these.</summary>
    public void Start(IEnumerable<Step> steps) => TakeNext(steps.GetEnumerator());

    /// <summary>Drops the steps that are left. A step that ends after this has no effect.</summary>
    public void Stop() => taken++;

    public void EndStep() => answer();

    void TakeNext(IEnumerator<Step> steps)
    {
        int number = ++taken;
        if (!steps.MoveNext())
            return;
        bool isReplaced = taken != number; // What runs between two steps may start another course, or stop this one.
        if (isReplaced)
            return;
        answer = () =>
        {
            if (taken == number)
                TakeNext(steps);
        };
        steps.Current(answer);
    }
}
