using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>How much of the sky each vertex of a set sees past everything that stands near it.</summary>
static class CornerShade
{
    // Faces fill cells of this size, and hide the sky from places as far away as the reach. Both are world units.
    const float Cell = 0.5f;
    const float Reach = 6;

    // The light that is left where no sky is seen.
    const float Darkest = 0.32f;

    const int Rays = 24;

    public static void Cast(Span<Vertex> vertices, ReadOnlySpan<ushort> indices)
    {
        HashSet<(int, int, int)> filled = [];
        for (int i = 0; i < indices.Length; i += 3)
            Fill(filled, vertices[indices[i]].Position, vertices[indices[i + 1]].Position, vertices[indices[i + 2]].Position);
        foreach (ref var vertex in vertices)
        {
            float open = 0;
            float all = 0;
            for (int ray = 0; ray < Rays; ray++)
            {
                var way = EvenDirections.Of(ray, Rays);
                float share = Vector3.Dot(way, vertex.Normal);
                if (share <= 0.1f)
                    continue;
                all += share;
                open += share * Free(filled, vertex.Position + vertex.Normal * (1.5f * Cell), way);
            }
            vertex.Color.A = Bytes.OfShare(MathF.Sqrt(float.Lerp(Darkest, 1, open / MathF.Max(all, 0.01f))));
        }
    }

    /// <summary>How far one sees in a direction, as a share of the reach.</summary>
    static float Free(HashSet<(int, int, int)> filled, Vector3 from, Vector3 way)
    {
        for (float away = 0; away < Reach; away += Cell)
            if (filled.Contains(CellAt(from + way * away)))
                return away / Reach;
        return 1;
    }

    static void Fill(HashSet<(int, int, int)> filled, Vector3 a, Vector3 b, Vector3 c)
    {
        int steps = (int)(MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a))) / Cell) + 1;
        for (int i = 0; i <= steps; i++)
        for (int j = 0; j <= steps - i; j++)
            filled.Add(CellAt(a + (b - a) * i / steps + (c - a) * j / steps));
    }

    static (int, int, int) CellAt(Vector3 p) => ((int)MathF.Floor(p.X / Cell), (int)MathF.Floor(p.Y / Cell), (int)MathF.Floor(p.Z / Cell));
}
