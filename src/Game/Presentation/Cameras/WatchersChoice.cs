namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Who only watches wants to see men at work, from near and with their faces. Where the ball is matters less.</summary>
sealed class WatchersChoice(ChasedPlay play) : PictureChoice(play)
{
    // Seconds for which the striker is seen when he sets off for a run, which begins in a picture of its own, and when his ball flies high.
    const float OfFirstStep = 0.5f;
    const float OfRising = 0.8f;

    // So many seconds before he has the ball a fielder bends down to it, and so few before it he is down at it. So many after it he is up again.
    // Until he bends one sees the striker.
    const float Reaches = 0.36f;
    const float Stoops = 0.15f;
    const float Rises = 0.25f;

    protected override float OfStroke =>
        Play.IsCaughtSoon ? OfCaught
        : Play.IsRunning ? OfFirstStep
        : Play.IsHigh ? OfRising
        : OfAllStroke;

    protected override bool IsStrokeAll => Play.IsOver;

    protected override ChasePicture OfHunt =>
        IsOutOfReach ? ChasePicture.Face
        : IsRunSeen || IsRunFirst ? ChasePicture.Run
        : Picture == ChasePicture.Delivery && !IsFielderReady ? Picture
        : ChasePicture.Fielder;

    protected override ChasePicture OfReturn => Play.IsRunning ? ChasePicture.Run : OfWhoIsHome;

    // He sees them run, and then the face of one who is home and has come round, wherever the ball is.
    protected override bool HasRun =>
        Play is { IsRunning: false, SecondsAtRope: 0, Batting.Running.IsRunMade: true }
        && (Picture == ChasePicture.Take || (Picture == ChasePicture.Run && Play.WhoIsHome.Any()));

    // The runners are seen until they have come to a halt, or until the throw. A fielder draws him away only with a slide.
    bool IsRunSeen =>
        Play.IsRunning
            ? !Play.Fielder.IsSliding && (Picture != ChasePicture.Fielder || !Play.Ball.IsHolded)
            : Picture == ChasePicture.Run && (Play.AreOnTheMove || Play.Ball.IsHolded);

    // Whoever is down at it shows us his back.
    bool IsFielderReady =>
        Play.IsBallFree
            ? Play.Fielder.SecondsToBall(Play.Side!) is > Stoops and var left && ((left < Reaches && !IsFarAhead) || Play.Age > LooksAfter)
            : Play.Held > Rises || !Play.Ball.IsHolded;
}
