using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding;

/// <summary>
/// One of the eleven fielders. The fielding side gives him his duty, and he goes where it takes him. His hands take the ball, and his arm
/// throws it.
/// </summary>
public sealed partial class Fielder : Component, IFielder
{
    /// <summary>How far before him he takes a ball that comes to him.</summary>
    public const float HandsAhead = 4.5f;

    // The keeper waits this far outside the ball's line. There he sees the ball past the batsman, and neither hides the other.
    const float BesideBallsLine = 3;

    const float FollowThroughSeconds = 0.9f;

    // A keeper who stands up at the stumps is soon at his post. He watches a hit ball for this long before he crosses behind the striker.
    const float WatchingSeconds = 1.3f;

    // A fielder nearer to the bat than this waits for a catch, and doesn't walk in with the bowler.
    const float CloseCatcherDistance = 170;

    // How long after the start of the run-up a fielder walks in, and how far.
    const float WalkInAfterSeconds = 0.2f;
    const float WalkInDistance = 24;

    // What a fielder needs besides the way to his wicket, to set off and to get ready there.
    const float SettlingSeconds = 0.4f;

    // This many seconds before he reaches a rolling ball, he bends down to it as he runs.
    const float BendingSeconds = 0.55f;

    // How long before a throw arrives he stops calling for it and holds out his hands.
    const float ReachOutSeconds = 0.32f;

    Actor actor = null!;
    FielderController side = null!;
    FielderLegs legs = null!;
    FielderHead head = null!;
    FielderStances stances = null!;
    Stroll stroll = null!;
    Place home;
    double walksInAt;
    double bowledAt;
    double playedAt;

    Vector3 target;
    float wantedSpeed;
    double meetsBallAt;
    StumpLocation? coveredEnd;

    public PlayerType Role { get; set; } = PlayerType.Fielder;

    public State CurrentState { get; internal set; }

    public FielderKit Kit { get; private set; } = null!;
    internal FielderHands Hands { get; private set; } = null!;
    internal ThrowingArm Arm { get; private set; } = null!;
    internal Reactions Reactions { get; private set; } = null!;

    public bool HasBall => Hands.HasBall;
    public bool IsBowler => Role == PlayerType.Bowler;
    public bool IsKeeper => Role == PlayerType.WicketKeeper;

    /// <summary>Whether he stands inside the ring, not in the deep. Keeper and bowler always do.</summary>
    public bool IsInField { get; private set; } = true;

    public Vector3 Position => Object.Position;
    public Vector3 Forward => Object.Place.Forward;

    public float Speed => legs.Speed;

    public StumpLocation? GuardedEnd =>
        IsKeeper ? StumpLocation.Upper
        : IsBowler ? StumpLocation.Lower
        : coveredEnd;

    /// <summary>Whether he can be given another duty.</summary>
    public bool IsFree => CurrentState is not (State.Idle or State.AcquireTarget or State.TargetAcquired or State.Recovering);

    /// <summary>The seconds until he can leave his place. After a delivery, the bowler's follow-through holds him up.</summary>
    internal float SecondsHeldUp => IsBowler ? MathF.Max(0, (float)(bowledAt + FollowThroughSeconds - Time.Now)) : 0;

    /// <summary>Whether he has no time to stop for the ball, and takes it as he runs.</summary>
    internal bool RunsThrough { get; private set; }

    /// <summary>The seconds until he is ready to take a throw at his wicket.</summary>
    internal float SecondsToStump =>
        CurrentState == State.WaitToStumpHit
            ? 0
            : SecondsHeldUp + SettlingSeconds + Vector3.Distance(Position, target) / FielderLegs.Sprint;

    Ball Ball => side.Ball;

    /// <summary>Whether the ball is lost to the boundary, and nobody can do anything about it.</summary>
    internal bool IsBeaten => side.Forecast.IsSix || side.Duties.IsBallLost;

