using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;
using Side = Zorvanta.Game.BallPlay.Deliveries.BowlingSide;
using Touch = Zorvanta.Game.BallPlay.BattingInput.SwipeController.Touch;

namespace Zorvanta.Game.BallPlay.Batting;

// Where he stands before the ball, and his steps to the line.
public sealed partial class Batsman
{
    const float MAX_MOVEMENT_SQR_RANGE = 250;

    // Changing from one pose of waiting to the next.
    const float Ease = 0.2f;

    Destination destination,
        oldDestination;
    bool destinationReached = true;
    Side bowlingSide;
    Touch movement = Touch.End;
    double nextMovement;

    /// <summary>He runs in the non-striker's lane on this ball, also when he heads for the striker's end.</summary>
    public bool IsNonStriker { get; internal set; }

    public bool IsStriker => !IsNonStriker;

    /// <summary>The end where he stands or that he runs to.</summary>
    public StumpLocation TargetStump { get; private set; }

    /// <summary>The bowler comes from the other side of the wicket: the non-striker makes room.</summary>
    public void UpdateSide(Side side)
    {
        bowlingSide = side;
        TakePlace(batting.IsOverComplete ? destination == Destination.NonStrikerPoint : IsNonStriker);
        if (IsNonStriker)
            Play(NonStrikerIdle, Ease);
    }

    /// <summary>A new ball: he takes guard at the end where the last one has left him.</summary>
    public void Ready()
    {
        EndShot();
        CurrentState = State.Idle;
        AI.Reset();
        isBallDelivered = ballPlayed = ballLeft = bodyHit = false;
        Selected = null;
        if (!destinationReached)
            Arrive();
        actor.IsLeftHanded = IsLeftHand;
        TakePlace(destination == Destination.NonStrikerPoint);
        ReadyToRun();
        if (IsNonStriker)
            batting.SetNonStriker(this);
        else
            batting.SetStriker(this);
        Play(IsNonStriker ? NonStrikerIdle : "stance", Ease);
        EnableHitDetectors(IsStriker);
    }

    public void Reset()
    {
        CurrentState = State.Idle;
        movement = Touch.End;
        bowledLook?.Cancel();
        AI.Reset();
        if (batting.IsFirstBall())
            Play("stand", Ease);
    }

    public void PlayStrikerIdleAnim() => Play("stance", Ease);

    /// <summary>The over is complete: he belongs to the other end now.</summary>
    public void SwapDestinations() => destination = Other(destination);

    /// <summary>The runs of this ball don't count: he goes back to where he was when it was bowled.</summary>
    public void RestoreDestination()
    {
        destination = oldDestination;
        destinationReached = true;
    }

    /// <summary>The end where he stood when the ball was bowled.</summary>
    public Destination StartDestination => oldDestination;

    /// <summary>The end where he will take guard for the next ball.</summary>
    public Destination NextDestination => destinationReached ? destination : Other(destination);

    /// <summary>Steps to the ball's line before it is bowled.</summary>
    public void Move(Touch direction)
    {
        if (isBallDelivered)
        {
            if (movement == Touch.End)
                return;
            movement = Touch.End;
            Play("shuffle_end", Ease);
            return;
        }
        if (direction == movement && Time.Now < nextMovement)
            return;
        string? motion = direction switch
        {
            Touch.Begin => "shuffle_begin",
            Touch.End => "shuffle_end",
            Touch.Right => IsLeftHand ? "shuffle_left" : "shuffle_right",
            Touch.Left => IsLeftHand ? "shuffle_right" : "shuffle_left",
            _ => null,
        };
        if (motion != null)
        {
            if (direction != movement)
                Play(motion, Ease);
            nextMovement = Time.Now + manners.ShuffleTime;
        }
        movement = direction;
    }

    void ShuffleStep()
    {
        int way = movement switch
        {
            Touch.Right => 1,
            Touch.Left => -1,
            _ => 0,
        };
        if (way == 0)
            return;
        // Whoever looks from the bowler's end sees him go the way that he was told.
        var place = Object.Position - Object.Place.Right * (way * Time.Delta * manners.WalkSpeed);
        var guard = batting.StrikerPlace.Position;
        float before = Vector3.DistanceSquared(Object.Position, guard),
            after = Vector3.DistanceSquared(place, guard);
        if (after < MAX_MOVEMENT_SQR_RANGE || after < before)
            Object.Position = place;
    }

    /// <summary>Who has stepped out to the ball and doesn't run goes back behind his crease, as soon as his stroke is over.</summary>
    void RegainGround()
    {
        if (RunCount > 0 || CurrentState != State.Idle)
            return;
        string stepBack = manners.Motion("step_back");
        bool isOut = Object.Position.Z < Creases.Popping;
        if (actor.Motion.Current == stepBack)
        {
            if (isOut)
                Object.Position += Vector3.UnitZ * (motions[stepBack].Pace * Time.Delta);
            else
                Play("watch", Ease);
        }
        else if (isOut && actor.Motion.Current == manners.Motion("watch"))
            PlayMotion(stepBack, 2 * Ease);
    }

    /// <summary>He belongs to this end, whatever he was running for.</summary>
    public void StandAt(Destination end)
    {
        destinationReached = true;
        TakePlace(end == Destination.NonStrikerPoint);
    }

    void TakePlace(bool asNonStriker)
    {
        IsNonStriker = asNonStriker;
        Object.Place = asNonStriker ? batting.NonStrikerPlace : batting.StrikerPlace;
        destination = oldDestination = asNonStriker ? Destination.NonStrikerPoint : Destination.StrikerPoint;
        TargetStump = asNonStriker ? StumpLocation.Lower : StumpLocation.Upper;
    }

    // He watches the bowler, so a left-hander stands as a right-hander does on the other side.
    string NonStrikerIdle => bowlingSide == Side.Right ^ IsLeftHand ? "non_striker_right" : "non_striker_left";

    static Destination Other(Destination end) => end == Destination.StrikerPoint ? Destination.NonStrikerPoint : Destination.StrikerPoint;
}
