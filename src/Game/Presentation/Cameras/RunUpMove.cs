using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>How the broadcast camera follows a run-up: it begins wide on the bowler and closes in on the pitch as he delivers.</summary>
/// <param name="Wide">The field of view at the start, in degrees.</param>
/// <param name="Aside">Where it looks at first, to the side of the pitch.</param>
/// <param name="Back">Where it looks at first, along the pitch.</param>
/// <param name="Seconds">Until it stands still.</param>
readonly record struct RunUpMove(float Wide, float Aside, float Back, float Seconds)
{
    /// <summary>Bowlers who run in from the left are first seen on the left.</summary>
    public static RunUpMove Of(BowlingType type, BowlingSide side)
    {
        var move = type switch
        {
            BowlingType.RightArmFast or BowlingType.LeftArmFast => new RunUpMove(9.5f, 10, -70, 2.5f),
            BowlingType.RightArmMediumFast or BowlingType.LeftArmMediumFast => new RunUpMove(8.6f, 9, -60, 2.3f),
            BowlingType.RightArmOffSpin or BowlingType.LeftArmOffSpin => new RunUpMove(7.6f, 6, -45, 2),
            _ => new RunUpMove(7.4f, 7, -40, 2),
        };
        return side == BowlingSide.Left ? move with { Aside = -move.Aside } : move;
    }

    public Vector3 Target => new(Aside, 0, Back);
}
