using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A striker for who only watches, and needn't judge the ball: when it is here, he is seen from the grass, before people, flags and sky.
/// </summary>
sealed class StrikerView(Bowler bowler, BattingController batting, Ball ball)
{
    // From where he shows his chest. The keeper is beside him, who stands far behind his wicket or, at a spinner's ball, right at it; a
    // left-hander has the scoreboard there.
    static readonly Framing fromPitch = new(new(-24, 5, -50), new(-4, 8.7f, Creases.Popping), 22.5f);
    static readonly Framing fromAside = new(new(-56, 5, -50), new(-2, 8.7f, Creases.Popping), 22.5f);

    // So far the ball has come when that shows it.
    const float Here = 15;

    public static StrikerView? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
        && scenes.Find<Ball>() is { } ball
            ? new(bowler, batting, ball)
            : null;

    public Figure? Striker => batting.GetStriker().Object.Require<Actor>().Figure;

    /// <summary>The ball has come so far that he is seen.</summary>
    public bool IsDue { get; private set; }

    public Framing Framing =>
        batting.GetStriker().IsLeftHand ? fromAside.Mirrored
        : bowler.IsSpinBowler ? fromAside
        : fromPitch;

    public void Follow() => IsDue |= bowler.SecondsToRelease <= 0 && ball.Position.Z > Here;
}
