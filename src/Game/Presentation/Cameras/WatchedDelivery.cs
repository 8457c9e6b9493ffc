using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the bowler's arm come over from before him, and then the bat that comes down on
/// the ball.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting, Ball ball)
{
    // The picture comes to him so many seconds before he lets the ball go, as his arm comes over. Before that both are stretched out level.
    const float ArmComesOver = 0.044f;

    // And the striker's begins when it is so near to him that it is in it.
    const float Coming = 27;

    readonly BeforeBowler release = new(bowler);

    public static WatchedDelivery? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<Ball>() is { } ball
            ? new(bowler, batting, ball)
            : null;

    /// <summary>He still waits or runs in, or the ball is on its way: one sees him let it go, and then the bat that hits it hard.</summary>
    public bool IsIdle =>
        IsBowled
            ? ball.Thrower == PlayerType.Bowler
                && !(
                    Striker.Strokes is { IsHitting: true, IsPassive: false }
                    && Vector3.Distance(ball.Position, Striker.Object.Position) < Coming
                )
            : bowler.SecondsToRelease > ArmComesOver;

    /// <summary>Whom the picture is about.</summary>
    public Figure? Lead => FigureOf(IsBowled ? Striker : bowler);

    /// <summary>Nobody else is seen than the striker, and the bowler until he has let it go.</summary>
    public (Figure? One, Figure? Other) Leads => (Lead, FigureOf(Striker));

    public Framing Framing => IsBowled ? HitView.Of(Striker, -Striker.Strokes.SecondsToHit) : release.Framing;

    /// <summary>Whoever stands nearer or farther away than this has no part in a picture. Once the ball has gone, the bowler is in the way.</summary>
    public (float Nearest, float Farthest) Reach(Framing picture) => IsBowled ? HitView.Reach(picture) : (0, float.MaxValue);

    bool IsBowled => bowler.SecondsToRelease <= 0;

    Batsman Striker => batting.GetStriker();

    static Figure? FigureOf(Component man) => man.Object.Require<Actor>().Figure;
}
