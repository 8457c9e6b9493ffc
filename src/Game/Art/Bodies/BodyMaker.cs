using System.Collections.Concurrent;
using Zorvanta.Game.Art.Bodies.Making;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>
/// Makes people ready to draw, on all cores. Keep one while making many: it remembers what they share, and forgets it
/// when it is let go.
/// </summary>
public sealed class BodyMaker(ArtCache cache)
{
    readonly ConcurrentDictionary<string, Lazy<PartMesh[]>> meshes = new();
    readonly ConcurrentDictionary<string, Lazy<Imprint>> imprints = new();

    /// <param name="person">Who it is.</param>
    /// <param name="dress">What he wears.</param>
    /// <param name="pictureSize">The side of the body's pictures: 1024 on the field, 2048 for a close-up.</param>
    public DressedPerson Make(Person person, Dress dress, int pictureSize = 1024) => new(this, person, dress, pictureSize);

    internal PartMesh[] Mesh(Part part) => Once(meshes, part.Name, key => cache.Get(PartMesh.Form, key, () => PartMesh.Make(part, Wardrobe.Everybody)));

    internal Imprint Imprint(Part part, Chart chart, int pictureSize) =>
        Once(imprints, $"{part.Name}/{chart.Name}/{pictureSize}", key => cache.Get(Making.Imprint.Form, key, () => Making.Imprint.Take(part, chart, pictureSize)));

    static T Once<T>(ConcurrentDictionary<string, Lazy<T>> known, string key, Func<string, T> make) =>
        known.GetOrAdd(key, _ => new Lazy<T>(() => make(key))).Value;
}
