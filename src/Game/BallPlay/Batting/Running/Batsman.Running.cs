using System.Numerics;
using Zorvanta.Platform.Scenes;
using StumpLocation = Zorvanta.Game.BallPlay.StumpController.StumpLocation;

namespace Zorvanta.Game.BallPlay;

// Running between the wickets.
public sealed partial class Batsman
{
    // All squared.
    const float RERUN_BATSMAN_REACHPOINT_SQR_RANGE = 1000;
    const float DIVE_BALL_STUMP_SQR_RANGE = 5000;
    const float DIVE_CREASE_BATSMAN_MIN_SQR_RANGE = 3000, DIVE_CREASE_BATSMAN_MAX_SQR_RANGE = 10000;
    const float CANCEL_RUN_BATSMAN_CREASE_SQR_RANGE = 20000;
    const float RUN_RELAX_CREASE_SQR_DISTANCE = 3000;

    // Degrees that a runner turns in a second.
    const float TurningRate = 620;

    enum TurnKind { None, ForAnother, Back }

    TurnKind turn;
    bool dive, dived, cancelRun, runRelax, isBallReachingStump, wicket;
    double runWaitTime;
    float runSpeed = 48, diveSpeed = 55;
    Vector3 reachPoint, oldReachPoint, creaseLine, oldCreaseLine, haltPoint, stumpTarget;

    /// <summary>The runs that he has set off for on this ball.</summary>
    public int RunCount { get; private set; }

    public void SetRunningAndDiveSpeed(float run, float dive) => (runSpeed, diveSpeed) = (run, dive);

    /// <summary>A throw is on its way to the stumps, or somebody with the ball stands beside them: dive if it gets close.</summary>
    public void BallReachingStump() => isBallReachingStump = true;

    /// <summary>Sets off for a run, or turns for the next one.</summary>
    public void Run() => Run(runPending: false);

    public bool CanReRun() => !bodyHit && !wicket && !cancelRun && !dive && Time.Now >= runWaitTime
        && (destinationReached || Vector3.DistanceSquared(Object.Position, reachPoint) < RERUN_BATSMAN_REACHPOINT_SQR_RANGE);

    public bool CanCancelRun() => CurrentState == State.Run && !destinationReached && !wicket && !dive && !cancelRun
        && Vector3.DistanceSquared(Object.Position, oldCreaseLine) < CANCEL_RUN_BATSMAN_CREASE_SQR_RANGE
        && Vector3.DistanceSquared(Object.Position, creaseLine) < CANCEL_RUN_BATSMAN_CREASE_SQR_RANGE;

    /// <summary>Turns back to where he came from.</summary>
    public void CancelRun()
    {
        if (CurrentState != State.Run || cancelRun || wicket) return;
        runRelax = false;
        cancelRun = true;
        creaseLine = oldCreaseLine;
        reachPoint = oldReachPoint;
        haltPoint = Beyond(reachPoint);
        RunTo(EndOf(destination));
        TurnRound(TurnKind.Back);
    }

    void ReadyToRun()
    {
        RunCount = 0;
        turn = TurnKind.None;
        dive = dived = cancelRun = runRelax = isBallReachingStump = wicket = false;
        runWaitTime = 0;
    }

    void Run(bool runPending)
    {
        if (CurrentState == State.Out || cancelRun || wicket || dive || bodyHit) return;
        bool stood = destinationReached, wasRunning = CurrentState == State.Run;
        if (!stood)
        {
            if (!CanReRun()) return;
            Arrive();
            runPending = true;
        }
        ballPlayed = true;
        EndShot();

        var lane = IsNonStriker ? batting.NonStrikerLane : batting.StrikerLane;
        var (from, to) = destination == Destination.StrikerPoint ? (StumpLocation.Upper, StumpLocation.Lower) : (StumpLocation.Lower, StumpLocation.Upper);
        var before = haltPoint;
        (oldCreaseLine, creaseLine) = (lane.Crease(from), lane.Crease(to));
        (oldReachPoint, reachPoint) = (lane.Reach(from), lane.Reach(to));
        haltPoint = Beyond(reachPoint);
        RunTo(to);
        destinationReached = false;

        if (!stood) batting.BatsmanReachedCrease();
        if (!wasRunning) Play("run", 0.15f);
        else if (runPending || Vector3.Dot(before - Object.Position, oldCreaseLine - Object.Position) > 0) TurnRound(TurnKind.ForAnother);
        else TurnRound(TurnKind.Back);

        RunCount++;
        runRelax = false;
        CurrentState = State.Run;
    }

