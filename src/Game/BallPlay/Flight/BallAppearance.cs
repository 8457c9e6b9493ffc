using System.Numerics;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>All that can be seen of a ball at one moment.</summary>
readonly record struct BallAppearance(Vector3 Position, Vector3 Velocity, bool IsStopped, bool HasTrail, Launch Leg, PlayerType Thrower)
{
    // A leg begins at a bat or a hand, or else lower than those: at a bounce.
    const float LeastDistanceFromBat = 14;
    const float HighestBounce = 1;

    /// <summary>
    /// Whether its trail may begin. Nearer to where it was hit or thrown, the trail would begin at nothing: bat and hand have moved on.
    /// </summary>
    public bool HasLeftBat =>
        Leg.Origin.Y < HighestBounce || Vector3.DistanceSquared(Position, Leg.Origin) > LeastDistanceFromBat * LeastDistanceFromBat;

    public static BallAppearance Of(Ball ball) => new(ball.Position, ball.Velocity, ball.IsStopped, ball.HasTrail, ball.Leg, ball.Thrower);
}
