using System.Numerics;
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
    // Of a bowler who runs in on the left.
    static readonly Framing release = new(new(4, 27, -156), new(0, 9, 100), 67);
    static readonly Framing stroke = new(new(13, 14, -10), new(0, 12, 100), 35);

    // Seconds before he lets the ball go at which it leaves him: a batsman wants to see in time where it will pitch.
    const float Leaves = 1.2f;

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
        float left = bowler.SecondsToRelease;
        if (left > 0)
            isFromRight = place.X > 0;
        else
            flown = MathF.Max(flown, Ease.Part(ball.Position.Z, SetsOff, Arrives - SetsOff));
        var framing = left > Leaves ? Behind(place.Z) : release + (stroke - release) * flown;
        return isFromRight ? framing.Mirrored : framing;
    }

    /// <summary>
    /// He runs towards the striker, who is seen past him, with the umpire and the non-striker on his other side. A long run-up begins
    /// farther aside, or the three would stand in a row.
    /// </summary>
    static Framing Behind(float bowler)
    {
        const float away = 42;
        const float wide = 0.55f; // of the way to the striker: the lens is always the same
        var target = new Vector3(33, 3, 100);
        float z = bowler - away;
        return new(new(-6 + 0.088f * bowler, 17, z), target, wide * (target.Z - z));
    }
}