    /// <summary>Every frame of a run.</summary>
    void RunStep()
    {
        if (dive) DiveStep();
        else if (turn != TurnKind.None) TurnStep();
        else if (!destinationReached && MustDive()) dive = true;
        else if (!destinationReached) RunOn();
        else if (MoveTo(haltPoint, manners.RunOverSpeed)) StopRunning();
    }

    void RunOn()
    {
        if (MoveTo(reachPoint, runSpeed))
        {
            ReachCrease();
            // The partner is a run ahead: keep up with him.
            if (RunCount < batting.MostRunsStarted) Run(runPending: true);
        }
        else if (!runRelax && Vector3.DistanceSquared(Object.Position, creaseLine) < RUN_RELAX_CREASE_SQR_DISTANCE)
        {
            runRelax = true;
            Play("run_over", 0.2f);
        }
    }

    void TurnStep()
    {
        // Who turns for another run first grounds his bat behind the crease.
        bool isThere = turn == TurnKind.Back || MoveTo(oldReachPoint, runSpeed);
        if (!isThere || Time.Now < runWaitTime) return;
        turn = TurnKind.None;
        Play("run", 0.1f);
    }

    bool MustDive() => isBallReachingStump
        && Vector3.DistanceSquared(ball.Position, stumpTarget) < DIVE_BALL_STUMP_SQR_RANGE
        && Vector3.DistanceSquared(Object.Position, creaseLine) is > DIVE_CREASE_BATSMAN_MIN_SQR_RANGE and < DIVE_CREASE_BATSMAN_MAX_SQR_RANGE;

    /// <summary>He throws himself at the line: all he has for the last steps, then a dive that ends with the bat behind it.</summary>
    void DiveStep()
    {
        if (!dived && Vector3.Distance(Object.Position, creaseLine) < manners.DiveDistance)
        {
            dived = true;
            Play("dive", 0.1f);
        }
        if (!MoveTo(creaseLine, diveSpeed)) return;
        dive = dived = false;
        runWaitTime = Time.Now + manners.DiveRecoverTime;
        ReachCrease();
        StopRunning();
    }

    /// <summary>He has made his ground. A run that was called back counts nothing.</summary>
    void ReachCrease()
    {
        if (cancelRun) destinationReached = true;
        else
        {
            Arrive();
            batting.BatsmanReachedCrease();
        }
        cancelRun = false;
    }

    void Arrive()
    {
        destinationReached = true;
        destination = Other(destination);
    }

    void StopRunning() => CurrentState = wicket ? State.Out : State.Idle;

    void TurnRound(TurnKind way)
    {
        turn = way;
        runWaitTime = Time.Now + (way == TurnKind.Back ? manners.TurnBackTime : manners.TurnTime);
        Play(way == TurnKind.Back ? "run_back" : "run_again", 0.1f);
    }

    void RunTo(StumpLocation end)
    {
        TargetStump = end;
        stumpTarget = batting.StumpTarget(end);
    }

    Vector3 Beyond(Vector3 point) => point + Vector3.Normalize(point - Object.Position) * manners.RunOverDistance;

    /// <summary>A step towards a point. True when he is there.</summary>
    bool MoveTo(Vector3 point, float speed)
    {
        var way = (point - Object.Position) with { Y = 0 };
        if (way.LengthSquared() < 1) return true;
        TurnTo(Turn.YawOf(way));
        Object.Position += way * MathF.Min(1, speed * Time.Delta / way.Length());
        return false;
    }

    void TurnTo(float yaw)
    {
        float now = Turn.YawOf(Object.Place.Forward), more = MathF.IEEERemainder(yaw - now, 360), most = TurningRate * Time.Delta;
        Object.Rotation = Turn.Yaw(now + Math.Clamp(more, -most, most));
    }

    static StumpLocation EndOf(Destination end) => end == Destination.StrikerPoint ? StumpLocation.Upper : StumpLocation.Lower;
}
