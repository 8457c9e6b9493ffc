using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Makes flat marks on the pitch. People can stand on them. Lengths are world units, of which 10 are 1 m.</summary>
static class GroundMarks
{
    const int CornersOfRing = 48;

    static readonly PictureData white = new(1, 1, [255, 255, 255, 255]);

    // The relief of a surface that looks straight up.
    static readonly PictureData level = new(1, 1, [128, 255, 128, 255]);

    /// <summary>The colour of lines: chalk on grass, and a deep blue on sand, where chalk would be lost.</summary>
    public static SKColor Ink(PreferenceStore chosen) => ChosenGround.IsBeach(chosen) ? new(0, 62, 170) : Tone.Chalk;

    /// <summary>Flat rings around the origin, between two radii each.</summary>
    public static BodyModel Rings(params (float Inner, float Outer, SKColor Color)[] rings) => Rings(Vector3.UnitY, rings);

    /// <inheritdoc cref="Rings(ValueTuple{float, float, SKColor}[])"/>
    /// <param name="normal">The rings are lit as if they faced this way.</param>
    public static BodyModel Rings(Vector3 normal, params (float Inner, float Outer, SKColor Color)[] rings)
    {
        var (vertices, indices) = (new List<Vertex>(), new List<ushort>());
        foreach (var (inner, outer, color) in rings)
        {
            for (int i = 0; i <= CornersOfRing; i++)
            {
                var (x, z) = MathF.SinCos(i * MathF.Tau / CornersOfRing);
                vertices.Add(VertexAt(new(x * inner, 0, z * inner), normal, color));
                vertices.Add(VertexAt(new(x * outer, 0, z * outer), normal, color));
                if (i == 0)
                    continue;
                // Two triangles join this pair of corners to the one before.
                int last = vertices.Count - 1;
                foreach (int back in (ReadOnlySpan<int>)[3, 2, 0, 3, 0, 1])
                    indices.Add((ushort)(last - back));
            }
        }
        return new([new([.. vertices], [.. indices])], white, level);
    }

    /// <summary>Stripes that run along z through the origin, between a left and a right edge each.</summary>
    public static BodyModel Stripes(float halfLength, params (float Left, float Right, SKColor Color)[] stripes)
    {
        var (vertices, indices) = (new List<Vertex>(), new List<ushort>());
        foreach (var (left, right, color) in stripes)
        {
            foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                indices.Add((ushort)(vertices.Count + corner));
            foreach (var (x, end) in (ReadOnlySpan<(float, int)>)[(left, -1), (left, 1), (right, 1), (right, -1)])
                vertices.Add(VertexAt(new(x, 0, end * halfLength), Vector3.UnitY, color));
        }
        return new([new([.. vertices], [.. indices])], white, level);
    }

    static Vertex VertexAt(Vector3 place, Vector3 normal, SKColor color) =>
        PropVertex.At(place, normal, new(color.Red, color.Green, color.Blue));
}
