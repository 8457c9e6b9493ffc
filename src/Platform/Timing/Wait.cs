namespace Zorvanta.Platform.Timing;

/// <summary>What a routine yields to say when it wants to go on.</summary>
public readonly struct Wait
{
    internal enum Kind
    {
        Frame,
        Seconds,
        WallSeconds,
        EndOfFrame,
        Routine,
    }

    Wait(Kind kind, float seconds = 0, Routine? routine = null)
    {
        For = kind;
        Time = seconds;
        Other = routine;
    }

    internal Kind For { get; }
    internal float Time { get; }
    internal Routine? Other { get; }

    public static Wait Frame => default;

    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    /// <summary>Waits in game time, which stands still while the game is held.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Waits in wall-clock time, whatever the game does.</summary>
    public static Wait WallSeconds(float seconds) => new(Kind.WallSeconds, seconds);

    public static Wait Until(Routine routine) => new(Kind.Routine, routine: routine);
}
