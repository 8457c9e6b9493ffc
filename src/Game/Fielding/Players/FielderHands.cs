using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Timing;
using State = Zorvanta.Game.Fielding.Fielder.State;
using Style = Zorvanta.Game.Fielding.Players.BallTake.Style;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>A fielder's catching and picking up: the motion starts so early that the hands are there when the ball is.</summary>
sealed class FielderHands(Fielder man, FielderController side, Actor actor, FielderLegs legs)
{
    // A ball that is farther from the hands at the right moment gets through.
    const float Grasp = 7;

    // A ball that will be farther from the end of a slide is not worth the grass stains.
    const float SlideReach = 26;

    // No motion takes longer to get to the ball, or reaches farther.
    const float LongestTake = 0.3f;
    const float FarthestTake = 26;

    // The keeper and the slips take a delivery only behind the wicket.
    const float BehindWicket = 104;

    // After a shot from this near, hands need a moment.
    const float MIN_BATSMAN_HIT_CATCH_SQR_RANGE = 2000;

    // Seconds in which a ball comes from where it met the hands, or from the other one, into the grip.
    const float Settling = 0.1f;

    // When a take would miss along the ground, the arms make up for this part of it and the feet for the rest.
    const float ArmsShare = 0.35f;

    // The take that he is in, and the way that it has him face.
    BallTake.Fit? taking;
    Quaternion takingTurn;

    double gatheredAt;
    double heldAt;
    Vector3 fromGrip;

    Bone? HoldingHand
    {
        get;
        set => actor.Motion.BallHand = field = value;
    }

    public bool HasBall => HoldingHand != null;

    /// <summary>He has let this ball through his hands.</summary>
    public bool HasSpilt { get; private set; }

    /// <summary>He has thrown it back, and looks after it.</summary>
    public bool HasThrown { get; private set; }

    /// <summary>Seconds until he can do something with the ball that he takes or holds.</summary>
    public float Gathering =>
        taking is { Take: var take } ? take.Moment.Time - actor.Motion.Time + take.Gathering : MathF.Max(0, (float)(gatheredAt - Time.Now));

    Ball Ball => side.Ball;
    GameClock Time => man.Host.Time;

    /// <summary>A new ball: his hands are empty.</summary>
    public void Forget()
    {
        taking = null;
        HoldingHand = null;
        HasSpilt = false;
        HasThrown = false;
    }

    /// <summary>Breaks off the take that he is in.</summary>
    public void LetBe() => taking = null;

    /// <summary>Breaks it off too, but he still needs its time to get back on his feet.</summary>
    public void Abandon()
    {
        gatheredAt = Time.Now + Gathering;
        taking = null;
    }

    public void ShiftToThrowingHand()
    {
        if (HoldingHand != Bone.RightHand)
            Grip(Bone.RightHand);
    }

    /// <summary>Opens the throwing hand, and tells where it is.</summary>
    public Vector3 LetGo()
    {
        HoldingHand = null;
        HasThrown = true;
        return actor.BallIn(Bone.RightHand);
    }

    /// <summary>Keeps a held ball in his hand, wherever he has gone in this frame.</summary>
    public void Carry()
    {
        if (HoldingHand is { } hand)
            Ball.Follow(actor.BallIn(hand) + fromGrip * MathF.Max(0, 1 - (float)(Time.Now - heldAt) / Settling));
    }

    void Grip(Bone hand)
    {
        HoldingHand = hand;
        heldAt = Time.Now;
        fromGrip = Ball.Position - actor.BallIn(hand);
    }

    /// <summary>One step of physics: he goes on with his take, or looks for one.</summary>
    public void Step()
    {
        if (taking != null)
            Adjust();
        else if (side.Pursuit.IsBallFree && man.IsFree && man.HeldUp == 0)
            TryToTake();
    }

