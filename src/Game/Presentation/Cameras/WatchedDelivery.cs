using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the striker wait, the bowler's leap over the striker's shoulder, and
/// then the stroke.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting)
{
    // Seconds before the release in which the bowler leaps. The striker's bat is up by then.
    const float Leap = 0.68f;

    public static WatchedDelivery? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
            ? new(bowler, batting)
            : null;

    /// <summary>One sees the bowler come towards the striker, and else the striker alone.</summary>
    public bool IsOnBowler => bowler.SecondsToRelease is > 0 and < Leap;

    public Figure? Bowler => bowler.Object.Require<Actor>().Figure;

    public Figure? Striker => batting.GetStriker().Object.Require<Actor>().Figure;

    public Framing Framing =>
        IsOnBowler ? OverStriker.Of(bowler, batting.GetStriker()) : StrokeView.Of(batting.GetStriker(), flown: -bowler.SecondsToRelease);

    /// <summary>Who is nearer has no part in a picture.</summary>
    public float NearestPerson(Framing picture) => IsOnBowler ? 0 : StrokeView.NearestIn(picture);

    /// <summary>What is nearer has none either.</summary>
    public float NearestThing(Framing picture) => IsOnBowler ? OverStriker.NearestThing(picture) : StrokeView.NearestIn(picture);
}
