using System.Collections.Concurrent;

namespace Zorvanta.Platform.Storage;

/// <summary>
/// The player's own files. A file is written beside and then put in place, so that a cut-off write harms nothing. What a full or
/// read-only disk refuses is kept in memory, so that the game plays on until it is closed.
/// </summary>
public sealed class DataFolder
{
    const string Unfinished = ".new";

    // What is on its way to the disk, or was refused by it. Null stands for a file that is to be gone.
    readonly ConcurrentDictionary<string, byte[]?> unwritten = new();
    readonly ConcurrentDictionary<string, bool> refused = new();
    Task background = Task.CompletedTask;
    bool writesInBackground;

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

    /// <summary>True when the disk has refused something that the game has written.</summary>
    public bool HasUnsavedFiles => !refused.IsEmpty;

    /// <summary>The system's folder for application data.</summary>
    public static string OfSystem(string application) =>
        System.IO.Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            application
        );

    public string PathOf(string name) => System.IO.Path.Combine(Path, name);

    public bool Exists(string name) => unwritten.TryGetValue(name, out var kept) ? kept != null : File.Exists(PathOf(name));

    /// <summary>The file's bytes, or null when it is missing or can't be read.</summary>
    public byte[]? Read(string name)
    {
        if (!unwritten.TryGetValue(name, out var content) && Exists(name))
            Try(() => content = File.ReadAllBytes(PathOf(name)));
        return content;
    }

    /// <summary>Replaces a file in one step, whatever happens meanwhile.</summary>
    public void Write(string name, byte[] content) => Change(name, content, () => Replace(PathOf(name), content));

    public void Delete(string name) => Change(name, null, () =>
        {
            if (File.Exists(PathOf(name)))
                File.Delete(PathOf(name));
        });

    /// <summary>
    /// What <paramref name="save"/> writes can be read at once, but nobody waits for the disk. All changes still reach it in the order in
    /// which they were made, so a game that is cut off finds its files as they were a moment before.
    /// </summary>
    public void InBackground(Action save)
    {
        writesInBackground = true;
        try
        {
            save();
        }
        finally
        {
            writesInBackground = false;
        }
    }

    /// <summary>Waits for what is being written in the background.</summary>
    public void Flush() => background.Wait();

    void Change(string name, byte[]? content, Action onDisk)
    {
        unwritten[name] = content;
        if (writesInBackground)
            background = background.ContinueWith(_ => Apply(), TaskScheduler.Default);
        else
        {
            Flush();
            Apply();
        }

        void Apply()
        {
            if (Try(onDisk))
            {
                unwritten.TryRemove(new(name, content)); // unless a newer change is on its way
                refused.TryRemove(name, out _);
            }
            else
                refused[name] = true;
        }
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
