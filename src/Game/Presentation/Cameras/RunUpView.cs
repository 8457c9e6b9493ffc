using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery through the longest lens of the ground, from the bowler's side of the pitch: he and the striker fill the picture, and the
/// umpire stands outside. It closes in on the striker with the ball.
/// </summary>
sealed class RunUpView(Bowler bowler, Ball ball)
{
    // Of a bowler who runs in on the left. It hardly moves, for who bats reads the ball best from one place; but a bowler with a long
    // run-up is either out of the picture or quite in it.
    static readonly Framing mark = new(new(-90, 30, -640), new(-3, 9.5f, 100), 38);
    static readonly Framing runUp = new(new(-90, 34, -640), new(-1, 9, 100), 46);
    static readonly Framing stroke = new(new(-90, 26, -640), new(0, 10, 100), 38);

    // The half of the pitch on which a ball may bounce, from high enough to tell a full one from a short one.
    static readonly Framing pitch = new(new(-70, 100, -640), new(-2, 4, 100), 49);

    // Where he comes into it, and how far it is from there until he is quite in it.
    const float Enters = -185;
    const float Entry = 45;

    // It closes in on the striker when the ball is here, and is with him when the ball is there.
    const float SetsOff = 10;
    const float Arrives = 80;

    bool isFromRight;
    float flown;

    public static RunUpView? Of(SceneDirector scenes) =>
        scenes.Find<Bowler>() is { } bowler && scenes.Find<Ball>() is { } ball ? new(bowler, ball) : null;

    /// <summary>What a bowler looks at who chooses where to pitch the ball.</summary>
    public Framing Aim() => OnHisSide(pitch);

    /// <summary>What to show now. It never comes back with the ball.</summary>
    public Framing Follow()
    {
        if (bowler.SecondsToRelease <= 0)
            flown = MathF.Max(flown, Ease.Part(ball.Position.Z, SetsOff, Arrives - SetsOff));
        var running = mark + (runUp - mark) * Ease.Part(bowler.Object.Position.Z, Enters, Entry);
        return OnHisSide(running + (stroke - running) * flown);
    }

    Framing OnHisSide(Framing framing)
    {
        // His follow-through may take him across.
        if (bowler.SecondsToRelease > 0)
            isFromRight = bowler.Object.Position.X > 0;
        return isFromRight ? framing.Mirrored : framing;
    }
}
