namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>What one camera shows of a replay: the seconds around a moment.</summary>
/// <param name="Share">How much of the replay's length it gets, against the others.</param>
/// <param name="Moment">What it is about.</param>
/// <param name="Before">Seconds before the moment at which it begins.</param>
/// <param name="After">Seconds after the moment at which it ends.</param>
/// <param name="Angle">How it is filmed.</param>
/// <param name="Still">Seconds after the moment at which time nearly stands still, if it does.</param>
/// <param name="Length">How many of those seconds it shows: the best ones. None shows them all.</param>
sealed record ReplayTake(
    float Share,
    BallMoment Moment,
    float Before,
    float After,
    ReplayAngle Angle,
    float? Still = null,
    float Length = 0
)
{
    /// <summary>Whether it is over as soon as the ball has left the picture.</summary>
    public bool FollowsBall { get; init; }

    /// <summary>Whether the replay is about just this, so that it is shown however poor the picture is.</summary>
    public bool IsNeeded { get; init; }

    /// <summary>Whether the striker is brought into the picture, behind the man whom it shows.</summary>
    public bool HasGuest { get; init; }

    /// <summary>Takes its place where nobody runs after the ball, or where a striker runs who should enjoy his hit.</summary>
    public ReplayTake? Otherwise { get; init; }
}
