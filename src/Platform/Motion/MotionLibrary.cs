using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Zorvanta.Platform.Motion;

/// <summary>All motions by name. A clip is worked out when it is first wanted, or ahead of time with all others.</summary>
public sealed class MotionLibrary
{
    readonly Dictionary<string, BodySpot> spots = [];
    readonly IReadOnlyDictionary<string, ClipKeys> motions;
    readonly ConcurrentDictionary<string, Lazy<Clip>> clips = new();
    readonly Func<string, Func<BakedMotion>, BakedMotion> find;
    readonly string version;

    /// <param name="scripts">Names and texts of the motion scripts; clips may use those of other scripts.</param>
    /// <param name="find">
    /// Finds what was worked out earlier, or has it worked out now. The name that it is given changes with the scripts.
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
                spots[spot.Twin.Name] = spot.Twin;
                spots[spot.Name] = spot;
            }
            foreach (var clip in script.Clips)
                if (!texts.TryAdd(clip.Name, clip))
                    throw clip.Headline.Problem($"there is another clip \"{clip.Name}\"");
        }

        version = Convert.ToHexString(hash.GetHashAndReset());
        Names = texts.Keys;
        motions = new Composer(texts, spots.ContainsKey).ComposeAll();
    }

    /// <summary>Reads every script of a folder.</summary>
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

    /// <summary>The clip of that name.</summary>
    /// <exception cref="KeyNotFoundException">No script has it.</exception>
    public Clip this[string name] => (clips.TryGetValue(name, out var clip) ? clip : Order(name)).Value;

    Lazy<Clip> Order(string name)
    {
        var motion = motions.TryGetValue(name, out var known) ? known : throw new KeyNotFoundException($"There is no motion \"{name}\".");
        return clips.GetOrAdd(name, _ => new Lazy<Clip>(() => Make(motion)));
    }

    Clip Make(ClipKeys motion)
    {
        if (motion.Copy is not var (source, how))
        {
            var baked = find($"{version} {motion.Name}", () => ClipBaker.Bake(motion, spot => spots[spot]));
            return new Clip(motion, baked.Poses, baked.Events);
        }
        var original = this[source.Name];
        var footage = new BorrowedPoses(original, how);
        return new Clip(motion, footage, [.. original.Events.Select(footage.Copy)]);
    }

    /// <summary>Works out every clip, in parallel.</summary>
    public void Prepare() => Parallel.ForEach(motions.Keys, name => _ = this[name]);
}
