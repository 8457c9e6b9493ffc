using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Goes back before the bowler through his last strides, so low that he leaps before the sky. It swings round him: first one sees from the
/// side how he strides, and then from before him how he turns his chest and brings the ball over.
/// </summary>
sealed class BeforeBowler(Bowler bowler)
{
    // All this is told of a right arm, which has the wicket on its side.
    const float Away = 38;
    const float EyeHeight = 2;

    // Degrees from his way ahead towards his bowling arm.
    const float Striding = -34;
    const float Releasing = 22;

    // The picture's foot below his feet leaves room for the score. Its top rises with the arm that he stretches forward, and with the ball.
    const float Foot = -2.4f;
    const float OverHead = 20.8f;
    const float OverHand = 23.8f;
    const float OverBall = 27.4f;

    public Framing Framing
    {
        get
        {
            float arm = Bowling.IsLeftArm(bowler.GetBowling().GetBowlingType()) ? -1 : 1;
            float top = float.Lerp(float.Lerp(OverHead, OverHand, Done(0.75f, 0.45f)), OverBall, Done(0.15f, 0.02f));
            var target = bowler.Object.Position with { Y = (Foot + top) / 2 };
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(arm * float.Lerp(Striding, Releasing, Done(0.85f, 0))));
            return new((target + Away * way) with { Y = EyeHeight }, target, top - Foot);
        }
    }

    // How much of a change is done that lasts from so many seconds before the release to so many.
    float Done(float from, float to) => Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -from, from - to));
}
