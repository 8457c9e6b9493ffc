using System.Collections.Concurrent;

namespace Zorvanta.Platform.Motion;

/// <summary>All motions by name. A clip is worked out when it is first wanted, or ahead of time with all others.</summary>
public sealed class MotionLibrary
{
    readonly Dictionary<string, BodySpot> spots = [];
    readonly IReadOnlyDictionary<string, ClipKeys> motions;
    readonly ConcurrentDictionary<string, Lazy<Clip>> clips = new();

    /// <param name="scripts">Names and texts of the motion scripts; clips may use those of other scripts.</param>
    public MotionLibrary(IEnumerable<(string File, string Text)> scripts)
    {
        var texts = new Dictionary<string, ClipText>();
        foreach (var (file, text) in scripts)
        {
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

        Names = texts.Keys;
        motions = new Composer(texts, spots.ContainsKey).ComposeAll();
    }

    /// <summary>Reads every script of a folder.</summary>
    public static MotionLibrary FromFolder(string folder) =>
        new(
            Directory
                .EnumerateFiles(folder, "*.motion")
                .Order(StringComparer.Ordinal)
                .Select(file => (Path.GetFileName(file), File.ReadAllText(file)))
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
            return ClipBaker.Bake(motion, spot => spots[spot]);
        var original = this[source.Name];
        var footage = new BorrowedPoses(original, how);
        return new Clip(motion, footage, [.. original.Events.Select(footage.Copy)]);
    }

    /// <summary>Works out every clip, in parallel.</summary>
    public void Prepare() => Parallel.ForEach(motions.Keys, name => _ = this[name]);
}
