using System.Numerics;
using System.Runtime.InteropServices;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Builds surfaces from points in metres, and hands them out in parts that lie close together.</summary>
sealed class SurfaceBuilder
{
    // An index has 16 bits.
    const int MostVertices = 60000;

    // How far the wind moves light things, in world units.
    const float MostSway = 9;

    readonly List<Scenery> finished = [];
    readonly List<Vertex> vertices = [];
    readonly List<ushort> indices = [];
    Matrix4x4 placement = Matrix4x4.Identity;
    bool hasHoles;
    bool isAtRope;
    bool isOnGrass;

    public IReadOnlyList<Scenery> Finished => finished;

    /// <summary>How high the eye must be, in metres, to see any of the parts that are closed from now on.</summary>
    public float HiddenBelow { get; set; }

    public Glints Glints { get; } = new();

    /// <summary>Adds a small light that shines in all directions and comes on with the floodlights.</summary>
    public void AddGlint(Vector3 place, Vector3 color, float size) =>
        Glints.AddLamp(Vector3.Transform(place, placement), Vector3.Zero, color, size);

    /// <summary>Closes the part that is being built, because what comes next is far from it or of another kind.</summary>
    /// <param name="nextHasHoles">Whether the next part has holes where its paint is transparent.</param>
    public void ClosePart(bool nextHasHoles = false)
    {
        if (vertices.Count > 0)
        {
            var mesh = Take();
            finished.Add(
                new Scenery(mesh, Around(mesh.Vertices), hasHoles, HiddenBelow * Skeleton.Metre, isAtRope) { IsOnGrass = isOnGrass }
            );
        }
        hasHoles = nextHasHoles;
        isAtRope = isOnGrass = false;
    }

    /// <summary>Begins a part that stands at the edge of the field, in front of all stands.</summary>
    /// <param name="onGrass">Whether people play beside it.</param>
    public void BeginAtRope(bool onGrass = false)
    {
        ClosePart();
        isAtRope = true;
        isOnGrass = onGrass;
    }

    /// <summary>Builds a thing around an origin of its own, turned by some degrees.</summary>
    public void Place(Vector3 origin, float yaw, Action build)
    {
        var outer = placement;
        placement = Matrix4x4.CreateRotationY(yaw * MathF.PI / 180) * Matrix4x4.CreateTranslation(origin) * outer;
        build();
        placement = outer;
    }

    /// <summary>Hands out what has been built since the last part was closed, and begins anew.</summary>
    public MeshData Take()
    {
        var mesh = new MeshData([.. vertices], [.. indices]);
        vertices.Clear();
        indices.Clear();
        return mesh;
    }

    /// <summary>A surface between four corners, as seen from its bright side.</summary>
    /// <param name="from">At how many metres of its trim the paint begins.</param>
    /// <param name="to">At how many metres it ends.</param>
    /// <param name="bottom">How high in its row the paint begins, from 0 to 1.</param>
    /// <param name="top">How high it ends.</param>
    /// <param name="atTop">The finish at the upper corners, if it is another one.</param>
    public void Quad(
        Vector3 bottomLeft,
        Vector3 topLeft,
        Vector3 topRight,
        Vector3 bottomRight,
        Finish finish,
        float from = 0,
        float to = 0,
        float bottom = 0,
        float top = 1,
        Finish? atTop = null
    )
    {
        var upper = atTop ?? finish;
        Quad(
            (bottomLeft, finish),
            (topLeft, upper),
            (topRight, upper),
            (bottomRight, finish),
            Trims.Spot(finish.Trim, from, bottom),
            Trims.Spot(finish.Trim, from, top),
            Trims.Spot(finish.Trim, to, top),
            Trims.Spot(finish.Trim, to, bottom)
        );
    }

    /// <summary>A flat piece around its middle, with the ways to its right and its upper edge.</summary>
    public void Plate(Vector3 middle, Vector3 right, Vector3 up, Finish finish, float from = 0, float to = 0) =>
        Quad(middle - right - up, middle - right + up, middle + right + up, middle + right - up, finish, from, to);

    /// <summary>A flat piece that shows a whole picture of its own, such as that of a big screen.</summary>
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

