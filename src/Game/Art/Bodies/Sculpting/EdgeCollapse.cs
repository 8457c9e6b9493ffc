/*
 * Simplifies a triangle mesh by merging the two ends of an edge into one point, again and again.
 * Thin copies the surface into a new instance and calls Run, which gives each point the planes of
 * its triangles, queues the affordable edges through Consider, and takes them cheapest first.
 * KeepsShape may refuse an edge; otherwise Shrink merges it and queues the edges around the merged
 * point afresh. Points and triangles keep their numbers throughout and are only marked as gone,
 * until Compact renumbers what is left. An instance serves for one run.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>
/// Thins out a surface: it shrinks edges to points, the cheapest first, until the next one would move the surface too far.
/// </summary>
sealed class EdgeCollapse
{
    readonly Vector3[] points;
    readonly int[] indices;
    readonly Quadric[] planes;
    /// <summary>
    /// The triangles at each point. Gone ones may still be listed, so every reader has to check
    /// goneTriangle.
    /// </summary>
    readonly List<int>[] around;
    readonly bool[] goneTriangle;
    /// <summary>
    /// Goes up whenever a point moves, and is -1 once it has been merged away, so that queued edges
    /// with older versions can be recognised.
    /// </summary>
    readonly int[] version;
    readonly float[] longest;
    readonly double allowed;
    readonly List<Edge> edges = [];
    readonly PriorityQueue<int, double> cheapest = new();
    /// <summary>
    /// Scratch space that FindNeighbours overwrites on each call.
    /// </summary>
    readonly List<int> neighbours = [];

    // The last search in which each point was met.
    readonly int[] met;
    /// <summary>
    /// Raising this number forgets all marks in met at once, without clearing the array.
    /// </summary>
    int search;

    readonly record struct Edge(int A, int B, int VersionA, int VersionB, Vector3 Target);

    EdgeCollapse(Surface surface, float error, Func<Vector3, float> longestEdge)
    {
        points = [.. surface.Points];
        indices = [.. surface.Indices];
        planes = new Quadric[points.Length];
        around = new List<int>[points.Length];
        for (var i = 0; i < around.Length; i++)
            around[i] = new List<int>(8);
        goneTriangle = new bool[surface.Triangles];
        version = new int[points.Length];
        met = new int[points.Length];
        // The limit is asked for once per original point. A merged point inherits the stricter
        // limit of its two ends.
        longest = Array.ConvertAll(points, p => longestEdge(p));
        // Squared, because it is compared with the cost from the quadrics.
        allowed = (double)error * error;
    }

    /// <param name="error">How far the thinner surface may lie from the old one, in metres.</param>
    /// <param name="longestEdge">The longest edge allowed at a point.</param>
    public static Surface Thin(Surface surface, float error, Func<Vector3, float> longestEdge) =>
        new EdgeCollapse(surface, error, longestEdge).Run();

    Surface Run()
    {
        for (var t = 0; t < goneTriangle.Length; t++)
        {
            Vector3 a = points[indices[t * 3]];
            Vector3 b = points[indices[t * 3 + 1]];
            Vector3 c = points[indices[t * 3 + 2]];
            var normal = Vector3.Cross(b - a, c - a);
            var area = normal.Length();
            if (area > 1e-12f)
                normal /= area;
            for (var i = 0; i < 3; i++)
            {
                // The weight is twice the triangle's area, so large triangles count for more. The
                // small addition keeps it above 0 for a triangle without area.
                planes[indices[t * 3 + i]].Add(normal, -Vector3.Dot(normal, a), area + 1e-9);
                around[indices[t * 3 + i]].Add(t);
            }
        }
        // Neighbouring triangles with the same winding run along their common edge in opposite
        // directions, so only one of them sees the numbers rise, and the edge is queued once.
        for (var t = 0; t < goneTriangle.Length; t++)
        for (var i = 0; i < 3; i++)
            if (indices[t * 3 + i] < indices[t * 3 + (i + 1) % 3])
                Consider(indices[t * 3 + i], indices[t * 3 + (i + 1) % 3]);

        while (cheapest.TryDequeue(out var number, out _))
        {
            var edge = edges[number];
            // The queue can't drop entries, so outdated ones are skipped here. Shrink has already
            // queued their replacements, if they were affordable.
            if (version[edge.A] != edge.VersionA || version[edge.B] != edge.VersionB)
                continue;
            // This is tested only now, because the triangles around the edge may have changed
            // since it was queued. A refused edge comes back only if one of its ends moves.
            if (KeepsShape(edge.A, edge.B, edge.Target))
                Shrink(edge.A, edge.B, edge.Target);
        }
        return Compact();
    }

    void Consider(int a, int b)
    {
        var length = Vector3.Distance(points[a], points[b]);
        if (length > MathF.Min(longest[a], longest[b]))
            return;
        var both = planes[a] + planes[b];
        var target = (points[a] + points[b]) * 0.5f;
        // On flat or nearly flat ground the best point may be missing or far away. Then the middle
        // of the edge serves.
        if (both.Nearest() is { } nearest && Vector3.Distance(nearest, target) < length)
            target = nearest;
        var cost = both.Error(target);
        if (cost >= allowed)
            return;
        // The edge's number is its place in the list, so Enqueue must come before Add. The tiny
        // extra cost lets shorter edges go first where costs are equal, as on a plane.
        cheapest.Enqueue(edges.Count, cost + 1e-10 * length * length);
        edges.Add(new(a, b, version[a], version[b], target));
    }

    /// <summary>No triangle may flip, vanish or stretch, and the surface must stay in one piece.</summary>
    bool KeepsShape(int a, int b, Vector3 target)
    {
        FindNeighbours(a);
        var shared = 0;
        // Points around a now carry search - 1. Marking them anew when met around b counts each of
        // them once.
        search++;
        foreach (var t in around[b])
            if (!goneTriangle[t])
                for (var i = 0; i < 3; i++)
                    if (indices[t * 3 + i] is var point && met[point] == search - 1)
                        (met[point], shared) = (search, shared + 1);
        // The two ends of the edge are each other's neighbours, too.
        if (shared != 4)
            return false;

        // With limits of 0.02 and 0.03 at the ends, surrounding triangles may have edges of up to
        // 0.027 after the merge.
        var limit = MathF.Min(longest[a], longest[b]) * 1.35f;
        return KeepsTriangles(a, b, target, limit) && KeepsTriangles(b, a, target, limit);
    }

    bool KeepsTriangles(int moved, int other, Vector3 target, float limit)
    {
        foreach (var t in around[moved])
        {
            if (goneTriangle[t])
                continue;
            int i = indices[t * 3];
            int j = indices[t * 3 + 1];
            int k = indices[t * 3 + 2];
            // Triangles with both ends vanish in the merge, so their shape doesn't matter.
            if (i == other || j == other || k == other)
                continue;
            Vector3 a = points[i];
            Vector3 b = points[j];
            Vector3 c = points[k];
            var before = Vector3.Cross(b - a, c - a);
            if (i == moved)
                a = target;
            else if (j == moved)
                b = target;
            else
                c = target;
            var after = Vector3.Cross(b - a, c - a);
            // The factor 0.25 is the cosine of the largest turn allowed, about 75 degrees.
            if (after.Length() < 1e-9f || Vector3.Dot(before, after) < 0.25f * before.Length() * after.Length())
                return false;
            if (Vector3.Distance(a, b) > limit || Vector3.Distance(b, c) > limit || Vector3.Distance(c, a) > limit)
                return false;
        }
        return true;
    }

    /// <summary>
    /// Merges b into a, which keeps its number. KeepsShape must have agreed first. The limit and
    /// the versions have to be updated before Consider is called, because it reads them.
    /// </summary>
    void Shrink(int a, int b, Vector3 target)
    {
        points[a] = target;
        planes[a] += planes[b];
        longest[a] = MathF.Min(longest[a], longest[b]);
        version[a]++;
        version[b] = -1;
        foreach (var t in around[b])
        {
            if (goneTriangle[t])
                continue;
            var span = indices.AsSpan(t * 3, 3);
            if (span.Contains(a))
            {
                goneTriangle[t] = true;
                continue;
            }
            // The corner is replaced in its place, which keeps the winding and so the side the
            // triangle faces.
            span[span.IndexOf(b)] = a;
            around[a].Add(t);
        }
        around[a].RemoveAll(t => goneTriangle[t]);
        // The triangles taken over from b are included by now, so its former neighbours are found
        // as well. Consider must not call FindNeighbours, as the list is being walked.
        FindNeighbours(a);
        foreach (var neighbour in neighbours)
            if (neighbour != a)
                Consider(Math.Min(a, neighbour), Math.Max(a, neighbour));
    }

    /// <summary>
    /// Collects the corners of all live triangles at the point, each once. The point itself is
    /// among them, which the count of 4 in KeepsShape relies on.
    /// </summary>
    void FindNeighbours(int point)
    {
        neighbours.Clear();
        search++;
        foreach (var t in around[point])
            if (!goneTriangle[t])
                for (var i = 0; i < 3; i++)
                    if (indices[t * 3 + i] is var found && met[found] != search)
                    {
                        met[found] = search;
                        neighbours.Add(found);
                    }
    }

    Surface Compact()
    {
        var newNumber = new int[points.Length];
        Array.Fill(newNumber, -1);
        var keptPoints = new List<Vector3>();
        var keptIndices = new List<int>();
        for (var i = 0; i < indices.Length; i++)
        {
            if (goneTriangle[i / 3])
                continue;
            // Being a reference, this writes the new number back into the table. Numbers follow
            // first use, so points without a live triangle are left out.
            ref var number = ref newNumber[indices[i]];
            if (number < 0)
            {
                number = keptPoints.Count;
                keptPoints.Add(points[indices[i]]);
            }
            keptIndices.Add(number);
        }
        return new Surface([.. keptPoints], [.. keptIndices]);
    }
}
