namespace Zorvanta.Platform.Storage;

/// <summary>The files that come with the game. They are found in any case, with either slash, and with or without their ending.</summary>
public sealed class AssetFolder
{
    readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);

    public AssetFolder(string path)
    {
        Path = path;
        if (!Directory.Exists(path))
            return;
        foreach (string file in Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string name = Name(System.IO.Path.GetRelativePath(path, file));
            files[name] = file;
            files.TryAdd(System.IO.Path.ChangeExtension(name, null), file);
        }
    }

    public string Path { get; }

    public string? Find(string name) => files.GetValueOrDefault(Name(name));

    public IEnumerable<string> Below(string folder)
    {
        string start = Name(folder) + "/";
        return files.Keys.Where(name => name.StartsWith(start, StringComparison.OrdinalIgnoreCase) && System.IO.Path.HasExtension(name));
    }

    static string Name(string path) => path.Replace('\\', '/').Trim('/');
}
