namespace Zorvanta.Platform.Motion;

/// <summary>Numbers from 0 to 1 that never fall into a rhythm, other ones for each body.</summary>
sealed class Chance
{
    // Steps of this part of 1 never meet.
    const float GoldenPart = 0.618034f;

    // Far apart too for every third of them, as a body has three.
    const float StartsApart = 0.754878f;

    static int all;

    float last = Interlocked.Increment(ref all) * StartsApart % 1;

    public float Next() => last = (last + GoldenPart) % 1;
}
