/*
 * Builds coloured models in the plane y = 0, which PitchIndicator scales, turns and moves into
 * place. Rings and Arrow describe their shapes as quads in x and z, AddQuad turns each into two
 * triangles, and Model wraps the finished lists. Colour comes from the vertices, as all models
 * share the same two one-pixel pictures.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay;

/// <summary>Makes flat shapes that lie on the pitch, so that people can stand on them.</summary>
static class GroundMarks
{
    const int Corners = 48;

    static readonly PictureData white = new(1, 1, [255, 255, 255, 255]), level = new(1, 1, [128, 255, 128, 255]);

    /// <summary>Rings around the origin, each from one radius to another.</summary>
    public static BodyModel Rings(params (float Inner, float Outer, SKColor Color)[] rings)
    {
        var (vertices, indices) = (new List<Vertex>(), new List<ushort>());
        foreach (var (inner, outer, color) in rings)
        {
            for (int i = 0; i < Corners; i++)
            {
                var (x, z) = MathF.SinCos(i * MathF.Tau / Corners);
                // The second edge is worked out just as the next step works out its first, so
                // neighbours meet; at i = 47 the angle is a full turn, which closes the ring.
                Vector2 here = new(x, z), next = new(MathF.Sin((i + 1) * MathF.Tau / Corners), MathF.Cos((i + 1) * MathF.Tau / Corners));
                // An inner radius of 0 puts two corners on the origin, so the quad shrinks to a
                // triangle and the ring becomes a full disc.
                AddQuad(vertices, indices, here * inner, here * outer, next * outer, next * inner, color);
            }
        }
        return Model(vertices, indices);
    }

    /// <summary>An arrow head one unit long and two wide that points along z.</summary>
    public static BodyModel Arrow(SKColor color)
    {
        var (vertices, indices) = (new List<Vertex>(), new List<ushort>());
        // The two halves share the edge from (0, 0.45) to (0, 1). Their corners run the same way
        // round as those of the rings, so that all faces look to the same side.
        AddQuad(vertices, indices, new(-1, 0), new(0, 1), new(0, 0.45f), new(-1, -0.55f), color);
        AddQuad(vertices, indices, new(0, 0.45f), new(0, 1), new(1, 0), new(1, -0.55f), color);
        return Model(vertices, indices);
    }

    static void AddQuad(List<Vertex> vertices, List<ushort> indices, Vector2 a, Vector2 b, Vector2 c, Vector2 d, SKColor color)
    {
        int first = vertices.Count;
        foreach (var corner in (ReadOnlySpan<Vector2>)[a, b, c, d])
        {
            // The full weight lies on one bone, so the shape moves as a rigid whole.
            vertices.Add(new()
            {
                Position = new(corner.X, 0, corner.Y),
                Normal = Vector3.UnitY,
                Color = new(color.Red, color.Green, color.Blue),
                Bones = new((byte)Bone.Prop, 0, 0, 0),
                Weights = new(255, 0, 0, 0),
            });
        }
        // Two triangles share the diagonal from a to c. With 4 vertices already in the list, the
        // indices are 4, 5, 6, 4, 6, 7. They are ushort, so a model can't address more than 65536
        // vertices.
        foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) indices.Add((ushort)(first + corner));
    }

    static BodyModel Model(List<Vertex> vertices, List<ushort> indices) => new([new([.. vertices], [.. indices])], white, level);
}
