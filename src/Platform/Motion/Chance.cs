namespace Zorvanta.Platform.Motion;

/// <summary>Numbers from 0 to 1 that never fall into a rhythm, and differ for each body.</summary>
sealed class Chance
{
    // Steps of the golden ratio never come back to an earlier number.
    const float GoldenStep = 0.618034f;

    // A body makes three of these objects, so the start must also be well spread over every third one.
    const float StartsApart = 0.754878f;

    static int made;

    float number = Interlocked.Increment(ref made) * StartsApart % 1;

    public float Next() => number = (number + GoldenStep) % 1;
}
