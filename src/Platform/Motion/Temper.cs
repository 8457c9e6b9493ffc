namespace Zorvanta.Platform.Motion;

/// <summary>
/// How somebody wears his moods: in his own manner, openly or coolly. No two who stand together do it alike.
/// </summary>
public sealed class Temper
{
    const float Coolest = 0.93f;
    const float Warmest = 1.08f;
    const float WideOpen = 12;

    // The part of his strength from which he strains, and that from which one sees nothing else.
    const float Attention = 0.5f;
    const float Strain = 0.7f;

    // How far a clip opens the jaw to speak and to shout.
    const float Speaking = 8;
    const float Shouting = 18;

    // How far his brows and lids lie from those of others whatever he feels, in degrees.
    const float OwnBrows = 0.8f;
    const float OwnFrown = 2;
    const float OwnLids = 1;
    const float OwnSmile = 1.5f;

    static readonly Expression calm = Expression.Of(Mood.Calm);

    readonly Chance chance = new();
    readonly float strength;
    readonly float way;
    readonly Expression habit;

    float joy;

    public Temper()
    {
        strength = float.Lerp(Coolest, Warmest, chance.Next());
        habit = new(Brows: OwnBrows * Either(), Frown: OwnFrown * Either(), Lids: OwnLids * Either(), Smile: OwnSmile * Either(), 0, 0, 0);
        joy = chance.Next();
        way = chance.Next();
    }

    /// <summary>Nobody keeps one face for all that he is glad of.</summary>
    public void Turn() => joy = chance.Next();

    /// <summary>What his face shows at a time of a clip. While he is calm, it goes with the clip, and strains with it.</summary>
    /// <param name="pose">How the clip has him by then: whoever opens his mouth wide roars or wails.</param>
    /// <param name="breath">From 0 to 1: how much he pants. Who is glad laughs instead.</param>
    public Expression At(Clip clip, float time, Mood mood, Pose pose, float breath = 0)
    {
        var shown = mood == Mood.Calm ? clip.Mood : mood;
        var jaw = 2 * MathF.Asin(Math.Clamp(pose[Bone.Jaw].X, 0, 1)) / Angles.Degree;
        var (quiet, loud) = MannerOf(shown);
        var expression = quiet.Towards(loud, Angles.Smooth(Speaking, Shouting, jaw)).Breathing(shown == Mood.Glad ? 0 : breath);
        // The small smile of who waits would be a grin on one who runs for the ball, and for a while after it. He presses his lips together.
        if (mood == Mood.Calm && shown is Mood.Intent)
            expression = expression.Towards(Expression.Of(Mood.Strained), MathF.Min(1, 2 * breath));
        return Own(mood == Mood.Calm ? Straining(expression, clip.EffortAt(time)) : expression);
    }

    Manner MannerOf(Mood mood)
    {
        var all = Manner.Of(mood);
        return all[(int)((mood == Mood.Glad ? joy : way) * all.Length)];
    }

    /// <summary>Half of his strength costs him only attention, and little more bares his teeth: half bared they would be a sneer.</summary>
    Expression Straining(Expression expression, float part)
    {
        var attentive = expression.Towards(MannerOf(Mood.Intent).Quiet, MathF.Min(1, 2 * part));
        return attentive.Towards(MannerOf(Mood.Strained).Quiet, Angles.Smooth(Attention, Strain, part));
    }

    /// <summary>Who opens his mouth wide isn't cool any more: half a wail would be a laugh. And teeth are bared or not.</summary>
    Expression Own(Expression expression)
    {
        var shown = calm.Towards(expression, MathF.Max(strength, Angles.Smooth(0, WideOpen, expression.Jaw)));
        return shown with
        {
            Brows = shown.Brows + habit.Brows,
            Frown = shown.Frown + habit.Frown,
            Lids = shown.Lids + habit.Lids,
            Smile = shown.Smile + habit.Smile,
            UpperLip = expression.UpperLip,
        };
    }

    // Between −1 and 1.
    float Either() => 2 * chance.Next() - 1;
}
