using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// How the bones of the face are turned for a mood, in degrees. The turns are large, because a face must be read from afar.
/// </summary>
/// <param name="Brows">Raised as a whole.</param>
/// <param name="Frown">Their inner ends drawn down; less than zero lifts them in worry.</param>
/// <param name="Lids">The upper eyelids lowered.</param>
/// <param name="Smile">The ends of the mouth raised, and the cheeks with them.</param>
/// <param name="Width">The ends of the mouth drawn apart.</param>
/// <param name="UpperLip">Raised off the teeth.</param>
/// <param name="Jaw">The least that the mouth is open.</param>
/// <param name="Firmness">From 0 to 1: how far it is open no wider, whatever the clip does with the jaw.</param>
/// <param name="Squint">The lower lids raised.</param>
public readonly record struct Expression(
    float Brows,
    float Frown,
    float Lids,
    float Smile,
    float Width,
    float UpperLip,
    float Jaw,
    float Firmness = 0,
    float Squint = 0
)
{
    // What being out of breath does to a face, in degrees.
    const float PantingJaw = 11;
    const float PantingSmile = 1;
    const float PantingFrown = 3;

    public static Expression Of(Mood mood) => Manner.Of(mood)[0].Quiet;

    /// <summary>Adds panting to the face. A mouth that is kept firmly shut stays so.</summary>
    /// <param name="part">How much he pants, from 0 to 1.</param>
    public Expression Breathing(float part)
    {
        var open = part * (1 - Firmness);
        return this with
        {
            Frown = Frown + part * PantingFrown,
            Jaw = MathF.Max(Jaw, open * PantingJaw),
            Smile = MathF.Min(Smile, float.Lerp(Smile, PantingSmile, open)),
        };
    }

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
            float.Lerp(Squint, other.Squint, part)
        );

    /// <summary>Adds the expression to what a clip does with the face. Both sides are alike: half a smile would be a sneer.</summary>
    public void Apply(Pose pose)
    {
        pose[Bone.Eyelids] *= Angles.Pitch(Lids);
        pose[Bone.LowerLids] = Angles.Pitch(-Squint);
        pose[Bone.UpperLip] = Angles.Pitch(-UpperLip);
        pose[Bone.RightBrow] = Angles.Pitch(-Brows) * Angles.Lean(-Frown);
        pose[Bone.LeftBrow] = Angles.Pitch(-Brows) * Angles.Lean(Frown);
        pose[Bone.RightCheek] = Angles.Yaw(Width) * Angles.Pitch(-Smile);
        pose[Bone.LeftCheek] = Angles.Yaw(-Width) * Angles.Pitch(-Smile);
        var parted = Angles.Pitch(Jaw);
        pose[Bone.Jaw] = parted.X > pose[Bone.Jaw].X ? parted : Quaternion.Slerp(pose[Bone.Jaw], parted, Firmness);
    }
}
