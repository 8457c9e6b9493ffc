namespace Zorvanta.Platform.Storage;

/// <summary>
/// The player's own files. Changes that belong together all happen or none of them, whatever ends the game. What the disk refuses is kept
/// in memory and tried again.
/// </summary>
public sealed class DataFolder
{
    readonly DataDisk disk;
    readonly bool writesBehind;
    readonly object gate = new();

    // Changes that the disk hasn't got yet, and those of an act that may still fail.
    readonly Dictionary<string, FileChange> waiting;
    readonly Dictionary<string, FileChange> act = [];
    int openActs;
    bool isWriting;

    /// <param name="writesBehind">
    /// Whether another thread waits for the disk instead of the game. <see cref="Finish"/> must then be called at the end.
    /// </param>
    public DataFolder(string path, bool writesBehind = false)
    {
        Path = path;
        this.writesBehind = writesBehind;
        disk = new DataDisk(path);
        waiting = disk.TakeUnfinished();
        WriteWaiting();
    }

    public string Path { get; }

    public Log? Log
    {
        set => disk.Log = value;
    }

    /// <summary>Whether the disk has refused something that the game has written.</summary>
    public bool HasUnsavedFiles { get; private set; }

    public static string OfSystem(string application) =>
        System.IO.Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            application
        );

    public string PathOf(string name) => System.IO.Path.Combine(Path, name);

    public bool Exists(string name) => Find(name) is { } change ? change.Content != null : File.Exists(PathOf(name));

    public byte[]? Read(string name) => Read(name, static content => content);

    /// <summary>The parsed content of a file. If it can't be read or parsed, the last good copy is used.</summary>
    /// <param name="understand">Returns null for bytes that make no sense.</param>
    public T? Read<T>(string name, Func<byte[], T?> understand)
        where T : class
    {
        if (Find(name) is not { } change)
            return disk.Read(name, understand);
        return change.Content == null ? null : understand(change.Content);
    }

    /// <summary>Replaces a file in one step, whatever happens meanwhile.</summary>
    /// <param name="hasCopy">False for large files that hardly anybody would miss.</param>
    public void Write(string name, byte[] content, bool hasCopy = true) => Change(name, new(content, hasCopy));

    public void Delete(string name)
    {
        if (Exists(name))
            Change(name, new(Content: null));
    }

    /// <summary>Everything that the act writes and deletes reaches the disk together. An act that fails changes nothing.</summary>
    public void Together(Action change)
    {
        openActs++;
        try
        {
            change();
            if (openActs == 1)
                TakeOverAct();
        }
        finally
        {
            if (--openActs == 0)
                lock (gate)
                    act.Clear();
        }
        WriteWaiting();
    }

    /// <summary>Waits until everything is on the disk, and tries again what it has refused.</summary>
    public void Finish()
    {
        WriteWaiting();
        lock (gate)
            while (isWriting)
                Monitor.Wait(gate);
    }

    void Change(string name, FileChange change)
    {
        lock (gate)
        {
            var changes = openActs > 0 ? act : waiting;
            changes[name] = change;
        }
        WriteWaiting();
    }

    FileChange? Find(string name)
    {
        lock (gate)
            return act.GetValueOrDefault(name) ?? waiting.GetValueOrDefault(name);
    }

    void TakeOverAct()
    {
        lock (gate)
            foreach (var (name, change) in act)
                waiting[name] = change;
    }

    /// <summary>Also tries again what the disk has refused before.</summary>
    internal void WriteWaiting()
    {
        lock (gate)
        {
            if (openActs > 0 || isWriting || waiting.Count == 0)
                return;
            isWriting = true;
        }
        if (writesBehind)
            new Thread(WriteAll) { Name = "data folder" }.Start(); // a foreground thread, so that the program's end waits for it
        else
            WriteAll();
    }

    void WriteAll()
    {
        while (isWriting)
        {
            Dictionary<string, FileChange> changes;
            lock (gate)
                changes = new(waiting);
            var refused = disk.Put(changes);
            lock (gate)
            {
                foreach (var (name, change) in changes)
                    if (!refused.Contains(name) && waiting[name] == change)
                        waiting.Remove(name);
                HasUnsavedFiles = disk.LacksChanges;
                isWriting = waiting.Any(left => changes.GetValueOrDefault(left.Key) != left.Value); // true if something has come meanwhile
                Monitor.PulseAll(gate);
            }
        }
    }
}
