using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The few plain meshes that the renderer itself needs.</summary>
static class Shapes
{
    static readonly ushort[] square = [0, 2, 1, 0, 3, 2];

    public static readonly MeshData Screen = new([At(-1, -1), At(3, -1), At(-1, 3)], [0, 1, 2]);

    public static readonly MeshData Card = new([At(-0.5f, 0), At(0.5f, 0), At(0.5f, 1), At(-0.5f, 1)], square);

    public static readonly MeshData Square = new([At(-0.5f, -0.5f), At(0.5f, -0.5f), At(0.5f, 0.5f), At(-0.5f, 0.5f)], square);

    public static readonly MeshData Dome = MakeDome(10, SkyPanorama.Elevation, row => 1 - row);

    /// <summary>What lies below the panorama: its last row, stretched downwards.</summary>
    public static readonly MeshData DomeFoot = MakeDome(1, row => -70 + row * (70 + SkyPanorama.Elevation(0)), _ => 0.999f);

    static Vertex At(float x, float y) => new() { Position = new Vector3(x, y, 0) };

    static MeshData MakeDome(int upwards, Func<float, float> elevation, Func<float, float> down)
    {
        const int around = 48;
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        for (int j = 0; j <= upwards; j++)
        for (int i = 0; i <= around; i++)
        {
            float row = j / (float)upwards;
            float yaw = i * MathF.Tau / around;
            float height = elevation(row) * MathF.PI / 180;
            var direction = new Vector3(MathF.Sin(yaw) * MathF.Cos(height), MathF.Sin(height), MathF.Cos(yaw) * MathF.Cos(height));
            vertices.Add(new Vertex { Position = direction * 1000, Texture = new(i / (float)around, down(row)) });
        }
        for (int j = 0; j < upwards; j++)
        for (int i = 0; i < around; i++)
        {
            int a = j * (around + 1) + i;
            int b = a + around + 1;
            indices.AddRange([(ushort)a, (ushort)b, (ushort)(a + 1), (ushort)(a + 1), (ushort)b, (ushort)(b + 1)]);
        }
        return new MeshData([.. vertices], [.. indices]);
    }
}
