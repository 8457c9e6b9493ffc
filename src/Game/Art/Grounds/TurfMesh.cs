using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The level surfaces on which grass and pitch are painted.</summary>
static class TurfMesh
{
    // Rings in metres from the middle. The light changes slowly from one to the next.
    static readonly float[] fieldRings = [15, 21, 28, 35, 42, 49, 56, 63, 70, 80];

    const float BehindBoards = 4.9f;

    // Sand goes on beyond its picture, which is mirrored at each multiple of this distance from the middle.
    const float FoldDistance = 86;
    static readonly float[] farRings = [FoldDistance, 100, 120, 145, 2 * FoldDistance, 3 * FoldDistance, 4 * FoldDistance];

    /// <param name="isEndless">Whether it reaches to the horizon, as the only land there is.</param>
    /// <param name="rope">The turf ends a little behind the boards around this rope.</param>
    public static MeshData Field(bool isEndless, Oval? rope = null)
    {
        float[] rings = isEndless ? [.. fieldRings, .. farRings] : fieldRings;
        const float wide = PitchPainter.HalfWidth;
        const float along = PitchPainter.HalfLength;
        float corner = MathF.Atan2(wide, along) * 180 / MathF.PI;
        float[] angles =
        [
            .. Enumerable.Range(0, 60).Select(i => i * 6f).Concat([corner, 180 - corner, 180 + corner, 360 - corner]).Order(),
            360,
        ];
        var vertices = new List<Vertex>();
        foreach (float angle in angles)
        {
            var way = Oval.Outwards(angle);
            float hole = Math.Min(wide / Math.Max(Math.Abs(way.X), 1e-5f), along / Math.Max(Math.Abs(way.Z), 1e-5f));
            vertices.Add(VertexAt(way * hole));
            float end = rope is { } oval ? oval.Reach(way, BehindBoards) : float.MaxValue;
            foreach (float ring in rings.Select(ring => Math.Min(ring, end)))
            {
                float folded = MathF.Abs(MathF.IEEERemainder(ring, 2 * FoldDistance));
                vertices.Add(VertexAt(way * ring) with { Texture = TurfPainter.Spot(way.X * folded, way.Z * folded) });
            }
        }
        var indices = new List<ushort>();
        int row = rings.Length + 1;
        for (int i = 0; i + 1 < angles.Length; i++)
        for (int j = 0; j + 1 < row; j++)
        {
            int a = i * row + j;
            int b = a + row;
            indices.AddRange([(ushort)a, (ushort)(a + 1), (ushort)(b + 1), (ushort)a, (ushort)(b + 1), (ushort)b]);
        }
        return new MeshData([.. vertices], [.. indices]);
    }

    public static MeshData Strip()
    {
        const int pieces = 8;
        var vertices = new Vertex[(pieces + 1) * 2];
        var indices = new List<ushort>();
        for (int i = 0; i <= pieces; i++)
        for (int side = 0; side < 2; side++)
        {
            float across = side;
            float along = i / (float)pieces;
            var place = new Vector3((across * 2 - 1) * PitchPainter.HalfWidth, 0, (along * 2 - 1) * PitchPainter.HalfLength);
            vertices[i * 2 + side] = VertexAt(place) with { Texture = new(across, 1 - along) };
        }
        for (int a = 0; a < pieces * 2; a += 2)
            indices.AddRange([(ushort)a, (ushort)(a + 2), (ushort)(a + 3), (ushort)a, (ushort)(a + 3), (ushort)(a + 1)]);
        return new MeshData(vertices, [.. indices]);
    }

    static Vertex VertexAt(Vector3 place) =>
        new()
        {
            Position = place * Skeleton.Metre,
            Normal = Vector3.UnitY,
            Texture = TurfPainter.Spot(place.X, place.Z),
        };
}
