using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// How far a head sinks between its shoulders, most of all when it is raised or turned aside: seen from the grass, its neck would be a
/// long bare post.
/// </summary>
static class HeadSeat
{
    /// <summary>How much of the way the neck goes, so that its skin is pressed together evenly.</summary>
    public const float NeckShare = 0.4f;

    const float Always = 0.17f;
    const float Raised = 0.2f;
    const float Aside = 0.42f;

    // Beside an arm that is held up, a head makes room for the shoulder: away from a right one, up and to the front.
    static readonly Vector3 besideArm = new(-0.35f, 0.15f, 0.35f);

    /// <summary>The way, in the chest's space.</summary>
    public static Vector3 Of(Pose pose) =>
        Of(pose[Bone.Neck] * pose[Bone.Head])
        + besideArm * Up(Skeleton.RightArm, pose[Bone.RightClavicle] * pose[Bone.RightUpperArm])
        + besideArm * new Vector3(-1, 1, 1) * Up(Skeleton.LeftArm, pose[Bone.LeftClavicle] * pose[Bone.LeftUpperArm]);

    /// <summary>The same while the arms have no place yet.</summary>
    /// <param name="turn">That of the head against the chest.</param>
    public static Vector3 Of(Quaternion turn)
    {
        var face = Vector3.Transform(Vector3.UnitZ, turn);
        var depth = Always + Raised * Angles.Smooth(0, 0.35f, face.Y) + Aside * Angles.Smooth(0.15f, 0.8f, MathF.Abs(face.X));
        // The chin of a bowed head would go through the collar.
        return new Vector3(0, -depth * Angles.Smooth(-0.35f, -0.05f, face.Y), 0);
    }

    static float Up(Vector3 arm, Quaternion turn) => Angles.Smooth(0.62f, 0.95f, Vector3.Transform(arm, turn).Y);
}
