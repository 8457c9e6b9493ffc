using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Chooses who is seen: the striker with his hit, then whoever goes for the ball, its way back, and who takes it at the wicket. The order of
/// that is the same for everybody. What each of it shows differs for who bats, who bowls and who only watches.
/// </summary>
abstract class PictureChoice(ChasedPlay play)
{
    /// <summary>
    /// Seconds for which whoever doesn't bat sees the striker with his stroke, and the same if the ball is caught meanwhile.
    /// </summary>
    protected const float OfAllStroke = 1.35f;
    protected const float OfCaught = 0.45f;

    // Seconds for which a picture lasts at least.
    const float Least = 0.8f;

    // One that the ball has left is empty, and may be shorter.
    const float LeastOfThrow = 0.5f;
    const float OffHisHand = 0.1f;

    // Who runs off after a high hit has turned from us by then.
    const float OfWhoSetsOff = 0.45f;

    // Seconds after which a ball that nobody has hit leaves the picture to the man who has bowled it.
    const float Missed = 0.8f;

    // Seconds after which one that the keeper hasn't got either runs off, and is followed.
    const float Past = 1.2f;

    // Seconds after a four has crossed the rope at which its hitters are seen again, who are glad of it.
    const float BeyondRope = 0.15f;

    // A ball so far before him is hardly his, and he would run straight towards us.
    const float FarAhead = 48;

    /// <summary>For so many seconds one sees how the batsmen run meanwhile.</summary>
    protected const float OfRun = 1.8f;

    // Seconds before a high ball is down at which one sees who goes for it, if he doesn't catch it.
    const float BeforeBounce = 1;

    public ChasePicture Picture { get; private set; } = ChasePicture.Delivery;

    /// <summary>It has been seen long enough to be cut.</summary>
    public bool MayChange => Shown >= Least;

    protected ChasedPlay Play { get; } = play;

    /// <summary>Seconds since the last cut.</summary>
    protected float Shown { get; private set; }

    /// <summary>It flies over the rope.</summary>
    protected bool IsSix { get; private set; }

    public static PictureChoice For(ChasedPlay play) => play.IsPlayers ? new BatsmansChoice(play) : new OnlookersChoice(play);

    /// <summary>Another view of the same man begins.</summary>
    public void Restart() => Shown = 0;

    /// <summary>Nobody sees it: it may change at any time.</summary>
    public void EndPicture() => Shown = MathF.Max(Shown, Least);

    /// <summary>True when it is another picture, or of another man.</summary>
    public bool Follow(float seconds)
    {
        Shown += seconds;
        var next = Choose();
        bool isNew = next != Picture || (next == ChasePicture.Fielder && Play.Fielder.HasLeapt);
        Picture = next;
        if (isNew)
            Shown = 0;
        return isNew;
    }

    ChasePicture Choose()
    {
        if (Play.Age < OfStroke)
            return ChasePicture.Delivery;
        if (Play.IsThrown && !Play.Ball.IsHolded)
            return Play.Side == null ? ChasePicture.Return
                : HasSeenThrow ? Return
                : Picture;
        if (Picture != ChasePicture.Delivery && !MayChange && !IsSpent)
            return Picture;
        if (Play.Side is not { } side || Play.Batting == null)
            return Play.IsThrown ? ChasePicture.Return : ChasePicture.Fielder;
        if (Play.Ball.Thrower == PlayerType.Bowler && (Play.Ball.IsHolded || Play.Age < Past))
            return Play.Held > Missed ? ChasePicture.Bowler : OfMiss;
        if (Play.SecondsAtRope == 0)
            IsSix = side.Forecast.IsSix;
        if (SeesRope)
            return ChasePicture.Rope;
        if (Picture is ChasePicture.Delivery or ChasePicture.Stroke && Play.IsHigh && SeesFlight)
            return ChasePicture.Stroke;
        if (Picture == ChasePicture.Delivery)
            return Hunt;
        if (IsSix)
            return ChasePicture.Face;
        if (Play.SecondsAtRope > (Picture == ChasePicture.Run ? 0 : BeyondRope))
            return Picture == ChasePicture.Run || Play.RunsOn ? ChasePicture.Run : ChasePicture.Face;
        if (Picture == ChasePicture.Run && IsNearlyLost)
            return Picture;
        return Play.BusyEnd == null ? Hunt : Return;
    }

