using System.Numerics;

namespace Zorvanta.Platform.Input;

/// <summary>Hands that follow a script. Each call adds a step, and each frame does the next one. Places are pixels.</summary>
public sealed class ScriptedHands
{
    // A step gets the seconds since the last frame, and returns whether it is done.
    readonly Queue<Func<Controls, float, bool>> steps = [];
    Vector2? place;

    public bool AreBusy => steps.Count > 0;

    public void Point(Vector2 at) => Add(_ => place = at);

    public void Tap(Vector2 at)
    {
        Point(at);
        Add(static c => c.Mouse.Press(MouseButton.Left));
        Add(static c => c.Mouse.Release(MouseButton.Left));
    }

    public void Swipe(Vector2 from, Vector2 to, float seconds)
    {
        Point(from);
        Add(static c => c.Mouse.Press(MouseButton.Left));
        float gone = 0;
        steps.Enqueue(
            (_, passed) =>
            {
                gone += passed;
                place = Vector2.Lerp(from, to, MathF.Min(gone / seconds, 1));
                return gone >= seconds;
            }
        );
        Add(static c => c.Mouse.Release(MouseButton.Left));
    }

    public void Press(Key key)
    {
        Add(c => c.Keys.Press(key));
        Add(c => c.Keys.Release(key));
    }

    public void Type(string text) => Add(c => c.Typed = text);

    /// <summary>Does the next step. If the script holds the mouse, it does so until the script ends.</summary>
    public void Move(Controls controls, float seconds)
    {
        if (!steps.TryPeek(out var step))
            return;
        if (step(controls, seconds))
            steps.Dequeue();
        if (place is { } at)
            controls.Pointer = at;
        if (!AreBusy)
            place = null;
    }

    void Add(Action<Controls> act) =>
        steps.Enqueue(
            (controls, _) =>
            {
                act(controls);
                return true;
            }
        );
}
