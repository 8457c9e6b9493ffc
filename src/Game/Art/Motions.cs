using System.Collections.Concurrent;
using Zorvanta.Platform;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art;

/// <summary>The game's motions, read once and shared by everybody who moves.</summary>
static class Motions
{
    static readonly ConcurrentDictionary<string, Lazy<MotionLibrary>> libraries = [];

    public static MotionLibrary Of(Host host) =>
        libraries.GetOrAdd(host.Assets.Path, static path => new(() => MotionLibrary.FromFolder(Path.Combine(path, "motion")))).Value;
}
