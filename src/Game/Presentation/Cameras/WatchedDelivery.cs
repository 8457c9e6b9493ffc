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
/// A delivery for who only watches, and needn't judge the ball: he sees the bowler run in, at last past the non-striker and the wicket, and then
/// follows the ball to the striker.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting, Ball ball)
{
    // It runs with the bowler, a little before him, where he shows his face and his bowling arm.
    static readonly Vector3 besideRunner = new(122, 3, 26);
    const float RunnerHeight = 21;
    const float BelowFeet = 0.11f;

    // Seconds before the release at which he comes to the wicket.
    const float AtWicket = 1;

    // Bowler and non-striker stand close together before the stands, with the wicket between them. The big board is beside the picture.
    static readonly Framing release = new(new(110, 3, 50), new(1.8f, 9.8f, -Creases.Bowling), 26.5f);
    static readonly Framing releaseFromRight = new Framing(new(64, 3, 44), new(7.6f, 10.4f, -Creases.Bowling), 27.6f).Mirrored;

    // Whoever stands farther aside, as a share of half the picture, is left out: beside a bowler there is nobody else but the non-striker, and
    // the keeper's neighbours would only come and go at the edge.
    const float Wings = 0.6f;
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
    public Figure? Lead => (IsBowled ? batting.GetStriker().Object : bowler.Object).Require<Actor>().Figure;

    /// <summary>How far aside somebody may stand, as a share of half the picture.</summary>
    public float Widest => IsBowled ? Wings : BesideBowler;

    public Framing Framing =>
        IsBowled ? flight.Framing
        : bowler.SecondsToRelease > AtWicket ? BesideRunner(bowler.Object.Position, bowler.Side == BowlingSide.Right)
        : bowler.Side == BowlingSide.Right ? releaseFromRight
        : release;

    /// <summary>Whoever stands nearer than this has no part in a picture.</summary>
    public float Nearest(Framing picture) => IsBowled ? NearestToStriker * Vector3.Distance(picture.From, picture.Target) : 0;

    static Framing BesideRunner(Vector3 runner, bool isFromRight)
    {
        var from = isFromRight ? besideRunner with { X = -besideRunner.X } : besideRunner;
        return new(runner + from, runner + Vector3.UnitY * (0.5f - BelowFeet) * RunnerHeight, RunnerHeight);
    }

    bool IsBowled => bowler.SecondsToRelease < -Gone;
}