    // Whoever may run has to see the ball, also where he doesn't bat just now.
    ChasePicture Hunt => Play.IsRunOffered ? WithBall : OfHunt;
    ChasePicture Return => Play.IsRunOffered || Play.Taker == null ? ChasePicture.Return : OfReturn;

    /// <summary>The ball, and whoever goes for it.</summary>
    protected ChasePicture WithBall => Play.Fielder.IsNobody ? ChasePicture.Stroke : ChasePicture.Fielder;

    /// <summary>Seconds for which the ball leaves the bat in the view of the delivery.</summary>
    protected abstract float OfStroke { get; }

    /// <summary>What is seen while somebody goes for the ball.</summary>
    protected abstract ChasePicture OfHunt { get; }

    /// <summary>What is seen while the ball comes to a wicket, or is there.</summary>
    protected abstract ChasePicture OfReturn { get; }

    /// <summary>What is seen at first of a ball that nobody has hit.</summary>
    protected virtual ChasePicture OfMiss => Picture == ChasePicture.Delivery ? Picture : ChasePicture.Face;

    /// <summary>A high ball is seen as it flies off, with him who has hit it.</summary>
    protected virtual bool SeesFlight => IsSix && (Picture == ChasePicture.Delivery || Play.SecondsAtRope == 0);

    /// <summary>The ball is seen as it comes to the rope, and a moment longer.</summary>
    protected virtual bool SeesRope => false;

    /// <summary>Whoever has thrown the ball has been seen long enough.</summary>
    protected virtual bool HasSeenThrow => Shown >= LeastOfThrow && Play.SecondsSinceThrow > OffHisHand;

    /// <summary>The picture may be cut early: who has run after the ball to the rope only looks on now, or who looked after it sets off.</summary>
    protected virtual bool IsSpent =>
        Picture switch
        {
            ChasePicture.Fielder => Play.SecondsAtRope > BeyondRope,
            ChasePicture.Face => Play is { IsHigh: true, IsRunning: true } && Shown > OfWhoSetsOff,
            _ => false,
        };

    /// <summary>Nobody wants to see who only waits, or turns his back: the picture stays until a batsman who is home has come round.</summary>
    protected ChasePicture OfWhoIsHome =>
        (Picture == ChasePicture.Return && !MayChange) || !Play.IsAnyoneHome ? Picture : ChasePicture.Take;

    /// <summary>No fielder can be seen with the ball yet.</summary>
    protected bool IsOutOfReach =>
        Play.Fielder.IsNobody
        || (
            Play is { IsHigh: true, IsRunning: false, IsAwaited: false } && (Play.Falls > BeforeBounce || Play.IsCaughtWithin(BeforeBounce))
        );

    protected bool IsFarAhead => Play.IsBallFree && Play.Fielder.DistanceToBall(Play.Side!) > FarAhead;

    /// <summary>The batsmen run, and the fielder is still far from the ball. On a long chase the two take turns.</summary>
    protected bool IsRunFirst =>
        IsFarAhead
        && Play.RunsOn
        && Picture switch
        {
            ChasePicture.Run => Shown < OfRun || Play.Fielder.IsBeaten(Play.Side),
            ChasePicture.Fielder => Shown > OfRun && Play.Fielder.SecondsToBall(Play.Side!) > OfRun,
            _ => true,
        };

    // The rope takes the ball from him before one would have seen him.
    bool IsNearlyLost => Play.Fielder.IsBeaten(Play.Side) && Boundary.IsOut(Play.BallIn(Least));
}
