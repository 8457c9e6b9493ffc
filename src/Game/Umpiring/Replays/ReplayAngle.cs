namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>How somebody is filmed.</summary>
/// <param name="Subject">Who or what fills the picture.</param>
/// <param name="Lens">How much the camera sees from bottom to top, in degrees: the more, the nearer it is.</param>
readonly record struct ReplayAngle(ReplaySubject Subject, float Lens = 48)
{
    // Low down he looks mighty, with roofs and floodlights behind him.
    static readonly float[] low = [2.5f, 4];

    /// <summary>How high the camera may be.</summary>
    public float[] Heights { get; init; } = low;

    /// <summary>How large the subject is, against one that fills the picture. What is left is above and beside it.</summary>
    public float Size { get; init; } = 1;

    /// <summary>From how far away a standing man fills the picture.</summary>
    public float Away => 11 / MathF.Tan(float.DegreesToRadians(Lens / 2));
}

/// <summary>Whom or what a replay shows.</summary>
enum ReplaySubject
{
    Striker,
    Holder,
    Bowler,

    /// <summary>The bowler with the non-striker, who stands beside him.</summary>
    BowlersEnd,

    /// <summary>Whoever runs to the broken wicket, with that wicket.</summary>
    Runner,

    Wicket,

    /// <summary>Whoever stands at the wicket that breaks while the runner is far away, with that wicket.</summary>
    Breaker,
}
