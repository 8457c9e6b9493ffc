namespace Zorvanta.Platform.Motion;

/// <summary>How the bones of the face are turned for a mood, in degrees. More than zero lowers brows, lids, lips and jaw.</summary>
/// <param name="Brows">The inner ends of the brows.</param>
/// <param name="Lids">The upper eyelids.</param>
/// <param name="Lips">The ends of the mouth, and the cheeks with them.</param>
/// <param name="Jaw">The least that the mouth is open.</param>
public readonly record struct Expression(float Brows, float Lids, float Lips, float Jaw)
{
    public static Expression Of(Mood mood) =>
        mood switch
        {
            Mood.Glad => new(-1.2f, 0, -4.2f, 3.6f),
            Mood.Intent => new(1.7f, 5, 0.6f, 0),
            Mood.Downcast => new(-5.2f, 2.5f, 5.2f, 0),
            _ => default,
        };

    /// <summary>A part of the way from this expression to another.</summary>
    public Expression Towards(Expression other, float part) =>
        new(
            float.Lerp(Brows, other.Brows, part),
            float.Lerp(Lids, other.Lids, part),
            float.Lerp(Lips, other.Lips, part),
            float.Lerp(Jaw, other.Jaw, part)
        );

    /// <summary>Lays the expression over what a clip does with the face.</summary>
    public void Apply(Pose pose)
    {
        pose[Bone.Brows] *= Angles.Pitch(Brows);
        pose[Bone.Eyelids] *= Angles.Pitch(Lids);
        pose[Bone.Lips] *= Angles.Pitch(Lips);
        var parted = Angles.Pitch(Jaw);
        if (parted.X > pose[Bone.Jaw].X)
            pose[Bone.Jaw] = parted;
    }
}
