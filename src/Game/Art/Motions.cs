using System.Collections.Concurrent;
using Zorvanta.Platform;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art;

/// <summary>The game's motions, read once and shared by everybody who moves.</summary>
static class Motions
{
    static readonly ArtForm<BakedMotion> form = new(
        "motion",
        ArtVersion.Motions,
        static (writer, motion) => motion.Write(writer),
        BakedMotion.Read
    );

    static readonly ConcurrentDictionary<string, Lazy<MotionLibrary>> libraries = [];

    public static MotionLibrary Of(Host host) => libraries.GetOrAdd(host.Assets.Path, path => new(() => Read(path, host))).Value;

    // A game without a window needs only a few of them, so it doesn't load them all.
    static MotionLibrary Read(string assets, Host host)
    {
        var cache = host.HasWindow ? Studio.Of(host).Cache : null;
        return MotionLibrary.FromFolder(Path.Combine(assets, "motion"), cache is null ? null : (name, bake) => cache.Get(form, name, bake));
    }
}
