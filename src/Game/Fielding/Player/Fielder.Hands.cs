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

    // A ball that comes as near as this needs no dive.
    const float WithoutDive = 7;

    // The keeper and the slips take a delivery only behind the wicket.
    const float BehindWicket = 104;

    // After a shot from this near, hands need a moment.
    const float MIN_BATSMAN_HIT_CATCH_SQR_RANGE = 2000;

    // Faster than this he takes the ball in his stride.
    const float Jog = 30;

    BallTake? taking;
    bool isHolding;

    Vector3 HandPlace => actor.Joint(Bone.RightHand) + (actor.Joint(Bone.RightFingers) - actor.Joint(Bone.RightHand)) * 0.8f;

    void TryToTake()
    {
        if (!side.CanBeTaken(this) || Vector3.DistanceSquared(Ball.Position, Position) > NearSqrRange) return;
        var (take, effort, meeting) = EasiestTake(0);
        if (take == null) return;
        // He lets the ball come as long as that makes it easier.
        var (later, laterEffort, _) = EasiestTake(Time.Step);
        if (later != null && laterEffort < effort || take.IsDive && side.ComesTo(Position, WithoutDive)) return;
        Take(take, meeting);
    }

    /// <summary>The easiest way to the ball if he begins after so many seconds, how easy it is, and where the hands meet it.</summary>
    (BallTake? Take, float Effort, Vector3 Meeting) EasiestTake(float wait)
    {
        var skills = side.Skills;
        var takes = IsKeeper ? skills.Keeping : Pace > Jog ? skills.Running : skills.Standing;
        var toBody = Quaternion.Inverse(Object.Rotation);
        var place = Position + Object.Place.Forward * (Pace * wait);
        (BallTake? Take, float Effort, Vector3 Meeting) best = (null, float.MaxValue, default);
        foreach (var take in takes)
        {
            float moment = wait + take.Moment.Time;
            if (take.IsPickUp && side.Forecast.IsInAir(moment, Time.Now)) continue;
            var coming = side.Forecast.After(moment, Time.Now);
            var seen = Vector3.Transform(coming - place, toBody);
            float miss = take.Miss(seen) / take.Reach;
            if (miss < 1 && miss + take.Effort < best.Effort && IsFair(coming)) best = (take, miss + take.Effort, seen);
        }
        return best;
    }

    /// <summary>The ball has to come past the wicket first, and a fresh shot is too fast for those in front of the bat.</summary>
    bool IsFair(Vector3 coming) => side.WasPlayed || Ball.Thrower == PlayerType.Fielder
        ? Ball.Thrower != PlayerType.Batsman || Ball.GroundPitchCount > 0 || Time.Now - Ball.ThrowTime > 1
            || Vector3.DistanceSquared(Ball.OriginPosition with { Y = 0 }, Position) > MIN_BATSMAN_HIT_CATCH_SQR_RANGE
        : coming.Z > BehindWicket;

    void Take(BallTake take, Vector3 meeting)
    {
        taking = take;
        Pace = 0;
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
