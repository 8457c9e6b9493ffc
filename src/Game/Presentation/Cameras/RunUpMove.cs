using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>How the broadcast camera follows a run-up: it widens to show the bowler, and closes in on the pitch as he delivers.</summary>
/// <param name="WidestView">The largest field of view on the way, in degrees.</param>
/// <param name="Aside">The x of the point at which it then looks.</param>
/// <param name="Back">The z of that point.</param>
/// <param name="Seconds">How long the whole move takes.</param>
readonly record struct RunUpMove(float WidestView, float Aside, float Back, float Seconds)
{
    /// <summary>Bowlers who run in from the left are first seen on the left.</summary>
    public static RunUpMove Of(BowlingType type, BowlingSide side)
    {
        var move = type switch
        {
            BowlingType.RightArmFast or BowlingType.LeftArmFast => new RunUpMove(7.8f, 4, -42, 2.6f),
            BowlingType.RightArmMediumFast or BowlingType.LeftArmMediumFast => new RunUpMove(7.4f, 4, -34, 2.4f),
            BowlingType.RightArmOffSpin or BowlingType.LeftArmOffSpin => new RunUpMove(6.7f, 2, -18, 2.1f),
            _ => new RunUpMove(6.6f, 3, -16, 2.1f),
        };
        return side == BowlingSide.Left ? move with { Aside = -move.Aside } : move;
    }

    public Vector3 Target => new(Aside, 0, Back);
}
