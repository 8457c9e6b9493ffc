using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the bowler run in and his arm come over from beside him, and then
/// the striker's stroke from before him.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting)
{
    // Seconds after the release in which one still sees the arm follow the ball.
    const float FollowThrough = 0.1f;

    readonly BesideBowler release = new(bowler);

    public static WatchedDelivery? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
            ? new(bowler, batting)
            : null;

    /// <summary>One has seen the arm come over, and looks at the striker now.</summary>
    public bool HasBowled => bowler.SecondsToRelease < -FollowThrough;

    public Figure? Bowler => bowler.Object.Require<Actor>().Figure;

    public Figure? Striker => batting.GetStriker().Object.Require<Actor>().Figure;

    public Framing Framing => HasBowled ? StrokeView.Of(batting.GetStriker()) : release.Framing;

    /// <summary>Whoever stands nearer has no part in a picture.</summary>
    public float Nearest(Framing picture) => HasBowled ? StrokeView.NearestIn(picture) : BesideBowler.Nearest;
}
