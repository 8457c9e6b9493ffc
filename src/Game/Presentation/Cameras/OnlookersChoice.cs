using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Who bowls, or only watches, wants to see where the ball goes, who gets it, and whether the run is made.</summary>
sealed class OnlookersChoice(ChasedPlay play) : PictureChoice(play)
{
    // Seconds for which the striker is seen when he sets off for a run: it is still his stroke's finish, and not a stride towards us.
    const float OfSettingOff = 0.38f;

    // The same for a six: then one sees it fly off beside him.
    const float OfSix = 0.36f;

    // The same if one doesn't see it fly: then his face tells of it.
    const float OfUnseenSix = 0.9f;

    // Seconds before he picks up the ball at which a fielder gets the picture from those who run.
    const float Bends = 0.65f;

    // Seconds after which who has picked it up rises to throw it.
    const float Rises = 0.22f;

    // Seconds for which the striker is seen at most while his ball is far before a fielder.
    const float LooksAfter = 1.9f;

    // Who has thrown it leaves the picture so soon after the release: his hands are empty.
    const float FollowsThrough = 0.05f;

    protected override float OfStroke =>
        Play.Batting == null || Play.IsCaughtSoon ? OfCaught
        : Picture == ChasePicture.Stroke || Play.IsSixSeen ? OfSix
        : Play.IsRunning ? OfSettingOff
        : Play.IsSixEnjoyed ? OfUnseenSix
        : OfAllStroke;

    protected override ChasePicture OfHunt =>
        IsOutOfReach ? ChasePicture.Face
        : Play.OnlyWatches && !Play.IsHigh ? OfWatchedHunt
        : IsRunSeen || IsRunFirst ? ChasePicture.Run
        : Picture == ChasePicture.Delivery && IsFarAhead && Play.Age < LooksAfter ? Picture
        : ChasePicture.Fielder;

    // Who only watches sees the runners, or still the striker who looks after his ball, until somebody throws it.
    ChasePicture OfWatchedHunt =>
        Play.IsCaught || (Play.Held > Rises && !Play.IsSettled) ? ChasePicture.Fielder
        : Play.IsRunning ? ChasePicture.Run
        : Picture;

    // One sees a four cross the rope when somebody throws himself after it.
    protected override bool SeesRope =>
        Play.IsWatched
        && (Picture == ChasePicture.Rope || ((Picture == ChasePicture.Delivery || MayChange) && !Play.IsAtRope && Play.Diver != null));

    // As long as a wicket is in danger, it is of who runs for it and who gets the ball there. Who only watches sees else how
    // a runner comes in, until nothing can happen to him any more.
    protected override ChasePicture OfReturn =>
        Play.IsContested ? ChasePicture.Return
        : !Play.OnlyWatches ? OfWhoIsHome
        : !Play.IsThrown ? Picture
        : Picture != ChasePicture.Return && !Play.IsOnlyReturned ? ChasePicture.Run
        : ChasePicture.Return;

    protected override bool HasSeenThrow =>
        Play.OnlyWatches ? (MayChange || Picture == ChasePicture.Fielder) && Play.SecondsSinceThrow > FollowsThrough : base.HasSeenThrow;

    // When the fielder has the ball before him he is seen with it, until he has thrown it.
    bool IsRunSeen =>
        Play.IsRunning
        && (
            Play is { IsHigh: true, IsAwaited: false }
            || (
                Play.IsBallFree
                && Picture != ChasePicture.Fielder
                && (Picture != ChasePicture.Run || Shown < OfRun)
                && (Play.Fielder.SecondsToBall(Play.Side!) > Bends || IsBehindFielder)
            )
        );

    // He runs off to where it will come, and would turn his back to whoever sees it with him.
    bool IsBehindFielder => Play.Fielder.Ahead(0, Play.Side!) is { } man && Vector3.Dot(man.Facing, Play.BallIn(0) - man.Place) < 0;
}
