using System.Collections.Concurrent;

namespace Zorvanta.Platform.Storage;

/// <summary>
/// The player's own files. A file is written beside and then put in place, so that a cut-off write harms nothing. What a full or
/// read-only disk refuses is kept in memory, so that the game plays on until it is closed.
/// </summary>
public sealed class DataFolder
{
    const string Unfinished = ".new";

    // Null stands for a file that couldn't be deleted.
    readonly ConcurrentDictionary<string, byte[]?> refused = new();

    public DataFolder(string path)
    {
        Path = path;
        Try(() =>
        {
            foreach (var leftOver in Directory.CreateDirectory(path).GetFiles($"*{Unfinished}"))
                leftOver.Delete();
        });
    }

    public string Path { get; }

    /// <summary>True when the disk lacks something that the game has written.</summary>
    public bool HasUnsavedFiles => !refused.IsEmpty;

    /// <summary>The system's folder for application data.</summary>
    public static string OfSystem(string application) =>
        System.IO.Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            application
        );

    public string PathOf(string name) => System.IO.Path.Combine(Path, name);

    public bool Exists(string name) => refused.TryGetValue(name, out var kept) ? kept != null : File.Exists(PathOf(name));

    /// <summary>The file's bytes, or null when it is missing or can't be read.</summary>
    public byte[]? Read(string name)
    {
        if (!refused.TryGetValue(name, out var content) && Exists(name))
            Try(() => content = File.ReadAllBytes(PathOf(name)));
        return content;
    }

    /// <summary>Replaces a file in one step, whatever happens meanwhile.</summary>
    public void Write(string name, byte[] content) => Change(name, content, () => Replace(PathOf(name), content));

    public void Delete(string name)
    {
        if (File.Exists(PathOf(name)))
            Change(name, null, () => File.Delete(PathOf(name)));
        else
            refused.TryRemove(name, out _);
    }

    void Change(string name, byte[]? content, Action onDisk)
    {
        if (Try(onDisk))
            refused.TryRemove(name, out _);
        else
            refused[name] = content;
    }

    static void Replace(string path, byte[] content)
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        using (var file = new FileStream(path + Unfinished, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(path + Unfinished, path, overwrite: true);
    }

    static bool Try(Action onDisk)
    {
        try
        {
            onDisk();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
