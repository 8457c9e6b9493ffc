using Zorvanta.Platform.Storage;

namespace Zorvanta.Platform.Sound;

/// <summary>The recordings behind one name: one file, or several that are numbered from "_1".</summary>
sealed class SoundTakes
{
    readonly List<string> files = [];
    int last;
    string[] oldestFirst = [];

    public SoundTakes(AssetFolder assets, string name)
    {
        if (assets.Find(name) is { } single)
            files.Add(single);
        for (int take = 1; assets.Find($"{name}_{take}") is { } next; take++)
            files.Add(next);
    }

    public IReadOnlyList<string> Files => files;

    /// <summary>One of the takes that were heard longest ago. Their order is random, or players would soon know it.</summary>
    public string NextInTurn(Random dice)
    {
        if (oldestFirst.Length == 0)
        {
            oldestFirst = [.. files];
            dice.Shuffle(oldestFirst);
        }
        int next = dice.Next(Math.Max(1, files.Count / 3));
        string take = oldestFirst[next];
        oldestFirst = [.. oldestFirst[..next], .. oldestFirst[(next + 1)..], take];
        return take;
    }

    /// <summary>Any take except the last one.</summary>
    public string Next(Random dice)
    {
        if (files.Count > 1)
            last = (last + 1 + dice.Next(files.Count - 1)) % files.Count;
        return files[last];
    }
}
