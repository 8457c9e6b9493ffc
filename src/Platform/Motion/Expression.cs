namespace Zorvanta.Platform.Motion;

/// <summary>How the bones of the face are turned for a mood, in degrees. Large turns: a face must be read from afar.</summary>
/// <param name="Brows">Raised as a whole.</param>
/// <param name="Frown">Their inner ends drawn down; less than zero lifts them in worry.</param>
/// <param name="Lids">The upper eyelids lowered.</param>
/// <param name="Smile">The ends of the mouth raised, and the cheeks with them.</param>
/// <param name="Width">The ends of the mouth drawn apart.</param>
/// <param name="UpperLip">Raised off the teeth.</param>
/// <param name="Jaw">The least that the mouth is open.</param>
public readonly record struct Expression(float Brows, float Frown, float Lids, float Smile, float Width, float UpperLip, float Jaw)
{
    // How far a clip opens the jaw to speak and to shout.
    const float Speaking = 3;
    const float Shouting = 9;

    /// <summary>The mood on a face that keeps quiet.</summary>
    public static Expression Of(Mood mood) =>
        mood switch
        {
            Mood.Glad => new(Brows: 2.4f, Frown: -3, Lids: 1, Smile: 9, Width: 8, UpperLip: 2.4f, Jaw: 7),
            Mood.Intent => new(Brows: -3.2f, Frown: 16, Lids: 12, Smile: -0.6f, Width: 2.5f, UpperLip: 0, Jaw: 0),
            Mood.Downcast => new(Brows: 1.6f, Frown: -21, Lids: 4, Smile: -6, Width: -1, UpperLip: 0, Jaw: 0),
            _ => default,
        };

    /// <summary>The mood on the face of somebody who moves like this: whoever opens his mouth wide roars or wails.</summary>
    public static Expression Of(Mood mood, Pose pose)
    {
        var jaw = 2 * MathF.Asin(Math.Clamp(pose[Bone.Jaw].X, 0, 1)) / Angles.Degree;
        return Of(mood).Towards(Loud(mood), Angles.Smooth(Speaking, Shouting, jaw));
    }

    static Expression Loud(Mood mood) =>
        mood switch
        {
            Mood.Glad => new(Brows: -0.6f, Frown: 13, Lids: 9, Smile: 7, Width: 13, UpperLip: 3.5f, Jaw: 18),
            Mood.Downcast => new(Brows: 1, Frown: -18, Lids: 7, Smile: -8, Width: 4, UpperLip: 3, Jaw: 8),
            Mood.Intent => new(Brows: -1, Frown: 12, Lids: 12, Smile: 1, Width: 10, UpperLip: 3, Jaw: 15),
            _ => new(Brows: 1.5f, Frown: 0, Lids: 0, Smile: 1, Width: 2, UpperLip: 1, Jaw: 8),
        };

    /// <summary>A part of the way from this expression to another.</summary>
    public Expression Towards(Expression other, float part) =>
        new(
            float.Lerp(Brows, other.Brows, part),
            float.Lerp(Frown, other.Frown, part),
            float.Lerp(Lids, other.Lids, part),
            float.Lerp(Smile, other.Smile, part),
            float.Lerp(Width, other.Width, part),
            float.Lerp(UpperLip, other.UpperLip, part),
            float.Lerp(Jaw, other.Jaw, part)
        );

    /// <summary>Lays the expression over what a clip does with the face.</summary>
    public void Apply(Pose pose)
    {
        pose[Bone.Eyelids] *= Angles.Pitch(Lids);
        pose[Bone.UpperLip] = Angles.Pitch(-UpperLip);
        pose[Bone.RightBrow] = Angles.Pitch(-Brows) * Angles.Lean(-Frown);
        pose[Bone.LeftBrow] = Angles.Pitch(-Brows) * Angles.Lean(Frown);
        pose[Bone.RightCheek] = Angles.Yaw(Width) * Angles.Pitch(-Smile);
        pose[Bone.LeftCheek] = Angles.Yaw(-Width) * Angles.Pitch(-Smile);
        var parted = Angles.Pitch(Jaw);
        if (parted.X > pose[Bone.Jaw].X)
            pose[Bone.Jaw] = parted;
    }
}
