using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>
/// What lies under every pixel of a chart: the place on the surface, and its tone, which is lighter on crests. Every four pixels share a
/// relief: the exact direction at rest, and how open the place is.
/// </summary>
/// <param name="Pulled">
/// The light and shade of folds that only a bent limb draws, around <see cref="Plain"/>. It is empty if there are none.
/// </param>
sealed record Imprint(int Width, int Height, Vector3[] Points, byte[] Tones, byte[] Pulled, Rgba[] Relief)
{
    public static readonly ArtForm<Imprint> Form = new("imprint", ArtVersion.People, Write, Read);

    // A wrapped chart repeats a little beyond its left and right edge, so that no seam shows.
    public const float Overlap = 0.04f;

    /// <summary>The byte for a tone of 1, which is the paint's own, and for places into which no bent limb draws folds.</summary>
    public const byte Plain = 128;

    public static Imprint Take(Part part, Chart chart, int pictureSize)
    {
        var width = (int)(chart.Patch.Width * pictureSize);
        var height = (int)(chart.Patch.Height * pictureSize);
        var points = new Vector3[width * height];
        var relief = new Rgba[width * height / 4];
        var tones = new float[relief.Length];
        var pulled = new float[part.Pulled is null ? 0 : relief.Length];
        Parallel.For(0, height / 2, ArtThreads.SamePriority, row =>
        {
            for (var column = 0; column < width / 2; column++)
            {
                var first = 2 * (row * width + column);
                var spot = row * (width / 2) + column;
                var sum = Vector3.Zero;
                foreach (var dot in (ReadOnlySpan<int>)[first, first + 1, first + width, first + width + 1])
                    sum += points[dot] = Find(dot);
                var middle = sum / 4;
                var (p, normal) = Land(part, middle);
                // Folds are lit in the direction in which they lie.
                if (part.Facing is not null && part.Pulled is null)
                    normal = part.Facing(p, normal);
                relief[spot] = Felt(part.ToRest is null ? normal : Bending.Turn(part.ToRest, p, normal), Open(part, p, normal));
                tones[spot] = Plain * (part.Handmade is null ? Tone(part, middle, normal) : 1);
                if (part.Pulled is not null)
                    pulled[spot] = Plain + 127 * Math.Clamp(part.Pulled(middle), -1, 1);
            }
        });
        return new Imprint(width, height, points, Spread(tones, width / 2), Spread(pulled, width / 2), relief);

        Vector3 Find(int dot)
        {
            var at = new Vector2((dot % width + 0.5f) / width, (dot / width + 0.5f) / height);
            if (chart.Wraps)
                at.X = (at.X - Overlap) / (1 - 2 * Overlap);
            return chart.Find(at, chart.Under ?? part.Solid);
        }
    }

    public float ToneOf(int dot) => Tones[dot] / (float)Plain;

    /// <summary>The surface at a point that lies on it, or on other cloth near it.</summary>
    static (Vector3 Place, Vector3 Normal) Land(Part part, Vector3 p)
    {
        // Folds sharper than a pixel of the relief would end in stairs.
        var fine = part.Cell * (part.IsSkin ? 0.15f : 0.35f);
        for (var i = 0; i < 2; i++)
        {
            var distance = part.Solid(p);
            if (MathF.Abs(distance) <= Chart.Near)
                break;
            p -= Solid.Normal(part.Solid, p, fine) * Math.Clamp(distance, -0.02f, 0.02f);
        }
        return (p, Solid.Normal(part.Solid, p, fine));
    }

    /// <summary>A direction and an openness as a pixel of the relief.</summary>
    static Rgba Felt(Vector3 normal, float open) =>
        new(Bytes.OfSigned(normal.X), Bytes.OfSigned(normal.Y), Bytes.OfSigned(normal.Z), Bytes.OfShare(open));

    /// <summary>How open a place is, from 0 to 1: less where other parts of the surface stand close in front of it.</summary>
    static float Open(Part part, Vector3 p, Vector3 normal)
    {
        var closed = 0f;
        foreach (var away in (ReadOnlySpan<float>)[0.005f, 0.012f])
            closed += MathF.Max(0, away - part.Solid(p + normal * away)) / away;
        return 1 - closed * 0.62f;
    }

    /// <summary>Above 1 where the surface falls away on all sides, and below it where it rises around the point.</summary>
    static float Tone(Part part, Vector3 p, Vector3 normal)
    {
        var side = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) > 0.8f ? Vector3.UnitX : Vector3.UnitY));
        var up = Vector3.Cross(normal, side);
        var here = part.Solid(p);
        var tone = 1f;
        foreach (var (reach, strength) in (ReadOnlySpan<(float, float)>)[(0.006f, 0.7f), (MathF.Max(0.016f, 2.6f * part.Cell), 1.2f)])
        {
            var around =
                part.Solid(p + up * reach)
                + part.Solid(p + (side * 0.866f - up * 0.5f) * reach)
                + part.Solid(p - (side * 0.866f + up * 0.5f) * reach);
            tone += strength * Math.Clamp((around / 3 - here) / reach, -0.20f, 0.22f);
        }
        return Ramp.Mix(1, tone, part.IsSkin ? 0.4f : 0.6f);
    }

    /// <summary>Turns one value for four pixels into one for each, without steps between them.</summary>
    static byte[] Spread(float[] values, int columns)
    {
        var dots = new byte[values.Length * 4];
        var rows = values.Length / columns;
        for (var dot = 0; dot < dots.Length; dot++)
        {
            var (x, y) = (dot % (2 * columns), dot / (2 * columns));
            var (here, aside) = (x / 2, Math.Clamp(x / 2 + x % 2 * 2 - 1, 0, columns - 1));
            var (row, next) = (y / 2 * columns, Math.Clamp(y / 2 + y % 2 * 2 - 1, 0, rows - 1) * columns);
            dots[dot] = (byte)((9 * values[row + here] + 3 * (values[row + aside] + values[next + here]) + values[next + aside]) / 16);
        }
        return dots;
    }

    static void Write(BinaryWriter writer, Imprint imprint)
    {
        writer.Write(imprint.Width);
        writer.Write(imprint.Height);
        writer.WriteArray(imprint.Points);
        writer.WriteArray(imprint.Tones);
        writer.WriteArray(imprint.Pulled);
        writer.WriteArray(imprint.Relief);
    }

    static Imprint Read(BinaryReader reader) =>
        new(
            reader.ReadInt32(),
            reader.ReadInt32(),
            reader.ReadArray<Vector3>(),
            reader.ReadArray<byte>(),
            reader.ReadArray<byte>(),
            reader.ReadArray<Rgba>()
        );
}
