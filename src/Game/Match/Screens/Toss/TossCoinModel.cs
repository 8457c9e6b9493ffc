using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>A golden disc, larger than a real coin so that it can be followed.</summary>
static class TossCoinModel
{
    const int Corners = 28;
    const float Radius = 0.5f;
    const float Half = 0.06f;

    static readonly Rgba gold = new(250, 205, 96, 255);

    static PictureData Plain => new(1, 1, [255, 255, 255, 255]);

    public static BodyModel Model { get; } = new([Make()], Plain, Plain);

    static MeshData Make()
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        Face(Half, clockwise: true);
        Face(-Half, clockwise: false);
        for (int i = 0; i < Corners; i++)
        {
            Vector3 a = Corner(i, 1);
            Vector3 b = Corner(i + 1, 1);
            int first = vertices.Count;
            Add(a * Radius + Vector3.UnitY * Half, a);
            Add(b * Radius + Vector3.UnitY * Half, b);
            Add(b * Radius - Vector3.UnitY * Half, b);
            Add(a * Radius - Vector3.UnitY * Half, a);
            foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                indices.Add((ushort)(first + corner));
        }
        return new MeshData([.. vertices], [.. indices]);

        // The normals point inwards, because the coin is seen from below against the sky and would be dark there.
        void Face(float height, bool clockwise)
        {
            int first = vertices.Count;
            for (int i = 0; i < Corners; i++)
                Add(Corner(i, Radius) + Vector3.UnitY * height, -Vector3.UnitY * MathF.Sign(height));
            for (int i = 1; i < Corners - 1; i++)
                foreach (int corner in (ReadOnlySpan<int>)(clockwise ? [0, i, i + 1] : [0, i + 1, i]))
                    indices.Add((ushort)(first + corner));
        }

        void Add(Vector3 place, Vector3 normal) =>
            vertices.Add(
                new Vertex
                {
                    Position = place,
                    Normal = normal,
                    Color = gold,
                    Bones = new((byte)Bone.Prop, 0, 0, 0),
                    Weights = new(255, 0, 0, 0),
                    Material = new(230, 0, 0, 0),
                }
            );
    }

    static Vector3 Corner(int number, float radius)
    {
        var (sin, cos) = MathF.SinCos(number * MathF.Tau / Corners);
        return new Vector3(sin, 0, cos) * radius;
    }
}
