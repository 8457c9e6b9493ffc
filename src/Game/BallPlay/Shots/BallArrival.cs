/*
 * Follows the ball leg by leg through the aims still ahead of it, until the leg on which it draws
 * level with the point. The times of finished legs add up, and the last leg is extended if the
 * point lies beyond its aim.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>When and where a delivery passes a batsman. This is exact, because he times his bat by it.</summary>
readonly record struct BallArrival(float Seconds, Vector3 Place)
{
    public static BallArrival Of(Ball ball, Vector3 point, Vector3 gravity)
    {
        var leg = new Launch(ball.Position, ball.Velocity);
        float passed = 0;
        var ahead = ball.GetAllDestinations.SkipWhile(aim => aim.position != ball.NextTargetPosition).ToList();
        for (int i = 0; i < ahead.Count; i++)
        {
            float toPoint = Reaches(leg, point);
            float toAim = Reaches(leg, ahead[i].position);
            if (toPoint <= toAim || i == ahead.Count - 1)
                return new(passed + toPoint, leg.At(toPoint, gravity));
            passed += MathF.Max(0, toAim);
            leg = Launch.To(ahead[i].position, ahead[i + 1].position, ahead[i + 1].reachTime, gravity);
        }
        float seconds = Reaches(leg, point);
        return new(seconds, leg.At(seconds, gravity));
    }

    /// <summary>
    /// Divides the horizontal distance along the flight by the horizontal speed. At speed 20 with
    /// the point 10 ahead, that is 200 / 400 = 0.5 seconds; a point already passed gives a negative
    /// time.
    /// </summary>
    static float Reaches(Launch leg, Vector3 point)
    {
        var along = leg.Velocity with { Y = 0 };
        return Vector3.Dot(point - leg.Origin, along) / MathF.Max(along.LengthSquared(), 1e-3f);
    }
}
