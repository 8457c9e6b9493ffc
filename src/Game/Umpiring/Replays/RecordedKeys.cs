namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>A list of keys in order of time. It keeps its memory from ball to ball, so that recording makes no garbage.</summary>
sealed class RecordedKeys<TKey>
    where TKey : struct
{
    // A larger page of a person's keys would go to the heap for large objects, which is cleaned only seldom.
    const int PageLength = 64;

    readonly List<(float Time, TKey Key)[]> pages = [];
    int count;

    public bool IsEmpty => count == 0;

    public void Clear() => count = 0;

    /// <summary>Adds a key. The caller fills it in place.</summary>
    public ref TKey Add(float time)
    {
        if (count == pages.Count * PageLength)
            pages.Add(new (float, TKey)[PageLength]);
        ref var added = ref At(count++);
        added.Time = time;
        return ref added.Key;
    }

    public ref readonly TKey this[int index] => ref At(index).Key;

    /// <summary>
    /// The keys before and after a time, and how far it is between them. Outside the recording, the first or last key counts.
    /// </summary>
    public (int Before, int After, float Part) Find(float time)
    {
        var (before, after) = (0, count - 1);
        while (after - before > 1)
        {
            int middle = (before + after) / 2;
            (before, after) = At(middle).Time <= time ? (middle, after) : (before, middle);
        }
        float span = At(after).Time - At(before).Time;
        return (before, after, span > 0 ? Math.Clamp((time - At(before).Time) / span, 0, 1) : 0);
    }

    ref (float Time, TKey Key) At(int index) => ref pages[index / PageLength][index % PageLength];
}
