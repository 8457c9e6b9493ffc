using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Platform.Scenes;

/// <summary>
/// One behaviour of a scene object. All components of a scene are created, then all are started, and then come the steps of every frame. On
/// an object that is off, creation and start wait.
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

    public SceneObject Object => holder ?? throw NotOnAnObject();

    public Host Host => Object.Host;

    /// <summary>
    /// While this is set, the component takes no steps and shows nothing, and its delayed calls and routines stand still.
    /// </summary>
    public bool IsSuspended { get; set; }

    protected GameClock Time => Host.Time;

    internal Stage Reached { get; set; }

    /// <summary>Set when the object was switched off between creation and start.</summary>
    internal bool StartsWhenAwake { get; set; }

    protected internal virtual void OnCreate() { }

    protected internal virtual void OnStart() { }

    protected internal virtual void OnFrame() { }

    /// <summary>
    /// Called every hundredth of a second of game time, or a little more often, after the ball has moved: <see cref="GameClock.Step"/>.
    /// </summary>
    protected internal virtual void OnPhysicsStep() { }

    /// <summary>Called in every frame, after all frame steps and routines: for what follows others, such as cameras.</summary>
    protected internal virtual void OnLateStep() { }

    /// <summary>Called at the end of every frame, to show this component's part of the interface and react to its buttons.</summary>
    protected internal virtual void OnShow(Ui ui) { }

    protected internal virtual void OnSwitchedOn() { }

    protected internal virtual void OnSwitchedOff() { }

    protected internal virtual void OnDestroy() { }

    /// <summary>Called when the player goes to another program, and when he comes back.</summary>
    protected internal virtual void OnBackground(bool away) { }

    /// <summary>
    /// Finds a component anywhere in the scene without which this one can't work. If it is missing, the scene's recipe is at fault. For one
    /// of the same object, ask <see cref="Object"/>.
    /// </summary>
    protected T Require<T>()
        where T : class => Host.Scenes.Require<T>();

    /// <summary>Calls a function after some game time, unless this component's object is switched off or destroyed before.</summary>
    protected DelayedCall After(float seconds, Action action) => Host.Calls.After(this, seconds, action);

    protected void CancelCalls() => Host.Calls.CancelAll(this);

    /// <summary>Starts a routine that ends with this component's object. Starting the same kind again stops the old one.</summary>
    protected Routine Run(IEnumerator<Wait> steps) => Host.Routines.Start(this, steps);

    protected void StopRoutines() => Host.Routines.StopAll(this);

    internal void PutOn(SceneObject target) => holder = target;

    // A method of its own, because the property is read thousands of times a frame, and must stay small enough to be inlined.
    InvalidOperationException NotOnAnObject() => new($"{GetType().Name} isn't on an object yet.");
}
