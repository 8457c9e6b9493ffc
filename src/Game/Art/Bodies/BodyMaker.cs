using System.Collections.Concurrent;
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Painting;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>Makes people ready to draw. Keep one while making many: it remembers what they share.</summary>
public sealed class BodyMaker(ArtCache cache)
{
    static readonly Part[] everybody = [BodyParts.Head, BodyParts.Shirt, BodyParts.Arms, BodyParts.Trousers, BodyParts.Shoes];

    readonly ConcurrentDictionary<string, PartMesh[]> meshes = new();
    readonly ConcurrentDictionary<string, Imprint> imprints = new();

    public BodyModel Make(Person person, int pictureSize = 1024)
    {
        Part[] parts = [.. everybody, BodyParts.Eyes, BodyParts.Collar];
        var paint = new Dictionary<string, Func<Vector3, Vector3>>
        {
            ["face"] = new FacePaint(person).At,
            ["eye"] = new EyePaint(person.Eyes).At,
            ["shirt"] = _ => new(0.02f, 0.09f, 0.33f),
            ["sleeve"] = _ => new(0.02f, 0.09f, 0.33f),
            ["collar"] = _ => new(0.95f, 0.3f, 0.06f),
            ["arm"] = _ => person.Skin,
            ["palm"] = _ => person.Skin,
            ["back of hand"] = _ => person.Skin,
            ["trousers"] = _ => new(0.02f, 0.07f, 0.25f),
            ["shoes"] = _ => new(0.9f),
        };
        var levels = new MeshData[PartMesh.Levels];
        for (var level = 0; level < levels.Length; level++) levels[level] = Assemble(parts, level, paint);
        var (albedo, relief) = Paint(parts, paint, pictureSize);
        return new BodyModel(levels, albedo, relief, person.Height);
    }

    MeshData Assemble(Part[] parts, int level, Dictionary<string, Func<Vector3, Vector3>> paint)
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        foreach (var part in parts)
        {
            var mesh = Mesh(part)[level];
            var first = vertices.Count;
            foreach (var corner in mesh.Vertices)
            {
                var vertex = corner;
                if (part.Charts.Length == 0)
                {
                    var light = paint[part.Name](vertex.Position);
                    vertex.Color = new Rgba(Root(light.X), Root(light.Y), Root(light.Z), vertex.Color.A);
                }
                vertex.Position *= Skeleton.Metre;
                vertices.Add(vertex);
            }
            foreach (var corner in mesh.Corners) indices.Add((ushort)(first + corner));
        }
        return new MeshData([.. vertices], [.. indices]);
    }

    (PictureData Albedo, PictureData Relief) Paint(Part[] parts, Dictionary<string, Func<Vector3, Vector3>> paint, int size)
    {
        var albedo = new byte[size * size * 4];
        var relief = new byte[size * size * 4];
        Array.Fill(albedo, (byte)255);
        Array.Fill(relief, (byte)128);
        foreach (var part in parts)
        {
            foreach (var chart in part.Charts)
            {
                var imprint = imprints.GetOrAdd($"{part.Name}/{chart.Name}/{size}", key => cache.Get(Imprint.Form, key, () => Imprint.Take(part, chart, size)));
                var (left, top) = ((int)(chart.Patch.X * size), (int)(chart.Patch.Y * size));
                var brush = paint[chart.Name];
                Parallel.For(0, imprint.Height, y =>
                {
                    for (var x = 0; x < imprint.Width; x++)
                    {
                        var from = y * imprint.Width + x;
                        var to = ((top + y) * size + left + x) * 4;
                        var light = brush(imprint.Points[from]);
                        (albedo[to], albedo[to + 1], albedo[to + 2]) = (Root(light.X), Root(light.Y), Root(light.Z));
                        var normal = imprint.Normals[from];
                        if (part.ToRest is { } toRest) normal = Bending.Turn(toRest, imprint.Points[from], normal);
                        (relief[to], relief[to + 1], relief[to + 2]) = (Signed(normal.X), Signed(normal.Y), Signed(normal.Z));
                        relief[to + 3] = imprint.Light[from];
                    }
                });
            }
        }
        return (new PictureData(size, size, albedo), new PictureData(size, size, relief));
    }

    PartMesh[] Mesh(Part part) => meshes.GetOrAdd(part.Name, key => cache.Get(PartMesh.Form, key, () => PartMesh.Make(part, everybody)));

    static byte Root(float light) => (byte)(MathF.Sqrt(Ramp.Clamp(light)) * 255 + 0.5f);

    static byte Signed(float x) => (byte)(x * 127 + 128);
}
