using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>A bare skin of triangles in metres, clockwise as seen from outside. Its colours and bones come later.</summary>
sealed record Surface(Vector3[] Points, int[] Indices)
{
    public int Triangles => Indices.Length / 3;

    /// <summary>Several pieces as one surface.</summary>
    public static Surface Of(params IReadOnlyList<Surface> pieces)
    {
        var points = new List<Vector3>();
        var indices = new List<int>();
        foreach (var piece in pieces)
        {
            var first = points.Count;
            points.AddRange(piece.Points);
            foreach (var index in piece.Indices)
                indices.Add(first + index);
        }
        return new Surface([.. points], [.. indices]);
    }

    /// <summary>A sheet of rows and columns, such as a cap's peak or a tube. The columns may close into a ring.</summary>
    public static Surface Sheet(int columns, int rows, bool ring, Func<int, int, Vector3> point)
    {
        var points = new Vector3[columns * rows];
        for (var row = 0; row < rows; row++)
        for (var column = 0; column < columns; column++)
            points[row * columns + column] = point(column, row);

        var indices = new List<int>();
        for (var row = 0; row + 1 < rows; row++)
        {
            for (var column = 0; column < (ring ? columns : columns - 1); column++)
            {
                var here = row * columns + column;
                var next = row * columns + (column + 1) % columns;
                indices.AddRange([here, here + columns, next, next, here + columns, next + columns]);
            }
        }
        return new Surface(points, [.. indices]);
    }

    /// <summary>The points to which each point has an edge, by their numbers.</summary>
    public int[][] Neighbours()
    {
        var all = Array.ConvertAll(Points, static _ => new HashSet<int>());
        for (var i = 0; i < Indices.Length; i += 3)
        for (var j = 0; j < 3; j++)
        {
            var (from, to) = (Indices[i + j], Indices[i + (j + 1) % 3]);
            all[from].Add(to);
            all[to].Add(from);
        }
        return Array.ConvertAll(all, static set => set.ToArray());
    }

    public Vector3[] Normals()
    {
        var normals = new Vector3[Points.Length];
        for (var i = 0; i < Indices.Length; i += 3)
        {
            var (a, b, c) = (Indices[i], Indices[i + 1], Indices[i + 2]);
            var face = Vector3.Cross(Points[b] - Points[a], Points[c] - Points[a]);
            normals[a] += face;
            normals[b] += face;
            normals[c] += face;
        }
        for (var i = 0; i < normals.Length; i++)
            normals[i] = normals[i].LengthSquared() > 1e-20f ? Vector3.Normalize(normals[i]) : Vector3.UnitY;
        return normals;
    }
}
