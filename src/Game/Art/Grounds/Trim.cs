using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>What a surface is painted with. Each is a row of one wide picture that repeats sideways.</summary>
enum Trim
{
    Plain,
    Boards1,
    Boards2,
    Boards3,
    Boards4,
    Seats,
    Concrete,
    Boxes,
    Metal,
    Brick,
    Tiles,
    Houses,
    Shops,
    Planks,
    Canvas,
    Net,
    Leaves,
    Palms,
    Flags,
    Lamps,
    Grass,
    Pickets,
    Banners,
    Roofing,
    Parlours,
    Balustrade,
    Valance,
    PavilionPieces,
    Stairs,
    Cushions,
}

/// <summary>Where each trim lies in the picture, and how large it is in the world.</summary>
static class Trims
{
    /// <summary>The width of the picture in pixels.</summary>
    public const int Size = 2048;

    /// <summary>The height of the picture in pixels.</summary>
    public static int PictureHeight => table.Sum(static entry => entry.Rows);

    // The rows in pixels; then the metres that the whole width of the picture covers, and the metres of a row's height. Where single pieces
    // stand side by side, each counts as one metre, so that a place along the row names a piece.
    static readonly (Trim Trim, int Rows, float Length, float Height)[] table =
    [
        (Trim.Plain, 16, 1, 1),
        (Trim.Boards1, 64, 32, 1),
        (Trim.Boards2, 64, 32, 1),
        (Trim.Boards3, 64, 32, 1),
        (Trim.Boards4, 64, 32, 1),
        (Trim.Seats, 128, BuildingPaints.SeatCount / 2, 1.76f),
        (Trim.Concrete, 96, 24, 1.5f),
        (Trim.Boxes, 128, 48, 3),
        (Trim.Metal, 64, 16, 1),
        (Trim.Brick, 96, 16, 0.75f),
        (Trim.Tiles, 64, 12, 0.8f),
        (Trim.Houses, 256, 48, 6),
        (Trim.Shops, 192, 40, 3.6f),
        (Trim.Planks, 32, 16, 0.4f),
        (Trim.Canvas, 48, 16, 1),
        (Trim.Net, 48, 16, 1),
        (Trim.Leaves, 176, 8, 1),
        (Trim.Palms, 176, Palm.FrondPatterns, 1),
        (Trim.Flags, 64, SignPaints.FlagCount, 1),
        (Trim.Lamps, 64, 32, 1),
        (Trim.Grass, 48, 24, 3),
        (Trim.Pickets, 64, 16, 1),
        (Trim.Banners, 32, SignPaints.BannerCount, 1),
        (Trim.Roofing, 192, 32, 9.6f),
        (Trim.Parlours, 160, PavilionPaints.Rooms, 3.5f),
        (Trim.Balustrade, 64, PavilionPaints.Rails, 1.5f),
        (Trim.Valance, 32, 8, 0.5f),
        (Trim.PavilionPieces, 256, PavilionPieces.Columns, 1),
        (Trim.Stairs, 128, PavilionPaints.Landings, 4.2f),
        (Trim.Cushions, 48, SignPaints.CushionCount, 0.26f),
    ];

    static readonly (float Top, float Bottom, float Length, float Height)[] places = Places();

    /// <summary>The first row of pixels of a trim, and how many it has.</summary>
    public static (int Top, int Rows) Pixels(Trim trim)
    {
        int top = 0;
        foreach (var entry in table)
        {
            if (entry.Trim == trim)
                return (top, entry.Rows);
            top += entry.Rows;
        }
        throw new ArgumentOutOfRangeException(nameof(trim));
    }

    /// <summary>The place in the picture, by metres along the row and its height from 0 to 1.</summary>
    public static Vector2 Spot(Trim trim, float metres, float height)
    {
        var (top, bottom, length, _) = places[(int)trim];
        if (trim == Trim.Plain)
            return new Vector2(0.5f, (top + bottom) / 2);
        return new Vector2(metres / length, bottom + (top - bottom) * height);
    }

    /// <summary>How many metres high the row is when its paint isn't stretched.</summary>
    public static float Height(Trim trim) => places[(int)trim].Height;

    // A pixel and a half is left out at both edges, so that neighbouring rows don't shine through.
    static (float, float, float, float)[] Places() =>
        [
            .. table.Select(entry =>
            {
                var (top, rows) = Pixels(entry.Trim);
                return ((top + 1.5f) / PictureHeight, (top + rows - 1.5f) / PictureHeight, entry.Length, entry.Height);
            }),
        ];
}
