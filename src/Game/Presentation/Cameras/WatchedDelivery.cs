using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the bowler run in, at last past the non-striker and the wicket, and then
/// the striker who waits for the ball. All is filmed from the grass, before people, flags and sky.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, BattingController batting)
{
    // It runs with the bowler, a little before him, where he shows his face and his bowling arm.
    static readonly Vector3 besideRunner = new(122, 3, 26);
    const float RunnerHeight = 21;
    const float BelowFeet = 0.11f;

    // Seconds before the release at which he comes to the wicket.
    const float AtWicket = 1;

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
            if (bowler.SecondsToRelease > AtWicket)
                return BesideRunner(bowler.Object.Position, bowler.Side == BowlingSide.Right);
            if (!IsBowled)
                return bowler.Side == BowlingSide.Right ? releaseFromRight : release;
            return !batting.GetStriker().IsLeftHand ? wait
                : bowler.IsSpinBowler ? spinToLeftHander
                : paceToLeftHander;
        }
    }

    static Framing BesideRunner(Vector3 runner, bool isFromRight)
    {
        var from = isFromRight ? besideRunner with { X = -besideRunner.X } : besideRunner;
        return new(runner + from, runner + Vector3.UnitY * (0.5f - BelowFeet) * RunnerHeight, RunnerHeight);
    }

    bool IsBowled => bowler.SecondsToRelease < -Gone;
}
