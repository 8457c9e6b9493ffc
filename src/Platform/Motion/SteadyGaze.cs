using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Turns head and eyes of a recorded pose exactly to their target, because slow motion would show how far they were behind.
/// </summary>
public sealed class SteadyGaze
{
    readonly Rig rig = new();

    // Seen from low down, he may bow his head further and still show his face.
    readonly HeadLook head = new() { TurnsNeck = false, MostDownDegrees = 26 };

    /// <param name="part">From 0 for the recorded look to 1 for the exact one.</param>
    public void Apply(Pose pose, Vector3 target, Vector3? audience, float part)
    {
        var (neck, face, eyes) = (pose[Bone.Neck], pose[Bone.Head], pose[Bone.LeftEye]);
        (head.Target, head.Audience) = (target, audience);
        rig.Read(pose);
        head.Apply(rig, pose, float.PositiveInfinity);
        pose[Bone.Neck] = neck;
        pose[Bone.Head] = Quaternion.Slerp(face, pose[Bone.Head], part);
        if (head.Ahead is { Z: > 0 } ahead)
            pose[Bone.LeftEye] = pose[Bone.RightEye] = Quaternion.Slerp(eyes, Gaze.Towards(ahead), part);
    }
}
