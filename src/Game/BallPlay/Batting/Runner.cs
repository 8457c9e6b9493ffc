using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Timing;
using State = Zorvanta.Game.BallPlay.Batting.Batsman.State;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>One batsman's running between the wickets.</summary>
public sealed class Runner(Batsman batsman, RunningBetweenWickets pair, Ball ball)
{
    // Squared distances.
    const float RERUN_BATSMAN_REACHPOINT_SQR_RANGE = 1000;
    const float CANCEL_RUN_BATSMAN_CREASE_SQR_RANGE = 20000;
    const float STRETCH_BALL_STUMP_SQR_RANGE = 60000;
    const float DIVE_BALL_STUMP_SQR_RANGE = 5000;
    const float DIVE_CREASE_BATSMAN_MIN_SQR_RANGE = 3000;
    const float DIVE_CREASE_BATSMAN_MAX_SQR_RANGE = 10000;

    // How many degrees a second a runner can turn, and how slowly he walks at the end.
    const float MostTurnPerSecond = 90;
    const float WalkSpeed = 10;

    // In the motion of his halt, he turns round from this second on, and a little farther to see the ball.
    const float TurnsRoundAtSecond = 0.9f;
    const float MostDegreesToBall = 75;

    // The pace of a running motion is measured over this time.
    const float PaceSeconds = 0.4f;

    // A batsman turns for another run faster than the motion does, but never in less than this time.
    const float TurnSpeed = 1.6f;
    const float LeastTurnSeconds = 0.2f;

    /// <summary>What he does while his state is <see cref="State.Run"/>.</summary>
    enum Phase
    {
        Running,

        /// <summary>The last strides of a run.</summary>
        ComingHome,

        /// <summary>He is sent for a run, but still ends his stroke.</summary>
        FinishingStroke,

        /// <summary>He is sent for another run, and first runs on until his bat is over the crease.</summary>
        RunningOn,

        Turning,
        SprintingToDive,
        Diving,
    }

    float runSpeed = 48;
    float diveSpeed = 55;

    // Where the present run ends and where it began: the crease, and the point behind it to which he runs.
    Vector3 creaseLine;
    Vector3 oldCreaseLine;
    Vector3 reachPoint;
    Vector3 oldReachPoint;

    // Where he comes to a stop, if there is no other run.
    Vector3 haltPoint;
    Vector3 stumpTarget;
    double runWaitTime;
    double setOffTime;
    float hurry = 1;
    Phase phase;
    bool isBallReachingStump;
    bool isCalledBack;
    bool isBackwards;
    bool isGlad;

    public int RunCount { get; private set; }

    internal bool IsFinishingStroke => phase == Phase.FinishingStroke && batsman.CurrentState == State.Run;

    internal float RunTime => 2 * Creases.Popping / runSpeed;

    /// <summary>Whether a wicket has fallen while he runs. He then comes to a stop, and starts no other run.</summary>
    internal bool IsGivenOut { get; set; }

    BatsmanBody Body => batsman.Body;
    BatsmanMovement Manners => Body.Manners;
    BatsmanEnds Ends => batsman.Ends;
    GameClock Time => batsman.Host.Time;
    Vector3 Position => batsman.Object.Position;

    /// <summary>Whether he still hears a call.</summary>
    bool IsFree => !IsGivenOut && !isCalledBack && phase is not (Phase.SprintingToDive or Phase.Diving);

    public void SetRunningAndDiveSpeed(float run, float dive)
    {
        runSpeed = run;
        diveSpeed = dive;
    }

    /// <summary>The ball is coming to the stumps, or somebody has it beside them. If it gets close, he dives.</summary>
    public void BallReachingStump() => isBallReachingStump = true;

    public bool CanReRun() =>
        IsFree
        && !batsman.IsHit
        && phase is not (Phase.RunningOn or Phase.Turning)
        && Time.Now >= runWaitTime
        && (Ends.DestinationReached || Vector3.DistanceSquared(Position, reachPoint) < RERUN_BATSMAN_REACHPOINT_SQR_RANGE);

    public bool CanCancelRun() =>
        IsFree
        && batsman.CurrentState == State.Run
        && !Ends.DestinationReached
        && Vector3.DistanceSquared(Position, oldCreaseLine) < CANCEL_RUN_BATSMAN_CREASE_SQR_RANGE
        && Vector3.DistanceSquared(Position, creaseLine) < CANCEL_RUN_BATSMAN_CREASE_SQR_RANGE;

