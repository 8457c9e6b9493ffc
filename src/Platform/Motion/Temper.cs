using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>How somebody wears his moods: in his own manner, openly or coolly. No two people who stand together do it alike.</summary>
public sealed class Temper
{
    const float LeastStrength = 0.93f;
    const float MostStrength = 1.08f;
    const float WideOpenJaw = 12;

    // The effort at which a face begins to strain, and that at which nothing else shows in it.
    const float StrainStart = 0.5f;
    const float StrainFull = 0.7f;

    const float SpeakingJaw = 8;
    const float ShoutingJaw = 18;

    // How far his features may always lie from those of others, in degrees.
    const float OwnBrows = 0.8f;
    const float OwnFrown = 2;
    const float OwnLids = 1;
    const float OwnSmile = 1.5f;

    static readonly Expression calm = Expression.Of(Mood.Calm);

    readonly Chance chance = new();
    readonly float strength;
    readonly float mannerChance;
    readonly Expression habit;

    float gladChance;

    public Temper()
    {
        strength = float.Lerp(LeastStrength, MostStrength, chance.Next());
        habit = new(
            Brows: OwnBrows * FromMinusOneToOne(),
            Frown: OwnFrown * FromMinusOneToOne(),
            Lids: OwnLids * FromMinusOneToOne(),
            Smile: OwnSmile * FromMinusOneToOne(),
            0,
            0,
            0
        );
        gladChance = chance.Next();
        mannerChance = chance.Next();
    }

    public void ChangeGladFace() => gladChance = chance.Next();

    /// <summary>The expression at a time of a clip. With a calm mood, it takes the clip's mood and shows its effort.</summary>
    /// <param name="pose">How the clip poses the body by then. A wide open mouth roars or wails.</param>
    /// <param name="breath">How much he pants, from 0 to 1. A glad face laughs instead.</param>
    public Expression At(Clip clip, float time, Mood mood, Pose pose, float breath = 0)
    {
        var shown = mood == Mood.Calm ? clip.Mood : mood;
        var jaw = 2 * MathF.Asin(Math.Clamp(pose[Bone.Jaw].X, 0, 1)) / Angles.RadiansPerDegree;
        var (quiet, loud) = MannerOf(shown);
        var expression = quiet.Towards(loud, SoftStep.Between(SpeakingJaw, ShoutingJaw, jaw)).Breathing(shown == Mood.Glad ? 0 : breath);
        // The small smile of somebody who waits would look like a grin while he runs.
        if (mood == Mood.Calm && shown is Mood.Intent)
            expression = expression.Towards(Expression.Of(Mood.Strained), MathF.Min(1, 2 * breath));
        return WithHabits(mood == Mood.Calm ? Straining(expression, clip.EffortAt(time)) : expression);
    }

    Manner MannerOf(Mood mood)
    {
        var all = Manner.Of(mood);
        return all[(int)((mood == Mood.Glad ? gladChance : mannerChance) * all.Length)];
    }

    /// <summary>
    /// The first half of the effort shows as attention, and a little more bares the teeth. Half bared, they would look like a sneer.
    /// </summary>
    Expression Straining(Expression expression, float part)
    {
        var attentive = expression.Towards(MannerOf(Mood.Intent).Quiet, MathF.Min(1, 2 * part));
        return attentive.Towards(MannerOf(Mood.Strained).Quiet, SoftStep.Between(StrainStart, StrainFull, part));
    }

    /// <summary>A wide open mouth is never cool: half a wail would look like a laugh. Teeth are bared fully or not at all.</summary>
    Expression WithHabits(Expression expression)
    {
        var shown = calm.Towards(expression, MathF.Max(strength, SoftStep.Between(0, WideOpenJaw, expression.Jaw)));
        return shown with
        {
            Brows = shown.Brows + habit.Brows,
            Frown = shown.Frown + habit.Frown,
            Lids = shown.Lids + habit.Lids,
            Smile = shown.Smile + habit.Smile,
            UpperLip = expression.UpperLip,
        };
    }

    float FromMinusOneToOne() => 2 * chance.Next() - 1;
}
