using System.Text.Json;

namespace Zorvanta.Platform.Storage;

/// <summary>
/// Changes files so that neither a crash nor a power cut harms them. Several changes are first noted in a file of their own, so that the
/// next start can complete them.
/// </summary>
sealed class DataDisk
{
    const string Unfinished = ".new";
    const string Copy = ".last";
    const string Aside = ".unreadable";
    const string NotesFile = "changes";

    // Virus scanners and backups hold a file for a moment. These are the milliseconds between attempts.
    static readonly int[] pauses = [20, 80, 300];

    readonly string folder;

    // Files that could not be read. The old file is put aside before a new one takes its place.
    readonly HashSet<string> unread = [];

    // Old notes must not outlive newer changes. So while there are any, every change is noted.
    bool holdsNotes;

    public DataDisk(string folder)
    {
        this.folder = folder;
        Try(() =>
        {
            foreach (var leftOver in Directory.CreateDirectory(folder).GetFiles($"*{Unfinished}"))
                leftOver.Delete();
        });
    }

    /// <summary>Where damaged files are reported.</summary>
    public Log? Log { get; set; }

    /// <summary>Whether the last changes are neither in their places nor noted. They would be lost if the game ended.</summary>
    public bool LacksChanges { get; private set; }

    /// <summary>The changes that the last run of the game noted and couldn't complete.</summary>
    public Dictionary<string, FileChange> TakeUnfinished()
    {
        holdsNotes = File.Exists(PathOf(NotesFile));
        return holdsNotes ? Read(NotesFile, ReadNotes) ?? [] : [];
    }

    public T? Read<T>(string name, Func<byte[], T?> understand)
        where T : class
    {
        string path = PathOf(name);
        bool isPatient = !IsUnread(name);
        var found = Understand(path);
        MarkUnread(name, found == null);
        if (found != null || !File.Exists(path))
            return found;
        found = Understand(path + Copy);
        Log?.Warn($"{path} can't be read{(found == null ? "" : ": its last good copy takes its place")}.");
        return found;

        T? Understand(string from)
        {
            byte[]? content = null;
            Try(() => content = File.Exists(from) ? File.ReadAllBytes(from) : null, isPatient);
            return content == null ? null : understand(content);
        }
    }

    /// <returns>The names of the files that the disk refuses to change for now.</returns>
    public HashSet<string> Put(Dictionary<string, FileChange> changes)
    {
        bool areNoted = changes.Count > 1 || holdsNotes;
        LacksChanges = areNoted && !Note(changes);
        if (LacksChanges)
            return [.. changes.Keys];
        var refused = changes.Where(change => !Try(() => Apply(change.Key, change.Value), isPatient: true)).ToDictionary();
        if (refused.Count == 0)
            holdsNotes = holdsNotes && !Try(() => File.Delete(PathOf(NotesFile)), isPatient: true);
        else if (!areNoted)
            LacksChanges = !Note(refused);
        return [.. refused.Keys];
    }

    bool Note(Dictionary<string, FileChange> changes)
    {
        byte[] notes = JsonSerializer.SerializeToUtf8Bytes(changes);
        bool isNoted = Try(() => Replace(PathOf(NotesFile), notes, isLasting: true), isPatient: true);
        holdsNotes |= isNoted;
        return isNoted;
    }

    static Dictionary<string, FileChange>? ReadNotes(byte[] notes)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, FileChange>>(notes);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    void Apply(string name, FileChange change)
    {
        string path = PathOf(name);
        if (IsUnread(name) && File.Exists(path))
            File.Move(path, Enumerable.Range(1, int.MaxValue).Select(n => $"{path}{Aside}{n}").First(free => !File.Exists(free)));
        MarkUnread(name, false);
        if (change.Content == null)
        {
            File.Delete(path + Copy);
            File.Delete(path);
            return;
        }
        Replace(path, change.Content, isLasting: true);
        if (change.HasCopy)
            Replace(path + Copy, change.Content, isLasting: false);
    }

    /// <param name="isLasting">Whether to wait until the disk has really written. After that, not even a power cut harms the file.</param>
    static void Replace(string path, byte[] content, bool isLasting)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var file = new FileStream(path + Unfinished, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(content);
            file.Flush(isLasting);
        }
        File.Move(path + Unfinished, path, overwrite: true);
    }

    string PathOf(string name) => Path.Combine(folder, name);

    bool IsUnread(string name)
    {
        lock (unread)
            return unread.Contains(name);
    }

    void MarkUnread(string name, bool isUnread)
    {
        lock (unread)
            if (isUnread)
                unread.Add(name);
            else
                unread.Remove(name);
    }

    static bool Try(Action onDisk, bool isPatient = false)
    {
        for (int tries = 0; ; tries++)
        {
            try
            {
                onDisk();
                return true;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                if (!isPatient || tries == pauses.Length)
                    return false;
                Thread.Sleep(pauses[tries]);
            }
        }
    }
}
