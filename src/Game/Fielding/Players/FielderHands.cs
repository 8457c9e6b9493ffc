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

/// <summary>Catches and picks up the ball. The motion starts so early that the hands are there when the ball is.</summary>
sealed class FielderHands(Fielder man, FielderController side, Actor actor, FielderLegs legs)
{
    // How near to a hand the ball must be to be taken.
    const float GraspDistance = 7;

    // How far from a sliding fielder's hands a ball may pass that he still slides for.
    const float SlideReach = 26;

    // No motion needs more time than this to get to the ball, or reaches farther.
    const float LongestTakeSeconds = 0.3f;
    const float FarthestTakeDistance = 26;

    // The keeper and the slips take a delivery only once it is behind the wicket.
    const float BehindWicketZ = 104;

    // A fielder this near to the bat, squared, has no time to catch a ball that has just been hit.
    const float MIN_BATSMAN_HIT_CATCH_SQR_RANGE = 2000;

    // In this time the ball settles into the hand that has just taken it.
    const float SettlingSeconds = 0.1f;

    // When a take would miss the ball along the ground, the arms make up for this share and the feet for the rest.
    const float ArmsShare = 0.35f;

    BallTake.Fit? taking;
    Quaternion takingTurn;

    double gatheredAt;
    double heldAt;

    // Where the ball was when the hand closed, relative to its place in the hand.
    Vector3 fromGrip;

    /// <summary>The hand that has the ball, if one has.</summary>
    public Bone? HoldingHand
    {
        get;
        private set
        {
            field = value;
            actor.Motion.BallHand = value;
        }
    }

    public bool HasBall => HoldingHand != null;

    /// <summary>Whether this ball has jumped out of his hands.</summary>
    public bool HasSpilt { get; private set; }

    public bool HasThrown { get; private set; }

    /// <summary>The seconds until he can use the ball that he is taking or holding.</summary>
    public float Gathering =>
        taking is { Take: var take } ? take.Moment.Time - actor.Motion.Time + take.Gathering : MathF.Max(0, (float)(gatheredAt - Time.Now));

    Ball Ball => side.Ball;
    GameClock Time => man.Host.Time;

    /// <summary>A new ball begins.</summary>
    public void Forget()
    {
        taking = null;
        HoldingHand = null;
        HasSpilt = false;
        HasThrown = false;
    }

    public void StopTaking() => taking = null;

    /// <summary>Breaks off his take. He still needs its time to get back on his feet.</summary>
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

    public Vector3 LetGo()
    {
        HoldingHand = null;
        HasThrown = true;
        return actor.BallIn(Bone.RightHand);
    }

    public void Carry()
    {
        if (HoldingHand is { } hand)
            Ball.Follow(actor.BallIn(hand) + fromGrip * MathF.Max(0, 1 - (float)(Time.Now - heldAt) / SettlingSeconds));
    }

    void Grip(Bone hand)
    {
        HoldingHand = hand;
        heldAt = Time.Now;
        fromGrip = Ball.Position - actor.BallIn(hand);
    }

    public void Step()
    {
        if (taking != null)
            Adjust();
        else if (side.Pursuit.IsBallFree && man.IsFree && man.SecondsHeldUp == 0)
            TryToTake();
    }

    void TryToTake()
    {
        float near = FarthestTakeDistance + Ball.Velocity.Length() * LongestTakeSeconds;
        if (Vector3.DistanceSquared(Ball.Position, man.Position) > near * near || !side.Pursuit.CanBeTaken(man))
            return;
        if ((EasiestTake(0) ?? LastHope()) is not { } fit)
            return;
        // he waits while that makes the take easier, and stretches only for a ball that he can't get behind
        if (EasiestTake(Time.Step)?.Effort < fit.Effort)
            return;
        if (fit.Take.Kind == Style.Stretching && side.Interceptions.MeetingOf(man).Seconds < 1)
            return;
        Take(fit);
    }

    /// <summary>The easiest way to take the ball, if he begins this many seconds from now.</summary>
    BallTake.Fit? EasiestTake(float wait)
    {
        var toBody = Quaternion.Inverse(man.Object.Rotation);
        var place = man.Position + man.Forward * (man.Speed * wait);
        BallTake.Fit? best = null;
        foreach (var take in side.Takes)
        {
            float moment = wait + take.Moment.Time;
            var coming = side.Forecast.After(moment);
            if (!Suits(take, moment, coming) || !IsAllowed(coming))
                continue;
            if (take.FitTo(Vector3.Transform(coming - place, toBody)) is { } fit && (best is not { } other || fit.Effort < other.Effort))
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
            // A keeper rises to a delivery from his knees. For a throw he has his hands out already, like anybody at a wicket.
            case Style.Keeping when !man.IsKeeper || isReturn:
            case Style.AtStumps when !isReturn || man.StumpsAreOnHisLeft:
            case Style.AtLeftStumps when !isReturn || !man.StumpsAreOnHisLeft:
                return false;
            case Style.Keeping or Style.AtStumps or Style.AtLeftStumps or Style.Standing or Style.Stretching:
                return man.Speed < FielderLegs.Canter;
        }
        if (!man.RunsThrough || !HasRoomFor(take))
            return false;
        if (take.Kind == Style.Running)
            return man.Speed > FielderLegs.Jog;
        bool isWorthIt = take.IsPickUp ? IsWorthASlide(coming) : isCatch;
        return isWorthIt && man.Speed > FielderLegs.Canter;
    }

