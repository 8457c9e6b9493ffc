using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Small lights that come on with the floodlights.</summary>
sealed class Glints
{
    // On a brighter seat, nobody would see a phone.
    const float BrightSeat = 0.9f;

    const float MostPhones = 0.12f;
    const float FewestPhones = 0.05f;

    const float HeldAt = 1.3f;

    static readonly Vector2[] corners = [new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)];
    static readonly int[] square = [0, 1, 2, 0, 2, 3];
    static readonly Vector3 screen = new(0.66f, 0.72f, 0.84f);

    // Nothing behind the wickets may be mistaken for the white ball, so lights there are dim and amber.
    const float BehindWicket = 0.47f;
    const float ScreenHalf = 3;
    const float ScreenTop = 3;
    const float MostAmber = 0.6f;

    // Glints are grouped by sectors of the ground, so that those beside the picture needn't be drawn.
    const int Sectors = 16;

    readonly List<Glint> all = [];
    readonly Random random = new(9);

    /// <summary>Adds a light that always shines. Lengths are metres.</summary>
    /// <param name="inwards">The direction in which it shines, or zero for all directions. From behind it can't be seen.</param>
    public void AddLamp(Vector3 place, Vector3 inwards, Vector3 color, float size) =>
        Add(new(place, inwards, color, size, ComesAndGoes: false));

    /// <summary>Perhaps adds a phone that somebody holds up here. The darker the seat, the likelier it is.</summary>
    public void AddPhone(Vector3 feet, float light)
    {
        if (random.NextSingle() >= MathF.Max(MostPhones * (BrightSeat - light) / BrightSeat, FewestPhones))
            return;
        var inwards = Vector3.Normalize(feet with { Y = 0 } * -1);
        var held = feet + new Vector3(0, HeldAt, 0) + inwards * 0.5f;
        Add(new(held, inwards, screen * (0.5f + random.NextSingle()), Size: 0.1f, ComesAndGoes: true));
    }

    public Scenery[] Take() => [.. all.GroupBy(SectorOf).Select(sector => Build([.. sector]))];

    void Add(Glint glint)
    {
        var (across, along) = (MathF.Abs(glint.Place.X), MathF.Abs(glint.Place.Z));
        if (across < BehindWicket * along)
        {
            bool isAtScreen = across < ScreenHalf && glint.Place.Y < ScreenTop;
            if (isAtScreen || glint.ComesAndGoes && random.Next(4) == 0)
                return;
            glint = glint with { Color = new Vector3(1, 0.58f, 0.26f) * MathF.Min(glint.Color.X, MostAmber) };
        }
        all.Add(glint);
    }

    static int SectorOf(Glint glint) => (int)((MathF.Atan2(glint.Place.X, glint.Place.Z) / MathF.Tau + 0.5f) * Sectors) % Sectors;

    Scenery Build(Glint[] glints)
    {
        var vertices = new Vertex[glints.Length * 4];
        var indices = new ushort[glints.Length * 6];
        var box = new Bounds(glints[0].Place * Skeleton.Metre, glints[0].Place * Skeleton.Metre);
        for (int i = 0; i < glints.Length; i++)
        {
            var (place, inwards, color, size, comesAndGoes) = glints[i];
            byte rhythm = (byte)random.Next(256);
            box = box.And(place * Skeleton.Metre);
            for (int corner = 0; corner < 4; corner++)
                vertices[i * 4 + corner] = new Vertex
                {
                    Position = place * Skeleton.Metre,
                    Normal = inwards,
                    Texture = corners[corner],
                    Color = new(Bytes.OfShare(color.X), Bytes.OfShare(color.Y), Bytes.OfShare(color.Z)),
                    Material = new(Bytes.OfShare(size), rhythm, comesAndGoes ? byte.MaxValue : (byte)0, 0),
                };
            for (int k = 0; k < 6; k++)
                indices[i * 6 + k] = (ushort)(i * 4 + square[k]);
        }
        return new Scenery(new MeshData(vertices, indices), box);
    }

    readonly record struct Glint(Vector3 Place, Vector3 Inwards, Vector3 Color, float Size, bool ComesAndGoes);
}
