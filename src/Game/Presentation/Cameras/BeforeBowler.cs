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

    // Degrees from his way ahead towards his bowling arm, and between which seconds before the release it swings.
    const float Striding = -28;
    const float Releasing = 12;
    const float Swings = 0.85f;
    const float HasSwung = 0.2f;

    // The picture's foot below his feet leaves room for the score. Its top rises with his arm.
    const float Foot = -2.4f;
    const float Top = 20.8f;
    const float OverArm = 27.4f;
    const float Rises = 0.75f;
    const float HasRisen = 0.1f;

    public Framing Framing
    {
        get
        {
            float arm = Bowling.IsLeftArm(bowler.GetBowling().GetBowlingType()) ? -1 : 1;
            float top = float.Lerp(Top, OverArm, Done(Rises, HasRisen));
            var target = bowler.Object.Position with { Y = (Foot + top) / 2 };
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(arm * float.Lerp(Striding, Releasing, Done(Swings, HasSwung))));
            return new((target + Away * way) with { Y = EyeHeight }, target, top - Foot);
        }
    }

    float Done(float from, float to) => Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -from, from - to));
}
