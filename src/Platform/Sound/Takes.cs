using Zorvanta.Platform.Storage;

namespace Zorvanta.Platform.Sound;

/// <summary>The recordings behind one name: one file, or several that are numbered from "_1".</summary>
sealed class Takes
{
    readonly List<string> files = [];
    int last;
    int? turn;

    public Takes(AssetFolder assets, string name)
    {
        if (assets.Find(name) is { } single)
            files.Add(single);
        for (int take = 1; assets.Find($"{name}_{take}") is { } next; take++)
            files.Add(next);
    }

    public IReadOnlyList<string> Files => files;

    /// <summary>The take that has not been heard for the longest; at first any.</summary>
    public string NextInTurn(Random dice)
    {
        turn = turn + 1 ?? dice.Next(files.Count);
        return files[turn.Value % files.Count];
    }

    /// <summary>Any take but the one before.</summary>
    public string Next(Random dice)
    {
        if (files.Count > 1)
            last = (last + 1 + dice.Next(files.Count - 1)) % files.Count;
        return files[last];
    }
}
