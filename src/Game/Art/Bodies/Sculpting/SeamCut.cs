/*
 * Splits the triangles of a surface where a function of position changes its sign. The constructor
 * measures each point once and pulls corners that nearly touch the line onto it; this has to be
 * finished before Run sorts and cuts the triangles by those heights. Triangles on one side pass
 * through unchanged, and the others are rebuilt side by side from their corners and the crossings
 * on their edges.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Cuts a surface's triangles along a line, so that two kinds of cloth meet in a clean edge.</summary>
sealed class SeamCut
{
    // A corner this near to the line is moved onto it, which avoids splinters.
    const float Near = 0.0025f;

    readonly Surface surface;
    readonly Func<Vector3, float> line;
    readonly float[] heights;
    readonly List<Vector3> points;
    readonly List<int> indices;
    readonly Dictionary<(int, int), int> crossings = [];

    SeamCut(Surface surface, Func<Vector3, float> line)
    {
        this.surface = surface;
        this.line = line;
        points = [.. surface.Points];
        indices = new List<int>(surface.Indices.Length);
        heights = Array.ConvertAll(surface.Points, p => line(p));
        // Visits the three edges of each triangle; the third leads back to its first corner.
        for (var i = 0; i < surface.Indices.Length; i++)
            PullOver(surface.Indices[i], surface.Indices[i % 3 == 2 ? i - 2 : i + 1]);
    }

    /// <param name="line">Below 0 on one side, and above it on the other.</param>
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

    void PullOver(int from, int to)
    {
        if (heights[from] * heights[to] >= 0)
            return;
        var near = MathF.Abs(heights[from]) < MathF.Abs(heights[to]) ? from : to;
        if (MathF.Abs(heights[near]) > Near)
            return;
        points[near] = OnLine(from, to);
        // From now on the products with this height are 0, so the point is not moved again.
        heights[near] = 0;
    }

    /// <summary>
    /// Halves the edge ten times, keeping low on the side of from. The two ends must lie on
    /// opposite sides.
    /// </summary>
    Vector3 OnLine(int from, int to)
    {
        var (low, high) = (0f, 1f);
        for (var step = 0; step < 10; step++)
        {
            var middle = (low + high) / 2;
            if (line(Vector3.Lerp(points[from], points[to], middle)) * heights[from] > 0)
                low = middle;
            else
                high = middle;
        }
        return Vector3.Lerp(points[from], points[to], (low + high) / 2);
    }

    /// <summary>The part of a triangle that lies on one side of the line, as one or two triangles.</summary>
    void Keep(ReadOnlySpan<int> triangle, int side, List<int> corners)
    {
        corners.Clear();
        for (var i = 0; i < 3; i++)
        {
            var (from, to) = (triangle[i], triangle[(i + 1) % 3]);
            // A corner at height 0 belongs to both sides. Heights of -1, 2 and 3 leave a triangle
            // below and four corners above, which become two triangles.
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
        // Neighbouring triangles may run along an edge in opposite directions. The sorted key
        // gives them the same new point, so no gap opens between them.
        var edge = (Math.Min(from, to), Math.Max(from, to));
        if (crossings.TryGetValue(edge, out var known))
            return known;
        points.Add(OnLine(edge.Item1, edge.Item2));
        return crossings[edge] = points.Count - 1;
    }
}