    /// <summary>Whether the ball is on its way to the wicket that he covers.</summary>
    internal bool IsThrowHis => side.Pursuit.ThrownTo != null && side.Pursuit.ThrownTo == coveredEnd;

    internal bool StumpsAreOnHisLeft { get; private set; }

    internal bool IsBallNear => Vector3.Distance(Ball.Position, Position) < ReachOutSeconds * Ball.Velocity.Length();

    /// <summary>
    /// Whether a keeper who stands up at the stumps still watches where the ball goes. Without a run he needn't hurry until somebody has
    /// it.
    /// </summary>
    bool StaysUp =>
        IsKeeper && side.Field.IsSpinBowling && side.Pursuit.IsLoose && (!side.Wickets.IsRunOn || Time.Now < playedAt + WatchingSeconds);

    /// <summary>Whether he is about to take the ball, and looks at nothing else.</summary>
    bool IsBallHis =>
        CurrentState is State.MoveTowardsBall or State.AcquireTarget || (CurrentState == State.WaitToStumpHit && IsThrowHis && IsBallNear);

    /// <summary>Whether he bends down to a rolling ball as he runs.</summary>
    internal bool IsBendingDown => wantedSpeed > FielderLegs.Jog && !IsKeeper && Time.Now > meetsBallAt - BendingSeconds;

    internal int Number => side.Team.Fielders.IndexOf(this);

    internal bool IsCloseCatcher => Vector3.Distance(home.Position, side.StrikerPlace) < CloseCatcherDistance;

    protected override void OnCreate()
    {
        actor = Object.Require<Actor>();
        side = Require<FielderController>();
        legs = new FielderLegs(actor, side.Obstacles);
        head = new FielderHead(actor);
        stances = new FielderStances(this, side);
        Kit = new FielderKit(this, actor, Require<IMatchConditions>());
        Hands = new FielderHands(this, side, actor, legs);
        Arm = new ThrowingArm(this, side, actor, legs, Hands);
        Reactions = new Reactions(this, side, actor, legs, Hands);
        stroll = new Stroll(this, side, legs, Hands);
        actor.Motion.Happened += Hands.MotionHappened;
        actor.Motion.Happened += Arm.MotionHappened;
        home = Object.Place;
    }

    protected override void OnStart() => side.Team.Join(this);

    public XMLGamePlayers.Player GetProfile() => Kit.Profile;

    public void UpdateProfile(XMLGamePlayers.Player player) => Kit.Profile = player;

    public void SetProfile(XMLGamePlayers.Player player, XMLGamePlayers.Team team)
    {
        legs.RunMotion =
            IsKeeper ? "keeper_run"
            : player.id % 2 == 0 ? "field_run_1"
            : "field_run_2";
        legs.SidewaysMotions = IsKeeper ? ("keeper_step_right", "keeper_step_left") : ("field_step_right", "field_step_left");
        legs.OwnBeat = IsKeeper ? 0 : Number * 2.3f; // so that neighbours don't move alike
        Kit.PutOn(player, team);
    }

    // What the referee asks of him.

    /// <summary>Where he wants the ball when he guards a wicket: waist high, on the side from which it comes.</summary>
    public Vector3 GetBallThrowTarget() =>
        target + Vector3.Normalize((Ball.Position - target) with { Y = 0 }) * HandsAhead + Vector3.UnitY * 9.5f;

    public void WaitToRunOut(IBall ball, bool enableOverThrow) => side.Returns.WaitToRunOut(this, enableOverThrow);

    public void CheckStumpHit(IBall ball) => side.Returns.CheckStumpHit(this);

    public void UmpireDecision(bool isOut) => Reactions.UmpireDecision(isOut);

    // In cut scenes.

    public void PoseAt(Place place, string motion)
    {
        LeavePlay();
        Object.Place = place;
        actor.Act(motion, 0);
    }

    public void LeavePlay()
    {
        StopRoutines();
        legs.Plant();
        Hands.StopTaking();
        CurrentState = State.Idle;
    }

