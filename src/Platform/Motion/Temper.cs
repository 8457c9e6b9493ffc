namespace Zorvanta.Platform.Motion;

/// <summary>How somebody wears his moods: openly or coolly, and more on one side of the face. No two who stand together do it alike.</summary>
sealed class Temper
{
    const float Coolest = 0.85f;
    const float Warmest = 1.1f;
    const float WideOpen = 12;
    const float MostSlant = 0.12f;

    static readonly Expression calm = Expression.Of(Mood.Calm);

    readonly Chance chance = new();
    readonly float strength;
    readonly float slant;

    public Temper()
    {
        strength = float.Lerp(Coolest, Warmest, chance.Next());
        slant = MostSlant * (2 * chance.Next() - 1);
        Joy = NextJoy();
    }

    /// <summary>How he is glad at present.</summary>
    public Joy Joy { get; private set; }

    /// <summary>Nobody keeps one face for all that he is glad of.</summary>
    public void Turn() => Joy = NextJoy();

    /// <summary>Who opens his mouth wide isn't cool any more: half a wail would be a laugh. And teeth are bared or not.</summary>
    public Expression Own(Expression expression) =>
        calm.Towards(expression, MathF.Max(strength, Angles.Smooth(0, WideOpen, expression.Jaw))) with
        {
            UpperLip = expression.UpperLip,
        };

    Joy NextJoy() => Joy.All[(int)(chance.Next() * Joy.All.Count)];

    public void Show(Expression expression, Pose pose) => expression.Apply(pose, slant);
}