    /// <summary>A gable, clockwise from its left foot. Its top lies in the middle of the paint.</summary>
    /// <param name="from">At how many metres of its trim the paint begins.</param>
    public void Triangle(Vector3 left, Vector3 top, Vector3 right, Finish finish, float from, float length = 1)
    {
        var foot = Trims.Spot(finish.Trim, from + length, 0);
        var peak = Trims.Spot(finish.Trim, from + length / 2, 1);
        Quad((left, finish), (top, finish), (right, finish), (right, finish), Trims.Spot(finish.Trim, from, 0), peak, foot, foot);
    }

    /// <summary>The four walls of a box, each with a whole piece of a trim.</summary>
    public void Sides(Vector3 low, Vector3 high, Finish finish, int piece)
    {
        ReadOnlySpan<Vector3> feet = [low, low with { X = high.X }, high with { Y = low.Y }, low with { Z = high.Z }];
        var up = new Vector3(0, high.Y - low.Y, 0);
        for (int i = 0; i < 4; i++)
            Quad(feet[i], feet[i] + up, feet[(i + 1) % 4] + up, feet[(i + 1) % 4], finish, piece, piece + 1);
    }

    /// <summary>Cloth on a pole at its left side. The wind moves the other side.</summary>
    /// <param name="foot">The lower corner at the pole.</param>
    /// <param name="along">The way from there to the other side.</param>
    /// <param name="pattern">Which of the painted flags it is.</param>
    public void Flag(Vector3 foot, Vector3 along, float high, int pattern)
    {
        const int folds = 8;
        var up = new Vector3(0, high, 0);
        var aside = Vector3.Normalize(Vector3.Cross(along, up)) * (high * 0.15f);
        for (int i = 0; i < folds; i++)
        {
            var (near, nearFinish) = Fold(i);
            var (far, farFinish) = Fold(i + 1);
            float from = pattern + 0.02f + 0.96f * i / folds;
            float to = from + 0.96f / folds;
            Quad(
                (near, nearFinish),
                (near + up, nearFinish),
                (far + up, farFinish),
                (far, farFinish),
                Trims.Spot(Trim.Flags, from, 0),
                Trims.Spot(Trim.Flags, from, 1),
                Trims.Spot(Trim.Flags, to, 1),
                Trims.Spot(Trim.Flags, to, 0)
            );
        }

        // The farther it is from the pole, the more it waves and the lower it hangs. Where it bends away, it is darker.
        (Vector3, Finish) Fold(int number)
        {
            float part = number / (float)folds;
            var (bend, slope) = MathF.SinCos(number * 1.35f + pattern);
            var place = foot + along * part + aside * (bend * part) - up * (0.30f * part * part);
            return (place, new Finish(Trim.Flags, new Vector3(0.52f + 0.34f * slope)) { Sway = 0.16f * part });
        }
    }

    /// <summary>A cut-out picture of leaves around a middle. It is lit as if it were round.</summary>
    /// <param name="face">The direction in which its middle seems to look.</param>
    /// <param name="pattern">Which of the painted clumps it is.</param>
    public void Leaves(Vector3 middle, Vector3 right, Vector3 up, Vector3 face, Finish finish, int pattern)
    {
        int first = vertices.Count;
        Plate(middle, right, up, finish, pattern + 0.01f, pattern + 0.99f);
        var span = CollectionsMarshal.AsSpan(vertices)[first..];
        foreach (ref var vertex in span)
            vertex.Normal = Vector3.Normalize(face + Vector3.Normalize(vertex.Position / Skeleton.Metre - middle) * 0.6f);
    }

    /// <summary>An upright wall between two points, clockwise as seen from its bright side. High walls repeat their paint.</summary>
    public void Wall(Vector3 left, Vector3 right, float high, Finish finish, float from = 0)
    {
        float length = Vector3.Distance(left, right);
        float course = Trims.Height(finish.Trim) * (finish.Trim == Trim.Brick ? 2 : 1);
        int courses = finish.Trim is Trim.Brick or Trim.Houses ? Math.Max(1, (int)MathF.Round(high / course)) : 1;
        var up = new Vector3(0, high / courses, 0);
        for (int i = 0; i < courses; i++)
            Quad(left + up * i, left + up * (i + 1), right + up * (i + 1), right + up * i, finish, from, from + length);
    }

    /// <summary>Four walls and a top, between two opposite corners.</summary>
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

