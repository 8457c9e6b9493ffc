using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Goes back before the bowler through his last stride, so low that he leaps before the sky. It swings round him: first one sees from the
/// side how far he strides, and then from before him how he opens his chest and brings the ball over.
/// </summary>
sealed class BeforeBowler(Bowler bowler)
{
    // A longer lens than one would take so near keeps the raised arm as strong as the legs.
    const float Away = 46;
    const float EyeHeight = 2.5f;

    // Degrees from his way ahead towards his bowling arm. The wicket is on that side if he comes over it, and on the other if he comes round it;
    // it never stands before him.
    const float StridingOver = -15;
    const float StridingRound = 56;
    const float Releasing = 27;

    // The picture's foot below his feet leaves room for the score. Its top rises with the ball.
    const float Foot = -2.4f;
    const float OverHand = 22.8f;
    const float OverBall = 24.8f;

    public Framing Framing
    {
        get
        {
            bool isLeftArm = Bowling.IsLeftArm(bowler.GetBowling().GetBowlingType());
            bool comesOver = bowler.Side == BowlingSide.Left != isLeftArm;
            float turn = float.Lerp(comesOver ? StridingOver : StridingRound, Releasing, Done(0.55f, 0.12f));
            float top = float.Lerp(OverHand, OverBall, Done(0.15f, 0.02f));
            var target = bowler.Object.Position with { Y = (Foot + top) / 2 };
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(isLeftArm ? -turn : turn));
            return new((target + Away * way) with { Y = EyeHeight }, target, top - Foot);
        }
    }

    // How much of a change is done that lasts from so many seconds before the release to so many.
    float Done(float from, float to) => Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -from, from - to));
}