    bool HasRoomFor(BallTake take) => !Boundary.IsOut(man.Position + man.Forward * take.Motion.BodyAt(take.Motion.Length).Z);

    /// <summary>A fielder slides to save a four, or to turn round faster after a long chase.</summary>
    bool IsWorthASlide(Vector3 coming) =>
        Vector3.Dot(man.Forward, Vector3.Normalize(man.Position)) switch
        {
            > 0.5f => Boundary.IsOut(coming, margin: 230),
            > -0.6f => Boundary.IsOut(coming, margin: 140) && side.Forecast.EndsAtRope,
            _ => false,
        };

    /// <summary>When a four is only just going to beat him, he still slides for it.</summary>
    BallTake.Fit? LastHope()
    {
        if (man.CurrentState != State.MoveTowardsBall || man.Speed < FielderLegs.Canter || !side.Forecast.EndsAtRope)
            return null;
        var slide = Array.Find(side.Takes, static take => take is { Kind: Style.Sliding, IsPickUp: true })!;
        var hands = man.Position + Vector3.Transform(slide.Moment.Place, man.Object.Rotation);
        bool isClose = Vector3.Distance(hands, side.Forecast.After(slide.Moment.Time)) < SlideReach;
        return isClose && HasRoomFor(slide) && !side.Interceptions.MeetingOf(man).IsInTime ? new(slide, 1, 0, default) : null;
    }

    /// <summary>A delivery must have passed the wicket, and a ball that was just hit is too fast for a near fielder.</summary>
    bool IsAllowed(Vector3 coming)
    {
        if (side.Pursuit.IsComing)
            return coming.Z > BehindWicketZ;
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

    /// <summary>Turns and moves him a little with each step of a take, so that it ends at the ball.</summary>
    void Adjust()
    {
        var (take, _, _, arms) = taking!.Value;
        float seconds = take.Moment.Time - actor.Motion.Time;
        float part = MathF.Min(Time.Step / MathF.Max(seconds, Time.Step), 1);
        man.Object.Rotation = Quaternion.Slerp(man.Object.Rotation, takingTurn, MathF.Min(2 * part, 1));
        var hands = man.Position + Vector3.Transform(take.Moment.Place + arms - take.Motion.BodyAt(actor.Motion.Time).Point, takingTurn);
        var off = (side.Forecast.After(seconds) - hands) with { Y = 0 };
        if (off.Length() < GraspDistance)
            man.Object.Position += off * part;
    }

    public void MotionHappened(ClipEvent moment)
    {
        if (taking is { Take: var take } && moment.Name == take.Moment.Name)
            Close(take);
    }

    /// <summary>The motion has brought his hands to the ball: he holds it, spills it or has missed it.</summary>
    void Close(BallTake take)
    {
        taking = null;
        gatheredAt = Time.Now + take.Gathering;
        float right = Vector3.Distance(Ball.Position, actor.BallIn(Bone.RightHand));
        float left = Vector3.Distance(Ball.Position, actor.BallIn(Bone.LeftHand));
        if (!side.Pursuit.IsBallFree || Ball.IsStopped || MathF.Min(right, left) > GraspDistance)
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
            side.Pursuit.BallGathered(man, Ball);
        }
    }

    void Spill(BallTake take)
    {
        HasSpilt = true;
        var along = (Ball.Velocity with { Y = 0 }) * Utility.Random(0.05f, 0.2f);
        var away = Vector3.Transform(man.Forward, Turn.Yaw(Utility.Random(-80f, 80))) * Utility.Random(18f, 30);
        Ball.Deflect(along + away + Vector3.UnitY * Utility.Random(4f, 16));
        if (take.Kind != Style.Sliding)
            actor.Act(take.IsOnTheMove ? "fumble_running" : "fumble", 0.1f);
        man.Start(Recover(MathF.Max(take.Gathering, 0.6f)));
        side.Pursuit.BallSpilt(man, Ball);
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
