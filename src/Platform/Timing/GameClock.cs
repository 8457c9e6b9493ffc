namespace Zorvanta.Platform.Timing;

/// <summary>Game time, which runs at a scale and stands still while anybody holds it, and wall-clock time, which never stops.</summary>
public sealed class GameClock
{
    /// <summary>A step as short as this keeps a flying ball accurate.</summary>
    public const float ShortStep = 0.01f;

    // In seconds. However long a frame has lasted, the game moves no further in it. The host splits long ones beforehand.
    const float LongestLeap = 0.1f;

    readonly HashSet<object> holders = [];
    float scale = 1;

    /// <summary>The scale to which play returns when the last holder lets go.</summary>
    public float PlayScale { get; set; } = 1;

    /// <summary>No step of physics is longer than this, in seconds of game time. It may be longer while no ball flies.</summary>
    public float LongestStep { get; set; } = ShortStep;

    /// <summary>
    /// How fast game time runs: 0 while the game is held. A scale that is set in the meantime is lost when the game goes on.
    /// </summary>
    public float Scale
    {
        get => IsHeld ? 0 : scale;
        set => scale = value;
    }

    public bool IsHeld => holders.Count > 0;

    public double Now { get; private set; }

    /// <summary>The seconds on the wall clock since the game began, all of them.</summary>
    public double Wall { get; private set; }

    /// <summary>The game time that this frame brings.</summary>
    public float Delta { get; private set; }

    /// <summary>
    /// How many steps of physics this frame has, and the seconds in each. They fill the frame exactly, so that nothing judders.
    /// </summary>
    public int StepCount { get; private set; }
    public float Step { get; private set; }

    /// <summary>The game time that physics has reached. It catches up with <see cref="Now"/> step by step.</summary>
    public double PhysicsNow { get; internal set; }

    /// <summary>The seconds on the wall clock since the last frame. After a long pause, it is less than what has passed.</summary>
    public float WallDelta { get; private set; }

    public long Frame { get; private set; }

    public Func<DateTime> Calendar { get; set; } = () => DateTime.Now;

    /// <summary>Stops game time until the same holder lets go. Holding twice counts as once.</summary>
    public void Hold(object holder) => holders.Add(holder);

    public void LetGo(object holder)
    {
        if (holders.Remove(holder) && holders.Count == 0)
            scale = PlayScale;
    }

    /// <summary>Removes a holder that is gone with its scene. The next scene sets its own scale.</summary>
    internal void Forget(object holder) => holders.Remove(holder);

    /// <summary>Lets wall-clock time pass without a frame.</summary>
    internal void Skip(float wallSeconds) => Wall += wallSeconds;

    internal void Advance(float wallSeconds)
    {
        Frame++;
        WallDelta = Math.Min(wallSeconds, LongestLeap);
        Wall += wallSeconds;
        Delta = WallDelta * Scale;
        Now += Delta;
        StepCount = (int)MathF.Ceiling(Delta / LongestStep);
        Step = StepCount == 0 ? 0 : Delta / StepCount;
    }
}