    /// <param name="runPending">Whether his partner has already set off for this run.</param>
    public void Run(bool runPending = false)
    {
        bool isOnHisWay = !Ends.DestinationReached;
        if (!IsFree || batsman.IsHit || batsman.CurrentState == State.Out || (isOnHisWay && !CanReRun()))
            return;
        if (isOnHisWay)
            Ends.Arrive();
        bool wasRunning = batsman.CurrentState == State.Run;
        var haltBefore = haltPoint;
        SetOff();
        bool isComingToCrease = Vector3.Dot(haltBefore - Position, oldCreaseLine - Position) > 0;
        if (!wasRunning)
            FinishStroke();
        else if (isOnHisWay || runPending || isComingToCrease)
            TurnForAnother(runsOn: isOnHisWay);
        else
            TurnBack();
        if (isOnHisWay)
            pair.BatsmanReachedCrease();
    }

    /// <summary>The ball has reached the boundary. He is glad, and shows it as soon as he is home.</summary>
    public void Enjoy() => isGlad = true;

    public void CancelRun()
    {
        if (batsman.CurrentState != State.Run || isCalledBack || IsGivenOut)
            return;
        isCalledBack = true;
        creaseLine = oldCreaseLine;
        reachPoint = oldReachPoint;
        HeadFor(Ends.Destination);
        TurnBack();
    }

    internal void Ready()
    {
        RunCount = 0;
        phase = Phase.Running;
        runWaitTime = 0;
        hurry = 1;
        isCalledBack = isBallReachingStump = isGlad = IsGivenOut = false;
    }

    internal void Step()
    {
        switch (phase)
        {
            case Phase.FinishingStroke:
                StartRunning();
                break;
            case Phase.RunningOn:
                RunOn();
                break;
            case Phase.Turning:
                TurnStep();
                break;
            case Phase.SprintingToDive:
            case Phase.Diving:
                DiveStep();
                break;
            case Phase.Running or Phase.ComingHome when Ends.DestinationReached:
                ComeToHalt();
                break;
            case Phase.Running or Phase.ComingHome when MustDive():
                phase = Phase.SprintingToDive;
                break;
            default:
                RunStep();
                break;
        }
    }

    void SetOff()
    {
        var lane = pair.LaneOf(batsman);
        var (from, to) = (Ends.Destination, BatsmanEnds.Other(Ends.Destination));
        (oldCreaseLine, creaseLine) = (lane.Crease(from), lane.Crease(to));
        (oldReachPoint, reachPoint) = (lane.Reach(from), lane.Reach(to));
        HeadFor(to);
        Ends.DestinationReached = false;
        RunCount++;
        batsman.Strokes.HasPlayed = true;
        batsman.CurrentState = State.Run;
    }

    /// <summary>A batsman who is still finishing his stroke leaves a little later, and runs faster to make up for it.</summary>
    void FinishStroke()
    {
        float wait = Body.UntilFinish;
        float way = Vector3.Distance(Position, reachPoint);
        hurry = way / (way - wait * runSpeed);
        setOffTime = Time.Now + wait;
        phase = Phase.FinishingStroke;
        StartRunning();
    }

    void StartRunning()
    {
        if (Time.Now < setOffTime)
            return;
        phase = Phase.Running;
        PlayAtPace("set_off", 0.2f);
    }

    void HeadFor(StumpLocation end)
    {
        Ends.TargetStump = end;
        stumpTarget = pair.StumpTarget(end);
        haltPoint = reachPoint + Vector3.Normalize(reachPoint - Position) * Manners.RunOverDistance;
        isBackwards = Vector3.Dot(batsman.Object.Place.Forward, reachPoint - Position) < 0;
    }

    void RunStep()
    {
        if (MoveTo(reachPoint, hurry * runSpeed))
        {
            hurry = 1;
            ReachCrease();
            Body.Motion.Speed = 1;
            if (RunCount < pair.MostRunsStarted)
                Run(runPending: true);
        }
        else if (phase == Phase.Running && Vector3.Distance(Position, reachPoint) < Manners.HomeStretch)
        {
            phase = Phase.ComingHome;
            PlayAtPace(MustStretch() ? "run_over" : "run_in", 0.1f);
        }
    }

    void ReachCrease()
    {
        if (isCalledBack)
        {
            isCalledBack = false;
            Ends.DestinationReached = true;
            return;
        }
        Ends.Arrive();
        pair.BatsmanReachedCrease();
    }

