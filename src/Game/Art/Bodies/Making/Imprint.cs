using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>
/// What lies under every dot of a chart: the place on the surface, and its tone, which makes crests a little lighter than the paint
/// and creases darker. Every four dots share a relief: the exact direction, and how open the spot is.
/// </summary>
sealed record Imprint(int Width, int Height, Vector3[] Points, byte[] Tones, Rgba[] Relief)
{
    public static readonly ArtForm<Imprint> Form = new("imprint", ArtVersion.People, Write, Read);

    // Beyond its left and right edge a wrapped chart repeats a little, so that no seam shows.
    public const float Overlap = 0.04f;

    // How a tone of 1 is kept, which is the paint's own.
    const float Plain = 128;

    public static Imprint Take(Part part, Chart chart, int pictureSize)
    {
        var width = (int)(chart.Patch.Width * pictureSize);
        var height = (int)(chart.Patch.Height * pictureSize);
        var points = new Vector3[width * height];
        var tones = new byte[width * height];
        var relief = new Rgba[width * height / 4];
        Parallel.For(0, height / 2, ArtThreads.Same, row =>
        {
            for (var column = 0; column < width / 2; column++)
            {
                var first = 2 * (row * width + column);
                ReadOnlySpan<int> dots = [first, first + 1, first + width, first + width + 1];
                foreach (var dot in dots)
                    points[dot] = Find(dot);
                var (normal, open) = Feel(part, (points[dots[0]] + points[dots[1]] + points[dots[2]] + points[dots[3]]) / 4);
                relief[row * (width / 2) + column] = new(
                    Bytes.Signed(normal.X),
                    Bytes.Signed(normal.Y),
                    Bytes.Signed(normal.Z),
                    Bytes.Part(open)
                );
                foreach (var dot in dots)
                    tones[dot] = (byte)(Plain * (part.Handmade is null ? Tone(part, points[dot], normal) : 1));
            }
        });
        return new Imprint(width, height, points, tones, relief);

        Vector3 Find(int dot)
        {
            var at = new Vector2((dot % width + 0.5f) / width, (dot / width + 0.5f) / height);
            if (chart.Wraps)
                at.X = (at.X - Overlap) / (1 - 2 * Overlap);
            return chart.Find(at, chart.Under ?? part.Solid);
        }
    }

    public float ToneOf(int dot) => Tones[dot] / Plain;

    static (Vector3 Normal, float Open) Feel(Part part, Vector3 p)
    {
        // Folds sharper than a dot of the relief would end in stairs.
        var fine = part.Cell * (part.IsSkin ? 0.15f : 0.35f);
        for (var i = 0; i < 2; i++)
            p -= Solid.Normal(part.Solid, p, fine) * Math.Clamp(part.Solid(p), -0.02f, 0.02f);
        var normal = Solid.Normal(part.Solid, p, fine);
        var closed = 0f;
        foreach (var away in (ReadOnlySpan<float>)[0.005f, 0.012f])
            closed += MathF.Max(0, away - part.Solid(p + normal * away)) / away;
        return (normal, 1 - closed * 0.62f);
    }

    /// <summary>Above 1 where the surface falls away on all sides, below it where it rises around the spot.</summary>
    static float Tone(Part part, Vector3 p, Vector3 normal)
    {
        var side = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) > 0.8f ? Vector3.UnitX : Vector3.UnitY));
        var up = Vector3.Cross(normal, side);
        var here = part.Solid(p);
        var tone = 1f;
        foreach (var (reach, strength) in (ReadOnlySpan<(float, float)>)[(0.006f, 0.7f), (MathF.Max(0.016f, 2.6f * part.Cell), 1.2f)])
        {
            // Three spots around this one, at even angles.
            var around =
                part.Solid(p + up * reach)
                + part.Solid(p + (side * 0.866f - up * 0.5f) * reach)
                + part.Solid(p - (side * 0.866f + up * 0.5f) * reach);
            tone += strength * Math.Clamp((around / 3 - here) / reach, -0.20f, 0.22f);
        }
        return Ramp.Mix(1, tone, part.IsSkin ? 0.4f : 0.6f);
    }

    static void Write(BinaryWriter writer, Imprint imprint)
    {
        writer.Write(imprint.Width);
        writer.Write(imprint.Height);
        writer.WriteArray(imprint.Points);
        writer.WriteArray(imprint.Tones);
        writer.WriteArray(imprint.Relief);
    }

    static Imprint Read(BinaryReader reader) =>
        new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadArray<Vector3>(), reader.ReadArray<byte>(), reader.ReadArray<Rgba>());
}
