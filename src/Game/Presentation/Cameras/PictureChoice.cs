using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Chooses who is seen: the striker with his hit, then whoever goes for the ball, its way back, and who takes it at the wicket.</summary>
sealed class PictureChoice(ChasedPlay play)
{
    // The ball leaves the bat in the view of the delivery, for so many seconds. A high one is followed sooner.
    const float Contact = 0.3f;
    const float HighContact = 0.15f;

    // Seconds for which a picture lasts at least.
    const float Least = 0.8f;

    // Who turns round in a portrait isn't seen from behind for longer than this.
    const float LeastOfFace = 0.3f;

    // Seconds for which the striker is seen after a high hit at most. When the ball runs off behind him, one sees both it and his face.
    const float Watching = 1;
    const float WatchingBehind = 2.2f;

    // Which hits go behind him: the part of their way that leads there.
    const float Behind = -0.2f;

    // Seconds before the rope at which the man below a six takes over.
    const float BeforeRope = 0.05f;

    // Seconds after which a ball that nobody has hit leaves the picture to the man who has bowled it.
    const float Missed = 0.8f;

    // Seconds after which one that the keeper hasn't got either runs off, and is followed.
    const float Past = 1.2f;

    // Seconds for which a fielder is seen before he has the ball.
    const float Soon = 1.1f;

    // Seconds for which a man is seen after the ball has left his hand, unless it leaves the picture sooner.
    const float Release = 0.9f;
    const float LeastRelease = 0.1f;

    // Seconds since the last cut, and since this picture began: it may be cut to another view of the same man.
    float shown;
    float watched;

    bool isLofted;

    public ChasePicture Picture { get; private set; } = ChasePicture.Delivery;

    /// <summary>The man over whom a six flies.</summary>
    public Fielder? Onlooker { get; private set; }

    /// <summary>It has been seen long enough to be cut.</summary>
    public bool MayChange => shown >= Least;

    /// <summary>If he has turned round, it may be cut to his face.</summary>
    public bool MayTurn => shown >= (Picture == ChasePicture.Face ? LeastOfFace : Least);

    /// <summary>Another view of the same man begins.</summary>
    public void Restart() => shown = 0;

    /// <summary>True when it is another picture, or of another man.</summary>
    public bool Follow(float seconds)
    {
        shown += seconds;
        watched += seconds;
        if (Picture == ChasePicture.Delivery)
            isLofted = play.IsHigh;
        var next = Choose();
        bool isNew = next != Picture || (next == ChasePicture.Fielder && play.Fielder.HasLeapt);
        if (next == ChasePicture.Landing)
            Onlooker ??= play.Side!.Team.Fielders.MinBy(man => Vector3.DistanceSquared(man.Position, play.Ball.Position with { Y = 0 }));
        Picture = next;
        if (isNew)
            shown = watched = 0;
        return isNew;
    }

    ChasePicture Choose()
    {
        if (play.Age < (play.IsHigh ? HighContact : Contact))
            return ChasePicture.Delivery;
        if (play.IsThrown && !play.Ball.IsHolded)
            return play.Side == null || play.SecondsSinceThrow > (play.IsBallInPicture ? Release : LeastRelease)
                ? ChasePicture.Return
                : Picture;
        if (Picture != ChasePicture.Delivery && !MayChange)
            return Picture;
        if (play.Side is not { } side || play.Batting == null)
            return play.IsThrown ? ChasePicture.Return : ChasePicture.Fielder;
        if (play.Ball.Thrower == PlayerType.Bowler && (play.Ball.IsHolded || play.Age < Past))
            return play.Held > Missed ? ChasePicture.Bowler : ChasePicture.Face;
        float left = play.Ball.IsHolded ? 0 : play.Fielder.SecondsToBall(side);
        if (Picture == ChasePicture.Delivery)
            return play.IsHigh ? ChasePicture.Stroke : ChasePicture.Fielder;
        if (Picture == ChasePicture.Stroke && left > Soon && IsWorthWatching(side))
            return ChasePicture.Stroke;
        if (Picture == ChasePicture.Landing || (side.Forecast.IsSix && Boundary.IsOut(side.Forecast.After(BeforeRope))))
            return ChasePicture.Landing;
        if (side.Forecast.IsSix)
            return ChasePicture.Face;
        return play.BusyEnd != null ? ChasePicture.Return : ChasePicture.Fielder;
    }

    bool IsWorthWatching(FielderController side)
    {
        if (Vector3.Normalize(play.Hit).Z < Behind)
            return play.IsHigh && watched < Watching;
        return isLofted && (play.IsHigh || play.Fielder.IsBeaten(side)) && watched < WatchingBehind;
    }
}
