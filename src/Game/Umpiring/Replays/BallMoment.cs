namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>The moments of a ball by which a replay is cut.</summary>
enum BallMoment
{
    Delivered,
    Played,

    /// <summary>It meets the bat, or reaches the striker without.</summary>
    AtBat,
    ReachedBoundary,
    Caught,
    StumpHit,
}
