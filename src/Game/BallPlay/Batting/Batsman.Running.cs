/*
 * Decides when a batsman may set off, turn again or go back, and keeps the points that the run
 * steps steer by. Run reads both ends from destination, the end he made last, and HeadFor works
 * out the rest from reachPoint. ReachCrease closes a run by flipping destination and telling
 * batting. ReadyToRun clears the flags, since a leftover wicket, dive or cancelRun would block
 * Run.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Batting;

// Running between the wickets: when he may, and where to. How it looks stands in Batsman.RunSteps.cs.
public sealed partial class Batsman
{
    // Squared.
    const float RERUN_BATSMAN_REACHPOINT_SQR_RANGE = 1000,
        CANCEL_RUN_BATSMAN_CREASE_SQR_RANGE = 20000;

    bool dive,
        cancelRun,
        isBallReachingStump,
        wicket;
    /// <summary>
    /// Until this moment CanReRun refuses; turns and dives push it forward.
    /// </summary>
    double runWaitTime;
    float runSpeed = 48,
        diveSpeed = 55;
    Vector3 reachPoint,
        oldReachPoint,
        creaseLine,
        oldCreaseLine,
        haltPoint,
        stumpTarget;

    /// <summary>The runs that he has set off for on this ball.</summary>
    public int RunCount { get; private set; }

    public void SetRunningAndDiveSpeed(float run, float dive) => (runSpeed, diveSpeed) = (run, dive);

    /// <summary>A throw is on its way to the stumps, or somebody with the ball stands beside them: dive if it gets close.</summary>
    public void BallReachingStump() => isBallReachingStump = true;

    /// <summary>Sets off for a run, or turns for the next one.</summary>
    public void Run() => Run(runPending: false);

    /// <summary>
    /// Before the crease is made he must be within about 32 units of reachPoint, the root of 1000.
    /// </summary>
    public bool CanReRun() =>
        !bodyHit
        && !wicket
        && !cancelRun
        && !dive
        && turn == TurnKind.None
        && Time.Now >= runWaitTime
        && (destinationReached || Vector3.DistanceSquared(Object.Position, reachPoint) < RERUN_BATSMAN_REACHPOINT_SQR_RANGE);

    /// <summary>
    /// Both creases must be less than about 141 units away, the root of 20000, so a run can't be
    /// called back close to its start unless the far crease is in range too.
    /// </summary>
    public bool CanCancelRun() =>
        CurrentState == State.Run
        && !destinationReached
        && !wicket
        && !dive
        && !cancelRun
        && Vector3.DistanceSquared(Object.Position, oldCreaseLine) < CANCEL_RUN_BATSMAN_CREASE_SQR_RANGE
        && Vector3.DistanceSquared(Object.Position, creaseLine) < CANCEL_RUN_BATSMAN_CREASE_SQR_RANGE;

    /// <summary>Turns back to where he came from.</summary>
    public void CancelRun()
    {
        if (CurrentState != State.Run || cancelRun || wicket)
            return;
        cancelRun = true;
        (creaseLine, reachPoint) = (oldCreaseLine, oldReachPoint);
        // destination flips only on arrival, so it still names the end he left. HeadFor needs the
        // restored reachPoint.
        HeadFor(EndOf(destination));
        TurnRound(TurnKind.Back);
    }

    void ReadyToRun()
    {
        RunCount = 0;
        turn = TurnKind.None;
        dive = hasDived = cancelRun = isSlowing = isBallReachingStump = wicket = false;
        runWaitTime = 0;
    }

    void Run(bool runPending)
    {
        if (CurrentState == State.Out || cancelRun || wicket || dive || bodyHit)
            return;
        bool stood = destinationReached,
            wasRunning = CurrentState == State.Run;
        if (!stood)
        {
            if (!CanReRun())
                return;
            // Close enough counts as home. This flips destination, so it must come before the ends
            // are read from it.
            Arrive();
        }
        // A runner can no longer play a shot at this ball or leave it.
        ballPlayed = true;

        var lane = IsNonStriker ? batting.NonStrikerLane : batting.StrikerLane;
        var (from, to) =
            destination == Destination.StrikerPoint
                ? (StumpLocation.Upper, StumpLocation.Lower)
                : (StumpLocation.Lower, StumpLocation.Upper);
        // HeadFor overwrites haltPoint, but the choice of turn below needs the old one.
        var haltBefore = haltPoint;
        (oldCreaseLine, creaseLine) = (lane.Crease(from), lane.Crease(to));
        (oldReachPoint, reachPoint) = (lane.Reach(from), lane.Reach(to));
        HeadFor(to);
        destinationReached = false;

        RunCount++;
        CurrentState = State.Run;
        // Someone still short of his ground runs on to the line before turning. Otherwise the dot
        // product tells whether the crease just made is still ahead: from 0, with the halt at 20
        // and the crease at 5, it is 100 and he turns for another; from 10 it is -50, he is past
        // it and turns back.
        if (!wasRunning)
            RunOff();
        else if (!stood || runPending || Vector3.Dot(haltBefore - Object.Position, oldCreaseLine - Object.Position) > 0)
            TurnRound(TurnKind.ForAnother, runsOn: !stood);
        else
            TurnRound(TurnKind.Back);
        if (!stood)
            batting.BatsmanReachedCrease();
    }

    void HeadFor(StumpLocation end)
    {
        TargetStump = end;
        stumpTarget = batting.StumpTarget(end);
        haltPoint = reachPoint + Vector3.Normalize(reachPoint - Object.Position) * manners.RunOverDistance;
        // When the new end lies behind the way he faces, MoveTo adds half a turn and the backward
        // motions are chosen.
        isBackwards = Vector3.Dot(Object.Place.Forward, reachPoint - Object.Position) < 0;
        isSlowing = false;
    }

    /// <summary>He has made his ground. A run that was called back counts nothing.</summary>
    void ReachCrease()
    {
        // Read before the flag is cleared. A cancelled run leaves destination alone, as he is back
        // where he began.
        bool counts = !cancelRun;
        cancelRun = false;
        destinationReached = true;
        if (!counts)
            return;
        Arrive();
        batting.BatsmanReachedCrease();
    }

    void Arrive()
    {
        destinationReached = true;
        destination = Other(destination);
    }

    static StumpLocation EndOf(Destination end) => end == Destination.StrikerPoint ? StumpLocation.Upper : StumpLocation.Lower;
}
