using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;
using StumpLocation = Zorvanta.Game.BallPlay.StumpController.StumpLocation;

namespace Zorvanta.Game.Fielding;

/// <summary>
/// One of the eleven who field. The fielding side tells him to go for the ball or to leave it; he runs, takes it, and throws it
/// where the match engine wants it.
/// </summary>
public sealed partial class Fielder : Component, IFielder
{
    public enum State
    {
        /// <summary>Nothing to do for this ball.</summary>
        Idle,

        /// <summary>On his place, ready for the ball.</summary>
        Fielding,

        /// <summary>The bowler, from the start of his run-up until the shot.</summary>
        Bowling,

        MoveTowardsBall,
        MoveToStump,
        WaitToStumpHit,

        /// <summary>His hands are on their way to the ball.</summary>
        AcquireTarget,

        /// <summary>The ball is in his hand.</summary>
        TargetAcquired,

        /// <summary>Walks to another place of the field.</summary>
        TakePosition,
    }

    // Units a second.
    public const float ForwardMoveSpeed = 58;
    const float TakePositionSpeed = 52, KeeperShuffleSpeed = 26;

    // The cosine of an angle that nobody sees.
    const float FacesIt = 0.9998f;

    // So much faster he gets in a second.
    const float Acceleration = 170;

    const float TurnSpeed = 9, Arrived = 1.2f;

    // He takes the ball so far in front of him.
    public const float HandsAhead = 4.5f;

    // Who stands ready doesn't move for so little.
    const float Settled = 2.5f;

    // The bowler can't stop before he has run out his follow-through.
    const float FollowThrough = 0.9f;

    Actor actor = null!;
    FielderController side = null!;
    Vector3 target;
    Place home;
    Vector3? lookTarget;
    double bowledAt;

    /// <summary>Set when the scene is built.</summary>
    public PlayerType Role { get; set; } = PlayerType.Fielder;

    public State CurrentState { get; private set; }
    public bool IsBowler => Role == PlayerType.Bowler;
    public bool IsKeeper => Role == PlayerType.WicketKeeper;

    /// <summary>The keeper always stands close in.</summary>
    public bool IsInField { get; private set; } = true;

    public Vector3 Position => Object.Position;

    /// <summary>How fast he runs now.</summary>
    public float Pace { get; private set; }

    /// <summary>The wicket that he covers as keeper or bowler.</summary>
    public StumpLocation End => IsKeeper ? StumpLocation.Upper : StumpLocation.Lower;

    bool GuardsStumps => IsKeeper || IsBowler;

    Ball Ball => side.Ball;

    protected override void OnCreate()
    {
        actor = Object.Get<Actor>()!;
        actor.Motion.Happened += MotionHappened;
        home = Object.Place;
    }

    protected override void OnStart()
    {
        side = Host.Scenes.Find<FielderController>()!;
        side.Join(this);
    }

    // Between the balls.

    /// <summary>Goes back to his place for the next ball.</summary>
    public void Ready()
    {
        StopRoutines();
        taking = null;
        isHolding = isThrowing = false;
        Pace = 0;
        (lookTarget, isOnStage) = (null, false);
        if (IsBowler)
        {
            CurrentState = State.Bowling;
            return;
        }
        Object.Place = IsKeeper ? side.KeeperPlace : home;
        CurrentState = State.Fielding;
        actor.Act(Stance, 0.3f);
    }

    public void Reset() => CurrentState = IsBowler ? State.Bowling : State.Idle;

    /// <summary>Has another place of the field from now on.</summary>
    public void TakePosition(Vector3 place, bool isInField)
    {
        IsInField = isInField;
        home = new Place(place, Turn.Towards(side.StrikerPlace - place));
    }

    /// <summary>Runs to his place.</summary>
    public void GoHome()
    {
        if (GuardsStumps) return;
        target = home.Position;
        CurrentState = State.TakePosition;
    }

    string Stance => IsKeeper ? side.IsSpinBowling ? "keeper_ready_slow" : Utility.Probablity(0, 3) ? "keeper_ready_fast_wave" : "keeper_ready_fast"
        : IsInField ? "field_close" : "field_ready";

    // While the ball lives.

