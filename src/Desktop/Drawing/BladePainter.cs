using System.Numerics;
using Raylib_cs;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Grows real blades of grass where an eye close to the ground sees the nearest of it.</summary>
sealed class BladePainter(GpuStore store)
{
    // From higher up than this, in world units, blades would only be dots.
    const float MostEyeHeight = 7;

    // A long lens sees blades from higher up, if the nearest grass is at least so many times farther away than the eye is high.
    const float LeastDistancePerHeight = 20;

    const float MostDistance = 600;

    // Blades grow on square tiles, all of them alike. The farther away, the larger a tile is, with larger blades.
    const float SmallestTile = 6;
    const float LargestTile = 48;

    // Half the width of a blade on the smallest tile, in world units.
    const float HalfWidth = 0.024f;

    // Things on the grass are drawn at this height, so that the blades don't hide them.
    const float AboveBlades = 0.2f;

    /// <summary>Half the width and length of the bare earth in the middle of the field.</summary>
    public static readonly Vector2 BareEarth = new(15.5f, 118);

    // The same of where no blade stands: none hangs over the edge of the earth. The shaders have its numbers, 16.5 and 121.
    static readonly Vector2 bladeless = BareEarth + new Vector2(1, 3);

    // A share of the distance beyond which everything is blurred. Blades that are less sharp have sunk into the ground.
    const float SharpEnough = 0.85f;

    // Pictures that are taken one by one show the grass as a graphics card does, however long that takes.
    static readonly bool isRich = Gl.HasGraphicsCard || ArtThreads.AreHurried;

    // The depth and the area of the piece of ground on which they stand, in tiles.
    static readonly float depthInTiles = isRich ? 6.8f : 3.4f;
    static readonly float areaInTiles = isRich ? 34 : 10;

    static readonly MeshData tile = Grow(isRich ? 9000 : 2800);

    readonly Vector4[] tiles = new Vector4[64]; // as many as the shader has room for

    /// <summary>
    /// The distances between which blades stand, and how high anything on the grass must be drawn so that they don't hide it.
    /// </summary>
    public static (float First, float Last, float Height) Cover(in Shot shot) =>
        GrownPart(shot) is var (first, _, last) ? (first, last, AboveBlades) : (0, 1, 0);

    public void Draw(in Shot shot)
    {
        if (GrownPart(shot) is not var (first, tileSize, last))
            return;
        float lastSharp = shot.Camera.BlurBeyond > 0 ? SharpEnough * shot.Camera.BlurBeyond : last;
        int count = FindTiles(shot.Lens, tileSize, MathF.Min(last, lastSharp));
        if (count == 0)
            return;
        store.Picture(shot.Ground!.Turf.Grass).Bind(0);
        var blades = shot.Shaders.Blades;
        blades.Use();
        blades.Set("tiles", tiles.AsSpan(0, count));
        blades.Set("field", new Vector4(shot.Ground.Turf.Span, first, last, HalfWidth * MathF.Sqrt(tileSize / SmallestTile)));
        Rlgl.DisableBackfaceCulling();
        store.Mesh(tile).DrawCopies(count);
        Rlgl.EnableBackfaceCulling();
    }

    // The distances at which the blades begin and end, and how large their tiles are; null if the eye sees none.
    static (float First, float TileSize, float Last)? GrownPart(in Shot shot)
    {
        if (shot.Quality != Quality.High || shot.Ground is not { Footing: Footing.Grass })
            return null;
        float nearest = Nearest(shot);
        if (shot.Lens.Eye.Y > MathF.Max(MostEyeHeight, nearest / LeastDistancePerHeight))
            return null;
        float size = SmallestTile;
        while (size < LargestTile && size < nearest / 7)
            size *= 2;
        // A wide picture has so much grass at its sides that the blades end nearer.
        float last = MathF.Min(
            nearest + depthInTiles * size,
            MathF.Sqrt(nearest * nearest + areaInTiles * size * size / Widening(shot.Lens))
        );
        return (nearest, size, last);
    }

    // The tiles around the eye that are in the picture and on which something grows.
    int FindTiles(in Lens lens, float size, float last)
    {
        int count = 0;
        int firstX = (int)MathF.Floor((lens.Eye.X - last) / size);
        int firstZ = (int)MathF.Floor((lens.Eye.Z - last) / size);
        int inRow = (int)MathF.Ceiling(2 * last / size) + 1;
        for (int i = 0; i < inRow * inRow && count < tiles.Length; i++)
        {
            var corner = new Vector3(firstX + i % inRow, 0, firstZ + i / inRow) * size;
            if (IsGreen(corner, size, lens.Eye, last) && lens.Sees(new Bounds(corner, corner + new Vector3(size, 0, size))))
                tiles[count++] = new Vector4(corner, size);
        }
        return count;
    }

    // How much wider the picture gets to each side with every step away from the eye.
    static float Widening(in Lens lens) => lens.PixelAngle / lens.Pixel.X;

    static bool IsGreen(Vector3 corner, float size, Vector3 eye, float last)
    {
        var end = corner + new Vector3(size, 0, size);
        bool isBare = corner.X > -bladeless.X && end.X < bladeless.X && corner.Z > -bladeless.Y && end.Z < bladeless.Y;
        eye.Y = 0;
        return !isBare && Vector3.Distance(Vector3.Clamp(eye, corner, end), eye) < last;
    }

    // How far away the grass is at the lower edge of the picture.
    static float Nearest(in Shot shot)
    {
        float down = shot.Camera.FieldOfView * MathF.PI / 360 - MathF.Asin(shot.Lens.Forward.Y);
        return Math.Clamp(shot.Lens.Eye.Y / MathF.Tan(Math.Clamp(down, 0.005f, 1.5f)), 0, MostDistance);
    }

    static MeshData Grow(int count)
    {
        var random = new Random(6);
        var vertices = new Vertex[count * 3];
        var indices = new ushort[count * 3];
        for (int i = 0; i < count; i++)
        {
            Vector3 foot = new(random.NextSingle(), 0, random.NextSingle());
            Vector3 growth = new(
                0.9f * random.NextSingle() - 0.45f,
                0.10f + 0.12f * random.NextSingle(),
                0.9f * random.NextSingle() - 0.45f
            );
            float light = 0.75f + 0.5f * random.NextSingle();
            // The shader moves the three corners apart: left, tip and right.
            for (int corner = 0; corner < 3; corner++)
            {
                int number = i * 3 + corner;
                vertices[number] = new Vertex
                {
                    Position = corner == 1 ? foot + Vector3.UnitY : foot,
                    Normal = growth,
                    Texture = new(corner - 1, light),
                };
                indices[number] = (ushort)number;
            }
        }
        return new MeshData(vertices, indices);
    }
}
