using System.Collections.Concurrent;
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Headwear;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Painting;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>A person in his clothes, who can change what is on his head. All his bodies share their pictures.</summary>
public sealed class DressedPerson
{
    // The share of the time that somebody new takes. The rest goes into his shape.
    const float PaintingShare = 0.7f;

    readonly BodyMaker maker;
    readonly Person person;
    readonly string key;
    readonly Part[] body;
    readonly Dictionary<string, Func<Vector3, Vector3>> brushes;
    readonly Func<Vector3, Vector3> shape;
    readonly BodyPictures pictures;
    readonly ConcurrentDictionary<Headgear, BodyModel> models = new();

    internal DressedPerson(BodyMaker maker, Person person, Dress dress, int pictureSize, IProgress<float>? progress)
    {
        this.maker = maker;
        this.person = person;
        body = Wardrobe.Body(dress);
        brushes = BodyPaints.Of(person, dress);
        var face = new FaceBend(person);
        var build = new BuildBend(person);
        shape = p => build.At(face.At(p));

        key = $"{person} {dress}";
        pictures = maker.Pictures($"{person} {dress with { Accessories = Accessories.None }} {pictureSize}", () =>
            Paint(face, pictureSize, progress)
        );
    }

    BodyPictures Paint(FaceBend face, int size, IProgress<float>? progress)
    {
        var fresh = new BodyPictures(size);
        fresh.Paint(Atlas.Strands, HairPaint.Strand);
        // Whoever renames a property of a person gives everybody other folds.
        var folds = (int)(StableHash.Of($"{person}") & 0xff);
        // Everything that may ever be on this head has its place in the pictures.
        var parts = body.Concat(Enum.GetValues<Headgear>().SelectMany(headgear => Wardrobe.Top(person, headgear)));
        var charts = parts.SelectMany(static part => part.Charts, ValueTuple.Create).DistinctBy(static one => one.Item2.Name).ToList();
        for (int i = 0; i < charts.Count; i++)
        {
            var (part, chart) = charts[i];
            // The features of a face end where the neck does.
            Func<Vector3, Vector3, Vector3>? turn =
                part == BodyParts.Head ? (p, normal) => Bending.Turn(face.At, Anatomy.Head.Close(p), normal) : null;
            fresh.Paint(chart, maker.Imprint(part, chart, size), brushes[chart.Name], turn, folds);
            progress?.Report(PaintingShare * (i + 1) / charts.Count);
        }
        return fresh;
    }

    public bool IsMadeWith(Headgear headgear) => models.ContainsKey(headgear);

    public BodyModel With(Headgear headgear) => models.GetOrAdd(headgear, top =>
        {
            var levels = maker.Levels($"{key} {top}", () => Assemble(top));
            var model = new BodyModel(levels, pictures.Albedo, pictures.Relief, person.Height);
            _ = model.Girth; // measured now, while there is time for it
            return model;
        });

    MeshData[] Assemble(Headgear headgear)
    {
        Part[] parts = [.. body, .. Wardrobe.Top(person, headgear)];
        // Much of the work on a part can't be divided among threads, so all parts are begun at once.
        Parallel.ForEach(parts, ArtThreads.SamePriority, part => _ = maker.Mesh(part));
        var levels = new MeshData[PartMesh.Levels];
        for (var level = 0; level < levels.Length; level++)
            levels[level] = Assembly.Join([.. parts.Select(p => (p, Mesh(p, level, headgear)))], brushes, shape);
        return levels;
    }

    PartMesh Mesh(Part part, int level, Headgear headgear)
    {
        var mesh = maker.Mesh(part)[level];
        return part == BodyParts.Head ? BrimShade.On(mesh, headgear) : mesh;
    }
}
