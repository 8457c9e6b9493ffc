using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>Collects the faces of rooms and things. The corners of flat ones are given clockwise, as they are seen.</summary>
sealed class RoomMesh
{
    const int DiscCorners = 48;

    static readonly Vector2[] whole = [new(0, 1), new(0, 0), new(1, 0), new(1, 1)];
    static readonly Vector2[] white = [.. Enumerable.Repeat(new Vector2(0.001f, 0.004f), 4)];

    readonly List<Vertex> vertices = [];
    readonly List<ushort> indices = [];

    /// <summary>How what is added next shines: 0 is cloth, higher values are varnish, and 1 is polished metal.</summary>
    public float Gloss { get; set; }

    public void Picture(params Vector3[] corners) => Add(corners, whole, SKColors.White);

    /// <param name="part">A part of the picture, whose sides go from 0 to 1.</param>
    public void Patch(SKRect part, params Vector3[] corners) =>
        Add(
            corners,
            Array.ConvertAll(whole, spot => new Vector2(part.Left + part.Width * spot.X, part.Top + part.Height * spot.Y)),
            SKColors.White
        );

    public void Plain(SKColor color, params Vector3[] corners) => Add(corners, white, color);

    /// <summary>The faces of a box that can be seen against a wall.</summary>
    public void Box(SKColor color, Vector3 low, Vector3 high)
    {
        Vector3 At(int x, int y, int z) => Vector3.Lerp(low, high, new Vector3(x, y, z));
        Plain(color, At(0, 0, 0), At(0, 1, 0), At(1, 1, 0), At(1, 0, 0));
        Plain(color, At(0, 1, 0), At(0, 1, 1), At(1, 1, 1), At(1, 1, 0));
        Plain(color, At(0, 0, 1), At(0, 0, 0), At(1, 0, 0), At(1, 0, 1));
        Plain(color, At(0, 0, 1), At(0, 1, 1), At(0, 1, 0), At(0, 0, 0));
        Plain(color, At(1, 0, 0), At(1, 1, 0), At(1, 1, 1), At(1, 0, 1));
    }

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

    public void Rod(SKColor color, Vector3 from, Vector3 to, float radius, int sides = 10)
    {
        float length = Vector3.Distance(from, to);
        Turned(color, from, to - from, [(0, radius), (length, radius), (length, 0)], sides: sides);
    }

    /// <summary>Turned on a lathe around an axis. Gentle bends of its outline are made round, and sharp ones stay edges.</summary>
    /// <param name="outline">How thick it is at each distance from the foot. Where that distance grows, its outside is seen.</param>
    /// <param name="flat">Its height for a width of 1.</param>
    public void Turned(SKColor color, Vector3 foot, Vector3 way, (float At, float Radius)[] outline, float flat = 1, int sides = 24)
    {
        const float sharp = 0.6f;
        way = Vector3.Normalize(way);
        var right = MathF.Abs(way.Y) > 0.999f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
        var up = Vector3.Cross(way, right);
        Vector2 Facing(int piece)
        {
            var (from, to) = (outline[piece], outline[piece + 1]);
            return Vector2.Normalize(new(from.Radius - to.Radius, to.At - from.At));
        }
        Vector2 Bent(int piece, int next)
        {
            var own = Facing(piece);
            if (next < 0 || next > outline.Length - 2)
                return own;
            var other = Facing(next);
            return Vector2.Dot(own, other) > sharp ? Vector2.Normalize(own + other) : own;
        }
        for (int piece = 0; piece < outline.Length - 1; piece++)
        {
            int first = vertices.Count;
            for (int side = 0; side <= sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                var (arm, face) = (right * cos + up * sin * flat, right * cos + up * sin / flat);
                for (int end = 0; end < 2; end++)
                {
                    var (at, radius) = outline[piece + end];
                    var bent = Bent(piece, piece + 2 * end - 1);
                    vertices.Add(
                        VertexAt(foot + way * at + arm * radius, Vector3.Normalize(way * bent.X + face * bent.Y), white[0], color)
                    );
                }
            }
            for (int a = first; a < first + 2 * sides; a += 2)
                foreach (int corner in (ReadOnlySpan<int>)[a, a + 2, a + 3, a, a + 3, a + 1])
                    indices.Add((ushort)corner);
        }
    }

    /// <summary>
    /// A thin smooth sheet. Its places are asked for from left to right and from the foot up, from 0 to 1.
    /// </summary>
    /// <param name="color">The sheet's own colour, or a tint for the picture on it.</param>
    /// <param name="part">A part of the picture, whose sides go from 0 to 1. Null leaves the sheet plain.</param>
    /// <param name="hasBack">Whether its back can be seen, too.</param>
    public void Sheet(SKColor color, int columns, int rows, Func<float, float, Vector3> at, SKRect? part = null, bool hasBack = true)
    {
        const float near = 0.02f;
        foreach (int side in hasBack ? [1, -1] : (ReadOnlySpan<int>)[1])
        {
            int first = vertices.Count;
            for (int row = 0; row <= rows; row++)
            for (int column = 0; column <= columns; column++)
            {
                var (x, y) = (column / (float)columns, row / (float)rows);
                var (inX, inY) = (Math.Clamp(x, near, 1 - near), Math.Clamp(y, near, 1 - near));
                var up = at(inX, inY + near) - at(inX, inY - near);
                var right = at(inX + near, inY) - at(inX - near, inY);
                var spot = part is { } shown ? new Vector2(shown.Left + shown.Width * x, shown.Bottom - shown.Height * y) : white[0];
                vertices.Add(VertexAt(at(x, y), Vector3.Normalize(Vector3.Cross(up, right)) * side, spot, color));
            }
            for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                int a = first + row * (columns + 1) + column;
                int b = a + columns + 1;
                ReadOnlySpan<int> corners = side > 0 ? [a, b, b + 1, a, b + 1, a + 1] : [a, b + 1, b, a, a + 1, b + 1];
                foreach (int corner in corners)
                    indices.Add((ushort)corner);
            }
        }
    }

    /// <summary>Darkens corners, and what lies close under something.</summary>
    public void Shade() => CornerShade.Cast(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices));

    /// <summary>Turns everything so that what faced -z faces +z.</summary>
    public void TurnRound()
    {
        var half = new Vector3(-1, 1, -1);
        foreach (ref var vertex in CollectionsMarshal.AsSpan(vertices))
        {
            vertex.Position *= half;
            vertex.Normal *= half;
        }
    }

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

    Vertex VertexAt(Vector3 place, Vector3 normal, Vector2 spot, SKColor color) =>
        new()
        {
            Position = place,
            Normal = normal,
            Texture = spot,
            Color = new(color.Red, color.Green, color.Blue),
            Bones = new((byte)Bone.Prop, 0, 0, 0),
            Weights = new(255, 0, 0, 0),
            Material = new(Bytes.Part(Gloss), 0, 0, 0),
        };
}
