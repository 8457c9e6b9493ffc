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
        using var sheet = new SKBitmap(new SKImageInfo(Size, Trims.PictureHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(sheet))
        {
            canvas.Clear(new SKColor(128, 128, 128));
            Row(canvas, Trim.Plain, (c, h) => c.DrawColor(SKColors.White));
            for (int i = 0; i < 4; i++)
            {
                int pair = i * 2;
                Row(canvas, Trim.Boards1 + i, (c, h) => SignPaints.Boards(c, h, pair));
            }
            Row(canvas, Trim.Seats, BuildingPaints.Seats);
            Row(canvas, Trim.Concrete, BuildingPaints.Concrete);
            Row(canvas, Trim.Boxes, BuildingPaints.Boxes);
            Row(canvas, Trim.Metal, BuildingPaints.Metal);
            Row(canvas, Trim.Brick, BuildingPaints.Brick);
            Row(canvas, Trim.Tiles, BuildingPaints.Tiles);
            Row(canvas, Trim.Houses, BuildingPaints.Houses);
            Row(canvas, Trim.Shops, BuildingPaints.Shops);
            Row(canvas, Trim.Planks, BuildingPaints.Planks);
            Row(canvas, Trim.Canvas, BuildingPaints.Cloth);
            Row(canvas, Trim.Net, BuildingPaints.Net);
            Row(canvas, Trim.Leaves, PlantPaints.Leaves);
            Row(canvas, Trim.Palms, PlantPaints.Palms);
            Row(canvas, Trim.Flags, SignPaints.Flags);
            Row(canvas, Trim.Lamps, SignPaints.Lamps);
            Row(canvas, Trim.Grass, PlantPaints.Meadow);
            Row(canvas, Trim.Pickets, BuildingPaints.Pickets);
            Row(canvas, Trim.Banners, SignPaints.Banners);
            Row(canvas, Trim.Roofing, PavilionPaints.Roofing);
            Row(canvas, Trim.Parlours, PavilionPaints.Parlours);
            Row(canvas, Trim.Balustrade, PavilionPaints.Balustrade);
            Row(canvas, Trim.Valance, PavilionPaints.Valance);
            Row(canvas, Trim.PavilionPieces, PavilionPieces.Row);
            Row(canvas, Trim.Stairs, PavilionPaints.Stairs);
            Row(canvas, Trim.Cushions, SignPaints.Cushions);
        }
        var pixels = sheet.Bytes;
        Weather(pixels);
        FillHoles(pixels, Trim.Leaves, new SKColor(70, 96, 36));
        FillHoles(pixels, Trim.Palms, new SKColor(84, 112, 44));
        FillHoles(pixels, Trim.Net, Gray(212));
        FillHoles(pixels, Trim.Pickets, Gray(230));
        return new PictureData(Size, Trims.PictureHeight, pixels);
    }

    static void Row(SKCanvas canvas, Trim trim, Action<SKCanvas, int> paint)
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
        int from = Trims.Pixels(Trim.Seats).Top;
        int until = Trims.Pixels(Trim.Canvas).Top;
        Parallel.For(from, until, ArtThreads.SamePriority, y =>
        {
            for (int x = 0; x < Size; x++)
            {
                // The noise is laid on a cylinder, so that the row repeats without a seam.
                var (sin, cos) = MathF.SinCos(x * MathF.Tau / Size);
                float dirt = 1 + 0.16f * Noise.Layered(new(sin * 9, y * 0.03f, cos * 9), 4) + 0.05f * Noise.At(x * 0.7f, y * 0.7f, 0);
                int at = (y * Size + x) * 4;
                for (int i = 0; i < 3; i++)
                    pixels[at + i] = (byte)Math.Clamp(pixels[at + i] * dirt, 0, 255);
            }
        });
    }

    // Transparent pixels still colour the edges beside them.
    static void FillHoles(byte[] pixels, Trim trim, SKColor color)
    {
        var (top, rows) = Trims.Pixels(trim);
        for (int at = top * Size * 4; at < (top + rows) * Size * 4; at += 4)
            if (pixels[at + 3] < 90)
                (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = (color.Red, color.Green, color.Blue, 0);
    }
}
