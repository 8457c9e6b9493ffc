using System.Numerics;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Foresees where the ball will land, and where it can be caught or met.</summary>
public sealed class BallPrediction(Ball ball)
{
    // Each step covers about one unit, so this many cross the whole ground.
    const int STADIUM_STEP_COUNT = 2000;

    Launch predicted;
    Vector3? cacheLandingPoint;
    Vector3? cacheCatchingPoint;

    /// <summary>Where the ball comes within a squared range of a point, and how long after its first leg began.</summary>
    public Vector3 GetBallTargetPosition(Vector3 point, float squaredRange, out float timeTaken)
    {
        var destinations = ball.GetAllDestinations;
        var back = ball.OriginPosition - point;
        bool ComesBefore(Vector3 place) => Vector3.Dot(back, place - point) > 0;

        var leg = ball.Leg;
        bool isOnThisLeg = false;
        timeTaken = 0;
        for (int i = 0; i < destinations.Count && !isOnThisLeg; i++)
        {
            var aim = destinations[i];
            isOnThisLeg = !ComesBefore(aim.position);
            if (i > 0 && (isOnThisLeg || i == destinations.Count - 1))
                leg = Launch.To(destinations[i - 1].position, aim.position, aim.reachTime, Gravity);
            if (!isOnThisLeg)
                timeTaken += aim.reachTime;
        }

        float step = 1 / leg.Velocity.Length();
        for (int i = 1; ; i++)
        {
            var place = leg.At(i * step, Gravity);
            if (isOnThisLeg)
                timeTaken += step;
            if (place.Y < 0 || i == STADIUM_STEP_COUNT)
                return place with { Y = 0 };
            if (Vector3.DistanceSquared(place, point) < squaredRange && !ComesBefore(place))
                return place;
        }
    }

    /// <summary>
    /// Where the present leg reaches the ground, and where it falls through the height of a catcher's hands. Both points are on the ground.
    /// </summary>
    public void PredictBallLandingPosition(ref Vector3 landingPoint, ref Vector3 catchingPoint, float catchHeight)
    {
        if (predicted != ball.Leg)
        {
            predicted = ball.Leg;
            cacheLandingPoint = GroundPoint(0);
            cacheCatchingPoint = GroundPoint(catchHeight);
        }
        landingPoint = cacheLandingPoint ?? landingPoint;
        catchingPoint = cacheCatchingPoint ?? catchingPoint;
    }

    Vector3? GroundPoint(float height) =>
        ball.Leg.FallsThrough(height, Gravity) is { } seconds and > 0 ? ball.Leg.At(seconds, Gravity) with { Y = 0 } : null;

    Vector3 Gravity => ball.Host.Physics.Gravity;
}
