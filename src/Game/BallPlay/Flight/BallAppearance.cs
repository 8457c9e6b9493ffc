using System.Numerics;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>All that can be seen of a ball at one moment.</summary>
/// <param name="Leg">Its trail begins anew with each.</param>
readonly record struct BallAppearance(Vector3 Position, Vector3 Velocity, bool IsStopped, bool HasTrail, Launch Leg)
{
    public static BallAppearance Of(Ball ball) => new(ball.Position, ball.Velocity, ball.IsStopped, ball.HasTrail, ball.Leg);
}
