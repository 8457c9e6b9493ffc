using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Who bowls, or only watches, wants to see where the ball goes, who gets it, and whether the run is made.</summary>
sealed class OnlookersChoice(ChasedPlay play) : PictureChoice(play)
{
    // Seconds for which the striker is seen when he sets off for a run: it is still his stroke's finish, and not a stride towards us.
    const float OfSettingOff = 0.38f;

    // The same for a six: then one sees it fly off beside him.
    const float OfSix = 0.36f;

    // Seconds before he picks up the ball at which a fielder gets the picture from those who run. Who only watches sees him when his hand goes
    // down to it.
    const float Bends = 0.65f;
    const float ReachesDown = 0.42f;

    // Seconds for which the striker is seen at most while his ball is far before a fielder.
    const float LooksAfter = 1.9f;

    // Seconds before he has the ball at which a fielder is seen by who only watches, as he reaches down for it, and too few for a picture.
    const float AllOfHunt = 0.75f;
    const float Fleeting = 0.65f;

    // Who has thrown it leaves the picture in the middle of his follow-through, so soon after the release: his hands are empty.
    const float FollowsThrough = 0.13f;

    // Seconds for which who only watches sees somebody run before he sees again who is after the ball.
    const float OfLongRun = 2.3f;

    // A ball that is lost and so fast runs away from everybody, and in so many seconds before the rope nobody is seen with it any more.
    const float Outruns = 60;
    const float ToRope = 1.3f;

    protected override float OfStroke =>
        Play.Batting == null || Play.IsCaughtSoon ? OfCaught
        : Picture == ChasePicture.Stroke || Play.IsSixSeen ? OfSix
        : Play.IsRunning ? OfSettingOff
        : OfAllStroke;

    protected override ChasePicture OfHunt =>
        IsOutOfReach ? ChasePicture.Face
        : Play is { OnlyWatches: true, IsLost: true, IsRunning: true } ? ChasePicture.Run
        : Play is { OnlyWatches: true, IsLost: true } && IsOutrun ? Picture
        : IsRunSeen || IsRunFirst ? ChasePicture.Run
        : Picture == ChasePicture.Delivery && (Play.OnlyWatches ? IsStrokeWorthMore : IsFarAhead && Play.Age < LooksAfter) ? Picture
        : ChasePicture.Fielder;

    // Who only watches sees every four cross the rope. Who bowls sees it when somebody throws himself after it.
    protected override bool SeesRope =>
        Play.IsWatched
        && (
            Picture == ChasePicture.Rope
            || ((Picture == ChasePicture.Delivery || MayChange) && (Play.OnlyWatches ? Play.IsNearRope : Play.Diver != null))
        );

    // As long as a wicket is in danger, it is of who runs for it and who gets the ball there. Who only watches sees else how
    // a runner comes in, until he turns round and nothing can happen to him any more.
    protected override ChasePicture OfReturn =>
        Play.IsContested ? ChasePicture.Return
        : !Play.OnlyWatches ? OfWhoIsHome
        : !Play.IsThrown ? Picture
        : Picture != ChasePicture.Return && (!Play.IsOnlyReturned || (Picture == ChasePicture.Run && Play.RunsIn)) ? ChasePicture.Run
        : ChasePicture.Return;

    protected override bool HasSeenThrow =>
        Play.OnlyWatches ? (MayChange || Picture == ChasePicture.Fielder) && Play.SecondsSinceThrow > FollowsThrough : base.HasSeenThrow;

    bool IsOutrun => Play.Ball.Velocity.Length() > Outruns && Play.SecondsToRope < ToRope;

    // When the fielder has the ball before him he is seen with it, until he has thrown it.
    bool IsRunSeen =>
        Play.IsRunning
        && (
            Play is { IsHigh: true, IsAwaited: false }
            || (
                Play.IsBallFree
                && Picture != ChasePicture.Fielder
                && (Picture != ChasePicture.Run || Shown < (Play.OnlyWatches ? OfLongRun : OfRun))
                && (Play.Fielder.SecondsToBall(Play.Side!) > (Play.OnlyWatches ? ReachesDown : Bends) || IsBehindFielder)
            )
        );

    // Who only watches sees a man come to the ball for a good second, or not at all when it is dead at once.
    bool IsStrokeWorthMore =>
        Play.Fielder.SecondsToBall(Play.Side!) is var left
        && (
            (left < Fleeting && !Play.IsRunning && Play.Fielder.IsGuard)
            || (IsFarAhead && Play.Age < LooksAfter && (left > AllOfHunt || Play.IsCaughtSoon))
        );

    // He runs off to where it will come, and would turn his back to whoever sees it with him.
    bool IsBehindFielder => Play.Fielder.Ahead(0, Play.Side!) is { } man && Vector3.Dot(man.Facing, Play.BallIn(0) - man.Place) < 0;
}