    internal void Start(IEnumerator<Wait> routine) => Run(routine);

    internal void StopEverything() => StopRoutines();

    // Between the balls.

    public void Ready()
    {
        Forget();
        CurrentState = IsBowler ? State.Bowling : State.Fielding;
        if (IsBowler)
            return;
        Object.Place = IsKeeper ? side.Field.KeeperPlace : home;
        string stance = stances.BeforeDelivery;
        actor.Act(stance, 0, stance == Stroll.Standing ? legs.OwnBeat : 0);
    }

    public void Reset()
    {
        Forget();
        CurrentState = State.Idle;
        actor.Act(Stroll.Standing, 0.3f, legs.OwnBeat);
    }

    public void TakePosition(Vector3 place, bool isInField)
    {
        IsInField = isInField;
        home = new Place(place, Turn.Towards(side.StrikerPlace - place));
    }

    public void GoHome()
    {
        if (!IsKeeper && !IsBowler)
            CurrentState = State.TakePosition;
    }

    void Forget()
    {
        StopRoutines();
        legs.Plant();
        Hands.Forget();
        coveredEnd = null;
        walksInAt = double.MaxValue;
    }

    // The delivery.

    /// <summary>
    /// Sets when he will walk in. This depends on who he is and not on chance, since the place of a fielder matters when the ball is hit.
    /// </summary>
    public void BowlerStartedBowling() => walksInAt = Time.Now + WalkInAfterSeconds + Kit.Profile.id % 6 * 0.1f;

    public void BallDelivered()
    {
        bowledAt = Time.Now;
        if (CurrentState == State.TakePosition)
            CurrentState = State.IdleWatchTarget;
    }

    /// <summary>If he has already begun to take the delivery, he stops.</summary>
    public void BallPlayed()
    {
        playedAt = Time.Now;
        if (CurrentState != State.AcquireTarget)
            return;
        Hands.StopTaking();
        CurrentState = State.Fielding;
    }

    // Duties.

    /// <param name="seconds">Until he has the ball. This is infinite if it beats him.</param>
    internal void Pursue(Vector3 place, float wantedSpeed, float seconds, bool atFullTilt)
    {
        Set(State.MoveTowardsBall, place, wantedSpeed);
        meetsBallAt = Time.Now + seconds;
        RunsThrough = atFullTilt;
    }

    internal void BackUp(Vector3 place, float wantedSpeed) => Set(State.MoveTowardsBallPath, place, wantedSpeed);

    internal void MoveToStump(StumpLocation end, Vector3 post)
    {
        bool isThere = CurrentState == State.WaitToStumpHit && coveredEnd == end && target == post;
        Set(isThere ? State.WaitToStumpHit : State.MoveToStump, post, FielderLegs.Sprint);
        coveredEnd = end;
    }

    internal void Watch() => Set(State.IdleWatchTarget, Position, 0);

    void Set(State state, Vector3 place, float wantedSpeed)
    {
        CurrentState = state;
        target = place;
        this.wantedSpeed = wantedSpeed;
        RunsThrough = false;
        coveredEnd = null;
    }

    protected override void OnFrame()
    {
        bool strolls = stroll.IsDue(Number);
        bool isBallToSee = !Ball.IsStopped || (side.Pursuit.IsHeld && !strolls);
        head.Look(
            CurrentState != State.Idle && isBallToSee && !HasBall ? Ball.Position : null,
            isRunning: Speed > FielderLegs.Jog,
            isHis: IsBallHis
        );
        if (Time.Delta == 0 || SecondsHeldUp > 0)
            return;
        if (side.Pursuit.ThrownTo is { } end && end == coveredEnd && !Ball.IsHolded)
            StumpsAreOnHisLeft = side.GuardPlaces.IsWicketOnLeft(end, side.GuardPlaces.BehindThrow(this, target));
        if (strolls)
            stroll.GoOn(home.Position);
        else
            DoDuty();
    }

