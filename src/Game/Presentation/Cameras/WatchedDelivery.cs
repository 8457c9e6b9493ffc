using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the bowler's arm come over and the ball leave his hand, and then the
/// striker as it comes to him. Before that there is a scene.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, Ball ball, BattingController batting, ReleaseView release)
{
    // Seconds before the release from which one sees the bowler: his hand is as high as his head then, and his free arm comes down.
    const float ComesOver = 0.035f;

    // Seconds after it in which one sees the ball fly out of his hand: then his arm passes before his face.
    const float LetsGo = 0.024f;

    // Seconds before the ball is at the bat from which one sees the striker. Until then he only waits for it.
    const float ComesNear = 0.31f;

    // The part of its pace that time keeps while the bowler lets go, and while the ball comes to the striker: else it is over in a blink.
    const float PaceOfRelease = 0.075f;
    const float PaceOfBall = 0.42f;

    WatchedStroke? stroke;

    /// <param name="last">That of the ball before.</param>
    public static WatchedDelivery? Of(SceneDirector scenes, WatchedDelivery? last) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<Ball>() is { } ball
        && scenes.Find<BattingController>() is { } batting
            ? new(bowler, ball, batting, ReleaseView.After(last?.Release))
            : null;

    /// <summary>How he is seen then.</summary>
    public ReleaseView Release => release;

    /// <summary>One sees the bowler let go, and else the striker.</summary>
    public bool IsOnBowler => bowler.SecondsToRelease is > -LetsGo and < ComesOver;

    /// <summary>The ball is still far from the striker.</summary>
    public bool IsIdle => IsFlying && SecondsToBat > ComesNear;

    /// <summary>The part of its pace that time keeps.</summary>
    public float Pace =>
        IsOnBowler ? PaceOfRelease
        : IsFlying && SecondsToBat is > 0 and < ComesNear ? PaceOfBall
        : 1;

    bool IsFlying => !IsOnBowler && bowler.SecondsToRelease < 0 && ball.Thrower == PlayerType.Bowler;

    float SecondsToBat => (Creases.Popping - ball.Position.Z) / MathF.Max(ball.Velocity.Z, 1);

    /// <summary>He hasn't come yet.</summary>
    public bool IsWaiting => !IsOnBowler && bowler.SecondsToRelease > 0;

    /// <summary>Whom the picture is about.</summary>
    public (Figure? One, Figure? Other) Leads => (IsOnBowler ? FigureOf(bowler) : Striker, null);

    public Figure? Striker => FigureOf(batting.GetStriker());

    WatchedStroke Stroke => stroke ??= WatchedStroke.Of(bowler.Host.Scenes, batting.GetStriker());

    public Framing Framing => IsOnBowler ? Release.Of(bowler) : Stroke.Framing;

    /// <summary>Who and what is nearer has no part in a picture.</summary>
    public float NearestIn(Framing picture) => IsOnBowler ? ReleaseView.NearestIn(picture) : WatchedStroke.NearestIn(picture);

    static Figure? FigureOf(Component man) => man.Object.Require<Actor>().Figure;
}
