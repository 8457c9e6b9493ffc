using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Goes back before the bowler as his arm comes over, so low that the sky is behind it. The wicket stands clear beside him, and never before or
/// behind a hand or a leg.
/// </summary>
sealed class BeforeBowler(Bowler bowler)
{
    // A longer lens than one would take so near keeps the raised arm as strong as the legs.
    const float Away = 46;
    const float EyeHeight = 2.5f;

    // Degrees from his way ahead towards his bowling arm. Over the wicket his chest stays open to it until the ball comes over; round the wicket
    // he passes so near that only from before him there is room between them.
    const float Over = 42;
    const float Round = -6;

    // The picture's foot below his feet leaves room for the score, and its top for the hands.
    const float Foot = -2.4f;
    const float Top = 24.6f;

    public Framing Framing
    {
        get
        {
            bool isLeftArm = Bowling.IsLeftArm(bowler.GetBowling().GetBowlingType());
            bool comesOver = bowler.Side == BowlingSide.Left != isLeftArm;
            float turn = comesOver ? Over : Round;
            var target = bowler.Object.Position with { Y = (Foot + Top) / 2 };
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(isLeftArm ? -turn : turn));
            return new((target + Away * way) with { Y = EyeHeight }, target, Top - Foot);
        }
    }
}
