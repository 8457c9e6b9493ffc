using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Who bowls, or only watches, wants to see where the ball goes, who gets it, and whether the run is made.</summary>
sealed class OnlookersChoice(ChasedPlay play) : PictureChoice(play)
{
    // Seconds for which the striker is seen when he sets off for a run: it is still his stroke's finish, and not a stride towards us.
    const float OfSettingOff = 0.38f;

    // Seconds before he picks up the ball at which a fielder gets the picture from those who run.
    const float Bends = 0.65f;

    // Seconds for which the striker is seen at most while his ball is far before a fielder.
    const float LooksAfter = 1.9f;

    protected override float OfStroke =>
        Play.Batting == null || Play.IsCaughtSoon ? OfCaught
        : Play.IsRunning ? OfSettingOff
        : OfAllStroke;

    protected override ChasePicture OfHunt =>
        IsOutOfReach ? ChasePicture.Face
        : IsRunSeen || IsRunFirst ? ChasePicture.Run
        : Picture == ChasePicture.Delivery && IsFarAhead && Play.Age < LooksAfter ? Picture
        : ChasePicture.Fielder;

    // One sees a four cross the rope when somebody throws himself after it.
    protected override bool SeesRope =>
        Play.IsWatched
        && (Picture == ChasePicture.Rope || ((Picture == ChasePicture.Delivery || MayChange) && !Play.IsAtRope && Play.Diver != null));

    // As long as a wicket is in danger, it is of who runs for it and who gets the ball there.
    protected override ChasePicture OfReturn => Play.IsRace ? ChasePicture.Return : OfWhoIsHome;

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
