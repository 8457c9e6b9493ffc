using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: past the striker's back he sees the bowler run in, and then he
/// follows the ball.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting, FielderController fielding, Ball ball)
{
    // So far behind the striker his opponent is large, too. The eye goes aside so that the two are always seen as far apart.
    const float BehindStriker = 490;
    const float EyeHeight = 10;
    const float Apart = 18;

    // The picture's middle, from the striker's feet towards the bowler's side and up.
    static readonly Vector3 middle = new(7.5f, 8.8f, 0);
    const float Height = 22;

    // A keeper who stands farther aside, as a share of half the picture, would be cut by its edge.
    const float Wings = 0.85f;

    // The picture comes to him so many seconds before he lets the ball go.
    const float LastStride = 0.9f;

    // So many seconds after the release the ball has left the bowler's picture.
    const float Gone = 0.08f;

    // As a share of the way to the striker. Once the ball has gone, the bowler would only be in the way.
    const float NearestToStriker = 0.8f;

    readonly BehindBall flight = new(batting, ball);

    public static WatchedDelivery? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<FielderController>() is { } fielding
        && scenes.Find<Ball>() is { } ball
            ? new(bowler, batting, fielding, ball)
            : null;

    /// <summary>He still waits, or runs in: one sees him leap and let the ball go.</summary>
    public bool IsIdle => bowler.SecondsToRelease > LastStride;

    /// <summary>Whom the picture is about.</summary>
    public Figure? Lead => FigureOf(IsBowled ? batting.GetStriker() : bowler);

    /// <summary>Nobody else is seen than the striker and the opponent who is at work: the bowler, and then the keeper.</summary>
    public (Figure? One, Figure? Other) Leads => (FigureOf(IsBowled ? fielding.Team.Keeper : bowler), FigureOf(batting.GetStriker()));

    /// <summary>How far aside somebody may stand, as a share of half the picture.</summary>
    public float Widest => IsBowled ? Wings : 1;

    public Framing Framing => IsBowled ? flight.Framing : PastStriker(bowler.Object.Position, bowler.Side == BowlingSide.Right ? 1 : -1);

    /// <summary>Whoever stands nearer than this has no part in a picture.</summary>
    public float Nearest(Framing picture) => IsBowled ? NearestToStriker * Vector3.Distance(picture.From, picture.Target) : 0;

    /// <param name="runner">Where the bowler is.</param>
    /// <param name="side">On which side of the striker one sees him.</param>
    Framing PastStriker(Vector3 runner, int side)
    {
        var striker = new Vector3(batting.GetStriker().Object.Position.X, 0, Creases.Popping);
        float smaller = BehindStriker / (BehindStriker + striker.Z - runner.Z);
        float aside = (side * Apart - smaller * (runner.X - striker.X)) / (1 - smaller);
        return new(striker + new Vector3(aside, EyeHeight, BehindStriker), striker + middle with { X = side * middle.X }, Height);
    }

    bool IsBowled => bowler.SecondsToRelease < -Gone;

    static Figure? FigureOf(Component man) => man.Object.Require<Actor>().Figure;
}
