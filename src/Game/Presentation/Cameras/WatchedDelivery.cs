using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the striker wait, the bowler's last strides and his arm from before him,
/// and then the stroke.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting)
{
    // Seconds before the release in which the bowler is at full speed.
    const float LastStrides = 1.45f;

    readonly BesideBowler release = new(bowler);

    public static WatchedDelivery? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
            ? new(bowler, batting)
            : null;

    /// <summary>One sees the bowler, and else the striker.</summary>
    public bool IsOnBowler => bowler.SecondsToRelease is > 0 and < LastStrides;

    /// <summary>Whom the picture is about.</summary>
    public Figure? Lead => IsOnBowler ? release.Figure : Striker;

    public Figure? Striker => batting.GetStriker().Object.Require<Actor>().Figure;

    public Framing Framing => IsOnBowler ? release.Framing : StrokeView.Of(batting.GetStriker(), flown: -bowler.SecondsToRelease);

    /// <summary>Who is nearer has no part in a picture.</summary>
    public float NearestPerson(Framing picture) => IsOnBowler ? 0 : StrokeView.NearestIn(picture);

    /// <summary>What is nearer has none either, such as the wicket that a bowler runs past: only its top would be seen.</summary>
    public float NearestThing(Framing picture) => IsOnBowler ? BesideBowler.ClearOfWicket : StrokeView.NearestIn(picture);

    /// <summary>What is farther away is out of focus; zero leaves that to whoever pulls it.</summary>
    public float BlurBeyond => IsOnBowler ? BesideBowler.BlurBeyond : 0;
}