    /// <summary>Runs out behind the crease, and stops there.</summary>
    void ComeToHalt()
    {
        if (!IsGivenOut && isGlad && (Plays("run_over") || Plays("run_in")))
            Body.PlayMotion(RunningMotion("run_over_glad"), 0.3f, start: Body.Motion.Time);
        if (!MoveTo(haltPoint, MathF.Max(WalkSpeed, PaceOfMotion()), Body.Motion.Time > TurnsRoundAtSecond ? BesideHisWay : 0))
            return;
        Stop();
        Body.PlayMotion(RunningMotion(isGlad && !IsGivenOut ? "rest_glad" : "rest"), 0.4f);
    }

    bool Plays(string what) => Body.Motion.Current == RunningMotion(what);

    string RunningMotion(string what) => Manners.RunningMotion(what, isBackwards);

    // At the halt he faces the pitch, and the ball is usually elsewhere.
    float BesideHisWay => Math.Clamp(Turn.Between(Position - haltPoint, ball.Position - Position), -MostDegreesToBall, MostDegreesToBall);

    void Stop() => batsman.CurrentState = IsGivenOut ? State.Out : State.Idle;

    void TurnBack()
    {
        runWaitTime = Time.Now + Manners.TurnBackTime;
        BeginTurn("run_back");
    }

    void TurnForAnother(bool runsOn)
    {
        runWaitTime = Time.Now + Manners.TurnTime;
        if (runsOn)
            phase = Phase.RunningOn;
        else
            BeginTurn("run_again");
    }

    void RunOn()
    {
        // until he turns, he looks the way that he came from, and not where he will run next
        if (MoveTo(oldReachPoint, runSpeed, aside: 180))
            BeginTurn("run_again");
    }

    void BeginTurn(string what)
    {
        phase = Phase.Turning;
        hurry = 1;
        runWaitTime = Math.Max(runWaitTime, Time.Now + LeastTurnSeconds);

        // a turn begins in the direction in which he was running
        Body.PlayMotion(Manners.RunningMotion(what, !isBackwards), 0.1f);
        Body.Motion.Speed = TurnSpeed;
    }

    void TurnStep()
    {
        if (Time.Now < runWaitTime)
            return;
        phase = Phase.Running;
        PlayAtPace("run", 0.1f);
    }

    bool MustStretch() => isBallReachingStump && Vector3.DistanceSquared(ball.Position, stumpTarget) < STRETCH_BALL_STUMP_SQR_RANGE;

    bool MustDive() =>
        isBallReachingStump
        && Vector3.DistanceSquared(ball.Position, stumpTarget) < DIVE_BALL_STUMP_SQR_RANGE
        && Vector3.DistanceSquared(Position, creaseLine) is > DIVE_CREASE_BATSMAN_MIN_SQR_RANGE and < DIVE_CREASE_BATSMAN_MAX_SQR_RANGE;

    /// <summary>Sprints the last steps, then dives so that the bat ends behind the crease.</summary>
    void DiveStep()
    {
        if (phase == Phase.SprintingToDive && Vector3.Distance(Position, creaseLine) < Manners.DiveDistance)
        {
            phase = Phase.Diving;
            Body.PlayMotion(Manners.RunningMotion("dive", isBackwards), 0.1f);
        }
        if (!MoveTo(creaseLine, diveSpeed))
            return;
        phase = Phase.Running;
        runWaitTime = Time.Now + Manners.DiveRecoverTime;
        ReachCrease();
        Stop();
    }

    /// <summary>Plays a running motion at his own speed, so that his feet don't slide.</summary>
    void PlayAtPace(string what, float fade)
    {
        Body.PlayMotion(Manners.RunningMotion(what, isBackwards), fade, leansIn: true);
        Body.Motion.Speed = hurry * runSpeed / PaceOfMotion(PaceSeconds);
    }

    float PaceOfMotion(float moment = 0.05f)
    {
        var (motion, time) = (Body.Library[Body.Motion.Current], Body.Motion.Time);
        return Vector3.Distance(motion.BodyAt(time).Point, motion.BodyAt(time + moment).Point) / moment;
    }

    /// <param name="aside">How many degrees his body ends up turned away from his direction.</param>
    bool MoveTo(Vector3 point, float speed, float aside = 0)
    {
        var way = (point - Position) with { Y = 0 };
        if (way.LengthSquared() < 1)
            return true;
        float now = Turn.YawOf(batsman.Object.Place.Forward);
        float turn = MathF.IEEERemainder(Turn.YawOf(way) + aside + (isBackwards ? 180 : 0) - now, 360);
        batsman.Object.Rotation = Turn.Yaw(now + Math.Clamp(turn, -MostTurnPerSecond * Time.Delta, MostTurnPerSecond * Time.Delta));
        batsman.Object.Position += way * MathF.Min(1, speed * Time.Delta / way.Length());
        return false;
    }
}
