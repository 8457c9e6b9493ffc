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
/// <param name="Squint">The lower lids raised.</param>
/// <param name="Firmness">From 0 to 1: how far it is open no wider, whatever the clip does with the jaw.</param>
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
    // How far a clip opens the jaw to speak and to shout.
    const float Speaking = 8;
    const float Shouting = 18;

    // How far somebody opens his mouth who is out of breath, how far its ends sink, or he would laugh, and what it adds to his frown.
    const float Panting = 11;
    const float Drawn = 6;
    const float Resolve = 3;

    // Who hits or throws with all his might clenches his teeth and shows them. Under steeper brows that would be rage.
    static readonly Expression effort = new(
        Brows: -8,
        Frown: 17,
        Lids: 8,
        Smile: 0,
        Width: 7,
        UpperLip: 4,
        Jaw: 4,
        Firmness: 0.9f,
        Squint: 9
    );

    /// <summary>The mood on a face that keeps quiet.</summary>
    public static Expression Of(Mood mood) =>
        mood switch
        {
            Mood.Glad => Joy.Roar.Quiet,
            Mood.Intent => new(Brows: -4.5f, Frown: 12, Lids: 8, Smile: -3, Width: 1, UpperLip: 0, Jaw: 0, Firmness: 0.95f, Squint: 7),
            Mood.Alert => new(Brows: -1, Frown: 12, Lids: 8, Smile: 0, Width: 2, UpperLip: 0, Jaw: 0, Firmness: 0.95f, Squint: 7),
            Mood.Downcast => new(Brows: 3, Frown: -19, Lids: 15, Smile: -12, Width: -1, UpperLip: 0, Jaw: 0, Firmness: 0.85f),
            Mood.Strained => effort,
            Mood.Sly => new(Brows: -5, Frown: 13, Lids: 9, Smile: 14, Width: 8, UpperLip: 3.5f, Jaw: 6, Firmness: 0.9f, Squint: 9),
            Mood.Alarmed => new(Brows: 9, Frown: -18, Lids: 5, Smile: -9, Width: -3, UpperLip: 1.5f, Jaw: 18),
            _ => new(Brows: 3, Frown: 3, Lids: 8, Smile: 12, Width: 5, UpperLip: 0, Jaw: 0, Squint: 7),
        };

    /// <summary>The mood on the face of somebody who moves like this: whoever opens his mouth wide roars or wails.</summary>
    static Expression Of(Mood mood, Pose pose, Joy joy)
    {
        var jaw = 2 * MathF.Asin(Math.Clamp(pose[Bone.Jaw].X, 0, 1)) / Angles.Degree;
        var (quiet, loud) = mood == Mood.Glad ? (joy.Quiet, joy.Loud) : (Of(mood), Loud(mood));
        return quiet.Towards(loud, Angles.Smooth(Speaking, Shouting, jaw));
    }

    /// <summary>What a face shows at a time of a clip. While somebody is calm, it goes with the clip, and strains with it.</summary>
    /// <param name="breath">From 0 to 1: how much he pants. Who is glad laughs instead.</param>
    public static Expression Of(Clip clip, float time, Mood mood, Pose pose, Joy joy, float breath = 0)
    {
        var shown = mood == Mood.Calm ? clip.Mood : mood;
        var expression = Of(shown, pose, joy).Breathing(shown == Mood.Glad ? 0 : breath);
        return mood == Mood.Calm ? expression.Straining(clip.EffortAt(time)) : expression;
    }

    /// <summary>Half of his strength costs him only attention: half bared teeth would be a sneer.</summary>
    Expression Straining(float part)
    {
        var intent = Towards(Of(Mood.Intent), MathF.Min(1, 2 * part));
        return intent.Towards(effort, MathF.Max(0, 2 * part - 1));
    }

    /// <summary>Who keeps his mouth firmly shut pants through his nose.</summary>
    Expression Breathing(float part)
    {
        var open = part * (1 - Firmness);
        return this with
        {
            Frown = Frown + part * Resolve,
            Jaw = MathF.Max(Jaw, open * Panting),
            Smile = MathF.Min(Smile, float.Lerp(Smile, -Drawn, open)),
        };
    }

    /// <summary>The mood on a face that shouts.</summary>
    public static Expression Loud(Mood mood) =>
        mood switch
        {
            Mood.Glad => Joy.Roar.Loud,
            Mood.Downcast => new(Brows: 3, Frown: -18, Lids: 12, Smile: -8, Width: 0, UpperLip: -2.5f, Jaw: 15),
            Mood.Intent => new(Brows: -3, Frown: 13, Lids: 10, Smile: -5, Width: 3, UpperLip: 3, Jaw: 15, Squint: 4),
            Mood.Alert => new(Brows: 1, Frown: 10, Lids: 7, Smile: -4, Width: 1, UpperLip: 2, Jaw: 12, Squint: 4),
            Mood.Strained => new(Brows: -4, Frown: 15, Lids: 12, Smile: -3, Width: 7, UpperLip: 4, Jaw: 18, Squint: 8),
            Mood.Sly => new(Brows: -3, Frown: 12, Lids: 7, Smile: 13, Width: 8, UpperLip: 4, Jaw: 18, Squint: 9),
            Mood.Alarmed => new(Brows: 10, Frown: -13, Lids: 5, Smile: -10, Width: -2, UpperLip: 3, Jaw: 22),
            _ => new(Brows: 1.5f, Frown: 0, Lids: 10, Smile: 3, Width: 1, UpperLip: 2, Jaw: 9),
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
            float.Lerp(Jaw, other.Jaw, part),
            float.Lerp(Firmness, other.Firmness, part),
            float.Lerp(Squint, other.Squint, part)
        );

    /// <summary>Lays the expression over what a clip does with the face.</summary>
    /// <param name="pose">Whose face it is.</param>
    /// <param name="slant">How much stronger the right side shows it than the left, between −1 and 1.</param>
    public void Apply(Pose pose, float slant = 0)
    {
        var (right, left) = (1 + slant, 1 - slant);
        pose[Bone.Eyelids] *= Angles.Pitch(Lids);
        pose[Bone.LowerLids] = Angles.Pitch(-Squint);
        pose[Bone.UpperLip] = Angles.Pitch(-UpperLip);
        pose[Bone.RightBrow] = Angles.Pitch(-Brows * right) * Angles.Lean(-Frown * right);
        pose[Bone.LeftBrow] = Angles.Pitch(-Brows * left) * Angles.Lean(Frown * left);
        pose[Bone.RightCheek] = Angles.Yaw(Width) * Angles.Pitch(-Smile * right);
        pose[Bone.LeftCheek] = Angles.Yaw(-Width) * Angles.Pitch(-Smile * left);
        var parted = Angles.Pitch(Jaw);
        pose[Bone.Jaw] = parted.X > pose[Bone.Jaw].X ? parted : Quaternion.Slerp(pose[Bone.Jaw], parted, Firmness);
    }
}
