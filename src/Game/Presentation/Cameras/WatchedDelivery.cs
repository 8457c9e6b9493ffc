using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: the bowler lets it go towards him, and then the striker is seen who waits for
/// it. Both are filmed from the grass, before people, flags and sky.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting)
{
    // Beside a bowler on the left of the wicket there are the wicket and the batsman who backs up, and not the dark wall behind him. Between
    // the two the big board is seen whole, and from the other side not at all.
    static readonly Framing release = new(new(34, 3, 50), new(9.2f, 10.4f, -Creases.Popping), 27.6f);
    static readonly Framing releaseFromRight = new Framing(new(64, 3, 44), new(7.6f, 10.4f, -Creases.Popping), 27.6f).Mirrored;

    // From where the striker shows his chest. The keeper is beside him, who stands far behind his wicket or, at a spinner's ball, right at it.
    static readonly Framing fromPitch = new(new(-24, 5, -50), new(-4, 8.7f, Creases.Popping), 22.5f);
    static readonly Framing fromAside = new(new(-56, 5, -50), new(-6, 8.7f, Creases.Popping), 22.5f);

    // So many seconds after the release the ball has left the bowler's picture.
    const float Gone = 0.08f;

    public static WatchedDelivery? Of(SceneDirector scenes) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<BattingController>() is { } batting
            ? new(bowler, batting)
            : null;

    /// <summary>Whom the picture is about.</summary>
    public Figure? Lead => (IsBowled ? batting.GetStriker().Object : bowler.Object).Require<Actor>().Figure;

    public Framing Framing
    {
        get
        {
            if (!IsBowled)
                return bowler.Side == BowlingSide.Right ? releaseFromRight : release;
            var seen = bowler.IsSpinBowler ? fromAside : fromPitch;
            return batting.GetStriker().IsLeftHand ? seen.Mirrored : seen;
        }
    }

    bool IsBowled => bowler.SecondsToRelease < -Gone;
}
