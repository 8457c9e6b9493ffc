using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The few plain meshes that the renderer itself needs.</summary>
static class Shapes
{
    static readonly ushort[] square = [0, 2, 1, 0, 3, 2];

    /// <summary>One triangle over the whole picture.</summary>
    public static readonly MeshData Screen = new([At(-1, -1), At(3, -1), At(-1, 3)], [0, 1, 2]);

    /// <summary>A square that stands on the origin, one wide and one high.</summary>
    public static readonly MeshData Card = new([At(-0.5f, 0), At(0.5f, 0), At(0.5f, 1), At(-0.5f, 1)], square);

    /// <summary>A square around the origin, one wide and one high.</summary>
    public static readonly MeshData Square = new([At(-0.5f, -0.5f), At(0.5f, -0.5f), At(0.5f, 0.5f), At(-0.5f, 0.5f)], square);

    /// <summary>The inside of the sky, from a little below the horizon to the top, with room for a panorama.</summary>
    public static readonly MeshData Dome = MakeDome();

    static Vertex At(float x, float y) => new() { Position = new Vector3(x, y, 0) };

    static MeshData MakeDome()
    {
        const int around = 48, upwards = 11;
        var corners = new List<Vertex>();
        var indices = new List<ushort>();
        for (int j = 0; j <= upwards; j++)
            for (int i = 0; i <= around; i++)
            {
                // The lowest ring lies far below the picture and repeats its last row, for eyes high above the ground.
                float row = (j - 1) / (upwards - 1f), yaw = i * MathF.Tau / around;
                float height = (j == 0 ? -70 : SkyPanorama.Elevation(row)) * MathF.PI / 180;
                var way = new Vector3(MathF.Sin(yaw) * MathF.Cos(height), MathF.Sin(height), MathF.Cos(yaw) * MathF.Cos(height));
                corners.Add(new Vertex { Position = way * 1000, Texture = new(i / (float)around, Math.Min(1 - row, 0.999f)) });
            }
        for (int j = 0; j < upwards; j++)
            for (int i = 0; i < around; i++)
            {
                int a = j * (around + 1) + i, b = a + around + 1;
                indices.AddRange([(ushort)a, (ushort)b, (ushort)(a + 1), (ushort)(a + 1), (ushort)b, (ushort)(b + 1)]);
            }
        return new MeshData([.. corners], [.. indices]);
    }
}
