using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>
/// The sheet that keeps the pitch dry: a flat top, and four slopes that run down to the grass. Lengths are world units, of which 10 are 1
/// m.
/// </summary>
static class RainCover
{
    const float HalfWidth = 22;
    const float HalfLength = 122;
    const float TopHeight = 1.2f;
    const float HemHeight = 0.05f;
    const float SlopeWidth = 4;

    static readonly Rgba cloth = new(70, 110, 190, 200);

    static PictureData Plain => new(1, 1, [255, 255, 255, 255]);

    public static BodyModel Model { get; } = new([Make()], Plain, Plain);

    static MeshData Make()
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        // The corners of the top, clockwise as seen from above, and those of the hem below them.
        Vector3[] top = [TopCorner(-1, -1), TopCorner(-1, 1), TopCorner(1, 1), TopCorner(1, -1)];
        Vector3[] hem = Array.ConvertAll(top, HemCorner);
        AddFace(top[0], top[1], top[2], top[3]);
        for (int i = 0; i < 4; i++)
        {
            int next = (i + 1) % 4;
            AddFace(hem[i], hem[next], top[next], top[i]);
        }
        return new MeshData([.. vertices], [.. indices]);

        void AddFace(params ReadOnlySpan<Vector3> corners)
        {
            var normal = Vector3.Normalize(Vector3.Cross(corners[1] - corners[0], corners[3] - corners[0]));
            int first = vertices.Count;
            foreach (var corner in corners)
                vertices.Add(PropVertex.At(corner, normal, cloth));
            foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                indices.Add((ushort)(first + i));
        }
    }

    static Vector3 TopCorner(int sideX, int sideZ) => new(sideX * HalfWidth, TopHeight, sideZ * HalfLength);

    static Vector3 HemCorner(Vector3 top) => new(top.X + MathF.Sign(top.X) * SlopeWidth, HemHeight, top.Z + MathF.Sign(top.Z) * SlopeWidth);
}
