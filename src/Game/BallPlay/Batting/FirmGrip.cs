using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// The rules may put the bat farther away than the arms reach. For the picture, the handle is pulled back into both hands.
/// </summary>
static class FirmGrip
{
    const int Passes = 4;

    // Hands this near to the handle hold it well enough. Hands this far apart don't both hold it.
    const float FirmGap = 0.03f;
    const float LetGoGap = 1.8f;

    public static void Apply(Pose pose)
    {
        for (int pass = 0; pass < Passes; pass++)
        {
            var (left, right) = (pose.OffHandle(Bone.LeftHand), pose.OffHandle(Bone.RightHand));
            var (near, gap) = left.LengthSquared() > right.LengthSquared() ? (right, left) : (left, right);
            if (Vector3.Distance(left, right) > LetGoGap)
            {
                pose.PropPlace += near;
                return;
            }
            if (gap.Length() < FirmGap)
                return;
            pose.PropPlace += gap;
            LimbShift.Move(pose, Bone.LeftUpperArm, -pose.OffHandle(Bone.LeftHand));
            LimbShift.Move(pose, Bone.RightUpperArm, -pose.OffHandle(Bone.RightHand));
        }
    }
}
