using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Pulls a net of triangles over a solid, with one point in every cell that the surface crosses.</summary>
sealed class SurfaceNets
{
    // So many planes each way make a block.
    const int Block = 4;

    readonly Grid grid;
    readonly float[] samples;
    readonly int[] pointOf;
    readonly List<Vector3> points = [];
    readonly List<int> indices = [];

    SurfaceNets(Func<Vector3, float> solid, Grid grid)
    {
        this.grid = grid;
        samples = Measure(solid, grid);
        pointOf = new int[samples.Length];
    }

    public static Surface Cover(Func<Vector3, float> solid, Grid grid)
    {
        var net = new SurfaceNets(solid, grid);
        net.PlacePoints();
        net.JoinPoints();
        var placed = net.points.ToArray();
        Settle(solid, placed, SmallestCell(grid));
        return new Surface(placed, [.. net.indices]);
    }

    int At(int x, int y, int z) => (z * grid.Y.Length + y) * grid.X.Length + x;

    void PlacePoints()
    {
        for (var z = 0; z < grid.Z.Length - 1; z++)
        for (var y = 0; y < grid.Y.Length - 1; y++)
        for (var x = 0; x < grid.X.Length - 1; x++)
            pointOf[At(x, y, z)] = Place(x, y, z);
    }

    /// <summary>Every edge that the surface crosses belongs to four cells, whose points make a quad.</summary>
    void JoinPoints()
    {
        for (var z = 1; z < grid.Z.Length - 1; z++)
        for (var y = 1; y < grid.Y.Length - 1; y++)
        for (var x = 1; x < grid.X.Length - 1; x++)
        {
            var inside = samples[At(x, y, z)] < 0;
            if (inside != samples[At(x + 1, y, z)] < 0)
                Quad(At(x, y - 1, z - 1), At(x, y, z - 1), At(x, y, z), At(x, y - 1, z), !inside);
            if (inside != samples[At(x, y + 1, z)] < 0)
                Quad(At(x - 1, y, z - 1), At(x - 1, y, z), At(x, y, z), At(x, y, z - 1), !inside);
            if (inside != samples[At(x, y, z + 1)] < 0)
                Quad(At(x - 1, y - 1, z), At(x, y - 1, z), At(x, y, z), At(x - 1, y, z), !inside);
        }
    }

    /// <summary>
    /// Puts a point in the middle of where the surface crosses the cell's edges. Returns its number, or -1 if it doesn't.
    /// </summary>
    int Place(int x, int y, int z)
    {
        if (!IsCrossed(At(x, y, z)))
            return -1;
        var sum = Vector3.Zero;
        var crossings = 0;
        for (var from = 0; from < 8; from++)
        {
            for (var axis = 1; axis < 8; axis <<= 1)
            {
                var to = from | axis;
                if (to == from)
                    continue;
                var a = samples[At(x + (from & 1), y + (from >> 1 & 1), z + (from >> 2))];
                var b = samples[At(x + (to & 1), y + (to >> 1 & 1), z + (to >> 2))];
                if (a < 0 == b < 0)
                    continue;
                sum += Vector3.Lerp(Corner(from), Corner(to), a / (a - b));
                crossings++;
            }
        }
        var part = sum / crossings;
        points.Add(
            new Vector3(
                Ramp.Mix(grid.X[x], grid.X[x + 1], part.X),
                Ramp.Mix(grid.Y[y], grid.Y[y + 1], part.Y),
                Ramp.Mix(grid.Z[z], grid.Z[z + 1], part.Z)
            )
        );
        return points.Count - 1;
    }

    /// <summary>Most cells have all their corners on one side of the surface.</summary>
    bool IsCrossed(int first)
    {
        var (row, layer) = (grid.X.Length, grid.X.Length * grid.Y.Length);
        var inside = samples[first] < 0;
        return inside != samples[first + 1] < 0
            || inside != samples[first + row] < 0
            || inside != samples[first + row + 1] < 0
            || inside != samples[first + layer] < 0
            || inside != samples[first + layer + 1] < 0
            || inside != samples[first + layer + row] < 0
            || inside != samples[first + layer + row + 1] < 0;
    }

    void Quad(int cellA, int cellB, int cellC, int cellD, bool turned)
    {
        int a = pointOf[cellA];
        int b = pointOf[turned ? cellD : cellB];
        int c = pointOf[cellC];
        int d = pointOf[turned ? cellB : cellD];
        if (a < 0 || b < 0 || c < 0 || d < 0)
            return;
        var shortWay = Vector3.DistanceSquared(points[a], points[c]) < Vector3.DistanceSquared(points[b], points[d]);
        indices.AddRange(shortWay ? [a, b, c, a, c, d] : [a, b, d, b, c, d]);
    }

    // The corners of a cell are numbered by three bits: one for x, one for y and one for z.
    static Vector3 Corner(int i) => new(i & 1, i >> 1 & 1, i >> 2);

    /// <summary>Whole blocks far from the surface are measured only once, because most of the box is air.</summary>
    static float[] Measure(Func<Vector3, float> solid, Grid grid)
    {
        int nx = grid.X.Length;
        int ny = grid.Y.Length;
        int nz = grid.Z.Length;
        var samples = new float[nx * ny * nz];
        var (bx, by, bz) = ((nx + Block - 1) / Block, (ny + Block - 1) / Block, (nz + Block - 1) / Block);
        Parallel.For(0, bx * by * bz, ArtThreads.SamePriority, block =>
        {
            int x0 = block % bx * Block;
            int y0 = block / bx % by * Block;
            int z0 = block / (bx * by) * Block;
            int x1 = Math.Min(x0 + Block, nx);
            int y1 = Math.Min(y0 + Block, ny);
            int z1 = Math.Min(z0 + Block, nz);
            var low = new Vector3(grid.X[x0], grid.Y[y0], grid.Z[z0]);
            var high = new Vector3(grid.X[x1 - 1], grid.Y[y1 - 1], grid.Z[z1 - 1]);
            var middle = solid((low + high) * 0.5f);
            // Melted shapes understate their distance, so the block must be clearly away.
            var empty = MathF.Abs(middle) > (high - low).Length() * 0.85f + 0.004f;
            for (var z = z0; z < z1; z++)
            for (var y = y0; y < y1; y++)
            for (var x = x0; x < x1; x++)
                samples[(z * ny + y) * nx + x] = empty ? middle : solid(new Vector3(grid.X[x], grid.Y[y], grid.Z[z]));
        });
        return samples;
    }

    /// <summary>Two steps along the normal put every point on the true surface.</summary>
    static void Settle(Func<Vector3, float> solid, Vector3[] points, float cell) =>
        Parallel.For(0, points.Length, ArtThreads.SamePriority, i =>
        {
            var p = points[i];
            for (var step = 0; step < 2; step++)
                p -= Solid.Normal(solid, p, MathF.Min(cell * 0.35f, 0.004f)) * Math.Clamp(solid(p), -cell * 0.4f, cell * 0.4f);
            if (Vector3.Distance(p, points[i]) < cell * 0.8f)
                points[i] = p;
        });

    static float SmallestCell(Grid grid) => MathF.Min(Smallest(grid.X), MathF.Min(Smallest(grid.Y), Smallest(grid.Z)));

    static float Smallest(float[] planes)
    {
        var smallest = float.MaxValue;
        for (var i = 1; i < planes.Length; i++)
            smallest = MathF.Min(smallest, planes[i] - planes[i - 1]);
        return smallest;
    }
}
