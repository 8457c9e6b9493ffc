namespace Zorvanta.Platform.Interface;

/// <summary>
/// How long transitions last, in seconds of wall-clock time. Things arrive fast and settle softly, and leave faster than they came.
/// </summary>
public static class TransitionTimes
{
    public const float Focus = 0.12f;
    public const float Enter = 0.28f;
    public const float Leave = 0.16f;

    /// <summary>For what belongs to a picture that is cut away.</summary>
    public const float Cut = 0.001f;
    public const float Stagger = 0.04f;
    public const float Count = 0.9f;
    public const float CurtainIn = 0.32f;
    public const float CurtainOut = 0.34f;
    public const float WipeClose = 0.16f;
    public const float WipeOpen = 0.20f;
    public const float Notice = 2.2f;

    /// <summary>A held direction repeats after the first time, and from then on each time the second has passed.</summary>
    public const float RepeatFirst = 0.4f;
    public const float RepeatNext = 0.11f;
}
