/*
 * Builds one picture out of horizontal rows and returns its raw pixels. Paint first lets a painter
 * fill each row through PaintRow, which gives it a canvas of its own with the origin at the row's
 * top left corner. The finished bitmap is then read as bytes, and Weather and FillHoles change
 * those bytes in place before they go into the PictureData. Where a row lies comes from
 * Trims.Pixels in all three helpers, so painting and later treatment agree.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;
using static Zorvanta.Game.Art.Grounds.Paints;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Paints the sheet from which everything around the field takes its surfaces, with a row for each trim.</summary>
static class PaintSheet
{
    public static PictureData Paint()
    {
        // Weather and FillHoles count on four bytes a pixel in the order red, green, blue, alpha.
        // Unpremultiplied alpha lets a wholly transparent pixel keep a colour, which FillHoles
        // needs.
        using var sheet = new SKBitmap(new SKImageInfo(Size, Trims.PictureHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(sheet))
        {
            canvas.Clear(new SKColor(128, 128, 128));
            PaintRow(canvas, Trim.Plain, (c, h) => c.DrawColor(SKColors.White));
            for (int i = 0; i < 4; i++)
            {
                // The four board rows get the numbers 0, 2, 4 and 6. Adding i to Boards1 requires
                // that the four board trims follow one another in the enum.
                int pair = i * 2;
                PaintRow(canvas, Trim.Boards1 + i, (c, h) => SignPaints.Boards(c, h, pair));
            }
            PaintRow(canvas, Trim.Seats, BuildingPaints.Seats);
            PaintRow(canvas, Trim.Concrete, BuildingPaints.Concrete);
            PaintRow(canvas, Trim.Boxes, BuildingPaints.Boxes);
            PaintRow(canvas, Trim.Metal, BuildingPaints.Metal);
            PaintRow(canvas, Trim.Brick, BuildingPaints.Brick);
            PaintRow(canvas, Trim.Tiles, BuildingPaints.Tiles);
            PaintRow(canvas, Trim.Houses, BuildingPaints.Houses);
            PaintRow(canvas, Trim.Shops, BuildingPaints.Shops);
            PaintRow(canvas, Trim.Planks, BuildingPaints.Planks);
            PaintRow(canvas, Trim.Canvas, BuildingPaints.Cloth);
            PaintRow(canvas, Trim.Net, BuildingPaints.Net);
            PaintRow(canvas, Trim.Leaves, PlantPaints.Leaves);
            PaintRow(canvas, Trim.Palms, PlantPaints.Palms);
            PaintRow(canvas, Trim.Flags, SignPaints.Flags);
            PaintRow(canvas, Trim.Lamps, SignPaints.Lamps);
            PaintRow(canvas, Trim.Grass, PlantPaints.Meadow);
            PaintRow(canvas, Trim.Pickets, BuildingPaints.Pickets);
            PaintRow(canvas, Trim.Banners, SignPaints.Banners);
            PaintRow(canvas, Trim.Roofing, PavilionPaints.Roofing);
            PaintRow(canvas, Trim.Parlours, PavilionPaints.Parlours);
            PaintRow(canvas, Trim.Balustrade, PavilionPaints.Balustrade);
            PaintRow(canvas, Trim.Valance, PavilionPaints.Valance);
            PaintRow(canvas, Trim.PavilionPieces, PavilionPieces.PaintRow);
            PaintRow(canvas, Trim.Stairs, PavilionPaints.Stairs);
            PaintRow(canvas, Trim.Cushions, SignPaints.Cushions);
        }
        // The canvas is disposed by now, so the drawing is complete before the pixels are read.
        var pixels = sheet.Bytes;
        Weather(pixels);
        FillHoles(pixels, Trim.Leaves, new SKColor(70, 96, 36));
        FillHoles(pixels, Trim.Palms, new SKColor(84, 112, 44));
        FillHoles(pixels, Trim.Net, Gray(212));
        FillHoles(pixels, Trim.Pickets, Gray(230));
        return new PictureData(Size, Trims.PictureHeight, pixels);
    }

    /// <summary>
    /// The clip is set in sheet coordinates, before the origin moves. It holds back strokes that
    /// overhang a row, and also limits a painter's Clear to its own row.
    /// </summary>
    static void PaintRow(SKCanvas canvas, Trim trim, Action<SKCanvas, int> paint)
    {
        var (top, rows) = Trims.Pixels(trim);
        canvas.Save();
        canvas.ClipRect(new SKRect(0, top, Size, top + rows));
        canvas.Translate(0, top);
        paint(canvas, rows);
        canvas.Restore();
    }

    // A little dirt and age on everything that is built, but not on the shining boards.
    static void Weather(byte[] pixels)
    {
        // Rows from the top of Seats down to the top of Canvas are weathered, so a trim moved
        // across either border gains or loses its dirt.
        int from = Trims.Pixels(Trim.Seats).Top;
        int until = Trims.Pixels(Trim.Canvas).Top;
        Parallel.For(from, until, ArtThreads.SamePriority, y =>
        {
            for (int x = 0; x < Size; x++)
            {
                // The noise is laid on a cylinder, so that the row repeats without a seam.
                var (sin, cos) = MathF.SinCos(x * MathF.Tau / Size);
                float dirt = 1 + 0.16f * Noise.Layered(new(sin * 9, y * 0.03f, cos * 9), 4) + 0.05f * Noise.At(x * 0.7f, y * 0.7f, 0);
                // Each y writes only to its own line of pixels, so the parallel loop needs no
                // lock.
                int at = (y * Size + x) * 4;
                // Alpha, the fourth byte, is left alone. The clamp stops bright pixels at white:
                // 250 * 1.1 gives 255 and doesn't wrap round.
                for (int i = 0; i < 3; i++)
                    pixels[at + i] = (byte)Math.Clamp(pixels[at + i] * dirt, 0, 255);
            }
        });
    }

    // Transparent pixels still colour the edges beside them.
    static void FillHoles(byte[] pixels, Trim trim, SKColor color)
    {
        // Pixels with an alpha below 90 lose it entirely and take the fill colour, while those
        // from 90 upwards stay as they were painted.
        var (top, rows) = Trims.Pixels(trim);
        for (int at = top * Size * 4; at < (top + rows) * Size * 4; at += 4)
            if (pixels[at + 3] < 90)
                (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = (color.Red, color.Green, color.Blue, 0);
    }
}
