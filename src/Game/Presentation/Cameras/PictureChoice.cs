using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Chooses who is seen: the striker with his hit, then whoever goes for the ball, its way back, and who takes it at the wicket.</summary>
/// <param name="onlyWatches">Nobody at the controls bats or bowls.</param>
sealed class PictureChoice(ChasedPlay play, bool onlyWatches)
{
    // The ball leaves the bat in the view of the delivery, for so many seconds. Who only watches sees all of the stroke, unless the ball is
    // caught meanwhile, or he sets off for a run, which begins in a picture of its own. A player wants to follow it sooner, and a high one flies off.
    const float OfStroke = 1.35f;
    const float OfSettingOff = 0.7f;
    const float OfFirstStep = 0.5f;
    const float OfRising = 0.8f;
    const float OfCaught = 0.45f;
    const float OfPlayer = 0.3f;
    const float OfHigh = 0.15f;

    // Seconds for which a picture lasts at least.
    const float Least = 0.8f;

    // One that the ball has left is empty, and may be shorter.
    const float LeastOfThrow = 0.5f;

    // Who runs off after a high hit has turned from us by then.
    const float OfWhoSetsOff = 0.45f;

    // Seconds for which whoever has hit a high ball himself sees it fly.
    const float Watching = 2;

    // Seconds after which a ball that nobody has hit leaves the picture to the man who has bowled it.
    const float Missed = 0.8f;

    // Seconds after which one that the keeper hasn't got either runs off, and is followed.
    const float Past = 1.2f;

    // Seconds for which a man is seen after the ball has left his hand. Who may still run goes on with the ball, and who only watches at once.
    const float Release = 0.45f;
    const float ReleaseForRun = 0.2f;
    const float OffHisHand = 0.1f;

    // Seconds before he picks up the ball at which a fielder gets the picture from those who run.
    const float Bends = 0.65f;

    // So many seconds before it he bends down to it, and so few before it he is down at it. So many after it he is up again. Until he bends
    // one sees the striker, but not for longer than that after the hit.
    const float Reaches = 0.36f;
    const float Stoops = 0.15f;
    const float Rises = 0.25f;
    const float LooksAfter = 1.9f;

    // A ball so far before him is hardly his, and he would run straight towards us. For so many seconds one sees how the batsmen run meanwhile.
    const float FarAhead = 48;
    const float OfRun = 1.8f;

    // Seconds before a high ball is down at which the man below it is seen.
    const float BeforeCatch = 1;

    // Seconds after a four has crossed the rope at which its hitters are seen again, who are glad of it.
    const float BeyondRope = 0.15f;

    // Seconds since the last cut.
    float shown;

    // It flies over the rope.
    bool isSix;

    public ChasePicture Picture { get; private set; } = ChasePicture.Delivery;

    /// <summary>It has been seen long enough to be cut.</summary>
    public bool MayChange => shown >= Least;

    /// <summary>Another view of the same man begins.</summary>
    public void Restart() => shown = 0;

    /// <summary>True when it is another picture, or of another man.</summary>
    public bool Follow(float seconds)
    {
        shown += seconds;
        var next = Choose();
        bool isNew = next != Picture || (next == ChasePicture.Fielder && play.Fielder.HasLeapt);
        Picture = next;
        if (isNew)
            shown = 0;
        return isNew;
    }

    ChasePicture Choose()
    {
        if (play.Age < OfDelivery)
            return ChasePicture.Delivery;
        if (HasRun)
            return ChasePicture.Take;
        if (play.IsThrown && !play.Ball.IsHolded)
            return play.Side == null ? ChasePicture.Return
                : HasSeenThrow ? OfThrow
                : Picture;
        if (Picture != ChasePicture.Delivery && !MayChange && !HasSetOff && !IsLost)
            return Picture;
        if (play.Side is not { } side || play.Batting == null)
            return play.IsThrown ? ChasePicture.Return : ChasePicture.Fielder;
        if (play.Ball.Thrower == PlayerType.Bowler && (play.Ball.IsHolded || play.Age < Past))
            return play.Held > Missed ? ChasePicture.Bowler
                : play.IsPlayers || Picture != ChasePicture.Delivery ? ChasePicture.Face
                : Picture;
        if (play.SecondsAtRope == 0)
            isSix = side.Forecast.IsSix;
        if (Picture == ChasePicture.Delivery && onlyWatches && play.IsOver)
            return Picture;
        if (Picture == ChasePicture.Delivery)
            return play.IsHigh && (play.IsPlayers || isSix) ? ChasePicture.Stroke : OfField;
        if (Picture == ChasePicture.Stroke && play.IsHigh && (play.IsPlayers ? play.Age < Watching : isSix && play.SecondsAtRope == 0))
            return ChasePicture.Stroke;
        if (isSix)
            return ChasePicture.Face;
        if (play.SecondsAtRope > (Picture == ChasePicture.Run ? 0 : BeyondRope))
            return Picture == ChasePicture.Run || play.RunsOn ? ChasePicture.Run : ChasePicture.Face;
        if (Picture == ChasePicture.Run && IsNearlyLost)
            return Picture;
        return play.BusyEnd == null ? OfField : OfThrow;
    }