    void DoDuty()
    {
        switch (CurrentState)
        {
            case State.TakePosition when legs.Go(home.Position, FielderLegs.Canter):
                CurrentState = State.Fielding;
                break;
            case State.Fielding when IsKeeper:
                KeepWicket();
                break;
            case State.Fielding:
                AwaitShot();
                break;
            case State.IdleWatchTarget when side.Pursuit.IsHeld ? legs.LeaveTo(Ball.Position) : legs.PullUp():
                legs.Face(Ball.Position, stances.Watching);
                break;
            case State.MoveTowardsBall when RunsThrough:
                legs.Go(target, wantedSpeed, stances.Run, brakes: false);
                break;
            case State.MoveTowardsBall:
                GoAndWait(target, stances.Catching);
                break;
            case State.MoveTowardsBallPath:
                GoAndWait(target, stances.BackingUp);
                break;
            case State.MoveToStump when StaysUp:
                if (legs.PullUp())
                    legs.Face(Ball.Position, stances.Watching);
                break;
            case State.MoveToStump when IsBeaten:
                if (legs.PullUp("stumps_beaten_jog"))
                    legs.Face(Ball.Position, FielderLegs.Beaten);
                break;
            case State.MoveToStump when legs.Go(target, wantedSpeed, stances.Run):
                CurrentState = State.WaitToStumpHit;
                break;
            case State.WaitToStumpHit:
                GoAndWait(side.GuardPlaces.BehindThrow(this, target), stances.AtStumps);
                break;
        }
    }

    protected override void OnPhysicsStep()
    {
        Hands.Step();
        if (Speed > 0 || CurrentState is not (State.Idle or State.Bowling))
            legs.GiveWay();
    }

    protected override void OnLateStep() => Hands.Carry();

    /// <summary>Walks in with the bowler, and gets ready for the shot.</summary>
    void AwaitShot()
    {
        bool isCalled = Time.Now > walksInAt;
        bool walks = isCalled && !IsCloseCatcher && !side.Pursuit.IsAtTheBat;
        if (walks && !legs.Go(home.Position + home.Forward * WalkInDistance, FielderLegs.Walk, "field_walk_in"))
            return;
        legs.Plant();
        legs.Face(
            side.StrikerPlace,
            !isCalled ? stances.BeforeDelivery
                : !IsCloseCatcher ? "field_ready"
                : side.Pursuit.IsAtTheBat ? stances.Crouch.Rising
                : stances.Crouch.Waiting,
            squarely: true
        );
    }

    /// <summary>Gets behind the ball as it comes, and rises with its bounce. At the stumps, he waits until he sees where it goes.</summary>
    void KeepWicket()
    {
        if (!side.Pursuit.IsComing || (side.Field.IsSpinBowling && !side.Pursuit.IsAtTheBat))
            return;
        string stance = side.Pursuit.HasPitched || Ball.Position.Z > Creases.Popping ? "keeper_rise" : stances.KeepersCrouch;
        var besideLine = side.Forecast.Crossing(Position.Z - HandsAhead) + side.Field.ForStriker(-BesideBallsLine * Vector3.UnitX);
        var behindBall = Position with { X = besideLine.X };
        if (legs.StepTo(behindBall, Position - Vector3.UnitZ * Creases.Bowling) && actor.Motion.Current != stance)
            actor.Act(stance, FielderLegs.RiseSeconds);
    }

    void GoAndWait(Vector3 place, string stance)
    {
        bool isNear = Speed < FielderLegs.SideStep && legs.CanStepTo(place);
        bool isUnderBall = CurrentState == State.MoveTowardsBall && side.Pursuit.IsHigh;
        if (isNear ? legs.StepTo(place, Ball.Position, isUnderBall, stance) : legs.Go(place, wantedSpeed, stances.Run))
            legs.Face(Ball.Position, stance, squarely: true);
    }
}
