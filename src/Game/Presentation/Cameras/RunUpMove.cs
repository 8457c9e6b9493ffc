using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>How the broadcast camera follows a run-up: it opens to take in the bowler, and closes in on the pitch as he delivers.</summary>
/// <param name="Wide">How many degrees it opens.</param>
/// <param name="Aside">How far it turns to the side of the pitch meanwhile.</param>
/// <param name="Back">How far it turns back along the pitch.</param>
/// <param name="Seconds">Until it stands still.</param>
readonly record struct RunUpMove(float Wide, float Aside, float Back, float Seconds)
{
    /// <summary>Bowlers who run in from the left are first seen on the left.</summary>
    public static RunUpMove Of(BowlingType type, BowlingSide side)
    {
        var move = type switch
        {
            BowlingType.RightArmFast or BowlingType.LeftArmFast => new RunUpMove(1.8f, 4, -42, 2.6f),
            BowlingType.RightArmMediumFast or BowlingType.LeftArmMediumFast => new RunUpMove(1.5f, 4, -34, 2.4f),
            BowlingType.RightArmOffSpin or BowlingType.LeftArmOffSpin => new RunUpMove(0.9f, 2, -18, 2.1f),
            _ => new RunUpMove(0.8f, 3, -16, 2.1f),
        };
        return side == BowlingSide.Left ? move with { Aside = -move.Aside } : move;
    }

    public Vector3 Target => new(Aside, 0, Back);
}
