using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>
/// What lies under every dot of a chart: the place on the surface, its relief (the exact direction and how open the spot is), and
/// its tone: crests are a little lighter than the paint, and creases darker.
/// </summary>
sealed record Imprint(int Width, int Height, Vector3[] Points, Rgba[] Relief, byte[] Tone)
{
    public static readonly ArtForm<Imprint> Form = new("imprint", ArtVersion.People, Write, Read);

    // Beyond its left and right edge a wrapped chart repeats a little, so that no seam shows.
    public const float Overlap = 0.04f;

    // A tone of this many is the paint's own.
    const float Plain = 128;

    public float ToneAt(int dot) => Tone[dot] / Plain;

    public static Imprint Take(Part part, Chart chart, int pictureSize)
    {
        var width = (int)(chart.Patch.Width * pictureSize);
        var height = (int)(chart.Patch.Height * pictureSize);
        var points = new Vector3[width * height];
        var relief = new Rgba[width * height];
        var tone = new byte[width * height];
        Parallel.For(0, height, ArtThreads.Same, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var at = new Vector2((x + 0.5f) / width, (y + 0.5f) / height);
                if (chart.Wraps)
                    at.X = (at.X - Overlap) / (1 - 2 * Overlap);
                var p = chart.Find(at, chart.Under ?? part.Solid);
                points[y * width + x] = p;
                relief[y * width + x] = Feel(part, p);
                tone[y * width + x] = (byte)(Plain * (part.Handmade is null ? Shade(part, p) : 1));
            }
        });
        return new Imprint(width, height, points, relief, tone);
    }

    static Rgba Feel(Part part, Vector3 p)
    {
        var fine = part.Cell * 0.15f;
        for (var i = 0; i < 2; i++)
            p -= Solid.Normal(part.Solid, p, fine) * Math.Clamp(part.Solid(p), -0.02f, 0.02f);
        var normal = Solid.Normal(part.Solid, p, fine);
        var closed = 0f;
        foreach (var away in (ReadOnlySpan<float>)[0.005f, 0.012f])
            closed += MathF.Max(0, away - part.Solid(p + normal * away)) / away;
        return new Rgba(Bytes.Signed(normal.X), Bytes.Signed(normal.Y), Bytes.Signed(normal.Z), Bytes.Part(1 - closed * 0.62f));
    }

    /// <summary>Above 1 where the surface falls away on all sides, below it where it rises around the spot.</summary>
    static float Shade(Part part, Vector3 p)
    {
        var normal = Solid.Normal(part.Solid, p, part.Cell * 0.15f);
        var side = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) > 0.8f ? Vector3.UnitX : Vector3.UnitY));
        var up = Vector3.Cross(normal, side);
        var here = part.Solid(p);
        var tone = 1f;
        foreach (var (reach, strength) in (ReadOnlySpan<(float, float)>)[(0.006f, 0.7f), (0.016f, 0.9f)])
        {
            var around =
                part.Solid(p + side * reach) + part.Solid(p - side * reach) + part.Solid(p + up * reach) + part.Solid(p - up * reach);
            tone += strength * Math.Clamp((around / 4 - here) / reach, -0.20f, 0.22f);
        }
        return Ramp.Mix(1, tone, part.IsSkin ? 0.4f : 1);
    }

    static void Write(BinaryWriter writer, Imprint imprint)
    {
        writer.Write(imprint.Width);
        writer.Write(imprint.Height);
        writer.WriteArray(imprint.Points);
        writer.WriteArray(imprint.Relief);
        writer.WriteArray(imprint.Tone);
    }

    static Imprint Read(BinaryReader reader) =>
        new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadArray<Vector3>(), reader.ReadArray<Rgba>(), reader.ReadArray<byte>());
}
