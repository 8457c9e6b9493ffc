using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>The two pictures of a body, painted patch by patch. Colours need twice the sharpness of the relief.</summary>
sealed class BodyPictures
{
    // How far the relief may lean from the smooth surface.
    const float Steepest = 0.26f;

    // The underside of a fold is dark anyway, and would look like a scratch if it were steeper.
    const float SteepestUnder = 0.07f;

    public static readonly ArtForm<BodyPictures> Form = new("pictures", ArtVersion.People, Write, Read, LetGoPixels);

    readonly int size;

    public BodyPictures(int size)
        : this(size, new byte[size * size * 4], new byte[size * size])
    {
        Array.Fill(Albedo.Pixels, (byte)255);
        for (var i = 3; i < Albedo.Pixels.Length; i += 4)
            Albedo.Pixels[i] = Imprint.Plain;
        Array.Fill(Relief.Pixels, (byte)128);
    }

    BodyPictures(int size, byte[] albedo, byte[] relief)
    {
        this.size = size;
        Albedo = new PictureData(size, size, albedo);
        Relief = new PictureData(size / 2, size / 2, relief);
    }

    public PictureData Albedo { get; }

    public PictureData Relief { get; }

    /// <param name="brush">The light that each point reflects.</param>
    /// <param name="turn">How the person's own shape turns a normal; null where it hardly does.</param>
    /// <param name="folds">Which of the chart's sets of folds he wears.</param>
    public void Paint(Chart chart, Imprint imprint, Func<Vector3, Vector3> brush, Func<Vector3, Vector3, Vector3>? turn, int folds = 0)
    {
        var (albedo, relief) = (Albedo.Pixels, Relief.Pixels);
        var (left, top) = ((int)(chart.Patch.X * size), (int)(chart.Patch.Y * size));
        Parallel.For(0, imprint.Height, ArtThreads.SamePriority, y =>
        {
            for (var x = 0; x < imprint.Width; x++)
            {
                var from = y * imprint.Width + x;
                var to = ((top + y) * size + left + x) * 4;
                var p = imprint.Points[from];
                var tone = imprint.ToneOf(from) * (1 + chart.CreaseAt(p, folds).Tone);
                // Shade without its relief would look like a stain.
                if (chart.Folds.Length > 0)
                    tone = Ramp.Mix(1, tone, Ramp.Clamp(chart.Trust(p)));
                var light = Shaded(brush(p), tone);
                (albedo[to], albedo[to + 1], albedo[to + 2]) = (Bytes.OfLight(light.X), Bytes.OfLight(light.Y), Bytes.OfLight(light.Z));
                if (imprint.Pulled.Length > 0)
                    albedo[to + 3] = imprint.Pulled[from];
            }
        });
        Parallel.For(0, imprint.Height / 2, ArtThreads.SamePriority, y =>
        {
            for (var x = 0; x < imprint.Width / 2; x++)
            {
                var to = ((top / 2 + y) * (size / 2) + left / 2 + x) * 4;
                var feel = imprint.Relief[y * (imprint.Width / 2) + x];
                var p = imprint.Points[2 * (y * imprint.Width + x)];
                if (chart.Folds.Length > 0)
                    feel = Lean(feel, chart.CreaseAt(p, folds));
                if (turn is not null)
                    feel = Towards(turn(p, Direction(feel)), feel.A);
                relief[to] = feel.R;
                relief[to + 1] = feel.G;
                relief[to + 2] = feel.B;
                relief[to + 3] = feel.A;
            }
        });
    }

    // A crease is a darker tint of its cloth: golden on a yellow shirt, where an even shade would be a grey smear.
    static Vector3 Shaded(Vector3 light, float tone)
    {
        if (tone >= 1)
            return light * tone;
        // On a white shirt, each dark crease would be a stain.
        tone = 1 - (1 - tone) * (1 - 0.6f * MathF.Min(light.X, MathF.Min(light.Y, light.Z)));
        var brightest = MathF.Max(1e-4f, MathF.Max(light.X, MathF.Max(light.Y, light.Z)));
        var depth = new Vector3(2) - light / brightest;
        return light * new Vector3(MathF.Pow(tone, depth.X), MathF.Pow(tone, depth.Y), MathF.Pow(tone, depth.Z));
    }

    /// <summary>Fills a patch that belongs to no surface.</summary>
    /// <param name="brush">The light that a point reflects, by its place in the patch from 0 to 1.</param>
    public void Paint(Patch patch, Func<Vector2, float> brush)
    {
        var (left, top, width) = ((int)(patch.X * size), (int)(patch.Y * size), (int)(patch.Width * size));
        for (var y = 0; y < width; y++)
        for (var x = 0; x < width; x++)
            Albedo.Pixels.AsSpan(((top + y) * size + left + x) * 4, 3).Fill(Bytes.OfLight(brush(new Vector2(x + 0.5f, y + 0.5f) / width)));
    }

    static void Write(BinaryWriter writer, BodyPictures pictures)
    {
        writer.Write(pictures.size);
        writer.WriteArray(pictures.Albedo.Pixels);
        writer.WriteArray(pictures.Relief.Pixels);
    }

    static BodyPictures Read(BinaryReader reader) => new(reader.ReadInt32(), reader.ReadArray<byte>(), reader.ReadArray<byte>());

    static void LetGoPixels(BodyPictures pictures, Func<BodyPictures> again)
    {
        var lastRead = new WeakReference<BodyPictures?>(null);
        pictures.Albedo.LetGo(() => Again().Albedo.Pixels);
        pictures.Relief.LetGo(() => Again().Relief.Pixels);

        // One reading serves both pictures when they are fetched together.
        BodyPictures Again()
        {
            lock (lastRead)
            {
                if (!lastRead.TryGetTarget(out var known))
                    lastRead.SetTarget(known = again());
                return known;
            }
        }
    }

    static Rgba Lean(Rgba relief, Crease crease)
    {
        var normal = Direction(relief);
        var slope = crease.Slope - normal * Vector3.Dot(crease.Slope, normal);
        // Steeper folds would turn into black slits as soon as a limb turned them away from the light.
        var steepest = Ramp.Mix(Steepest, SteepestUnder, SoftStep.Between(0, 0.7f, slope.Y / MathF.Max(1e-6f, slope.Length())));
        slope *= steepest / MathF.Max(steepest, slope.Length());
        return Towards(Vector3.Normalize(normal - slope), Bytes.OfShare(relief.A / 255f * MathF.Min(1 + crease.Tone, 1)));
    }

    static Vector3 Direction(Rgba relief) =>
        Vector3.Normalize(new(Bytes.ToSigned(relief.R), Bytes.ToSigned(relief.G), Bytes.ToSigned(relief.B)));

    static Rgba Towards(Vector3 normal, byte open) =>
        new(Bytes.OfSigned(normal.X), Bytes.OfSigned(normal.Y), Bytes.OfSigned(normal.Z), open);
}
