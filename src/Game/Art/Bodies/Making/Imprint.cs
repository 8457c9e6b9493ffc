using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>What lies under every dot of a chart: the place on the surface, its exact direction, and how deep in a crease it is.</summary>
sealed record Imprint(int Width, int Height, Vector3[] Points, Vector3[] Normals, byte[] Light)
{
    public static readonly ArtForm<Imprint> Form = new("imprint", Write, Read);

    // Beyond its left and right edge a wrapped chart repeats a little, so that no seam shows.
    public const float Overlap = 0.04f;

    public static Imprint Take(Part part, Chart chart, int pictureSize)
    {
        var width = (int)(chart.Patch.Width * pictureSize);
        var height = (int)(chart.Patch.Height * pictureSize);
        var points = new Vector3[width * height];
        var normals = new Vector3[width * height];
        var light = new byte[width * height];
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var at = new Vector2((x + 0.5f) / width, (y + 0.5f) / height);
                if (chart.Wraps) at.X = (at.X - Overlap) / (1 - 2 * Overlap);
                var p = chart.Find(at, part.Solid);
                var i = y * width + x;
                points[i] = p;
                (normals[i], light[i]) = Relief(part, p);
            }
        });
        return new Imprint(width, height, points, normals, light);
    }

    static (Vector3 Normal, byte Light) Relief(Part part, Vector3 p)
    {
        var fine = part.Cell * 0.15f;
        for (var i = 0; i < 2; i++) p -= Solid.Normal(part.Solid, p, fine) * Math.Clamp(part.Solid(p), -0.02f, 0.02f);
        var normal = Solid.Normal(part.Solid, p, fine);
        var closed = 0f;
        foreach (var away in (ReadOnlySpan<float>)[0.005f, 0.012f])
            closed += MathF.Max(0, away - part.Solid(p + normal * away)) / away;
        return (normal, (byte)(255 * Ramp.Clamp(1 - closed * 0.62f)));
    }

    static void Write(BinaryWriter writer, Imprint imprint)
    {
        writer.Write(imprint.Width);
        writer.Write(imprint.Height);
        writer.WriteArray(imprint.Points);
        writer.WriteArray(imprint.Normals);
        writer.WriteArray(imprint.Light);
    }

    static Imprint Read(BinaryReader reader) =>
        new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadArray<Vector3>(), reader.ReadArray<Vector3>(), reader.ReadArray<byte>());
}
