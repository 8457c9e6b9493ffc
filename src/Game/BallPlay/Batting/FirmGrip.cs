using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// Play brings a bat to the ball even where an arm is too short for it. Whoever sees that, sees the handle come back into both hands.
/// </summary>
static class FirmGrip
{
    const int Passes = 4;

    // Hands that are nearer to their places hold the bat well enough. Of two that are so far from holding it together one has let go, and
    // the other holds it.
    const float Firm = 0.03f;
    const float LetGo = 1.8f;

    public static void Apply(Pose pose)
    {
        for (int pass = 0; pass < Passes; pass++)
        {
            var (left, right) = (pose.OffHandle(Bone.LeftHand), pose.OffHandle(Bone.RightHand));
            var (near, gap) = left.LengthSquared() > right.LengthSquared() ? (right, left) : (left, right);
            if (Vector3.Distance(left, right) > LetGo)
            {
                pose.PropPlace += near;
                return;
            }
            if (gap.Length() < Firm)
                return;
            pose.PropPlace += gap;
            LimbShift.Move(pose, Bone.LeftUpperArm, -pose.OffHandle(Bone.LeftHand));
            LimbShift.Move(pose, Bone.RightUpperArm, -pose.OffHandle(Bone.RightHand));
        }
    }
}
