/*
 * Reads all scripts at construction, composes their clips, and turns each into a playable Clip on
 * demand. The indexer looks among the clips already asked for, and Load adds a Lazy for a known
 * name, whose value Make gets through find or borrows from another clip. Spots and motions are
 * filled only during construction, so several threads can read them later, as they do in Prepare.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Zorvanta.Platform.Motion;

/// <summary>All motions by name. The poses of a clip are worked out when it is first asked for, or ahead of time.</summary>
public sealed class MotionLibrary
{
    readonly Dictionary<string, BodySpot> spots = [];
    readonly IReadOnlyDictionary<string, ClipKeys> motions;
    readonly ConcurrentDictionary<string, Lazy<Clip>> clips = new();
    readonly Func<string, Func<BakedMotion>, BakedMotion> find;
    readonly string version;

    /// <param name="find">
    /// Loads the poses that were worked out earlier, or calls the given function to work them out now. The name changes with the scripts.
    /// </param>
    public MotionLibrary(IEnumerable<(string File, string Text)> scripts, Func<string, Func<BakedMotion>, BakedMotion>? find = null)
    {
        this.find = find ?? (static (_, bake) => bake());
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var texts = new Dictionary<string, ClipText>();
        foreach (var (file, text) in scripts)
        {
            hash.AppendData(Encoding.UTF8.GetBytes(text));
            var script = new MotionScript(file, text);
            foreach (var spot in script.Spots)
            {
                // The twin goes in first, so that a spot wins over its own twin if both have the
                // same name.
                spots[spot.Twin.Name] = spot.Twin;
                spots[spot.Name] = spot;
            }
            foreach (var clip in script.Clips)
                if (!texts.TryAdd(clip.Name, clip))
                    throw clip.FirstLine.Problem($"there is another clip \"{clip.Name}\"");
        }

        // Covers the text of all scripts, so an edit in any of them gives every clip a new key for
        // find.
        version = Convert.ToHexString(hash.GetHashAndReset());
        Names = texts.Keys;
        motions = new Composer(texts, spots.ContainsKey).ComposeAll();
    }

    /// <summary>
    /// The files are sorted because the version hash depends on their order, which the file system
    /// doesn't guarantee.
    /// </summary>
    public static MotionLibrary FromFolder(string folder, Func<string, Func<BakedMotion>, BakedMotion>? find = null) =>
        new(
            Directory
                .EnumerateFiles(folder, "*.motion")
                .Order(StringComparer.Ordinal)
                .Select(file => (Path.GetFileName(file), File.ReadAllText(file))),
            find
        );

    public IReadOnlyCollection<string> Names { get; }

    public bool Has(string clip) => motions.ContainsKey(clip);

    public Clip this[string name] => (clips.TryGetValue(name, out var clip) ? clip : Load(name)).Value;

    Lazy<Clip> Load(string name)
    {
        var motion = motions.TryGetValue(name, out var known) ? known : throw new KeyNotFoundException($"There is no motion \"{name}\".");
        // Threads that race here may each create a Lazy, but all get the one that was stored, so
        // Make runs once for a name.
        return clips.GetOrAdd(name, _ => new Lazy<Clip>(() => Make(motion)));
    }

    Clip Make(ClipKeys motion)
    {
        if (motion.Copy is not var (source, how))
        {
            var baked = find($"{version} {motion.Name}", () => ClipBaker.Bake(motion, spot => spots[spot]));
            return new Clip(motion, baked.Poses, baked.Events);
        }
        // Going through the indexer makes the source clip first if need be, and shares it with
        // whoever else asks for it.
        var original = this[source.Name];
        var footage = new BorrowedPoses(original, how);
        return new Clip(motion, footage, [.. original.Events.Select(footage.Copy)]);
    }

    public void Prepare() => Parallel.ForEach(motions.Keys, name => _ = this[name]);
}