    // As long as a wicket is in danger, it is of who runs for it and who gets the ball there; for who only watches, as near as a run is. Nobody
    // wants to see who only waits, or turns his back: without danger, the picture stays until a batsman who is home has come round.
    ChasePicture OfThrow =>
        play.IsPlayers || play.IsRunOffered || play.Taker == null ? ChasePicture.Return
        : onlyWatches && play.IsRunning ? ChasePicture.Run
        : !onlyWatches && play.IsRace ? ChasePicture.Return
        : (Picture == ChasePicture.Return && !MayChange) || !play.WhoIsHome.Any() ? Picture
        : ChasePicture.Take;

    // Who only watches sees them run, and then the face of one who is home and has come round, wherever the ball is.
    bool HasRun =>
        onlyWatches
        && play is { IsRunning: false, SecondsAtRope: 0, Batting.Running.IsRunMade: true }
        && (Picture == ChasePicture.Take || (Picture == ChasePicture.Run && play.WhoIsHome.Any()));

    bool HasSeenThrow =>
        play.IsPlayers
            ? MayChange && play.SecondsSinceThrow > (play.IsRunOffered ? ReleaseForRun : Release)
            : shown >= LeastOfThrow && play.SecondsSinceThrow > OffHisHand;

    bool HasSetOff => Picture == ChasePicture.Face && !play.IsPlayers && play is { IsHigh: true, IsRunning: true } && shown > OfWhoSetsOff;

    // Whoever has run after it to the rope only looks on now.
    bool IsLost => !play.IsPlayers && Picture == ChasePicture.Fielder && play.SecondsAtRope > BeyondRope;

    // The rope takes the ball from him before one would have seen him.
    bool IsNearlyLost => !play.IsPlayers && play.Fielder.IsBeaten(play.Side) && Boundary.IsOut(play.BallIn(Least));

    float OfDelivery =>
        play.IsPlayers ? (play.IsHigh ? OfHigh : OfPlayer)
        : play.Batting == null || play.IsCaughtSoon ? OfCaught
        : onlyWatches && play.IsRunning ? OfFirstStep
        : onlyWatches && play.IsHigh ? OfRising
        : play.IsRunning ? OfSettingOff
        : OfStroke;

    ChasePicture OfField =>
        play.IsPlayers || play.IsRunOffered ? (play.Fielder.IsNobody ? ChasePicture.Stroke : ChasePicture.Fielder)
        : play.Fielder.IsNobody || (play is { IsHigh: true, IsRunning: false } && IsFarAbove) ? ChasePicture.Face
        : IsRace ? ChasePicture.Run
        : IsFarAhead && play.RunsOn && (Picture != ChasePicture.Run || shown < OfRun || play.Fielder.IsBeaten(play.Side)) ? ChasePicture.Run
        : Picture == ChasePicture.Delivery && (onlyWatches ? !IsFielderReady : IsFarAhead && play.Age < LooksAfter) ? Picture
        : ChasePicture.Fielder;

    // They run while somebody hunts the ball.
    bool IsRace => onlyWatches ? IsRunSeen : IsRunSeenByBowler;

    // Who only watches sees the runners until they have come to a halt, or until the throw. A fielder draws him away only with a slide.
    bool IsRunSeen =>
        play.IsRunning
            ? !play.Fielder.IsSliding && (Picture != ChasePicture.Fielder || !play.Ball.IsHolded)
            : Picture == ChasePicture.Run && (play.AreOnTheMove || play.Ball.IsHolded);

    // Whoever bowls wants to see where his ball goes. When the fielder has it before him he is seen with it, until he has thrown it.
    bool IsRunSeenByBowler =>
        play.IsRunning
        && (
            play.IsHigh
            || (
                play.IsBallFree
                && Picture != ChasePicture.Fielder
                && (Picture != ChasePicture.Run || shown < OfRun)
                && (play.Fielder.SecondsToBall(play.Side!) > Bends || IsBehindFielder)
            )
        );

    // He runs off to where it will come, and would turn his back to whoever sees it with him.
    bool IsBehindFielder => play.Fielder.Ahead(0, play.Side!) is { } man && Vector3.Dot(man.Facing, play.BallIn(0) - man.Place) < 0;

    // Whoever is down at it shows us his back.
    bool IsFielderReady =>
        play.IsBallFree
            ? play.Fielder.SecondsToBall(play.Side!) is > Stoops and var left && ((left < Reaches && !IsFarAhead) || play.Age > LooksAfter)
            : play.Held > Rises || !play.Ball.IsHolded;

    bool IsFarAhead => play.IsBallFree && play.Fielder.DistanceToBall(play.Side!) > FarAhead;

    // No fielder can be seen with a high ball yet.
    bool IsFarAbove => play.Falls > BeforeCatch;
}
