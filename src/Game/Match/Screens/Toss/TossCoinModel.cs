using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>
/// A golden disc, larger than a real coin so that it can be followed: two round faces, and a strip around the rim. Lengths are world units.
/// </summary>
static class TossCoinModel
{
    const int Corners = 28;
    const float Radius = 0.5f;
    const float HalfThickness = 0.06f;
    const byte Gloss = 230;

    static readonly Rgba gold = new(250, 205, 96, 255);

    static PictureData Plain => new(1, 1, [255, 255, 255, 255]);

    public static BodyModel Model { get; } = new([Make()], Plain, Plain);

    static MeshData Make()
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        AddFace(HalfThickness, clockwise: true);
        AddFace(-HalfThickness, clockwise: false);
        for (int i = 0; i < Corners; i++)
            AddRim(Outwards(i), Outwards(i + 1));
        return new MeshData([.. vertices], [.. indices]);

        // The normals point inwards, because the coin is seen from below against the sky and would be dark there.
        void AddFace(float height, bool clockwise)
        {
            int first = vertices.Count;
            for (int i = 0; i < Corners; i++)
                AddVertex(Outwards(i) * Radius + Vector3.UnitY * height, -Vector3.UnitY * MathF.Sign(height));
            for (int i = 1; i < Corners - 1; i++)
                foreach (int corner in (ReadOnlySpan<int>)(clockwise ? [0, i, i + 1] : [0, i + 1, i]))
                    indices.Add((ushort)(first + corner));
        }

        void AddRim(Vector3 from, Vector3 to)
        {
            int first = vertices.Count;
            AddVertex(from * Radius + Vector3.UnitY * HalfThickness, from);
            AddVertex(to * Radius + Vector3.UnitY * HalfThickness, to);
            AddVertex(to * Radius - Vector3.UnitY * HalfThickness, to);
            AddVertex(from * Radius - Vector3.UnitY * HalfThickness, from);
            foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                indices.Add((ushort)(first + corner));
        }

        void AddVertex(Vector3 place, Vector3 normal) => vertices.Add(PropVertex.At(place, normal, gold, Gloss));
    }

    /// <summary>The direction from the middle to a corner of the rim.</summary>
    static Vector3 Outwards(int corner)
    {
        var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Corners);
        return new Vector3(sin, 0, cos);
    }
}
