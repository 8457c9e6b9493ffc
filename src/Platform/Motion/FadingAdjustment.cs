using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// The adjustments of a clip when the next one began: a shot fitted to the ball, hands guided to it. They fade away instead of vanishing
/// between two pictures.
/// </summary>
sealed class FadingAdjustment
{
    const float Seconds = 0.3f;

    readonly Pose difference = new();

    /// <summary>Keeps how the body on show differs from its clip. The head has ways of its own.</summary>
    public void Take(Pose shown, Pose clip)
    {
        difference.Root = shown.Root - clip.Root;
        difference.PropPlace = shown.PropPlace - clip.PropPlace;
        for (var bone = Bone.Pelvis; bone <= Bone.Prop; bone++)
            difference[bone] = IsHead(bone) ? Quaternion.Identity : Quaternion.Inverse(clip[bone]) * shown[bone];
    }

    public void Add(Pose clip, float seconds)
    {
        if (seconds >= Seconds)
            return;
        var part = 1 - Angles.Smooth(0, Seconds, seconds);
        clip.Root += difference.Root * part;
        clip.PropPlace += difference.PropPlace * part;
        for (var bone = Bone.Pelvis; bone <= Bone.Prop; bone++)
            clip[bone] *= Quaternion.Slerp(Quaternion.Identity, difference[bone], part);
    }

    static bool IsHead(Bone bone) => bone is >= Bone.Neck and <= Bone.RightEye;
}
