using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>How far the chest comes round with a bat, because an arm reaches only so far across it.</summary>
static class ChestTurn
{
    const float FreeArmDegrees = 15;
    const float SoftStartDegrees = 12;

    const float MostTurnDegrees = 50;

    public static float Of(Rig rig, PoseGoals goals)
    {
        var (left, right) = (goals.Number(Channel.LeftGrip), goals.Number(Channel.RightGrip));
        if (left + right <= 0)
            return 0;
        var handle = HandleGoal.Of(goals);
        var turn =
            left * Across(rig, -1, handle.Top + handle.Blade * ArmPoser.GripDown(-1, goals))
            - right * Across(rig, 1, handle.Top + handle.Blade * ArmPoser.GripDown(1, goals));
        return MostTurnDegrees * MathF.Tanh(turn / MostTurnDegrees);
    }

    static float Across(Rig rig, int side, Vector3 hand)
    {
        var shoulder = Skeleton.Joint(side > 0 ? Bone.RightUpperArm : Bone.LeftUpperArm);
        var direction = Vector3.Transform(hand - rig.Carry(Bone.Chest, shoulder), Quaternion.Inverse(rig.Turn(Bone.Chest)));
        var past = MathF.Atan2(-direction.X * side, direction.Z) / Angles.RadiansPerDegree - FreeArmDegrees;
        var eased = past <= 0 ? 0 : past * past / (past + SoftStartDegrees);
        // A hand over the head is on no side, and low down both arms pass before the belly.
        return eased
            * SoftStep.Between(1, 3, MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z))
            * SoftStep.Between(-4.5f, -1.5f, direction.Y);
    }
}
