namespace Zorvanta.Platform.Motion;

/// <summary>Who runs breathes through his open mouth, and pants for a while after he has stopped.</summary>
sealed class Breath
{
    // Nobody loses his breath up to the first speed, in units a second; from the second one on he needs all of it.
    const float Walk = 16;
    const float Run = 26;

    // Seconds in which it gets short, and in which it comes back.
    const float Losing = 0.25f;
    const float Recovering = 4;

    const float BreathsASecond = 1.7f;
    const float Shallowest = 0.8f;

    readonly Chance chance = new();

    float spent;
    float breaths;

    public Breath() => breaths = chance.Next();

    /// <summary>How wide he opens his mouth for it, from 0 to 1, after seconds at a speed.</summary>
    public float After(float pace, float seconds)
    {
        var needed = Angles.Smooth(Walk, Run, MathF.Abs(pace));
        spent = float.Lerp(spent, needed, 1 - MathF.Exp(-seconds / (needed > spent ? Losing : Recovering)));
        breaths = (breaths + seconds * BreathsASecond) % 1;
        return spent * float.Lerp(Shallowest, 1, 0.5f + 0.5f * MathF.Sin(breaths * MathF.Tau));
    }
}
