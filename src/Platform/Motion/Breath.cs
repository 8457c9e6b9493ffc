using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>How wide a runner opens his mouth to breathe, and to pant for a while after he has stopped.</summary>
sealed class Breath
{
    // Below the first speed nobody loses his breath; from the second one on he needs all of it. Both in units a second.
    const float EasySpeed = 16;
    const float FullSpeed = 26;

    const float LosingSeconds = 0.25f;
    const float RecoveringSeconds = 4;

    const float BreathsASecond = 1.7f;
    const float LeastOpening = 0.8f;

    readonly Chance chance = new();

    float breathless;
    float breaths;

    public Breath() => breaths = chance.Next();

    public float After(float pace, float seconds)
    {
        var needed = SoftStep.Between(EasySpeed, FullSpeed, MathF.Abs(pace));
        breathless = float.Lerp(breathless, needed, 1 - MathF.Exp(-seconds / (needed > breathless ? LosingSeconds : RecoveringSeconds)));
        breaths = (breaths + seconds * BreathsASecond) % 1;
        return breathless * float.Lerp(LeastOpening, 1, 0.5f + 0.5f * MathF.Sin(breaths * MathF.Tau));
    }
}
