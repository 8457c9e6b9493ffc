using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>Lets the adjustments of the last clip, such as a shot fitted to the ball, fade away in the next one.</summary>
sealed class FadingAdjustment
{
    const float FadeSeconds = 0.3f;

    readonly Pose difference = new();

    /// <summary>Keeps how the body that is shown differs from its clip. The head is left out: it is turned anew in every frame.</summary>
    public void Take(Pose shown, Pose clip)
    {
        difference.Root = shown.Root - clip.Root;
        difference.PropPlace = shown.PropPlace - clip.PropPlace;
        for (var bone = Bone.Pelvis; bone <= Bone.Prop; bone++)
            difference[bone] = IsHead(bone) ? Quaternion.Identity : Quaternion.Inverse(clip[bone]) * shown[bone];
    }

    public void Add(Pose clip, float seconds)
    {
        if (seconds >= FadeSeconds)
            return;
        var part = 1 - SoftStep.Between(0, FadeSeconds, seconds);
        clip.Root += difference.Root * part;
        clip.PropPlace += difference.PropPlace * part;
        for (var bone = Bone.Pelvis; bone <= Bone.Prop; bone++)
            clip[bone] *= Quaternion.Slerp(Quaternion.Identity, difference[bone], part);
    }

    static bool IsHead(Bone bone) => bone is >= Bone.Neck and <= Bone.RightEye;
}