    public void BallDelivered()
    {
        bowledAt = Time.Now;
        if (CurrentState == State.TakePosition) CurrentState = State.Fielding;
    }

    /// <summary>The ball was played: those who cover a wicket go there, the others watch.</summary>
    public void BallPlayed()
    {
        if (GuardsStumps && CurrentState is State.Fielding or State.Bowling) MoveToStump();
    }

    /// <summary>Goes to where he will have the ball.</summary>
    public void Pursue(Vector3 place)
    {
        if (CurrentState is State.AcquireTarget or State.TargetAcquired) return;
        CurrentState = State.MoveTowardsBall;
        if (Pace > 0 || Vector3.DistanceSquared(place, Position) > Settled * Settled) target = place;
    }

    /// <summary>Somebody else has it.</summary>
    public void Leave()
    {
        if (CurrentState != State.MoveTowardsBall) return;
        if (GuardsStumps) MoveToStump();
        else Stand();
    }

    public void MoveToStump()
    {
        if (CurrentState == State.WaitToStumpHit) return;
        target = side.StumpHitPosition(End);
        CurrentState = State.MoveToStump;
    }

    /// <summary>The ball is dead for him.</summary>
    public void Stand()
    {
        Pace = 0;
        CurrentState = State.Idle;
        actor.Act("field_stand", 0.3f);
    }

    protected override void OnPhysicsStep()
    {
        switch (CurrentState)
        {
            case State.TakePosition when Run(target, TakePositionSpeed, "field_run_2"): Ready(); break;
            case State.MoveTowardsBall: Chase(); break;
            case State.MoveToStump when !IsBowler || Time.Now > bowledAt + FollowThrough: GoToStump(); break;
            case State.Fielding when IsKeeper && side.IsComing: Shuffle(); break;
        }
        if (CurrentState is State.Fielding or State.MoveTowardsBall or State.WaitToStumpHit or State.Idle) TryToTake();
        if (isHolding) Ball.Follow(HandPlace);
    }

    protected override void OnFrame()
    {
        if (!isOnStage && CurrentState is (State.Fielding or State.Idle or State.WaitToStumpHit)) Watch(lookTarget ?? Ball.Position, Time.Delta);
    }

    void GoToStump()
    {
        if (!Run(target, ForwardMoveSpeed, RunMotion)) return;
        CurrentState = State.WaitToStumpHit;
        side.Guard(this);
        actor.Act("stumps_wait", 0.2f);
    }

    /// <summary>Runs until the ball comes within reach, and waits for it where he meets it.</summary>
    void Chase()
    {
        if (side.ReadingTime > 0 || !Run(target, ForwardMoveSpeed, RunMotion)) return;
        Watch(Ball.Position, Time.Step);
        string wait = side.IsHigh ? "field_under_ball" : "field_ready";
        if (actor.Motion.Current != wait) actor.Act(wait, 0.25f);
    }

    /// <summary>The keeper gets behind the ball as it comes.</summary>
    void Shuffle()
    {
        float x = side.Coming(Position.Z).X;
        float step = KeeperShuffleSpeed * Time.Step;
        Object.Position = Position with { X = Position.X + Math.Clamp(x - Position.X, -step, step) };
    }

    string RunMotion => Role == PlayerType.Fielder && GetProfile().id % 2 == 0 ? "field_run_1" : "field_run_2";

    /// <summary>Takes a step; true when he is there.</summary>
    bool Run(Vector3 to, float speed, string motion)
    {
        var way = to - Position;
        if (way.Length() < Arrived)
        {
            Pace = 0;
            return true;
        }
        Watch(to, Time.Step);
        Pace = MathF.Min(Pace + Acceleration * Time.Step, speed);
        actor.Stride(motion, Pace);
        Object.Position += way * MathF.Min(Pace * Time.Step / way.Length(), 1);
        return false;
    }

    /// <summary>Turns to something, in the seconds that pass.</summary>
    void Watch(Vector3 what, float seconds)
    {
        var way = (what - Position) with { Y = 0 };
        float distance = way.Length();
        if (distance < 5 || Vector3.Dot(Object.Place.Forward, way) > FacesIt * distance) return;
        Object.Rotation = Quaternion.Slerp(Object.Rotation, Turn.Towards(way), MathF.Min(TurnSpeed * seconds, 1));
    }
}
