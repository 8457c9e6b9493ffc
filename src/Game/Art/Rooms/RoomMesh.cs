using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>
/// Builds rooms and things from flat faces, sheets and turned shapes, in world units. The corners of a flat face are given clockwise, as
/// they are seen, from the bottom left. All faces share one picture, whose upper left corner is white for those in a plain colour.
/// </summary>
sealed class RoomMesh
{
    const int DiscCorners = 48;

    // The corners of the picture, in the order of a face's. Its sides go from 0 to 1, down from the top.
    static readonly Vector2[] wholePicture = [new(0, 1), new(0, 0), new(1, 0), new(1, 1)];

    // Well inside the white that PaintWhiteSpot leaves in the upper left corner.
    static readonly Vector2 whiteSpot = new(0.001f, 0.004f);

    readonly List<Vertex> vertices = [];
    readonly List<ushort> indices = [];

    /// <summary>How what is added next shines: 0 is cloth, higher values are varnish, and 1 is polished metal.</summary>
    public float Gloss { get; set; }

    /// <summary>A flat face that shows the whole picture.</summary>
    public void Picture(params Vector3[] corners) => Add(corners, wholePicture, SKColors.White);

    /// <summary>A flat face that shows a part of the picture.</summary>
    /// <param name="part">The sides of the whole picture go from 0 to 1.</param>
    public void PicturePart(SKRect part, params Vector3[] corners) =>
        Add(
            corners,
            Array.ConvertAll(wholePicture, spot => new Vector2(part.Left + part.Width * spot.X, part.Top + part.Height * spot.Y)),
            SKColors.White
        );

    /// <summary>A flat face in one colour.</summary>
    public void Plain(SKColor color, params Vector3[] corners) => Add(corners, Array.ConvertAll(corners, static _ => whiteSpot), color);

    /// <summary>A box without its back, which stands against a wall.</summary>
    public void Box(SKColor color, Vector3 low, Vector3 high)
    {
        Plain(color, At(0, 0, 0), At(0, 1, 0), At(1, 1, 0), At(1, 0, 0)); // front
        Plain(color, At(0, 1, 0), At(0, 1, 1), At(1, 1, 1), At(1, 1, 0)); // top
        Plain(color, At(0, 0, 1), At(0, 0, 0), At(1, 0, 0), At(1, 0, 1)); // underside
        Plain(color, At(0, 0, 1), At(0, 1, 1), At(0, 1, 0), At(0, 0, 0)); // left
        Plain(color, At(1, 0, 0), At(1, 1, 0), At(1, 1, 1), At(1, 0, 1)); // right

        // A corner, by 0 for the low side and 1 for the high one.
        Vector3 At(int x, int y, int z) => Vector3.Lerp(low, high, new Vector3(x, y, z));
    }

    /// <summary>A level disc around the origin that shows the whole picture.</summary>
    public void Disc(float radius, float height)
    {
        Vector2[] rim =
        [
            .. Enumerable
                .Range(0, DiscCorners)
                .Select(static i => MathF.SinCos(i * MathF.Tau / DiscCorners))
                .Select(static turn => new Vector2(turn.Sin, turn.Cos)),
        ];
        Add(
            Array.ConvertAll(rim, at => new Vector3(at.X * radius, height, at.Y * radius)),
            Array.ConvertAll(rim, static at => (at + Vector2.One) / 2),
            SKColors.White
        );
    }

    /// <summary>A round rod. It is closed at its far end only.</summary>
    public void Rod(SKColor color, Vector3 from, Vector3 to, float radius, int sides = 10)
    {
        float length = Vector3.Distance(from, to);
        Turned(color, from, to - from, [(0, radius), (length, radius), (length, 0)], sides: sides);
    }

