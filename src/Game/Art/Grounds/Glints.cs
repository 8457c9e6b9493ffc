using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Small lights that come on with the floodlights: lamps under the roofs, and phones in the dark upper rows.</summary>
sealed class Glints
{
    // Above so much light on a seat, nobody sees a phone.
    const float BrightSeat = 0.9f;
    const float MostPhones = 0.14f;

    const float HeldAt = 1.3f;

    static readonly (float X, float Y)[] corners = [(-1, -1), (-1, 1), (1, 1), (1, -1)];
    static readonly Vector3 screen = new(0.66f, 0.72f, 0.84f);

    readonly List<Vertex> vertices = [];
    readonly List<ushort> indices = [];
    readonly Random random = new(9);

    /// <summary>A light that always shines. Lengths are metres.</summary>
    /// <param name="inwards">The way it shines: from behind it can't be seen.</param>
    public void AddLamp(Vector3 place, Vector3 inwards, Vector3 color, float size) => Add(place, inwards, color, size, comesAndGoes: 0);

    /// <summary>Perhaps somebody holds up a phone here: the darker the seat, the likelier.</summary>
    public void AddPhone(Vector3 feet, float light)
    {
        if (random.NextSingle() >= MostPhones * (BrightSeat - light) / BrightSeat)
            return;
        var inwards = Vector3.Normalize(feet with { Y = 0 } * -1);
        var held = feet + new Vector3(0, HeldAt, 0) + inwards * 0.5f;
        Add(held, inwards, screen * (0.5f + random.NextSingle()), size: 0.1f, comesAndGoes: 1);
    }

    public MeshData Take() => new([.. vertices], [.. indices]);

    void Add(Vector3 place, Vector3 inwards, Vector3 color, float size, float comesAndGoes)
    {
        int first = vertices.Count;
        byte rhythm = (byte)random.Next(256);
        foreach (var (x, y) in corners)
            vertices.Add(
                new Vertex
                {
                    Position = place * Skeleton.Metre,
                    Normal = inwards,
                    Texture = new(x, y),
                    Color = new(Bytes.Part(color.X), Bytes.Part(color.Y), Bytes.Part(color.Z)),
                    Material = new(Bytes.Part(size), rhythm, Bytes.Part(comesAndGoes), 0),
                }
            );
        indices.AddRange([
            (ushort)first,
            (ushort)(first + 1),
            (ushort)(first + 2),
            (ushort)first,
            (ushort)(first + 2),
            (ushort)(first + 3),
        ]);
    }
}
