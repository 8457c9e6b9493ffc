using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery through the longest lens of the ground, from the bowler's side of the pitch: he runs in on one third of the picture, and the
/// striker waits on another. The camera slides sideways with the run-up, so that both stay where they are seen.
/// </summary>
sealed class RunUpView(Bowler bowler, Ball ball)
{
    // Of a bowler who runs in on the left: how it stands while he waits, when he lets a fast ball go, or a slow one that rises above his
    // hand, and when the ball is with the striker.
    static readonly Framing mark = new(new(0, 30, -640), new(-1.2f, 0.4f, 100), 34);
    static readonly Framing fast = new(new(Farthest, 33, -640), new(-1.5f, 4, 100), 36);
    static readonly Framing slow = new(new(Farthest, 38, -640), new(-1.5f, 6.3f, 100), 42);
    static readonly Framing stroke = new(new(Farthest, 33, -640), new(0, 6.3f, 100), 30);

    // The half of the pitch on which a ball may bounce, from high enough to tell a full one from a short one.
    static readonly Framing pitch = new(new(-70, 100, -640), new(-2, 4, 100), 49);

    // How far aside it stands at the most.
    const float Farthest = -80;

    // How far beside the stumps he is seen, measured where they are.
    const float Beside = 18.5f;

    // How far below the middle his feet are seen at most, as a share of the picture's height.
    const float Feet = 0.42f;

    // So much farther aside it looks then for each unit more, and leaves the other batsman out.
    const float Partner = 0.95f;

    // It rises and opens in so many seconds of the run-up, and has done so before he lets the ball go.
    const float Opening = 1.2f;
    const float Open = 0.4f;

    // It closes in on the striker when the ball is here, and is with him when the ball is there.
    const float SetsOff = 10;
    const float Arrives = 80;

    bool isFromRight;
    float aside = Farthest;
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
        else
            aside = Aside();
        var release = bowler.IsSpinBowler ? slow : fast;
        var running = release + (AtMark() - release) * Ease.Part(bowler.SecondsToRelease, Open, Opening);
        var framing = running + (stroke - running) * flown;
        return OnHisSide(framing with { From = framing.From with { X = aside } });
    }

    /// <summary>For who waits far back it opens, so that his feet are above the score, too.</summary>
    Framing AtMark()
    {
        float enlarged = (mark.Target.Z - mark.From.Z) / (bowler.Object.Position.Z - mark.From.Z);
        float feet = mark.From.Y * (1 - enlarged);
        float hidden = MathF.Max(mark.Target.Y - Feet * mark.Height - feet, 0);
        return mark with { Target = mark.Target - new Vector3(Partner, 0.5f, 0) * hidden, Height = mark.Height + hidden };
    }

    /// <summary>From where he is seen beside the striker, wherever he is on his way.</summary>
    float Aside()
    {
        float x = -MathF.Abs(bowler.Object.Position.X);
        float enlarged = (mark.Target.Z - mark.From.Z) / (bowler.Object.Position.Z - mark.From.Z);
        return Math.Clamp((x * enlarged - Beside) / (enlarged - 1), Farthest, 0);
    }

    Framing OnHisSide(Framing framing)
    {
        // His follow-through may take him across.
        if (bowler.SecondsToRelease > 0)
            isFromRight = bowler.Object.Position.X > 0;
        return isFromRight ? framing.Mirrored : framing;
    }
}
