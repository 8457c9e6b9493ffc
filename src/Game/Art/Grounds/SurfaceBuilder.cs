using System.Numerics;
using System.Runtime.InteropServices;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Builds surfaces from corners in metres, and hands them out in parts that are near to each other.</summary>
sealed class SurfaceBuilder
{
    const int MostCorners = 60000;

    readonly List<Scenery> finished = [];
    readonly List<Vertex> corners = [];
    readonly List<ushort> indices = [];
    bool cutout;

    /// <summary>Everything built so far.</summary>
    public IReadOnlyList<Scenery> Finished => finished;

    /// <summary>Closes a part: what comes next may be far from here, or have holes where its paint has none.</summary>
    public void Part(bool holes = false)
    {
        if (corners.Count > 0)
        {
            var mesh = Take();
            var (centre, radius) = Bounds(mesh.Vertices);
            finished.Add(new Scenery(mesh, centre, radius, cutout));
        }
        cutout = holes;
    }

    /// <summary>The current part as a plain mesh, without closing it as scenery.</summary>
    public MeshData Take()
    {
        var mesh = new MeshData([.. corners], [.. indices]);
        corners.Clear();
        indices.Clear();
        return mesh;
    }

    /// <summary>
    /// Four corners clockwise, seen from its bright side: bottom left, top left, top right, bottom right. The paint runs from
    /// one length to another, and from the bottom to the top of its row.
    /// </summary>
    public void Quad(
        Vector3 a,
        Vector3 b,
        Vector3 c,
        Vector3 d,
        Finish finish,
        float from = 0,
        float to = 0,
        float bottom = 0,
        float top = 1,
        float openTop = -1
    )
    {
        var upper = openTop < 0 ? finish : finish with { Open = openTop };
        Quad(
            (a, finish),
            (b, upper),
            (c, upper),
            (d, finish),
            Trims.Spot(finish.Trim, from, bottom),
            Trims.Spot(finish.Trim, from, top),
            Trims.Spot(finish.Trim, to, top),
            Trims.Spot(finish.Trim, to, bottom)
        );
    }

    /// <summary>A flat piece that reaches so far to the right and up from its middle, and as far to the left and down.</summary>
    public void Plate(Vector3 middle, Vector3 right, Vector3 up, Finish finish, float from = 0, float to = 0) =>
        Quad(middle - right - up, middle - right + up, middle + right + up, middle + right - up, finish, from, to);

    /// <summary>The same for a surface that shows a whole picture of its own.</summary>
    public void Picture(Vector3 middle, Vector3 right, Vector3 up, Finish finish) =>
        Quad(
            (middle - right - up, finish),
            (middle - right + up, finish),
            (middle + right + up, finish),
            (middle + right - up, finish),
            new(0, 1),
            new(0, 0),
            new(1, 0),
            new(1, 1)
        );

    /// <summary>Cloth on a pole at its left side; the wind moves the other side.</summary>
    public void Flag(Vector3 foot, Vector3 along, float high, int pattern)
    {
        var cloth = new Finish(Trim.Flags, new Vector3(0.9f));
        var free = cloth with { Sway = 0.16f };
        var up = new Vector3(0, high, 0);
        Quad(
            (foot, cloth),
            (foot + up, cloth),
            (foot + along + up, free),
            (foot + along, free),
            Trims.Spot(Trim.Flags, pattern + 0.02f, 0),
            Trims.Spot(Trim.Flags, pattern + 0.02f, 1),
            Trims.Spot(Trim.Flags, pattern + 0.98f, 1),
            Trims.Spot(Trim.Flags, pattern + 0.98f, 0)
        );
    }

    /// <summary>A cut-out picture of leaves around a middle. It is lit as if it were round and faced a side.</summary>
    public void Leaves(Vector3 middle, Vector3 right, Vector3 up, Vector3 face, Finish finish, int pattern)
    {
        int first = corners.Count;
        Plate(middle, right, up, finish, pattern + 0.01f, pattern + 0.99f);
        var span = CollectionsMarshal.AsSpan(corners)[first..];
        foreach (ref var corner in span)
            corner.Normal = Vector3.Normalize(face + Vector3.Normalize(corner.Position / Skeleton.Metre - middle) * 0.6f);
    }

