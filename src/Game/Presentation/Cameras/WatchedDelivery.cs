using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the bowler leap until the ball has left
/// his hand, and the striker as it comes to him. Before that there is a scene.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting)
{
    // Seconds before the release from which one sees the bowler come: he takes off then. Of his run-up one would only see that he runs.
    const float Comes = 0.7f;

    // Seconds after it in which one sees the ball leave his hand: then his arm passes before his face.
    const float LetsGo = 0.05f;

    WatchedStroke? stroke;

    public static WatchedDelivery? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
            ? new(bowler, batting)
            : null;

    /// <summary>One sees the bowler from his leap on until the ball has left his hand, and else the striker.</summary>
    public bool IsOnBowler => bowler.SecondsToRelease is > -LetsGo and < Comes;

    /// <summary>He hasn't come yet.</summary>
    public bool IsWaiting => !IsOnBowler && bowler.SecondsToRelease > 0;

    /// <summary>Whom the picture is about: a bowler who comes and the batsman beside him, or the striker.</summary>
    public (Figure? One, Figure? Other) Leads => IsOnBowler ? (FigureOf(bowler), FigureOf(batting.GetNonStriker())) : (Striker, null);

    public Figure? Striker => FigureOf(batting.GetStriker());

    WatchedStroke Stroke => stroke ??= WatchedStroke.Of(bowler.Host.Scenes, batting.GetStriker());

    public Framing Framing => IsOnBowler ? LeapView.Of(bowler) : Stroke.Framing;

    /// <summary>Who is nearer has no part in a picture.</summary>
    public float NearestPerson(Framing picture) => IsOnBowler ? 0 : WatchedStroke.NearestIn(picture);

    /// <summary>What is nearer has none either.</summary>
    public float NearestThing(Framing picture) => IsOnBowler ? LeapView.NearestThing(picture) : WatchedStroke.NearestIn(picture);

    static Figure? FigureOf(Component man) => man.Object.Require<Actor>().Figure;
}
