using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the striker wait, the bowler's last strides and his arm from before him,
/// and then the stroke.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting, Umpire umpire)
{
    // Seconds before the release in which the bowler is at full speed.
    const float LastStrides = 1.45f;

    // Seconds after it in which one still sees the arm follow the ball.
    const float FollowThrough = 0.05f;

    readonly BeforeBowler release = new(bowler, umpire);

    public static WatchedDelivery? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<Umpire>() is { } umpire
            ? new(bowler, batting, umpire)
            : null;

    /// <summary>One sees the bowler, and else the striker.</summary>
    public bool IsOnBowler => bowler.SecondsToRelease is > -FollowThrough and < LastStrides;

    /// <summary>Whom the picture is about.</summary>
    public (Figure? One, Figure? Other) Leads => IsOnBowler ? (release.Bowler, release.Umpire) : (Striker, null);

    public Figure? Striker => batting.GetStriker().Object.Require<Actor>().Figure;

    public Framing Framing => IsOnBowler ? release.Framing : StrokeView.Of(batting.GetStriker());

    /// <summary>Whoever stands nearer has no part in a picture.</summary>
    public float NearestPerson(Framing picture) => IsOnBowler ? release.NearestPerson(picture) : StrokeView.NearestIn(picture);

    /// <summary>Nor have things.</summary>
    public float NearestThing(Framing picture) => IsOnBowler ? BeforeBowler.NearestThing(picture) : StrokeView.NearestIn(picture);

    /// <summary>What is farther away is out of focus; zero leaves that to whoever pulls it.</summary>
    public float BlurBeyond => IsOnBowler ? BeforeBowler.BlurBeyond : 0;
}
