using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding.Movement;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding;

/// <summary>
/// One of the eleven who field. The fielding side gives him his duty; he runs, takes the ball, and throws it where the match engine
/// wants it.
/// </summary>
public sealed partial class Fielder : Component, IFielder
{
    // He takes the ball so far in front of him.
    public const float HandsAhead = 4.5f;

    // The bowler can't stop before he has run out his follow-through.
    const float FollowThrough = 0.9f;

    // Who stands nearer to the bat waits for a catch, and doesn't walk in.
    const float CloseCatcher = 170;

    // Seconds into the run-up at which he walks in at the earliest, and how far he goes at most.
    const float WalkInAfter = 0.9f,
        WalkIn = 24;

    // For so little he doesn't turn his chest away from the ball.
    const float FewSteps = 12;

    Actor actor = null!;
    FielderController side = null!;
    Legs legs = null!;
    Head head = null!;
    Place home;
    double walksInAt,
        bowledAt;

    // His duty: where he goes and how fast, and which wicket he covers.
    Vector3 target;
    float speed;
    bool runsThrough;
    StumpLocation? covered;

    /// <summary>Set when the scene is built.</summary>
    public PlayerType Role { get; set; } = PlayerType.Fielder;

    public State CurrentState { get; private set; }
    public bool IsBowler => Role == PlayerType.Bowler;
    public bool IsKeeper => Role == PlayerType.WicketKeeper;

    /// <summary>The keeper and the bowler always stand close in.</summary>
    public bool IsInField { get; private set; } = true;

    public Vector3 Position => Object.Position;
    public Vector3 Forward => Object.Place.Forward;

    /// <summary>How fast he runs now.</summary>
    public float Pace => legs.Pace;

    public StumpLocation? GuardedEnd =>
        IsKeeper ? StumpLocation.Upper
        : IsBowler ? StumpLocation.Lower
        : covered;

    /// <summary>He can take on a duty.</summary>
    public bool IsFree => CurrentState is not (State.Idle or State.AcquireTarget or State.TargetAcquired or State.Recovering);

    /// <summary>Seconds until he can go anywhere.</summary>
    internal float HeldUp => IsBowler ? MathF.Max(0, (float)(bowledAt + FollowThrough - Time.Now)) : 0;

    Ball Ball => side.Ball;

    bool IsCloseCatcher => Vector3.Distance(home.Position, side.StrikerPlace) < CloseCatcher;

    protected override void OnCreate()
    {
        actor = Object.Get<Actor>()!;
        actor.Motion.Happened += MotionHappened;
        side = Host.Scenes.Find<FielderController>()!;
        legs = new Legs(actor, side.Traffic);
        head = new Head(actor);
        home = Object.Place;
    }

    protected override void OnStart() => side.Join(this);

    // Between the balls.

    /// <summary>Is back on his place for the next ball.</summary>
    public void Ready()
    {
        Forget();
        CurrentState = IsBowler ? State.Bowling : State.Fielding;
        if (IsBowler)
            return;
        bool isThere = Vector3.Distance(Position, home.Position) < FewSteps;
        Object.Place = IsKeeper ? side.KeeperPlace : home;
        actor.Act(Stance, isThere ? 0.3f : 0);
    }

    public void Reset()
    {
        Forget();
        CurrentState = State.Idle;
        actor.Act("field_stand", 0.3f);
    }

    /// <summary>Has another place of the field from now on.</summary>
    public void TakePosition(Vector3 place, bool isInField)
    {
        IsInField = isInField;
        home = new Place(place, Turn.Towards(side.StrikerPlace - place));
    }

    /// <summary>Runs to his place.</summary>
    public void GoHome()
    {
        if (!IsKeeper && !IsBowler)
            CurrentState = State.TakePosition;
    }

    void Forget()
    {
        StopRoutines();
        legs.Plant();
        (taking, holdingHand, covered, hasSpilt) = (null, null, null, false);
        walksInAt = double.MaxValue;
    }

    string Stance =>
        !IsKeeper
            ? IsCloseCatcher
                ? "field_hands_on_knees"
                : "field_stand"
            : side.IsSpinBowling
                ? "keeper_ready_slow"
                : Utility.Probablity(0, 3)
                    ? "keeper_ready_fast_wave"
                    : "keeper_ready_fast";

    // The delivery.

    public void BowlerStartedBowling() => walksInAt = Time.Now + WalkInAfter + Utility.Random(0, 0.5f);

