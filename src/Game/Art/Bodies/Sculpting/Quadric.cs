using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Remembers the planes that meet in a point, and tells how far another point lies from all of them.</summary>
struct Quadric
{
    double xx;
    double xy;
    double xz;
    double x;
    double yy;
    double yz;
    double y;
    double zz;
    double z;
    double one;
    double weight;

    /// <summary>Remembers the plane on which normal · p + offset is 0. One with a larger area counts for more.</summary>
    public void Add(Vector3 normal, double offset, double area)
    {
        var (a, b, c) = ((double)normal.X, (double)normal.Y, (double)normal.Z);
        xx += area * a * a;
        xy += area * a * b;
        xz += area * a * c;
        x += area * a * offset;
        yy += area * b * b;
        yz += area * b * c;
        y += area * b * offset;
        zz += area * c * c;
        z += area * c * offset;
        one += area * offset * offset;
        weight += area;
    }

    public static Quadric operator +(Quadric a, Quadric b) =>
        new()
        {
            xx = a.xx + b.xx,
            xy = a.xy + b.xy,
            xz = a.xz + b.xz,
            x = a.x + b.x,
            yy = a.yy + b.yy,
            yz = a.yz + b.yz,
            y = a.y + b.y,
            zz = a.zz + b.zz,
            z = a.z + b.z,
            one = a.one + b.one,
            weight = a.weight + b.weight,
        };

    /// <summary>The mean of the squared distances from a point to the planes.</summary>
    public readonly double Error(Vector3 p)
    {
        var (px, py, pz) = ((double)p.X, (double)p.Y, (double)p.Z);
        var sum =
            xx * px * px
            + 2 * xy * px * py
            + 2 * xz * px * pz
            + 2 * x * px
            + yy * py * py
            + 2 * yz * py * pz
            + 2 * y * py
            + zz * pz * pz
            + 2 * z * pz
            + one;
        return Math.Max(0, sum) / Math.Max(weight, 1e-12);
    }

    /// <summary>The point nearest to all planes; null where they are too alike to define one.</summary>
    public readonly Vector3? Nearest()
    {
        var determinant = xx * (yy * zz - yz * yz) - xy * (xy * zz - yz * xz) + xz * (xy * yz - yy * xz);
        var size = xx + yy + zz;
        if (Math.Abs(determinant) < 1e-4 * size * size * size)
            return null;
        var (a, b, c) = (-x, -y, -z);
        return new Vector3(
            (float)((a * (yy * zz - yz * yz) - xy * (b * zz - yz * c) + xz * (b * yz - yy * c)) / determinant),
            (float)((xx * (b * zz - yz * c) - a * (xy * zz - yz * xz) + xz * (xy * c - b * xz)) / determinant),
            (float)((xx * (yy * c - b * yz) - xy * (xy * c - b * xz) + a * (xy * yz - yy * xz)) / determinant)
        );
    }
}
