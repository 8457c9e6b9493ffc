using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>The sheet that keeps the pitch dry.</summary>
static class RainCover
{
    const float HalfWidth = 22;
    const float HalfLength = 122;
    const float Height = 1.2f;
    const float Slope = 4;
    static readonly Rgba cloth = new(70, 110, 190, 200);

    static PictureData Plain => new(1, 1, [255, 255, 255, 255]);

    /// <summary>A flat top and four slopes that run down to the grass.</summary>
    public static BodyModel Model { get; } = new([Make()], Plain, Plain);

    static MeshData Make()
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
        {
            var normal = Vector3.Normalize(Vector3.Cross(b - a, d - a));
            int first = vertices.Count;
            foreach (var corner in (ReadOnlySpan<Vector3>)[a, b, c, d])
                vertices.Add(
                    new Vertex
                    {
                        Position = corner,
                        Normal = normal,
                        Color = cloth,
                        Bones = new((byte)Bone.Prop, 0, 0, 0),
                        Weights = new(255, 0, 0, 0),
                    }
                );
            foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                indices.Add((ushort)(first + i));
        }

        // Vertices around the sheet, clockwise from above: on top, and where the cloth meets the grass.
        Vector3[] top = [Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)];
        Vector3[] foot = [.. top.Select(t => new Vector3(t.X + MathF.Sign(t.X) * Slope, 0.05f, t.Z + MathF.Sign(t.Z) * Slope))];
        Face(top[0], top[1], top[2], top[3]);
        for (int i = 0; i < 4; i++)
            Face(foot[i], foot[(i + 1) % 4], top[(i + 1) % 4], top[i]);
        return new MeshData([.. vertices], [.. indices]);
    }

    static Vector3 Corner(int x, int z) => new(x * HalfWidth, Height, z * HalfLength);
}
