using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the striker wait for a bowler who sets off, the bowler's last strides and
/// his leap until the ball has left his hand, and the striker as it comes to him.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting, Ball ball, int turn)
{
    // Seconds before the release from which one sees the bowler come.
    const float Comes = 1.5f;

    // Seconds after it in which one sees the ball fly from his hand. Most of its way belongs to the striker's picture.
    const float LetsGo = 0.1f;

    // Before every other ball one sees somebody else than the striker, and so two after another look the same.
    const int Turns = 4;

    WatchedStroke? stroke;

    /// <param name="last">The one before it: none looks like the last.</param>
    public static WatchedDelivery? Of(SceneDirector scenes, WatchedDelivery? last) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<Ball>() is { } ball
            ? new(bowler, batting, ball, ((last?.Turn ?? 0) + 1) % Turns)
            : null;

    int Turn => turn;

    /// <summary>One sees the bowler in his last strides and until the ball has left his hand, and else the striker.</summary>
    public bool IsOnBowler => bowler.SecondsToRelease is > -LetsGo and < Comes;

    /// <summary>One sees the striker wait.</summary>
    public bool IsWaiting => !IsOnBowler && bowler.SecondsToRelease > 0;

    /// <summary>The bowler sets off before us, as whoever bats sees him.</summary>
    public bool IsRunUp => turn < Turns / 2 && IsWaiting;

    /// <summary>Whom the picture is about.</summary>
    public (Figure? One, Figure? Other) Leads =>
        IsOnBowler || IsWaiting ? (FigureOf(batting.GetStriker()), FigureOf(bowler)) : Stroke.Leads;

    WatchedStroke Stroke => stroke ??= WatchedStroke.Of(bowler.Host.Scenes, batting.GetStriker());

    public Framing Framing =>
        IsOnBowler ? LeapView.Of(bowler, ball.Position)
        : IsWaiting ? WaitingView.Of(batting.GetStriker(), bowler)
        : Stroke.Framing;

    /// <summary>Who is nearer has no part in a picture.</summary>
    public float NearestPerson(Framing picture) => IsOnBowler ? 0 : WatchedStroke.NearestIn(picture);

    /// <summary>What is nearer has none either.</summary>
    public float NearestThing(Framing picture) => IsOnBowler ? LeapView.NearestThing(picture) : WatchedStroke.NearestIn(picture);

    static Figure? FigureOf(Component man) => man.Object.Require<Actor>().Figure;
}
