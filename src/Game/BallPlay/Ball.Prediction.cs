using System.Numerics;

namespace Zorvanta.Game.BallPlay;

// Where the ball will be: fielders, batsmen and umpires plan with it.
public sealed partial class Ball
{
    // A step covers about one unit, so this many cross the whole ground.
    const int STADIUM_STEP_COUNT = 2000;

    Launch predicted;
    Vector3? cacheLandingPoint,
        cacheCatchingPoint;

    /// <summary>Where the path passes an object within a squared range, and how long after the first leg began.</summary>
    public Vector3 GetBallTargetPosition(Vector3 point, float squaredRange, out float timeTaken)
    {
        var back = OriginPosition - point;
        bool comesBefore(Vector3 place) => Vector3.Dot(back, place - point) > 0;

        var leg = Leg;
        bool isOnThisLeg = false;
        timeTaken = 0;
        for (int i = 0; i < destinations.Count && !isOnThisLeg; i++)
        {
            var aim = destinations[i];
            isOnThisLeg = !comesBefore(aim.position);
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
            if (Vector3.DistanceSquared(place, point) < squaredRange && !comesBefore(place))
                return place;
        }
    }

    /// <summary>Where the present leg comes down, and where it falls through the height at which hands reach it; both on the ground.</summary>
    public void PredictBallLandingPosition(ref Vector3 landingPoint, ref Vector3 catchingPoint, float catchHeight)
    {
        if (predicted != Leg)
        {
            predicted = Leg;
            cacheLandingPoint = GroundPoint(0);
            cacheCatchingPoint = GroundPoint(catchHeight);
        }
        landingPoint = cacheLandingPoint ?? landingPoint;
        catchingPoint = cacheCatchingPoint ?? catchingPoint;
    }

    Vector3? GroundPoint(float height) =>
        Leg.FallsThrough(height, Gravity) is { } seconds and > 0 ? Leg.At(seconds, Gravity) with { Y = 0 } : null;
}
