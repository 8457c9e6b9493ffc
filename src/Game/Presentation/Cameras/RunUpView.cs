using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery from low behind the bowler: he runs in under the lights, then the whole length of the pitch lies before the camera, and it
/// flies after the ball until the batsman fills the picture.
/// </summary>
sealed class RunUpView(Bowler bowler, Ball ball)
{
    // Of a bowler who runs in on the left; the camera keeps to the other side.
    static readonly Framing release = new(new(6, 24, -130), new(0, 11, 100), 78);
    static readonly Framing stroke = new(new(14, 17, -20), new(0, 14.5f, 100), 42);

    // Seconds before he lets the ball go at which it leaves him.
    const float Leaves = 0.8f;

    // It sets off when the ball is here, and is with the batsman when the ball is there.
    const float SetsOff = -75;
    const float Arrives = 40;

    bool isFromRight;
    float flown;

    public static RunUpView? Of(SceneDirector scenes) =>
        scenes.Find<Bowler>() is { } bowler && scenes.Find<Ball>() is { } ball ? new(bowler, ball) : null;

    public Framing Now
    {
        get
        {
            var place = bowler.Object.Position;
            float left = bowler.SecondsToRelease;
            if (left > 0)
                isFromRight = place.X > 0;
            else
                flown = MathF.Max(flown, Ease.Part(ball.Position.Z, SetsOff, Arrives - SetsOff));
            var framing = left > Leaves ? Behind(place.Z) : release + (stroke - release) * flown;
            return isFromRight ? framing.Mirrored : framing;
        }
    }

    // Him on one side, umpire and non-striker beside him, the striker between them, and the stand under the sky.
    static Framing Behind(float bowler) => new(new(15, 18, bowler - 58), new(4, 2, 100), 0.55f * (158 - bowler));
}
