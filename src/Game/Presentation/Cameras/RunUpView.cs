using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery from low behind the bowler, with the stand and the evening sky before him. The camera runs in with him, and when he has let
/// the ball go it closes in on the striker.
/// </summary>
sealed class RunUpView(Bowler bowler, Ball ball)
{
    // All this is told of a bowler who runs in on the left. The camera keeps so far beside and behind him.
    static readonly Vector3 behindHim = new(-18, 12, -100);

    // So much is seen, from the picture's foot to its top, of what is one unit away.
    const float Lens = 0.335f;

    // Between him and the striker, and so high that both his feet and his raised hand are seen.
    const float MiddleY = 15.5f;
    const float StrikerX = -3;
    const float StrikerZ = 100;

    // With the ball at the bat.
    static readonly Framing stroke = new(new(-27, 18, -100), new(-7, 13.6f, StrikerZ), 52);

    // The half of the pitch on which a ball may bounce, from high enough to tell a full one from a short one.
    static readonly Framing pitch = new(new(-24, 45, -190), new(1, 6, 60), 85);

    /// <summary>Umpire and non-striker stand nearer than that to who looks at the pitch, and would hide it.</summary>
    public const float ClearOfPartner = 130;

    // It sets off towards the striker when the ball is here, and is there long before the ball bounces: who bats judges it from a place
    // that stands still.
    const float SetsOff = -88;
    const float Arrives = -10;

    bool isFromRight;
    bool hasRunIn;
    Framing running;
    float flown;

    public static RunUpView? Of(SceneDirector scenes) =>
        scenes.Find<Bowler>() is { } bowler && scenes.Find<Ball>() is { } ball ? new(bowler, ball) : null;

    /// <summary>The ball has left his hand.</summary>
    public bool IsFlying => flown > 0;

    /// <summary>What a bowler looks at who chooses where to pitch the ball.</summary>
    public Framing Aim() => isFromRight ? pitch.Mirrored : pitch;

    /// <summary>What to show now. It never comes back with the ball.</summary>
    public Framing Follow()
    {
        float left = bowler.SecondsToRelease;
        hasRunIn |= float.IsFinite(left);
        if (left > 0 || !hasRunIn)
            running = Behind(bowler.Object.Position);
        else
            flown = MathF.Max(flown, Ease.Cross(Ease.Part(ball.Position.Z, SetsOff, Arrives - SetsOff)));
        var framing = running + (stroke - running) * flown;
        return isFromRight ? framing.Mirrored : framing;
    }

    Framing Behind(Vector3 runner)
    {
        isFromRight = runner.X > 0;
        var from = new Vector3(-MathF.Abs(runner.X), 0, runner.Z) + behindHim;
        float away = StrikerZ - from.Z;
        // Where he stands in the picture is this far aside at the striker's wicket.
        float covered = from.X + away * behindHim.X / behindHim.Z;
        return new(from, new((covered + StrikerX) / 2, MiddleY, StrikerZ), Lens * away);
    }
}
