using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// Leans the trunk of a finished pose from the hips. The head still looks the same way, and the hands stay where they are.
/// </summary>
static class TrunkLean
{
    // The share of the hands' way that the shoulders move back, and the greatest lean.
    const float ShoulderShare = 0.7f;
    const float MostLean = 15 * MathF.PI / 180;

    public static void Turn(Pose pose, Quaternion turn)
    {
        var (neck, left, right) = (pose.Joint(Bone.Neck).Turn, pose.Joint(Bone.LeftHand), pose.Joint(Bone.RightHand));
        LimbShift.TurnTo(pose, Bone.LowerSpine, turn * pose.Joint(Bone.LowerSpine).Turn);
        LimbShift.TurnTo(pose, Bone.Neck, neck);
        LimbShift.Bring(pose, Bone.LeftUpperArm, left.Place, left.Turn);
        LimbShift.Bring(pose, Bone.RightUpperArm, right.Place, right.Turn);
    }

    public static void MakeRoom(Pose pose, Vector3 hands)
    {
        var neck = pose.Joint(Bone.Neck).Place;
        var front = Vector3.Transform(Vector3.UnitZ, pose.Joint(Bone.Chest).Turn);
        float nearer = -Vector3.Dot(hands, front);
        if (nearer <= 0)
            return;
        var trunk = neck - pose.Joint(Bone.LowerSpine).Place;
        var axis = Vector3.Normalize(Vector3.Cross(front, trunk));
        Turn(pose, Quaternion.CreateFromAxisAngle(axis, MathF.Min(nearer * ShoulderShare / trunk.Length(), MostLean)));
    }
}
