namespace Zorvanta.Platform.Motion;

/// <summary>How somebody wears his moods: openly or coolly, and more on one side of the face. No two who stand together do it alike.</summary>
sealed class Temper
{
    const float Coolest = 0.62f;
    const float Warmest = 1.1f;
    const float MostSlant = 0.30f;

    static readonly Expression calm = Expression.Of(Mood.Calm);

    readonly float strength;
    readonly float slant;

    public Temper()
    {
        var chance = new Chance();
        strength = float.Lerp(Coolest, Warmest, chance.Next());
        slant = MostSlant * (2 * chance.Next() - 1);
    }

    public Expression Own(Expression expression) => calm.Towards(expression, strength);

    public void Show(Expression expression, Pose pose) => expression.Apply(pose, slant);
}
