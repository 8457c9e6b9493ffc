using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Platform.Scenes;

/// <summary>
/// One behaviour of a scene object. The engine calls the On… methods: all components of a scene are created, then all are
/// started; then come the steps of every frame. On an object that is off, creation and start wait until it is switched on.
/// </summary>
public abstract class Component : ISuspendable
{
    internal enum Stage
    {
        New,
        Created,
        Started,
        Destroyed,
    }

    SceneObject? holder;

    /// <summary>The object that carries this component.</summary>
    public SceneObject Object => holder ?? throw NotOnAnObject();

    public Host Host => Object.Host;

    /// <summary>While it is set, the component takes no steps and shows nothing, and its delayed calls and routines stand still.</summary>
    public bool IsSuspended { get; set; }

    protected GameClock Time => Host.Time;

    internal Stage Reached { get; set; }

    /// <summary>True when the object was switched off between creation and start.</summary>
    internal bool StartsWhenAwake { get; set; }

    protected internal virtual void OnCreate() { }

    protected internal virtual void OnStart() { }

    /// <summary>Every frame.</summary>
    protected internal virtual void OnFrame() { }

    /// <summary>
    /// Every hundredth of a second of game time or a little less, after the ball has moved: <see cref="GameClock.Step"/>.
    /// </summary>
    protected internal virtual void OnPhysicsStep() { }

    /// <summary>Every frame, after all the frame steps and routines: for what follows others, like cameras.</summary>
    protected internal virtual void OnLateStep() { }

    /// <summary>Every frame at its end: shows this component's part of the interface, and answers to its buttons.</summary>
    protected internal virtual void OnShow(Ui ui) { }

    /// <summary>The object was switched on (also right after creation).</summary>
    protected internal virtual void OnSwitchedOn() { }

    protected internal virtual void OnSwitchedOff() { }

    protected internal virtual void OnDestroy() { }

    /// <summary>The player went to another program, or came back.</summary>
    protected internal virtual void OnBackground(bool away) { }

    /// <summary>The scene's component of a kind that this one can't do without. Its absence is a fault of the scene's recipe.</summary>
    protected T Require<T>()
        where T : class => Host.Scenes.Require<T>();

    /// <summary>Calls a function after some game time, unless this component's object is switched off or destroyed before.</summary>
    protected DelayedCall After(float seconds, Action action) => Host.Calls.After(this, seconds, action);

    /// <summary>Cancels every delayed call of this component.</summary>
    protected void CancelCalls() => Host.Calls.CancelAll(this);

    /// <summary>Starts a routine that ends with this component's object. Starting one kind again stops the old one.</summary>
    protected Routine Run(IEnumerator<Wait> steps) => Host.Routines.Start(this, steps);

    protected void StopRoutines() => Host.Routines.StopAll(this);

    internal void PutOn(SceneObject target) => holder = target;

    // Kept out of the property, which is read thousands of times a frame and must stay small enough to be inlined.
    InvalidOperationException NotOnAnObject() => new($"{GetType().Name} isn't on an object yet.");
}