    /// <summary>A flat strip between two points.</summary>
    /// <param name="face">The direction in which it looks.</param>
    public void Beam(Vector3 from, Vector3 to, Vector3 face, float width, Finish finish)
    {
        var half = Vector3.Normalize(Vector3.Cross(to - from, face)) * (width / 2);
        Quad(from + half, to + half, to - half, from - half, finish, 0, width);
    }

    /// <summary>A tube, or a cone if its ends have different radii. Its ends are open.</summary>
    public void Tube(Vector3 from, Vector3 to, float radius, float endRadius, Finish finish, int sides = 5)
    {
        var along = Vector3.Normalize(to - from);
        var across = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX));
        var ahead = Vector3.Cross(across, along);
        Vector3 Side(int i) => across * MathF.Sin(i * MathF.Tau / sides) + ahead * MathF.Cos(i * MathF.Tau / sides);
        for (int i = 0; i < sides; i++)
            Quad(
                from + Side(i + 1) * radius,
                to + Side(i + 1) * endRadius,
                to + Side(i) * endRadius,
                from + Side(i) * radius,
                finish,
                0,
                radius
            );
    }

    /// <summary>A roof over a box, with its ridge along x. The inset makes its ends slope; without one they are gables.</summary>
    public void PitchedRoof(Vector3 low, Vector3 high, Finish slopes, Finish ends, float inset = 0)
    {
        const int courses = 4;
        float ridge = (low.Z + high.Z) / 2;
        Vector3 left = new(low.X + inset, high.Y, ridge);
        Vector3 right = new(high.X - inset, high.Y, ridge);
        Vector3[] eaves = [low, low with { X = high.X }, high with { Y = low.Y }, low with { Z = high.Z }];
        Vector3[] tops = [left, right, right, left];
        for (int side = 0; side < 4; side++)
        for (int i = 0; i < courses; i++)
        {
            Vector3 At(int corner, int course) => Vector3.Lerp(eaves[corner % 4], tops[corner % 4], course / (float)courses);
            float length = Vector3.Distance(At(side, i), At(side + 1, i));
            Quad(
                At(side, i),
                At(side, i + 1),
                At(side + 1, i + 1),
                At(side + 1, i),
                side % 2 == 0 ? slopes : ends,
                -length / 2,
                length / 2
            );
        }
    }

    void Quad(
        (Vector3 Place, Finish Finish) a,
        (Vector3 Place, Finish Finish) b,
        (Vector3 Place, Finish Finish) c,
        (Vector3 Place, Finish Finish) d,
        Vector2 paintA,
        Vector2 paintB,
        Vector2 paintC,
        Vector2 paintD
    )
    {
        if (vertices.Count + 4 > MostVertices)
            ClosePart(hasHoles);
        var normal = Vector3.Cross(b.Place - a.Place, c.Place - a.Place) + Vector3.Cross(c.Place - a.Place, d.Place - a.Place);
        normal = Vector3.Normalize(normal);
        int first = vertices.Count;
        vertices.Add(VertexAt(a.Place, normal, paintA, a.Finish));
        vertices.Add(VertexAt(b.Place, normal, paintB, b.Finish));
        vertices.Add(VertexAt(c.Place, normal, paintC, c.Finish));
        vertices.Add(VertexAt(d.Place, normal, paintD, d.Finish));
        foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
            indices.Add((ushort)(first + i));
    }

    Vertex VertexAt(Vector3 place, Vector3 normal, Vector2 texture, Finish finish) =>
        new()
        {
            Position = Vector3.Transform(place, placement) * Skeleton.Metre,
            Normal = Vector3.TransformNormal(normal, placement),
            Texture = texture,
            Color = new(
                Bytes.OfLight(finish.Tint.X),
                Bytes.OfLight(finish.Tint.Y),
                Bytes.OfLight(finish.Tint.Z),
                Bytes.OfShare(finish.Open)
            ),
            Material = new(Bytes.OfShare(finish.Glow), Bytes.OfShare(finish.Lamp), Bytes.OfShare(finish.Sway), 0),
        };

    static Bounds Around(Vertex[] vertices)
    {
        var box = new Bounds(vertices[0].Position, vertices[0].Position);
        foreach (ref readonly var vertex in vertices.AsSpan())
        {
            var sway = new Vector3(vertex.Material.B * MostSway / 255);
            box = box.And(vertex.Position - sway).And(vertex.Position + sway);
        }
        return box;
    }
}
