using System.Collections.Concurrent;
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Equipment;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>
/// A person in his clothes, who can change what is on his head and put his bat down: all his bodies share their pictures.
/// </summary>
public sealed class DressedPerson
{
    readonly BodyMaker maker;
    readonly Person person;
    readonly Part[] body;
    readonly Dictionary<string, Func<Vector3, Vector3>> brushes;
    readonly Func<Vector3, Vector3> shape;
    readonly PictureData albedo, relief;
    readonly ConcurrentDictionary<(Headgear, bool), BodyModel> models = new();

    internal DressedPerson(BodyMaker maker, Person person, Dress dress, int pictureSize)
    {
        this.maker = maker;
        this.person = person;
        body = Wardrobe.Body(person, dress.Outfit);
        brushes = Brushes.Of(person, dress);
        var face = new FaceBend(person.Face);
        var build = new BuildBend(person.Build);
        shape = p => build.At(face.At(p));

        var pictures = new BodyPictures(pictureSize);
        var painted = new HashSet<string>();
        foreach (var part in (Part[])[.. body, .. Wardrobe.Top(person, Headgear.None), .. Wardrobe.Top(person, Headgear.Cap), .. Wardrobe.Top(person, Headgear.SunHat), .. Wardrobe.Top(person, Headgear.Helmet), Bat.Whole])
        {
            Func<Vector3, Vector3>? bend = part.ToRest is { } toRest ? p => face.At(toRest(p)) : null;
            foreach (var chart in part.Charts)
                if (painted.Add(chart.Name)) pictures.Paint(chart, maker.Imprint(part, chart, pictureSize), brushes[chart.Name], bend);
        }
        (albedo, relief) = (pictures.Albedo, pictures.Relief);
    }

    /// <summary>The body with something else on its head, with or without a bat on its prop bone.</summary>
    public BodyModel With(Headgear headgear, bool bat = false) => models.GetOrAdd((headgear, bat), _ =>
    {
        Part[] parts = [.. body, .. Wardrobe.Top(person, headgear), .. bat ? (Part[])[Bat.Whole] : []];
        var levels = new MeshData[PartMesh.Levels];
        Parallel.For(0, levels.Length, level => levels[level] = Assemble(parts, level));
        return new BodyModel(levels, albedo, relief, person.Height);
    });

    MeshData Assemble(Part[] parts, int level)
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        foreach (var part in parts)
        {
            var mesh = maker.Mesh(part)[level];
            var first = vertices.Count;
            foreach (var corner in mesh.Corners) indices.Add((ushort)(first + corner));
            foreach (var corner in mesh.Vertices)
            {
                var vertex = corner;
                if (part.Charts.Length == 0)
                {
                    var light = brushes[part.Name](corner.Position);
                    vertex.Color = new Rgba(Bytes.Root(light.X), Bytes.Root(light.Y), Bytes.Root(light.Z), corner.Color.A);
                }
                if (corner.Bones.R != (byte)Bone.Prop)
                {
                    vertex.Normal = Bending.Turn(shape, corner.Position, corner.Normal);
                    vertex.Position = shape(corner.Position);
                }
                vertex.Position *= Skeleton.Metre;
                vertices.Add(vertex);
            }
        }
        return new MeshData([.. vertices], [.. indices]);
    }
}
