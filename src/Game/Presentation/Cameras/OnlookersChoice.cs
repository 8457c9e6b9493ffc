using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Who bowls, or only watches, wants to see where the ball goes, who gets it, and whether the run is made.</summary>
sealed class OnlookersChoice(ChasedPlay play) : PictureChoice(play)
{
    // Seconds for which the striker is seen when he sets off for a run: it is still his stroke's finish, and not a stride towards us.
    const float OfSettingOff = 0.38f;

    // The same for a six: then one sees it fly off beside him.
    const float OfSix = 0.36f;

    // Seconds before he picks up the ball at which a fielder gets the picture from those who run.
    const float Bends = 0.65f;

    // Seconds for which the striker is seen at most while his ball is far before a fielder.
    const float LooksAfter = 1.9f;

    // Seconds before he has the ball at which a fielder is seen at the latest by who only watches, and too few for a picture.
    const float AllOfHunt = 1.2f;
    const float Fleeting = 0.65f;

    // Seconds for which a four is seen before it crosses the rope, at least and at most, and after that.
    const float ToRope = 1.3f;
    const float AllToRope = 1.9f;
    const float AfterRope = 1.2f;

    protected override float OfStroke =>
        Play.Batting == null || Play.IsCaughtSoon ? OfCaught
        : Picture == ChasePicture.Stroke || Play.IsSixSeen ? OfSix
        : Play.IsRunning ? OfSettingOff
        : OfAllStroke;

    protected override ChasePicture OfHunt =>
        IsOutOfReach ? ChasePicture.Face
        : IsRunSeen || IsRunFirst ? ChasePicture.Run
        : Picture == ChasePicture.Delivery && (Play.OnlyWatches ? IsStrokeWorthMore : IsFarAhead && Play.Age < LooksAfter) ? Picture
        : ChasePicture.Fielder;

    // A picture that has been seen for long enough gives way sooner.
    protected override bool SeesRope =>
        Picture == ChasePicture.Rope
            ? (Play.IsAtRope ? Play.SecondsAtRope < AfterRope : Play.IsLost)
            : (Picture == ChasePicture.Delivery || MayChange)
                && Play is { IsWatched: true, IsLost: true }
                && Play.SecondsToRope < (Picture == ChasePicture.Run && Shown < OfRun ? ToRope : AllToRope);

    // As long as a wicket is in danger, it is of who runs for it and who gets the ball there. Who only watches sees every throw of a run arrive.
    protected override ChasePicture OfReturn =>
        Play.IsContested ? ChasePicture.Return
        : !Play.IsReturnSeen ? OfWhoIsHome
        : Play.IsFarOff ? Picture
        : ChasePicture.Return;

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
