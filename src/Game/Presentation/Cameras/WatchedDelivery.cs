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
    // Bowler and non-striker stand close together before the stands, with the wicket between them. The big board is beside the picture.
    static readonly Framing release = new(new(110, 3, 50), new(1.8f, 9.8f, -Creases.Bowling), 26.5f);
    static readonly Framing releaseFromRight = new Framing(new(64, 3, 44), new(7.6f, 10.4f, -Creases.Bowling), 27.6f).Mirrored;

    // From where the striker shows his chest. Between him and the keeper one sees the big board, and his head is clear of it. So low the ball
    // stays above the score.
    static readonly Framing wait = new(new(-38, 3.2f, -50), new(-7.5f, 8.2f, Creases.Popping), 21.4f);

    // On the other side the keeper stands before the board. To a spinner's ball he is so near that it would be cut: it stays outside.
    static readonly Framing paceToLeftHander = new(new(26, 3.2f, -50), new(9.5f, 8.2f, Creases.Popping), 21.5f);
    static readonly Framing spinToLeftHander = new(new(58, 3.2f, -50), new(6, 8.1f, Creases.Popping), 21);

    // Whoever stands farther aside, as a share of half the picture, is left out: beside a bowler there is nobody else but the non-striker.
    const float Wings = 0.9f;
    const float BesideBowler = 0.7f;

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

    /// <summary>How far aside somebody may stand, as a share of half the picture.</summary>
    public float Widest => IsBowled ? Wings : BesideBowler;

    public Framing Framing
    {
        get
        {
            if (!IsBowled)
                return bowler.Side == BowlingSide.Right ? releaseFromRight : release;
            return !batting.GetStriker().IsLeftHand ? wait
                : bowler.IsSpinBowler ? spinToLeftHander
                : paceToLeftHander;
        }
    }

    bool IsBowled => bowler.SecondsToRelease < -Gone;
}