    /// <summary>Turned on a lathe around an axis. Gentle bends of its outline are made round, and sharp ones stay edges.</summary>
    /// <param name="outline">How thick it is at each distance from the foot. Where that distance grows, its outside is seen.</param>
    /// <param name="flat">Its height for a width of 1.</param>
    public void Turned(SKColor color, Vector3 foot, Vector3 axis, (float At, float Radius)[] outline, float flat = 1, int sides = 24)
    {
        axis = Vector3.Normalize(axis);
        var right = MathF.Abs(axis.Y) > 0.999f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(Vector3.UnitY, axis));
        var up = Vector3.Cross(axis, right);
        for (int piece = 0; piece < outline.Length - 1; piece++)
        {
            int first = vertices.Count;
            for (int side = 0; side <= sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                var (outwards, facing) = (right * cos + up * sin * flat, right * cos + up * sin / flat);
                for (int end = 0; end < 2; end++)
                {
                    var (at, radius) = outline[piece + end];
                    var slope = SlopeAtEnd(outline, piece, neighbour: piece + 2 * end - 1);
                    var normal = Vector3.Normalize(axis * slope.X + facing * slope.Y);
                    vertices.Add(VertexAt(foot + axis * at + outwards * radius, normal, whiteSpot, color));
                }
            }
            for (int a = first; a < first + 2 * sides; a += 2)
                AddTriangles(a, a + 2, a + 3, a, a + 3, a + 1);
        }
    }

    /// <summary>
    /// The direction in which a piece of an outline looks at the end where it meets a neighbour: along the axis, and outwards.
    /// </summary>
    static Vector2 SlopeAtEnd((float At, float Radius)[] outline, int piece, int neighbour)
    {
        const float sharp = 0.6f; // the cosine of the angle from which on a bend stays an edge
        var own = Slope(piece);
        if (neighbour < 0 || neighbour > outline.Length - 2)
            return own;
        var other = Slope(neighbour);
        return Vector2.Dot(own, other) > sharp ? Vector2.Normalize(own + other) : own;

        Vector2 Slope(int number)
        {
            var (from, to) = (outline[number], outline[number + 1]);
            return Vector2.Normalize(new(from.Radius - to.Radius, to.At - from.At));
        }
    }

    /// <summary>A thin smooth sheet.</summary>
    /// <param name="color">The sheet's own colour, or a tint for the picture on it.</param>
    /// <param name="at">The place of a point, by its way from the left to the right and from the foot to the top, from 0 to 1.</param>
    /// <param name="part">A part of the picture, whose sides go from 0 to 1. Null leaves the sheet plain.</param>
    /// <param name="hasBack">Whether its back can be seen, too.</param>
    public void Sheet(SKColor color, int columns, int rows, Func<float, float, Vector3> at, SKRect? part = null, bool hasBack = true)
    {
        foreach (int side in hasBack ? [1, -1] : (ReadOnlySpan<int>)[1])
        {
            int first = vertices.Count;
            for (int row = 0; row <= rows; row++)
            for (int column = 0; column <= columns; column++)
            {
                var (x, y) = (column / (float)columns, row / (float)rows);
                var spot = part is { } shown ? new Vector2(shown.Left + shown.Width * x, shown.Bottom - shown.Height * y) : whiteSpot;
                vertices.Add(VertexAt(at(x, y), NormalOfSheet(at, x, y) * side, spot, color));
            }
            for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                int a = first + row * (columns + 1) + column;
                int b = a + columns + 1;
                if (side > 0)
                    AddTriangles(a, b, b + 1, a, b + 1, a + 1);
                else
                    AddTriangles(a, b + 1, b, a, a + 1, b + 1);
            }
        }
    }

    static Vector3 NormalOfSheet(Func<float, float, Vector3> at, float x, float y)
    {
        const float near = 0.02f; // the distance to the points between which the slope is measured
        (x, y) = (Math.Clamp(x, near, 1 - near), Math.Clamp(y, near, 1 - near));
        var up = at(x, y + near) - at(x, y - near);
        var right = at(x + near, y) - at(x - near, y);
        return Vector3.Normalize(Vector3.Cross(up, right));
    }

    /// <summary>Plain faces take their white from this spot, which every picture with such faces needs.</summary>
    public static void PaintWhiteSpot(SKCanvas canvas, float pixels) => canvas.Box(0, 0, pixels, pixels, SKColors.White);

    /// <summary>Darkens corners, and what lies close under something.</summary>
    public void ShadeCorners() => CornerShade.Cast(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices));

    /// <summary>Turns everything so that what faced -z faces +z.</summary>
    public void TurnRound()
    {
        var halfTurn = new Vector3(-1, 1, -1);
        foreach (ref var vertex in CollectionsMarshal.AsSpan(vertices))
        {
            vertex.Position *= halfTurn;
            vertex.Normal *= halfTurn;
        }
    }

    /// <summary>The finished thing, with a picture of so many pixels.</summary>
    public BodyModel Model(int width, int height, Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(bitmap))
            paint(canvas);
        var picture = new PictureData(width, height, bitmap.Bytes);
        return new([new MeshData([.. vertices], [.. indices])], picture, new PictureData(1, 1, [255, 255, 255, 255]));
    }

    void Add(Vector3[] corners, Vector2[] spots, SKColor color)
    {
        var normal = Vector3.Normalize(Vector3.Cross(corners[1] - corners[0], corners[^1] - corners[0]));
        int first = vertices.Count;
        for (int i = 0; i < corners.Length; i++)
        {
            vertices.Add(VertexAt(corners[i], normal, spots[i], color));
            if (i >= 2)
                indices.AddRange((ushort)first, (ushort)(first + i - 1), (ushort)(first + i));
        }
    }

    void AddTriangles(params ReadOnlySpan<int> corners)
    {
        foreach (int corner in corners)
            indices.Add((ushort)corner);
    }

    Vertex VertexAt(Vector3 place, Vector3 normal, Vector2 spot, SKColor color) =>
        PropVertex.At(place, normal, new(color.Red, color.Green, color.Blue), Bytes.OfShare(Gloss)) with
        {
            Texture = spot,
        };
}
