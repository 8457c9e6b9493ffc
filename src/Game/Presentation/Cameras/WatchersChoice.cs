namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Who only watches wants to see men at work, from near and with their faces. Where the ball is matters less.</summary>
sealed class WatchersChoice(ChasedPlay play) : PictureChoice(play)
{
    // Seconds for which his stroke is seen: the ball has left the picture, and his bat is up. Then he runs or looks after a high ball, each in a
    // picture of its own. What he thinks of it is one as soon as he begins to show it: he is seen from near then, and never whole.
    const float OfHit = 0.45f;

    // Seconds for which a runner is seen at home before another picture shows how glad he is.
    const float AtHome = 0.8f;

    // So many seconds after he has the ball a fielder is up again. Until then one sees the striker.
    const float Rises = 0.25f;

    /// <summary>
    /// Seconds before a high ball is down at which the man below it is seen: his hands close round it. Sooner they would be held out to nothing.
    /// </summary>
    public const float AtCatch = 0.2f;

    protected override float OfStroke =>
        Play.IsCaughtSoon ? OfCaught
        : Play.IsHitShown ? 0
        : Play.IsRunning || Play.IsHigh ? OfHit
        : OfAllStroke;

    protected override bool IsStrokeAll => Play.IsOver;

    protected override ChasePicture OfHunt =>
        IsOutOfReach || Play is { IsHigh: true, IsRunning: false, Falls: > AtCatch } ? ChasePicture.Face
        : IsRunSeen || IsRunFirst ? ChasePicture.Run
        : Picture == ChasePicture.Delivery && !IsFielderReady ? Picture
        : ChasePicture.Fielder;

    protected override ChasePicture OfReturn => Play.IsRunning ? ChasePicture.Run : OfWhoIsHome;

    // He sees them run, and then the face of one who is home and has come round, wherever the ball is. Or of him who needn't run.
    protected override bool HasRun =>
        Play is { IsRunning: false, SecondsAtRope: 0 }
        && (
            Picture == ChasePicture.Take
            || (Picture == ChasePicture.Delivery || (Picture == ChasePicture.Run && Shown > AtHome)) && Play.IsAnyoneHome
        );

    // They run after all.
    protected override bool IsSpent => base.IsSpent || (Picture == ChasePicture.Take && Play.IsRunning);

    // The runners are seen until they have come to a halt, or until the throw.
    bool IsRunSeen =>
        Play.IsRunning
            ? Picture != ChasePicture.Fielder || !Play.Ball.IsHolded
            : Picture == ChasePicture.Run && (Play.AreOnTheMove || Play.Ball.IsHolded);

    // Whoever bends down to it is no sight: he is seen when he stands there with it.
    bool IsFielderReady => Play.Ball.IsHolded ? Play.Held > Rises : !Play.IsBallFree;
}
