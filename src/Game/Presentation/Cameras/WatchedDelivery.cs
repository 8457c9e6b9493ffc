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
/// A delivery for who only watches, and needn't judge the ball: he sees the bowler run in at the striker, then past the non-striker and the wicket,
/// and follows the ball.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting, Ball ball)
{
    // Past the back of the striker, who waits on one side; on the other his opponent comes at him. So far from them both are large. It is told from
    // where the striker stands, of a bowler who comes in on the left.
    static readonly Framing runUp = new(new(-12, 3.5f, 580 - Creases.Popping), new(-10, 8.9f, 0), 22);

    // Seconds before the release at which he comes to the wicket.
    const float AtWicket = 0.6f;

    // Bowler and non-striker stand close together before the stands, with the wicket between them. The big board is beside the picture.
    static readonly Framing release = new(new(110, 3, 50), new(1.8f, 9.8f, -Creases.Bowling), 26.5f);
    static readonly Framing releaseFromRight = new Framing(new(64, 3, 44), new(7.6f, 10.4f, -Creases.Bowling), 27.6f).Mirrored;

    // Whoever stands farther aside, as a share of half the picture, is left out: beside a bowler there is nobody else but the non-striker, and
    // the keeper's neighbours would only come and go at the edge.
    const float Wings = 0.68f;
    const float BesideBowler = 0.7f;

    // So many seconds after the release the ball has left the bowler's picture.
    const float Gone = 0.08f;

    // As a share of the way to the striker. Once the ball has gone, the bowler would only be in the way.
    const float NearestToStriker = 0.8f;

    readonly BehindBall flight = new(batting, ball);

    public static WatchedDelivery? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<Ball>() is { } ball
            ? new(bowler, batting, ball)
            : null;

    /// <summary>Whom the picture is about.</summary>
    public Figure? Lead => FigureOf(IsBowled ? batting.GetStriker() : bowler);

    /// <summary>Nobody else is seen with the bowler than the one before whom he runs.</summary>
    public (Figure? One, Figure? Other) Leads =>
        IsBowled ? default : (FigureOf(bowler), FigureOf(IsRunningIn ? batting.GetStriker() : batting.GetNonStriker()));

    /// <summary>How far aside somebody may stand, as a share of half the picture.</summary>
    public float Widest => IsBowled ? Wings : BesideBowler;

    public Framing Framing
    {
        get
        {
            if (IsBowled)
                return flight.Framing;
            bool isFromRight = bowler.Side == BowlingSide.Right;
            if (!IsRunningIn)
                return isFromRight ? releaseFromRight : release;
            var striker = new Vector3(batting.GetStriker().Object.Position.X, 0, Creases.Popping);
            var picture = isFromRight ? runUp.Mirrored : runUp;
            return picture with { From = picture.From + striker, Target = picture.Target + striker };
        }
    }

    /// <summary>Whoever stands nearer than this has no part in a picture.</summary>
    public float Nearest(Framing picture) => IsBowled ? NearestToStriker * Vector3.Distance(picture.From, picture.Target) : 0;

    bool IsRunningIn => bowler.SecondsToRelease > AtWicket;

    bool IsBowled => bowler.SecondsToRelease < -Gone;

    static Figure? FigureOf(Component man) => man.Object.Require<Actor>().Figure;
}