    public void BallDelivered()
    {
        bowledAt = Time.Now;
        if (CurrentState == State.TakePosition)
            CurrentState = State.IdleWatchTarget;
    }

    /// <summary>Whoever has begun to take the delivery lets it be.</summary>
    public void BallPlayed()
    {
        if (CurrentState == State.AcquireTarget)
            (taking, CurrentState) = (null, State.Fielding);
    }

    // Duties.

    /// <summary>Goes to where he will have the ball.</summary>
    /// <param name="atFullTilt">There is no time to stop: he takes it in his stride.</param>
    internal void Pursue(Vector3 place, float pace, bool atFullTilt)
    {
        Set(State.MoveTowardsBall, place, pace);
        runsThrough = atFullTilt;
    }

    internal void BackUp(Vector3 place, float pace) => Set(State.MoveTowardsBallPath, place, pace);

    internal void MoveToStump(StumpLocation end, Vector3 post)
    {
        bool isThere = CurrentState == State.WaitToStumpHit && covered == end && target == post;
        Set(isThere ? State.WaitToStumpHit : State.MoveToStump, post, Legs.Sprint);
        covered = end;
    }

    internal void Watch() => Set(State.IdleWatchTarget, Position, 0);

    void Set(State state, Vector3 place, float pace) =>
        (CurrentState, target, speed, runsThrough, covered) = (state, place, pace, false, null);

    protected override void OnFrame()
    {
        head.Look(IsFree && CurrentState != State.Bowling && !Ball.IsStopped ? Ball.Position : null);
        if (holdingHand is { } hand)
            Ball.Follow(PalmOf(hand));
        if (Time.Delta == 0 || HeldUp > 0)
            return;
        switch (CurrentState)
        {
            case State.TakePosition when legs.Go(home.Position, Legs.Canter):
                CurrentState = State.Fielding;
                break;
            case State.Fielding when IsKeeper:
                KeepWicket();
                break;
            case State.Fielding:
                Field();
                break;
            case State.IdleWatchTarget when legs.PullUp():
                legs.Face(Ball.Position, "field_stand");
                break;
            case State.MoveTowardsBall when runsThrough:
                legs.Go(target, speed, side.IsHigh ? "field_run_watching" : null, brakes: false);
                break;
            case State.MoveTowardsBall:
                GoAndWait(target, side.IsHigh ? "field_under_ball" : "field_ready");
                break;
            case State.MoveTowardsBallPath:
                GoAndWait(target, "field_ready");
                break;
            case State.MoveToStump when legs.Go(target, speed):
                CurrentState = State.WaitToStumpHit;
                break;
            case State.WaitToStumpHit:
                GoAndWait(side.BehindThrow(this, target), "stumps_wait");
                break;
        }
    }

    protected override void OnPhysicsStep()
    {
        if (taking != null)
            Adjust();
        else if (IsFree && HeldUp == 0)
            TryToTake();
    }

    /// <summary>Walks in with the bowler, and is on his toes when the batsman plays.</summary>
    void Field()
    {
        bool isCalled = Time.Now > walksInAt;
        bool walks = isCalled && !IsCloseCatcher && !side.IsAtTheBat;
        if (walks && !legs.Go(home.Position + home.Forward * WalkIn, Legs.Walk, "field_walk_in"))
            return;
        legs.Plant();
        legs.Face(
            side.StrikerPlace,
            !isCalled ? Stance
                : IsCloseCatcher ? "field_close"
                : "field_ready",
            squarely: true
        );
    }

    /// <summary>Gets behind the ball as it comes.</summary>
    void KeepWicket()
    {
        if (!side.IsComing)
            return;
        string stance = side.IsSpinBowling ? "keeper_ready_slow" : "keeper_ready_fast";
        var behindBall = Position with { X = side.Forecast.Crossing(Position.Z - HandsAhead).X };
        if (legs.StepTo(behindBall, Position - Vector3.UnitZ * Creases.Bowling) && actor.Motion.Current != stance)
            actor.Act(stance, 0.12f);
    }

    void GoAndWait(Vector3 place, string stance)
    {
        bool isNear = Pace < Legs.SideStep && Vector3.Distance(place, Position) < FewSteps;
        if (isNear ? legs.StepTo(place, Ball.Position) : legs.Go(place, speed))
            legs.Face(Ball.Position, stance, squarely: true);
    }
}
