using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>
/// Cuts a surface's triangles along a line, so that two kinds of cloth meet in a clean edge however coarse the surface is.
/// </summary>
sealed class SeamCut
{
    // A corner so near to the line is taken to lie on it: that avoids splinters.
    const float Near = 0.0025f;

    readonly Surface surface;
    readonly float[] heights;
    readonly List<Vector3> points;
    readonly List<int> indices;
    readonly Dictionary<(int, int), int> crossings = [];

    SeamCut(Surface surface, Func<Vector3, float> line)
    {
        this.surface = surface;
        points = [.. surface.Points];
        indices = new List<int>(surface.Indices.Length);
        heights = Array.ConvertAll(surface.Points, p => line(p) is var height && MathF.Abs(height) < Near ? 0 : height);
    }

    /// <param name="surface">What to cut.</param>
    /// <param name="line">Below zero on one side, above it on the other.</param>
    public static Surface Along(Surface surface, Func<Vector3, float> line) => new SeamCut(surface, line).Run();

    Surface Run()
    {
        var corners = new List<int>(4);
        for (var i = 0; i < surface.Indices.Length; i += 3)
        {
            var triangle = surface.Indices.AsSpan(i, 3);
            var (low, high) = (false, false);
            foreach (var corner in triangle)
            {
                low |= heights[corner] < 0;
                high |= heights[corner] > 0;
            }
            if (!low || !high)
            {
                indices.AddRange(triangle);
                continue;
            }
            Keep(triangle, -1, corners);
            Keep(triangle, 1, corners);
        }
        return new Surface([.. points], [.. indices]);
    }

    /// <summary>What lies of a triangle on one side of the line, as one or two triangles.</summary>
    void Keep(ReadOnlySpan<int> triangle, int side, List<int> corners)
    {
        corners.Clear();
        for (var i = 0; i < 3; i++)
        {
            var (from, to) = (triangle[i], triangle[(i + 1) % 3]);
            if (heights[from] * side >= 0)
                corners.Add(from);
            if (heights[from] * heights[to] < 0)
                corners.Add(Crossing(from, to));
        }
        for (var i = 2; i < corners.Count; i++)
            indices.AddRange([corners[0], corners[i - 1], corners[i]]);
    }

    int Crossing(int from, int to)
    {
        var edge = (Math.Min(from, to), Math.Max(from, to));
        if (crossings.TryGetValue(edge, out var known))
            return known;
        var part = heights[edge.Item1] / (heights[edge.Item1] - heights[edge.Item2]);
        points.Add(Vector3.Lerp(surface.Points[edge.Item1], surface.Points[edge.Item2], part));
        return crossings[edge] = points.Count - 1;
    }
}
