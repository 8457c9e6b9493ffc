using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the striker wait, the bowler's last strides and his leap until
/// the ball has left his hand, and the striker as it comes to him.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting, FielderController fielding, int turn)
{
    // Seconds before the release from which one sees the bowler come.
    const float Comes = 1.5f;

    // Seconds after it in which one sees the ball leave his hand: then his arm passes before his face.
    const float LetsGo = 0.05f;

    WatchedStroke? stroke;

    /// <param name="last">The one before it: none looks like the last.</param>
    public static WatchedDelivery? Of(SceneDirector scenes, WatchedDelivery? last) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<FielderController>() is { } fielding
            ? new(bowler, batting, fielding, last?.Turn + 1 ?? 0)
            : null;

    int Turn => turn;

    /// <summary>One sees the bowler in his last strides and until the ball has left his hand, and else the striker.</summary>
    public bool IsOnBowler => bowler.SecondsToRelease is > -LetsGo and < Comes;

    /// <summary>One sees the striker wait.</summary>
    public bool IsWaiting => !IsOnBowler && bowler.SecondsToRelease > 0;

    // A left-hander waits alone before the pavilion. Behind a right-hander there would only be stands.
    bool IsWithKeeper => IsWaiting && !batting.GetStriker().IsLeftHand;

    /// <summary>Whom the picture is about: a bowler who comes and the batsman beside him, or the striker, perhaps with the keeper.</summary>
    public (Figure? One, Figure? Other) Leads =>
        IsOnBowler ? (FigureOf(bowler), FigureOf(batting.GetNonStriker()))
        : IsWithKeeper ? (Striker, FigureOf(fielding.Team.Keeper))
        : (Striker, null);

    public Figure? Striker => FigureOf(batting.GetStriker());

    WatchedStroke Stroke => stroke ??= WatchedStroke.Of(bowler.Host.Scenes, batting.GetStriker());

    public Framing Framing =>
        IsOnBowler ? LeapView.Of(bowler)
        : IsWithKeeper ? KeeperView.In(turn).Of(batting.GetStriker())
        : IsWaiting ? WaitingView.In(turn).Of(batting.GetStriker())
        : Stroke.Framing;

    /// <summary>Who is nearer has no part in a picture.</summary>
    public float NearestPerson(Framing picture) => IsOnBowler ? 0 : WatchedStroke.NearestIn(picture);

    /// <summary>What is nearer has none either.</summary>
    public float NearestThing(Framing picture) =>
        IsOnBowler ? LeapView.NearestThing(picture)
        : IsWithKeeper ? KeeperView.NearestThing(picture)
        : IsWaiting ? WaitingView.NearestThing(picture)
        : WatchedStroke.NearestIn(picture);

    static Figure? FigureOf(Component man) => man.Object.Require<Actor>().Figure;
}
