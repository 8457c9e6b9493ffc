namespace Zorvanta.Platform.Storage;

/// <summary>
/// The files that come with the game. Their paths are asked for in mixed case, with either slash, and mostly without an
/// ending: one look-up makes them one.
/// </summary>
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

    /// <summary>The full path of an asset, or null when there is none of that name.</summary>
    public string? Find(string name) => files.GetValueOrDefault(Name(name));

    /// <summary>The names of all assets below a folder, with their endings.</summary>
    public IEnumerable<string> Below(string folder)
    {
        string start = Name(folder) + "/";
        return files.Keys.Where(name => name.StartsWith(start, StringComparison.OrdinalIgnoreCase) && System.IO.Path.HasExtension(name));
    }

    static string Name(string path) => path.Replace('\\', '/').Trim('/');
}
