namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Who bats himself wants to know where his ball goes, and whether he can run: he follows it all the way.</summary>
sealed class BatsmansChoice(ChasedPlay play) : PictureChoice(play)
{
    // Seconds for which it leaves his bat. A high one flies off sooner.
    const float OfHit = 0.3f;
    const float OfHigh = 0.15f;

    // Seconds for which he sees a high ball fly.
    const float Watching = 2;

    // Seconds for which a man is seen after the ball has left his hand. Who may still run goes on with the ball.
    const float Release = 0.45f;
    const float ReleaseForRun = 0.2f;

    protected override float OfStroke => Play.IsHigh ? OfHigh : OfHit;
    protected override ChasePicture OfHunt => WithBall;
    protected override ChasePicture OfReturn => ChasePicture.Return;
    protected override ChasePicture OfMiss => ChasePicture.Face;
    protected override bool SeesFlight => Play.Age < Watching;
    protected override bool HasSeenThrow => MayChange && Play.SecondsSinceThrow > (Play.IsRunOffered ? ReleaseForRun : Release);
    protected override bool IsSpent => false;
}
