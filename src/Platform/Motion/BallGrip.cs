using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Keeps the fingers of a hand closed round the ball in it, whatever a clip does with them meanwhile.</summary>
sealed class BallGrip
{
    const float ClosingSeconds = 0.07f;

    static readonly Pose closed = Close();

    // How far each hand has closed, from 0 to 1.
    float leftGrip;
    float rightGrip;

    public Bone? Hand { get; set; }

    public void Apply(Pose shown, float seconds)
    {
        Apply(Bone.LeftHand, ref leftGrip);
        Apply(Bone.RightHand, ref rightGrip);

        void Apply(Bone hand, ref float part)
        {
            var step = seconds / ClosingSeconds;
            part = Math.Clamp(hand == Hand ? part + step : part - step, 0, 1);
            if (part <= 0)
                return;
            for (var finger = hand + 1; finger <= hand + (Bone.RightThumb - Bone.RightHand); finger++)
                shown[finger] = Quaternion.Slerp(shown[finger], closed[finger], part);
        }
    }

    public static bool Fits(Pose pose, Bone hand) => MathF.Abs(Quaternion.Dot(pose[hand + 1], closed[hand + 1])) > 0.9999f;

    static Pose Close()
    {
        var pose = new Pose();
        HandShape.Apply(pose, -1, HandShape.Named("ball"));
        HandShape.Apply(pose, 1, HandShape.Named("ball"));
        return pose;
    }
}