    void TryToTake()
    {
        float near = FarthestTake + Ball.Velocity.Length() * LongestTake;
        if (Vector3.DistanceSquared(Ball.Position, man.Position) > near * near || !side.Pursuit.CanBeTaken(man))
            return;
        if ((EasiestTake(0) ?? LastHope()) is not { } fit)
            return;
        // He lets the ball come as long as that makes it easier, and stretches only for one that he can't get behind.
        if (EasiestTake(Time.Step)?.Effort < fit.Effort)
            return;
        if (fit.Take.Kind == Style.Stretching && side.Judge.MeetingOf(man).Seconds < 1)
            return;
        Take(fit);
    }

    /// <summary>The easiest way to take the ball if he begins in this many seconds.</summary>
    BallTake.Fit? EasiestTake(float wait)
    {
        var toBody = Quaternion.Inverse(man.Object.Rotation);
        var place = man.Position + man.Forward * (man.Pace * wait);
        BallTake.Fit? best = null;
        foreach (var take in side.Takes)
        {
            float moment = wait + take.Moment.Time;
            var coming = side.Forecast.After(moment);
            if (!Suits(take, moment, coming) || !IsFair(coming))
                continue;
            if (take.FitTo(Vector3.Transform(coming - place, toBody)) is { } fit && !(best?.Effort <= fit.Effort))
                best = fit;
        }
        return best;
    }

    bool Suits(BallTake take, float moment, Vector3 coming)
    {
        bool isCatch = side.Forecast.IsInAir(moment);
        if (take.IsPickUp && isCatch)
            return false;
        bool isReturn = Ball.Thrower == PlayerType.Fielder;
        switch (take.Kind)
        {
            // He rises to it from his knees. For a throw he has his hands out already, like anybody at a wicket.
            case Style.Keeping when !man.IsKeeper || isReturn:
            case Style.AtStumps when !isReturn || man.HasStumpsLeft:
            case Style.AtLeftStumps when !isReturn || !man.HasStumpsLeft:
                return false;
            case Style.Keeping or Style.AtStumps or Style.AtLeftStumps or Style.Standing or Style.Stretching:
                return man.Pace < FielderLegs.Canter;
        }
        if (!man.RunsThrough || !HasRoomFor(take))
            return false;
        if (take.Kind == Style.Running)
            return man.Pace > FielderLegs.Jog;
        bool isWorthIt = take.IsPickUp ? IsWorthASlide(coming) : isCatch;
        return isWorthIt && man.Pace > FielderLegs.Canter;
    }

    /// <summary>It doesn't carry him over the rope.</summary>
    bool HasRoomFor(BallTake take) => !Boundary.IsOut(man.Position + man.Forward * take.Motion.BodyAt(take.Motion.Length).Z);

    /// <summary>He goes to ground to save a four, and to turn the quicker after a long chase.</summary>
    bool IsWorthASlide(Vector3 coming) =>
        Vector3.Dot(man.Forward, Vector3.Normalize(man.Position)) switch
        {
            > 0.5f => Boundary.IsOut(coming, margin: 230),
            > -0.6f => Boundary.IsOut(coming, margin: 140) && side.Forecast.EndsAtRope,
            _ => false,
        };

    /// <summary>A four is going to beat him narrowly: he still slides for it.</summary>
    BallTake.Fit? LastHope()
    {
        if (man.CurrentState != State.MoveTowardsBall || man.Pace < FielderLegs.Canter || !side.Forecast.EndsAtRope)
            return null;
        var slide = Array.Find(side.Takes, static take => take is { Kind: Style.Sliding, IsPickUp: true })!;
        var hands = man.Position + Vector3.Transform(slide.Moment.Place, man.Object.Rotation);
        bool isClose = Vector3.Distance(hands, side.Forecast.After(slide.Moment.Time)) < SlideReach;
        return isClose && HasRoomFor(slide) && !side.Judge.MeetingOf(man).IsInTime ? new(slide, 1, 0, default) : null;
    }

