using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Chooses who is seen: the striker with his hit, then whoever goes for the ball, its way back, and who takes it at the wicket.</summary>
sealed class PictureChoice(ChasedPlay play)
{
    // The ball leaves the bat in the view of the delivery, for so many seconds. A player wants to follow it sooner, and a high one flies off.
    const float Contact = 0.65f;
    const float OfPlayer = 0.3f;
    const float OfHigh = 0.15f;
    const float OfHit = 0.1f;

    // Seconds from the stroke for which the hitter is seen behind his ball, unless a fielder is about to take it.
    const float OfHitter = 0.55f;
    const float BeforeHeld = 0.5f;

    // Seconds for which a picture lasts at least.
    const float Least = 0.8f;

    // Who runs off after a high hit has turned from us by then.
    const float OfWhoSetsOff = 0.45f;

    // Seconds for which whoever has hit a high ball himself sees it fly.
    const float Watching = 2;

    // Seconds after which a ball that nobody has hit leaves the picture to the man who has bowled it.
    const float Missed = 0.8f;

    // Seconds after which one that the keeper hasn't got either runs off, and is followed.
    const float Past = 1.2f;

    // Seconds for which a man is seen after the ball has left his hand. Who only watches goes on with the ball.
    const float Release = 0.45f;
    const float OffHisHand = 0.1f;

    // Seconds before a fielder has the ball at which he takes over from the batsmen who run.
    const float BeforePickUp = 0.6f;
    const float BeforeCatch = 1;

    // Who would be there so much later than a high ball doesn't catch it.
    const float Late = 0.1f;

    // Seconds after a four has crossed the rope at which its hitters are seen again, who are glad of it.
    const float BeyondRope = 0.35f;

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
        float contact =
            IsHitSeen ? OfHit
            : play.IsHigh ? OfHigh
            : play.IsPlayers ? OfPlayer
            : Contact;
        if (play.Age < contact)
            return ChasePicture.Delivery;
        if (Picture <= ChasePicture.Hit && IsHitSeen && play.Age < OfHitter && play.Fielder.SecondsToBall(play.Side!) > BeforeHeld)
            return ChasePicture.Hit;
        if (play.IsThrown && !play.Ball.IsHolded)
            return play.Side == null ? ChasePicture.Return
                : !play.IsPlayers && play.SecondsSinceThrow > OffHisHand ? ChasePicture.Return
                : MayChange && play.SecondsSinceThrow > Release ? ChasePicture.Return
                : Picture;
        if (Picture != ChasePicture.Delivery && !MayChange && !HasSetOff)
            return Picture;
        if (play.Side is not { } side || play.Batting == null)
            return play.IsThrown ? ChasePicture.Return : ChasePicture.Fielder;
        if (play.Ball.Thrower == PlayerType.Bowler && (play.Ball.IsHolded || play.Age < Past))
            return play.Held > Missed ? ChasePicture.Bowler : ChasePicture.Face;
        if (Picture == ChasePicture.Delivery)
            return !play.IsHigh ? OfField
                : play.IsPlayers ? ChasePicture.Stroke
                : ChasePicture.Face;
        if (Picture == ChasePicture.Stroke && play is { IsHigh: true, Age: < Watching })
            return ChasePicture.Stroke;
        if (play.SecondsAtRope == 0)
            isSix = side.Forecast.IsSix;
        if (isSix)
            return ChasePicture.Face;
        if (play.SecondsAtRope > BeyondRope && play.IsPlayers)
            return ChasePicture.Run;
        return play.BusyEnd != null ? ChasePicture.Return : OfField;
    }

    bool HasSetOff =>
        Picture is ChasePicture.Face or ChasePicture.Hit && play is { IsPlayers: false, IsRunning: true } && shown > OfWhoSetsOff;

    // Somebody at the controls looks for the fielder at once.
    bool IsHitSeen => play is { IsBallFree: true, IsPlayers: false, Side: not null, Batting: not null, Ball.Thrower: PlayerType.Batsman };

    ChasePicture OfField =>
        play.Fielder.IsNobody ? (play.IsPlayers ? ChasePicture.Stroke : ChasePicture.Face)
        : play.IsPlayers || play.IsRunOffered ? ChasePicture.Fielder
        : play.IsRunning || Picture == ChasePicture.Duel || !IsBallFar ? ChasePicture.Duel
        : play.IsHigh ? ChasePicture.Face
        : ChasePicture.Duel;

    // No fielder can be seen with it yet, or any more: the batsmen tell how it goes on.
    bool IsBallFar =>
        play.IsHigh
            ? play.Falls > BeforeCatch || play.Fielder.SecondsToBall(play.Side!) > play.Falls + Late
            : play is { IsBallFree: true, SecondsAtRope: <= BeyondRope }
                && (
                    play.Fielder.IsBeaten(play.Side)
                        ? play.Fielder.HasLost(play.Ball)
                        : play.Fielder.SecondsToBall(play.Side!) > BeforePickUp
                );
}
