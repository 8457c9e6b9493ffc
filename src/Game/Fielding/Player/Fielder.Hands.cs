using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Fielding;

// Catching and picking up: the motion starts so early that the hands are there when the ball is.
public sealed partial class Fielder
{
    // A ball that is farther from the hands at the right moment gets through.
    const float Grasp = 9;

    // Nobody starts a motion for a ball that is farther away than this.
    const float NearSqrRange = 150 * 150;

    // The keeper and the slips take a delivery only behind the wicket.
    const float BehindWicket = 104;

    // After a shot from this near, hands need a moment.
    const float MIN_BATSMAN_HIT_CATCH_SQR_RANGE = 2000;

    BallTake? taking;
    bool isHolding;

    Vector3 HandPlace => actor.Joint(Bone.RightHand) + (actor.Joint(Bone.RightFingers) - actor.Joint(Bone.RightHand)) * 0.8f;

    void TryToTake()
    {
        if (!side.CanBeTaken(this) || Vector3.DistanceSquared(Ball.Position, Position) > NearSqrRange) return;
        var skills = side.Skills;
        var takes = IsKeeper ? skills.Keeping : CurrentState == State.MoveTowardsBall ? skills.Running : skills.Standing;
        var toBody = Quaternion.Inverse(Object.Rotation);
        BallTake? best = null;
        float least = 1;
        Vector3 meeting = default;
        foreach (var take in takes)
        {
            var coming = side.Forecast.After(take.Moment.Time, Time.Now);
            if (!IsFair(coming)) continue;
            var seen = Vector3.Transform(coming - Position, toBody);
            float miss = take.Miss(seen) / take.Reach;
            if (miss < least) (best, least, meeting) = (take, miss, seen);
        }
        if (best != null) Take(best, meeting);
    }

    /// <summary>The ball has to come past the wicket first, and a fresh shot is too fast for those in front of the bat.</summary>
    bool IsFair(Vector3 coming) => side.WasPlayed || Ball.Thrower == PlayerType.Fielder
        ? Ball.Thrower != PlayerType.Batsman || Ball.GroundPitchCount > 0 || Time.Now - Ball.ThrowTime > 1
            || Vector3.DistanceSquared(Ball.OriginPosition with { Y = 0 }, Position) > MIN_BATSMAN_HIT_CATCH_SQR_RANGE
        : coming.Z > BehindWicket;

    void Take(BallTake take, Vector3 meeting)
    {
        taking = take;
        CurrentState = State.AcquireTarget;
        actor.Act(take.Motion, 0.12f);
        actor.Motion.Meet(take.Moment.Name, meeting);
    }

    void MotionHappened(ClipEvent moment)
    {
        if (taking != null && moment.Name == taking.Moment.Name) Close(moment);
        else if (isThrowing && moment.Name == "release") Release();
        else if (moment.Name == "break" && isHolding) BreakStumps();
    }

    /// <summary>The hands close: with the ball in them, or too late.</summary>
    void Close(ClipEvent moment)
    {
        taking = null;
        if (Ball.IsStopped || Vector3.Distance(Ball.Position, HandPlace) > Grasp)
        {
            CurrentState = State.Fielding;
            side.BallMissedByFielder(this);
            return;
        }
        if (moment.Name == "pick") Ball.GroundPitchCount = Math.Max(Ball.GroundPitchCount, 1);
        Ball.Hold();
        isHolding = true;
        CurrentState = State.TargetAcquired;
        side.BallCaughtByFielder(this);
    }
}
