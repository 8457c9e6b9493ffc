using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>How the bones of the face are turned for a mood, in degrees. Large turns: a face must be read from afar.</summary>
/// <param name="Brows">Raised as a whole.</param>
/// <param name="Frown">Their inner ends drawn down; less than zero lifts them in worry.</param>
/// <param name="Lids">The upper eyelids lowered.</param>
/// <param name="Smile">The ends of the mouth raised, and the cheeks with them.</param>
/// <param name="Width">The ends of the mouth drawn apart.</param>
/// <param name="UpperLip">Raised off the teeth.</param>
/// <param name="Jaw">The least that the mouth is open.</param>
/// <param name="Firmness">From 0 to 1: how far it is open no wider, whatever the clip does with the jaw.</param>
/// <param name="Squint">The lower lids raised.</param>
/// <param name="OneSided">From 0 to 1: how much more one side of the face shows it, as in half a smile.</param>
public readonly record struct Expression(
    float Brows,
    float Frown,
    float Lids,
    float Smile,
    float Width,
    float UpperLip,
    float Jaw,
    float Firmness = 0,
    float Squint = 0,
    float OneSided = 0
)
{
    // How far somebody opens his mouth who is out of breath, how far its ends sink, or he would laugh, and what it adds to his frown.
    const float Panting = 11;
    const float Drawn = 6;
    const float Resolve = 3;

    // An open mouth is the same on both sides, or a shout of joy would be one of anger: fully so from this many degrees on.
    const float Even = 8;

    // Half a smile has the brow above it up, and the other one down: so many degrees, if it is all on one side.
    const float Cocked = 16;

    /// <summary>The mood on a face that keeps quiet, as most people wear it.</summary>
    public static Expression Of(Mood mood) => Manner.Of(mood)[0].Quiet;

    /// <summary>Who keeps his mouth firmly shut pants through his nose.</summary>
    /// <param name="part">From 0 to 1: how much he pants.</param>
    public Expression Breathing(float part)
    {
        var open = part * (1 - Firmness);
        return this with
        {
            Frown = Frown + part * Resolve,
            Jaw = MathF.Max(Jaw, open * Panting),
            Smile = MathF.Min(Smile, float.Lerp(Smile, -Drawn, open)),
        };
    }

    /// <summary>A part of the way from this expression to another.</summary>
    public Expression Towards(Expression other, float part) =>
        new(
            float.Lerp(Brows, other.Brows, part),
            float.Lerp(Frown, other.Frown, part),
            float.Lerp(Lids, other.Lids, part),
            float.Lerp(Smile, other.Smile, part),
            float.Lerp(Width, other.Width, part),
            float.Lerp(UpperLip, other.UpperLip, part),
            float.Lerp(Jaw, other.Jaw, part),
            float.Lerp(Firmness, other.Firmness, part),
            float.Lerp(Squint, other.Squint, part),
            float.Lerp(OneSided, other.OneSided, part)
        );

    /// <summary>Lays the expression over what a clip does with the face.</summary>
    /// <param name="pose">Whose face it is.</param>
    /// <param name="slant">How much stronger the right side shows it than the left, between −1 and 1.</param>
    public void Apply(Pose pose, float slant = 0)
    {
        slant *= 1 - Angles.Smooth(0, Even, Jaw);
        var oneSided = MathF.CopySign(OneSided, slant);
        var cocked = oneSided * Cocked;
        var mouth = slant + oneSided;
        pose[Bone.Eyelids] *= Angles.Pitch(Lids);
        pose[Bone.LowerLids] = Angles.Pitch(-Squint);
        pose[Bone.UpperLip] = Angles.Pitch(-UpperLip);
        pose[Bone.RightBrow] = Angles.Pitch(-Brows * (1 + slant) - cocked) * Angles.Lean(-Frown * (1 + slant));
        pose[Bone.LeftBrow] = Angles.Pitch(-Brows * (1 - slant) + cocked) * Angles.Lean(Frown * (1 - slant));
        pose[Bone.RightCheek] = Angles.Yaw(Width) * Angles.Pitch(-Smile * (1 + mouth));
        pose[Bone.LeftCheek] = Angles.Yaw(-Width) * Angles.Pitch(-Smile * (1 - mouth));
        var parted = Angles.Pitch(Jaw);
        pose[Bone.Jaw] = parted.X > pose[Bone.Jaw].X ? parted : Quaternion.Slerp(pose[Bone.Jaw], parted, Firmness);
    }
}
