using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery through the longest lens of the ground: whoever bowls, watches and bats stands large in one picture, one beside the other.
/// It closes in on the batsman with the ball.
/// </summary>
sealed class RunUpView(Bowler bowler, Ball ball)
{
    // Of a bowler who runs in on the left. The farther aside the camera is, the farther those at his end move away from the batsman.
    static readonly Framing mark = new(new(-90, 40, -640), new(0, 9, 100), 40);
    static readonly Framing release = new(new(-90, 40, -640), new(2, 8, 100), 48);
    static readonly Framing stroke = new(new(-90, 50, -640), new(1, 9, 100), 36);

    // Where a bowler with a long run-up begins, and how far it is from there to his last stride.
    const float Mark = -215;
    const float RunUp = 65;

    // It sets off when the ball is here, and is with the batsman when the ball is there.
    const float SetsOff = -55;
    const float Arrives = 70;

    bool isFromRight;
    float flown;

    public static RunUpView? Of(SceneDirector scenes) =>
        scenes.Find<Bowler>() is { } bowler && scenes.Find<Ball>() is { } ball ? new(bowler, ball) : null;

    /// <summary>What to show now. It never comes back with the ball.</summary>
    public Framing Follow()
    {
        var place = bowler.Object.Position;
        if (bowler.SecondsToRelease > 0)
            isFromRight = place.X > 0;
        else
            flown = MathF.Max(flown, Ease.Part(ball.Position.Z, SetsOff, Arrives - SetsOff));
        var running = mark + (release - mark) * Ease.Part(place.Z, Mark, RunUp);
        var framing = running + (stroke - running) * flown;
        return isFromRight ? framing.Mirrored : framing;
    }
}
