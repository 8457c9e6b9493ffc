using System.Collections.Concurrent;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>
/// Makes people ready to draw, in parallel. One is enough for the whole game, because it remembers the shapes that people share.
/// </summary>
/// <param name="coarseness">1 for people to look at. Higher values are much quicker and much rougher.</param>
public sealed class BodyMaker(ArtCache cache, int coarseness = 1)
{
    readonly ConcurrentDictionary<string, Lazy<PartMesh[]>> meshes = new();

    /// <param name="pictureSize">The side of the body's pictures in pixels: 1024 on the field, and 2048 for a close-up.</param>
    public DressedPerson Make(Person person, Dress dress, int pictureSize = 1024, IProgress<float>? progress = null) =>
        new(this, person, dress, pictureSize, progress);

    internal PartMesh[] Mesh(Part part) =>
        meshes
            .GetOrAdd(part.Name, key => new Lazy<PartMesh[]>(() =>
                cache.Get(PartMesh.Form, $"{key} {coarseness}", () => PartMesh.Make(part, Wardrobe.Everybody, coarseness))
            ))
            .Value;

    /// <summary>Large, and needed only while somebody is painted, so the cache may forget it.</summary>
    internal Imprint Imprint(Part part, Chart chart, int pictureSize) =>
        cache.Get(Making.Imprint.Form, $"{part.Name}/{chart.Name}/{pictureSize}", () => Making.Imprint.Take(part, chart, pictureSize));

    internal BodyPictures Pictures(string key, Func<BodyPictures> paint) => cache.Get(BodyPictures.Form, key, paint);

    internal MeshData[] Levels(string key, Func<MeshData[]> assemble) => cache.Get(Assembly.Form, $"{key} {coarseness}", assemble);
}
