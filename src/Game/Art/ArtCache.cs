using System.Collections.Concurrent;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Zorvanta.Game.Art;

/// <summary>How one kind of art is written to disk and read back.</summary>
/// <param name="Version">Changes with the code that makes such things. What an older version has made is made again.</param>
/// <param name="LetGo">
/// Lets a thing that is on the disk drop what is large and seldom needed. It gets a function to read itself again.
/// </param>
public sealed record ArtForm<T>(
    string Name,
    string Version,
    Action<BinaryWriter, T> Write,
    Func<BinaryReader, T> Read,
    Action<T, Func<T>>? LetGo = null
)
    where T : class;

/// <summary>
/// Keeps what the game makes for itself, in memory and on disk. The key must name everything from which the thing is made. Any thread may
/// ask.
/// </summary>
public sealed class ArtCache
{
    readonly string folder;
    readonly long limit;
    readonly ConcurrentDictionary<string, Slot> slots = new();

    /// <param name="limit">How many bytes may lie there. What was unused the longest is deleted first.</param>
    public ArtCache(string folder, long limit = 1L << 30)
    {
        this.folder = folder;
        this.limit = limit;
        DropOldest();
    }

    /// <summary>Finds the thing under this key, or makes it. Others who ask for it in the meantime wait for the same one.</summary>
    public T Get<T>(ArtForm<T> form, string key, Func<T> make)
        where T : class
    {
        var slot = slots.GetOrAdd(form.Name + "/" + key, _ => new Slot());
        lock (slot)
        {
            if (slot.Thing.Target is T known)
                return known;
            var file = FileOf(form, key);
            var thing = Read(form, file);
            if (thing is null)
            {
                thing = make();
                Write(form, file, thing);
            }
            if (File.Exists(file))
                form.LetGo?.Invoke(thing, () => Read(form, file) ?? make());
            slot.Thing.Target = thing;
            return thing;
        }
    }

    string FileOf<T>(ArtForm<T> form, string key)
        where T : class
    {
        var hash = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{form.Version}|{key}")), 0, 16);
        return Path.Combine(folder, $"{form.Name}-{hash}.art");
    }

    static T? Read<T>(ArtForm<T> form, string file)
        where T : class
    {
        try
        {
            if (!File.Exists(file))
                return null;
            using var reader = new BinaryReader(
                new BufferedStream(new ZLibStream(File.OpenRead(file), CompressionMode.Decompress), 1 << 16)
            );
            var thing = form.Read(reader);
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            return thing;
        }
        catch (Exception e) when (IsBroken(e))
        {
            return null;
        }
    }

    void Write<T>(ArtForm<T> form, string file, T thing)
        where T : class
    {
        var beside = $"{file}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}";
        try
        {
            Directory.CreateDirectory(folder);
            using (
                var writer = new BinaryWriter(new BufferedStream(new ZLibStream(File.Create(beside), CompressionLevel.Fastest), 1 << 16))
            )
                form.Write(writer, thing);
            File.Move(beside, file, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A full or locked disk only costs time at the next start.
        }
    }

    void DropOldest()
    {
        try
        {
            if (!Directory.Exists(folder))
                return;
            var kept = 0L;
            foreach (var file in new DirectoryInfo(folder).GetFiles("*.art*").OrderByDescending(f => f.LastWriteTimeUtc))
                if ((kept += file.Length) > limit)
                    file.Delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Another start of the game may be tidying up as well.
        }
    }

    static bool IsBroken(Exception e) =>
        e
            is IOException
                or UnauthorizedAccessException
                or InvalidDataException
                or ArgumentException
                or FormatException
                or OverflowException
                or OutOfMemoryException;

    sealed class Slot
    {
        public readonly WeakReference Thing = new(null);
    }
}
