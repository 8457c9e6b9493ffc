using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Grows real blades of grass in front of an eye that is near the ground.</summary>
sealed class BladePainter(GpuStore store)
{
    // World units: the eye's height from which no blades can be told apart, a tile's size, and how far they reach.
    const float Lowest = 16,
        Tile = 16;

    static readonly int tilesInRow = Gl.HasGraphicsCard ? 7 : 4;
    static readonly MeshData tile = Grow(Gl.HasGraphicsCard ? 6000 : 2800);

    public void Draw(in Shot shot)
    {
        if (shot.Quality != Quality.High || shot.Lens.Eye.Y > Lowest || shot.Ground is not { Footing: Footing.Grass } ground)
            return;
        float reach = Tile * tilesInRow / 2;
        var middle = shot.Lens.Eye + Vector3.Normalize(shot.Lens.Forward with { Y = 0 }) * (reach * 0.8f);
        float x = MathF.Floor((middle.X - reach) / Tile) * Tile,
            z = MathF.Floor((middle.Z - reach) / Tile) * Tile;
        store.Picture(ground.Turf.Grass).Bind(0);
        var blades = shot.Shaders.Blades;
        blades.Use();
        blades.Set("tiles", new Vector4(x, z, Tile, tilesInRow));
        blades.Set("field", new Vector4(ground.Turf.Span, reach * 1.7f, 0, 0));
        Rlgl.DisableBackfaceCulling();
        store.Mesh(tile).DrawCopies(tilesInRow * tilesInRow);
        Rlgl.EnableBackfaceCulling();
    }

    // Each blade is a triangle that stands on a random spot of the tile and leans somewhere.
    static MeshData Grow(int count)
    {
        const float halfWidth = 0.05f / Tile;
        var random = new Random(6);
        var vertices = new Vertex[count * 3];
        var indices = new ushort[count * 3];
        for (int i = 0; i < count; i++)
        {
            Vector3 foot = new(random.NextSingle(), 0, random.NextSingle());
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            var side = new Vector3(cos, 0, sin) * halfWidth;
            var growth = new Vector3(random.NextSingle() - 0.5f, 0.18f + 0.20f * random.NextSingle(), random.NextSingle() - 0.5f);
            vertices[i * 3] = new Vertex { Position = foot - side, Normal = growth };
            vertices[i * 3 + 1] = new Vertex { Position = foot + Vector3.UnitY, Normal = growth };
            vertices[i * 3 + 2] = new Vertex { Position = foot + side, Normal = growth };
            for (int k = 0; k < 3; k++)
                indices[i * 3 + k] = (ushort)(i * 3 + k);
        }
        return new MeshData(vertices, indices);
    }
}