    /// <summary>An upright wall between two points, clockwise as seen from its bright side. High walls repeat their paint.</summary>
    public void Wall(Vector3 left, Vector3 right, float high, Finish finish, float from = 0)
    {
        float length = Vector3.Distance(left, right),
            course = Trims.Height(finish.Trim) * (finish.Trim == Trim.Brick ? 2 : 1);
        int courses = finish.Trim is Trim.Brick or Trim.Houses ? Math.Max(1, (int)MathF.Round(high / course)) : 1;
        var up = new Vector3(0, high / courses, 0);
        for (int i = 0; i < courses; i++)
            Quad(left + up * i, left + up * (i + 1), right + up * (i + 1), right + up * i, finish, from, from + length);
    }

    /// <summary>An upright box.</summary>
    public void Box(Vector3 low, Vector3 high, Finish finish)
    {
        Vector3 At(float x, float z) => new(x, low.Y, z);
        float tall = high.Y - low.Y;
        Wall(At(low.X, low.Z), At(high.X, low.Z), tall, finish);
        Wall(At(high.X, high.Z), At(low.X, high.Z), tall, finish);
        Wall(At(high.X, low.Z), At(high.X, high.Z), tall, finish);
        Wall(At(low.X, high.Z), At(low.X, low.Z), tall, finish);
        var up = new Vector3(0, tall, 0);
        Quad(At(low.X, low.Z) + up, At(low.X, high.Z) + up, At(high.X, high.Z) + up, At(high.X, low.Z) + up, finish, 0, high.X - low.X);
    }

    /// <summary>A straight beam with a flat face towards a side, from one point to another.</summary>
    public void Beam(Vector3 from, Vector3 to, Vector3 face, float width, Finish finish)
    {
        var half = Vector3.Normalize(Vector3.Cross(to - from, face)) * (width / 2);
        Quad(from + half, to + half, to - half, from - half, finish, 0, width);
    }

    void Quad(
        (Vector3 Place, Finish Finish) a,
        (Vector3 Place, Finish Finish) b,
        (Vector3 Place, Finish Finish) c,
        (Vector3 Place, Finish Finish) d,
        Vector2 textureA,
        Vector2 textureB,
        Vector2 textureC,
        Vector2 textureD
    )
    {
        if (corners.Count + 4 > MostCorners)
            Part(cutout);
        var normal = Vector3.Cross(b.Place - a.Place, c.Place - a.Place) + Vector3.Cross(c.Place - a.Place, d.Place - a.Place);
        normal = Vector3.Normalize(normal);
        int first = corners.Count;
        corners.Add(Corner(a.Place, normal, textureA, a.Finish));
        corners.Add(Corner(b.Place, normal, textureB, b.Finish));
        corners.Add(Corner(c.Place, normal, textureC, c.Finish));
        corners.Add(Corner(d.Place, normal, textureD, d.Finish));
        foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
            indices.Add((ushort)(first + i));
    }

    static Vertex Corner(Vector3 place, Vector3 normal, Vector2 texture, Finish finish) =>
        new()
        {
            Position = place * Skeleton.Metre,
            Normal = normal,
            Texture = texture,
            Color = new(Bytes.Root(finish.Tint.X), Bytes.Root(finish.Tint.Y), Bytes.Root(finish.Tint.Z), Bytes.Part(finish.Open)),
            Material = new(Bytes.Part(finish.Glow), Bytes.Part(finish.Lamp), Bytes.Part(finish.Sway), 0),
        };

    static (Vector3 Centre, float Radius) Bounds(Vertex[] corners)
    {
        Vector3 low = corners[0].Position,
            high = low;
        foreach (ref readonly var corner in corners.AsSpan())
        {
            low = Vector3.Min(low, corner.Position);
            high = Vector3.Max(high, corner.Position);
        }
        return ((low + high) / 2, Vector3.Distance(low, high) / 2);
    }
}
