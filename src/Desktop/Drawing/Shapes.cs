using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The few plain meshes that the renderer itself needs.</summary>
static class Shapes
{
    // In degrees. Farther down, land hides the sky from every camera.
    const float LowestSeen = -70;

    // Just above the lower edge of the panorama. The picture repeats, so that at the edge itself the zenith would mix in.
    const float LastRow = 0.999f;

    static readonly ushort[] square = [0, 2, 1, 0, 3, 2];

    /// <summary>A triangle that covers the screen, whose sides are at -1 and 1.</summary>
    public static readonly MeshData Screen = new([At(-1, -1), At(3, -1), At(-1, 3)], [0, 1, 2]);

    public static readonly MeshData StandingSquare = new([At(-0.5f, 0), At(0.5f, 0), At(0.5f, 1), At(-0.5f, 1)], square);

    public static readonly MeshData CentredSquare = new([At(-0.5f, -0.5f), At(0.5f, -0.5f), At(0.5f, 0.5f), At(-0.5f, 0.5f)], square);

    public static readonly MeshData Dome = MakeDome(10, SkyPanorama.Elevation, share => 1 - share);

    /// <summary>What lies below the panorama: its last row, stretched downwards.</summary>
    public static readonly MeshData DomeFoot = MakeDome(1, share => float.Lerp(LowestSeen, SkyPanorama.Elevation(0), share), _ => LastRow);

    static Vertex At(float x, float y) => new() { Position = new Vector3(x, y, 0) };

    /// <param name="elevation">In degrees, by the share of the way from the foot of the dome to its top.</param>
    /// <param name="pictureY">Which height of the panorama is seen there, from 0 at its upper edge to 1.</param>
    static MeshData MakeDome(int rows, Func<float, float> elevation, Func<float, float> pictureY)
    {
        const int around = 48;
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        for (int j = 0; j <= rows; j++)
        for (int i = 0; i <= around; i++)
        {
            float share = j / (float)rows;
            float yaw = i * MathF.Tau / around;
            float height = elevation(share) * MathF.PI / 180;
            var direction = new Vector3(MathF.Sin(yaw) * MathF.Cos(height), MathF.Sin(height), MathF.Cos(yaw) * MathF.Cos(height));
            vertices.Add(new Vertex { Position = direction * 1000, Texture = new(i / (float)around, pictureY(share)) });
        }
        for (int j = 0; j < rows; j++)
        for (int i = 0; i < around; i++)
        {
            int a = j * (around + 1) + i;
            int b = a + around + 1;
            indices.AddRange([(ushort)a, (ushort)b, (ushort)(a + 1), (ushort)(a + 1), (ushort)b, (ushort)(b + 1)]);
        }
        return new MeshData([.. vertices], [.. indices]);
    }
}
