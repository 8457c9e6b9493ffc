/*
 * Finds the scripts of an assets folder by scene name, and reads its scene files when they are
 * first asked for.
 */
using System.Collections.Concurrent;
using Zorvanta.Platform;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>All scenes by name, read once from assets/scenes.</summary>
public static class SceneBook
{
    /// <summary>
    /// By assets path. Threads that ask at once may each make a Lazy, but only the stored one is
    /// used, so the files are read once. If reading throws, the Lazy keeps the exception and throws
    /// it again.
    /// </summary>
    static readonly ConcurrentDictionary<string, Lazy<IReadOnlyDictionary<string, SceneScript>>> books = [];

    public static IReadOnlyDictionary<string, SceneScript> Of(Host host) =>
        books.GetOrAdd(host.Assets.Path, static path => new(() => Read(Path.Combine(path, "scenes")))).Value;

    static Dictionary<string, SceneScript> Read(string folder) =>
        SceneReader.Read(
            Directory
                .EnumerateFiles(folder, "*.scene")
                .Order(StringComparer.Ordinal)
                .Select(static file => (Path.GetFileName(file), File.ReadAllText(file)))
        );
}
