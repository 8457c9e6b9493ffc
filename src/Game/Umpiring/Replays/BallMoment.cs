namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>The moments of a ball by which a replay is cut.</summary>
enum BallMoment
{
    Delivered,
    Played,
    ReachedBoundary,
    Caught,
    StumpHit,
}
