using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Turns head and eyes of a recorded pose to where its target really was. In slow motion one sees how far they were behind a fast ball.
/// </summary>
public sealed class SteadyGaze
{
    readonly Rig rig = new();

    // Whoever is filmed from low down may bow his head, and still shows his face.
    readonly HeadLook head = new() { TurnsNeck = false, Lowest = 26 };

    /// <param name="pose">The body that looks.</param>
    /// <param name="target">What it looks at, in the body's space.</param>
    /// <param name="audience">To whom the face stays open, if to anybody.</param>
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
            pose[Bone.LeftEye] = pose[Bone.RightEye] = Quaternion.Slerp(eyes, Gaze.At(ahead), part);
    }
}
