namespace Zorvanta.Platform.Motion;

/// <summary>How somebody wears his moods: openly or coolly, and more on one side of the face. No two who stand together do it alike.</summary>
sealed class Temper
{
    const float Coolest = 0.85f;
    const float Warmest = 1.1f;
    const float WideOpen = 12;
    const float MostSlant = 0.25f;

    // How far his brows and lids lie from those of others whatever he feels, in degrees.
    const float OwnBrows = 1.5f;
    const float OwnFrown = 2;
    const float OwnLids = 1.8f;
    const float OwnSmile = 1.5f;

    static readonly Expression calm = Expression.Of(Mood.Calm);

    readonly Chance chance = new();
    readonly float strength;
    readonly float slant;
    readonly Expression habit;

    public Temper()
    {
        strength = float.Lerp(Coolest, Warmest, chance.Next());
        slant = MostSlant * Either();
        habit = new(Brows: OwnBrows * Either(), Frown: OwnFrown * Either(), Lids: OwnLids * Either(), Smile: OwnSmile * Either(), 0, 0, 0);
        Joy = NextJoy();
    }

    /// <summary>How he is glad at present.</summary>
    public Joy Joy { get; private set; }

    /// <summary>Nobody keeps one face for all that he is glad of.</summary>
    public void Turn() => Joy = NextJoy();

    /// <summary>Who opens his mouth wide isn't cool any more: half a wail would be a laugh. And teeth are bared or not.</summary>
    public Expression Own(Expression expression)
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

    Joy NextJoy() => Joy.All[(int)(chance.Next() * Joy.All.Count)];

    public void Show(Expression expression, Pose pose) => expression.Apply(pose, slant);
}
