using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// How far a head sinks between its shoulders when it is raised, for seen from the grass its neck would be a long bare post; and how far it
/// comes up out of them when it is bowed, so that no chin lies on a collar.
/// </summary>
static class HeadSeat
{
    // How much of the way down the neck goes, so that its skin is pressed together evenly.
    const float NeckShare = 0.4f;

    const float Always = 0.06f;
    const float Raised = 0.14f;
    const float Aside = 0.05f;
    const float Bowed = 0.34f;

    // Beside an arm that is held up alone, the head of an upright man makes room for the shoulder: away from a right one, to the front, and up,
    // since the collar rises with the arm. A diver's would leave its collar.
    static readonly Vector3 besideArm = new(-0.2f, 0.16f, 0.2f);

    // Between two raised arms collar and shoulders come up, and would swallow his chin.
    const float BetweenArms = 0.32f;

    /// <summary>The way, in the chest's space.</summary>
    public static Vector3 Of(Pose pose)
    {
        var right = Up(Skeleton.RightArm, pose[Bone.RightClavicle] * pose[Bone.RightUpperArm]);
        var left = Up(Skeleton.LeftArm, pose[Bone.LeftClavicle] * pose[Bone.LeftUpperArm]);
        var upright = Angles.Smooth(0.3f, 0.7f, Vector3.Transform(Vector3.UnitY, pose.Joint(Bone.Chest).Turn).Y);
        var alone = (right - left) * upright;
        var room = besideArm * new Vector3(alone, MathF.Abs(alone), MathF.Abs(alone));
        room.Y += BetweenArms * MathF.Min(left, right) * upright;
        return Of(pose[Bone.Neck] * pose[Bone.Head]) + room;
    }

    /// <summary>What the root of the neck does of it: it stays in the middle of the collar.</summary>
    public static Vector3 OfNeck(Vector3 seat) => new(0, seat.Y * NeckShare, 0);

    /// <summary>The way of the head while the arms have no place yet.</summary>
    /// <param name="turn">That of the head against the chest.</param>
    public static Vector3 Of(Quaternion turn)
    {
        var face = Vector3.Transform(Vector3.UnitZ, turn);
        var depth = Always + Raised * Angles.Smooth(0.1f, 0.45f, face.Y) + Aside * Angles.Smooth(0.15f, 0.8f, MathF.Abs(face.X));
        var bowed = Angles.Smooth(-0.12f, -0.5f, face.Y);
        return new Vector3(0, Bowed * bowed - depth * (1 - bowed), 0);
    }

    static float Up(Vector3 arm, Quaternion turn) => Angles.Smooth(0.62f, 0.95f, Vector3.Transform(arm, turn).Y);
}
