namespace Zorvanta.Platform.Motion;

/// <summary>Numbers from 0 to 1 that never fall into a rhythm, other ones for each body.</summary>
sealed class Chance
{
    // Steps of this part of 1 never meet.
    const float GoldenPart = 0.618034f;

    static int bodies;

    float last = Interlocked.Increment(ref bodies) * GoldenPart % 1;

    public float Next() => last = (last + GoldenPart) % 1;
}