    /// <summary>The ball has to come past the wicket first, and a fresh shot is too fast for those in front of the bat.</summary>
    bool IsFair(Vector3 coming)
    {
        if (side.Pursuit.IsComing)
            return coming.Z > BehindWicket;
        bool isFreshShot = Ball.Thrower == PlayerType.Batsman && !Ball.HasBounced && Time.Now - Ball.ThrowTime <= 1;
        float fromBat = Vector3.DistanceSquared(Ball.OriginPosition with { Y = 0 }, man.Position);
        return !isFreshShot || fromBat > MIN_BATSMAN_HIT_CATCH_SQR_RANGE;
    }

    void Take(BallTake.Fit fit)
    {
        fit = fit with { Off = fit.Off * new Vector3(ArmsShare, 1, ArmsShare) };
        taking = fit;
        takingTurn = man.Object.Rotation * Turn.Yaw(fit.Turn);
        legs.Plant();
        man.CurrentState = State.AcquireTarget;
        actor.Act(fit.Take.Motion.Name, 0.1f);
        actor.Motion.Meet(fit.Take.Moment.Name, fit.Take.Moment.Place + fit.Off);
    }

    /// <summary>Turns and shifts him a little with every step of a take, so that it ends at the ball.</summary>
    void Adjust()
    {
        var (take, _, _, arms) = taking!.Value;
        float left = take.Moment.Time - actor.Motion.Time;
        float part = MathF.Min(Time.Step / MathF.Max(left, Time.Step), 1);
        man.Object.Rotation = Quaternion.Slerp(man.Object.Rotation, takingTurn, MathF.Min(2 * part, 1));
        var hands = man.Position + Vector3.Transform(take.Moment.Place + arms - take.Motion.BodyAt(actor.Motion.Time).Point, takingTurn);
        var off = (side.Forecast.After(left) - hands) with { Y = 0 };
        if (off.Length() < Grasp)
            man.Object.Position += off * part;
    }

    public void MotionHappened(ClipEvent moment)
    {
        if (taking is { Take: var take } && moment.Name == take.Moment.Name)
            Close(take);
    }

    /// <summary>The hands close: on the ball, on nothing, or not well enough.</summary>
    void Close(BallTake take)
    {
        taking = null;
        gatheredAt = Time.Now + take.Gathering;
        float right = Vector3.Distance(Ball.Position, actor.BallIn(Bone.RightHand));
        float left = Vector3.Distance(Ball.Position, actor.BallIn(Bone.LeftHand));
        if (Ball.IsStopped || MathF.Min(right, left) > Grasp)
            man.Start(Recover(take.Gathering));
        else if (side.Pursuit.Spills(take))
            Spill(take);
        else
        {
            if (take.IsPickUp)
                Ball.GroundPitchCount = Math.Max(Ball.GroundPitchCount, 1);
            Ball.Hold();
            Grip(take.Kind == Style.AtLeftStumps || left + 2 < right ? Bone.LeftHand : Bone.RightHand);
            man.CurrentState = State.TargetAcquired;
            side.Pursuit.BallCaughtByFielder(man, Ball);
        }
    }

    /// <summary>The ball jumps out of his hands, and keeps a little of its way.</summary>
    void Spill(BallTake take)
    {
        HasSpilt = true;
        var along = (Ball.Velocity with { Y = 0 }) * Utility.Random(0.05f, 0.2f);
        var away = Vector3.Transform(man.Forward, Turn.Yaw(Utility.Random(-80f, 80))) * Utility.Random(18f, 30);
        Ball.Deflect(along + away + Vector3.UnitY * Utility.Random(4f, 16));
        if (take.Kind != Style.Sliding)
            actor.Act(take.IsOnTheMove ? "fumble_running" : "fumble", 0.1f);
        man.Start(Recover(MathF.Max(take.Gathering, 0.6f)));
        side.Pursuit.BallMissedByFielder(man, Ball);
    }

    public IEnumerator<Wait> Recover(float seconds)
    {
        man.CurrentState = State.Recovering;
        gatheredAt = Time.Now + seconds;
        yield return Wait.Seconds(seconds);
        if (man.CurrentState == State.Recovering)
            man.Watch();
    }
}
