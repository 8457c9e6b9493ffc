using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>What one camera shows of a replay: the seconds around a moment, slowly there and quickly before and after it.</summary>
/// <param name="Moment">What it is about.</param>
/// <param name="Before">Seconds before the moment at which it begins.</param>
/// <param name="After">Seconds after the moment at which it ends.</param>
/// <param name="Angle">How it is filmed.</param>
sealed record ReplayTake(BallMoment Moment, float Before, float After, ReplayAngle Angle)
{
    // Seconds in which the speed changes.
    const float Change = 0.08f;

    /// <summary>How fast people move at the moment, against life.</summary>
    public float Slowest { get; init; } = 0.2f;

    /// <summary>How fast they move long before and after it.</summary>
    public float Quickest { get; init; } = 0.7f;

    /// <summary>For how many seconds it stays slow, if there is so much to be seen.</summary>
    public float Lingering { get; init; } = 0.05f;

    /// <summary>How many seconds after the moment it becomes slow.</summary>
    public float Delay { get; init; }

    /// <summary>Whether the replay is about just this, so that it is shown however poor the picture is.</summary>
    public bool IsNeeded { get; init; }

    /// <summary>Whether it is one picture of a hit, as who only watches sees it in play.</summary>
    public bool IsOnePicture { get; init; }

    /// <summary>Takes its place where that isn't to be seen.</summary>
    public ReplayTake? Otherwise { get; init; }

    /// <summary>How fast people move so many seconds after the moment.</summary>
    public float SpeedAfter(float seconds, float lingering)
    {
        float off = MathF.Max(Delay - seconds, seconds - Delay - lingering);
        return float.Lerp(Slowest, Quickest, Ease.Cross(Math.Clamp(off / Change, 0, 1)));
    }
}
