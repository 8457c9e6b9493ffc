using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the striker wait, the bowler's leap and the ball on its way over the
/// striker's shoulder, and then the stroke.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting, Ball ball)
{
    // Seconds before the release in which the bowler leaps. The striker's bat is up by then.
    const float Leap = 0.68f;

    // Seconds before the ball reaches the striker in which he is seen to swing.
    const float Swing = 0.3f;

    public static WatchedDelivery? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<Ball>() is { } ball
            ? new(bowler, batting, ball)
            : null;

    /// <summary>One sees the bowler come towards the striker, and his ball until it pitches; and else the striker alone.</summary>
    public bool IsOnBowler => bowler.SecondsToRelease is < Leap and var left && (left > 0 || (WillPitch && SecondsToStriker > Swing));

    public Figure? Bowler => bowler.Object.Require<Actor>().Figure;

    public Figure? Striker => batting.GetStriker().Object.Require<Actor>().Figure;

    public Framing Framing =>
        IsOnBowler
            ? OverStriker.Of(bowler, batting.GetStriker()).OpenedUpTo(ball.Position)
            : StrokeView.Of(batting.GetStriker(), flown: -bowler.SecondsToRelease);

    /// <summary>Who is nearer has no part in a picture.</summary>
    public float NearestPerson(Framing picture) => IsOnBowler ? 0 : StrokeView.NearestIn(picture);

    /// <summary>What is nearer has none either.</summary>
    public float NearestThing(Framing picture) => IsOnBowler ? OverStriker.NearestThing(picture) : StrokeView.NearestIn(picture);

    // It aims at the pitch, and then at his wicket.
    bool WillPitch => ball.WaypointsAhead.Length > 1;

    // If it kept its speed.
    float SecondsToStriker => (batting.GetStriker().Object.Position.Z - ball.Position.Z) / ball.Velocity.Z;
}
