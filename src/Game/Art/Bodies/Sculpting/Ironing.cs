using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Takes the wrinkles out of a surface that has been moved, and keeps the shape that it has at rest.</summary>
sealed class Ironing
{
    const int Passes = 30;

    // The hollows and bulges of the resting surface come back weaker, because cloth that is pulled lies flatter.
    const float Relief = 0.6f;

    readonly Surface rest;
    readonly float[] freedom;
    readonly int[][] neighbours;
    readonly Vector3[] flat;
    readonly Vector3[] facing;

    /// <param name="freedom">How much each point may be moved, from 0 to 1.</param>
    public Ironing(Surface rest, float[] freedom)
    {
        this.rest = rest;
        this.freedom = freedom;
        neighbours = rest.Neighbours();
        flat = Flatten(rest.Points, Passes);
        facing = Normals(flat);
    }

    /// <summary>The moved surface without wrinkles, and the direction in which the surroundings of each point face.</summary>
    public (Vector3[] Points, Vector3[] Facing) Iron(Vector3[] moved)
    {
        var points = Flatten(moved, Passes);
        var (now, broad) = (Normals(points), Normals(Flatten(points, 3 * Passes)));
        var ironed = new Vector3[moved.Length];
        for (var i = 0; i < moved.Length; i++)
        {
            ironed[i] = points[i];
            if (freedom[i] <= 0)
                continue;
            var away = rest.Points[i] - flat[i];
            var next = neighbours[i][0];
            var (before, after) = (Along(flat[next] - flat[i], facing[i]), Along(points[next] - points[i], now[i]));
            ironed[i] +=
                after * Vector3.Dot(away, before)
                + Vector3.Cross(now[i], after) * Vector3.Dot(away, Vector3.Cross(facing[i], before))
                + now[i] * Vector3.Dot(away, facing[i]) * Relief;
        }
        return (ironed, broad);
    }

    Vector3[] Flatten(Vector3[] points, int passes)
    {
        var (now, next) = ((Vector3[])points.Clone(), (Vector3[])points.Clone());
        for (var pass = 0; pass < passes; pass++)
        {
            for (var i = 0; i < now.Length; i++)
            {
                if (freedom[i] <= 0)
                    continue;
                var sum = Vector3.Zero;
                foreach (var other in neighbours[i])
                    sum += now[other];
                next[i] = Vector3.Lerp(now[i], sum / neighbours[i].Length, 0.7f * freedom[i]);
            }
            (now, next) = (next, now);
        }
        return now;
    }

    Vector3[] Normals(Vector3[] points) => (rest with { Points = points }).Normals();

    static Vector3 Along(Vector3 edge, Vector3 normal) => Vector3.Normalize(edge - normal * Vector3.Dot(edge, normal));
}
