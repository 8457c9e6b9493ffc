using System.Numerics;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>All that can be seen of a ball at one moment.</summary>
/// <param name="Leg">Its trail begins anew with each.</param>
readonly record struct BallAppearance(Vector3 Position, Vector3 Velocity, bool IsStopped, bool HasTrail, Launch Leg, PlayerType Thrower)
{
    // From what it was hit or thrown with, and lower than any hand or bat.
    const float Apart = 14;
    const float OnTheGround = 1;

    /// <summary>
    /// Its tail may begin here. Nearer to where it was hit or thrown it would begin at nothing, since bat and hand have moved on.
    /// </summary>
    public bool HasLeftBat => Leg.Origin.Y < OnTheGround || Vector3.DistanceSquared(Position, Leg.Origin) > Apart * Apart;

    public static BallAppearance Of(Ball ball) => new(ball.Position, ball.Velocity, ball.IsStopped, ball.HasTrail, ball.Leg, ball.Thrower);
}
