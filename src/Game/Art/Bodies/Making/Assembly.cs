/*
 * Copies the meshes of several parts into one pair of arrays and finishes each vertex on the way:
 * first its colour, then the bending, then the scale. Form tells how an array of such meshes, one
 * for each level of detail, is stored, read back and relieved of its finest level.
 */
using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>Joins finished parts into one mesh, in the game's units.</summary>
static class Assembly
{
    public static readonly ArtForm<MeshData[]> Form = new("body", ArtVersion.People, Write, Read, LetGoFinest);

    /// <param name="brushes">Colour the parts that have no place in the picture.</param>
    /// <param name="shape">Bends them to one person's shape; null for things.</param>
    public static MeshData Join(
        (Part Part, PartMesh Mesh)[] parts,
        Dictionary<string, Func<Vector3, Vector3>> brushes,
        Func<Vector3, Vector3>? shape
    )
    {
        var vertices = new Vertex[parts.Sum(p => p.Mesh.Vertices.Length)];
        // Indices have 16 bits, so in a larger mesh they would wrap around and point at the wrong
        // vertices.
        if (vertices.Length > ushort.MaxValue)
            throw new InvalidOperationException($"{parts[0].Part.Name} and what belongs to it have too many vertices: {vertices.Length}.");
        var indices = new ushort[parts.Sum(p => p.Mesh.Indices.Length)];
        var (written, index) = (0, 0);
        foreach (var (part, mesh) in parts)
        {
            // Each mesh counts its vertices from 0, so its indices move up by what is already
            // written: after a part of 100 vertices, 5 becomes 105.
            foreach (var number in mesh.Indices)
                indices[index++] = (ushort)(written + number);
            var first = written;
            // Each i fills a slot of its own, so no lock is needed, but brushes and shape are
            // called from several threads at once.
            Parallel.For(0, mesh.Vertices.Length, ArtThreads.SamePriority, i =>
                vertices[first + i] = Finish(mesh.Vertices[i], part, brushes, shape)
            );
            written += mesh.Vertices.Length;
        }
        return new MeshData(vertices, indices);
    }

    static Vertex Finish(Vertex vertex, Part part, Dictionary<string, Func<Vector3, Vector3>> brushes, Func<Vector3, Vector3>? shape)
    {
        if (part.Charts.Length == 0)
        {
            // The brush gets the position before it is bent and scaled, so a pattern stays at the
            // same place of the part whatever the person's shape.
            var light = brushes[part.Paint ?? part.Name](vertex.Position);
            vertex.Color = new Rgba(Bytes.OfLight(light.X), Bytes.OfLight(light.Y), Bytes.OfLight(light.Z), vertex.Color.A);
        }
        if (shape is not null)
        {
            // The normal is turned first, because Turn probes the shape around the position before
            // bending.
            vertex.Normal = Bending.Turn(shape, vertex.Position, vertex.Normal);
            vertex.Position = shape(vertex.Position);
        }
        vertex.Position *= Skeleton.Metre;
        return vertex;
    }

    static void Write(BinaryWriter writer, MeshData[] levels)
    {
        writer.Write(levels.Length);
        foreach (var level in levels)
        {
            writer.WriteArray(level.Vertices);
            writer.WriteArray(level.Indices);
        }
    }

    static MeshData[] Read(BinaryReader reader)
    {
        // The order must match Write. The count is held between 0 and PartMesh.Levels, so a bad
        // one cannot ask for a negative or huge array.
        var levels = new MeshData[Math.Clamp(reader.ReadInt32(), 0, PartMesh.Levels)];
        for (var i = 0; i < levels.Length; i++)
            levels[i] = new MeshData(reader.ReadArray<Vertex>(), reader.ReadArray<ushort>());
        return levels;
    }

    // Close-ups are rare, and their level is larger than all others together.
    static void LetGoFinest(MeshData[] levels, Func<MeshData[]> again)
    {
        if (levels.Length > 1)
            levels[0].LetGo(() => again()[0]);
    }
}
