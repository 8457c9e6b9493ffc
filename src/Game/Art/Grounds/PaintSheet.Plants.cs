/*
 * Draws three bands of vegetation on a canvas Size pixels wide: clumps of leaves, long grass and
 * palm crowns. Leaves and Palms first clear their band to zero alpha, so the gaps between the
 * strokes stay holes, while Meadow starts from an opaque green. Each method seeds its own Random
 * and so repeats its picture, but a draw added or removed in the middle shifts whatever is drawn
 * after it.
 */
using SkiaSharp;

namespace Zorvanta.Game.Art.Grounds;

static partial class PaintSheet
{
    // Clumps of foliage, dark inside and bright where the light comes from above.
    static void Leaves(SKCanvas canvas, int height)
    {
        canvas.Clear(new SKColor(58, 84, 30, 0));
        var random = new Random(21);
        const int clumps = 8;
        float width = Size / (float)clumps;
        for (int i = 0; i < clumps; i++)
        for (int k = 0; k < 1500; k++)
        {
            // Leaves gather around a few branches and reach the edge unevenly.
            double angle = random.NextDouble() * Math.Tau,
                reach = Math.Sqrt(random.NextDouble()) * (0.88 + 0.07 * Math.Sin(angle * 4 + i * 2) + 0.07 * Math.Sin(angle * 9 + i));
            // The margins of 10 and 8 pixels leave room for half a leaf, 7.5 pixels long, so a
            // leaf at a reach of 1 stays within the cell of its clump.
            float x = i * width + width / 2 + (float)(Math.Cos(angle) * reach * (width / 2 - 10)),
                y = height / 2f + (float)(Math.Sin(angle) * reach * (height / 2 - 8));
            // Later leaves cover earlier ones and are brighter: the first factor climbs with k
            // from 0.42 to nearly 1.17. The second falls from 1.12 at the top to 0.62 at the
            // bottom.
            float light = (0.42f + 0.75f * k / 1500f) * (1.12f - 0.5f * y / height);
            using var leaf = Fill(
                Times(new SKColor((byte)random.Next(72, 112), (byte)random.Next(112, 140), (byte)random.Next(34, 54)), light)
            );
            // Moving before turning makes the oval spin about its own middle, and Restore keeps
            // the turns from adding up.
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(random.Next(360));
            canvas.DrawOval(0, 0, 7.5f, 3.6f, leaf);
            canvas.Restore();
        }
    }

    // Longer grass on the banks.
    static void Meadow(SKCanvas canvas, int height)
    {
        canvas.DrawColor(new SKColor(84, 104, 44));
        var random = new Random(31);
        for (int i = 0; i < 9000; i++)
        {
            float x = random.NextSingle() * Size,
                y = random.NextSingle() * height,
                light = 0.7f + 0.6f * random.NextSingle();
            using var blade = new SKPaint { Color = Times(new SKColor(98, 122, 50), light), StrokeWidth = 1.6f };
            canvas.DrawLine(x, y, x + 3 - 6 * random.NextSingle(), y - 7, blade);
        }
    }

    // Palm crowns: ribs that hang over, with leaflets on both sides.
    static void Palms(SKCanvas canvas, int height)
    {
        canvas.Clear(new SKColor(60, 90, 36, 0));
        var random = new Random(8);
        const int crowns = 8;
        float width = Size / (float)crowns;
        for (int i = 0; i < crowns; i++)
        for (int k = 0; k < 19; k++)
        {
            // Fronds leave the middle to all sides and bend down under their weight; the last ones hang in front.
            float angle = (-25 + 230 * ((k * 7) % 19) / 18f + 8 * random.NextSingle()) * MathF.PI / 180,
                bend = 0.30f + 0.16f * random.NextSingle();
            // Brightness grows with k, so fronds drawn later stand out in front. As k * 7 % 19
            // takes each of the 19 directions once, neighbours in the drawing order lie far apart:
            // k = 0 starts at -25 degrees, k = 1 at about 64.
            var color = Times(new SKColor(96, 130, 48), 0.50f + 0.03f * k + 0.2f * random.NextSingle());
            using var leaflet = new SKPaint
            {
                Color = color,
                StrokeWidth = 2.4f,
                IsAntialias = true,
            };
            for (int s = 0; s < 60; s++)
            {
                float t = s / 59f,
                    x = i * width + width / 2 + MathF.Cos(angle) * t * width * 0.45f;
                // The squared term bends the outer part most: an upright frond ends at 0.30 to
                // 0.46 of the height, not at the top. Leaflets grow from about 11 pixels to 24 and
                // shrink to 6 at the tip.
                float y = height * (0.42f - MathF.Sin(angle) * t * 0.42f + bend * t * t),
                    length = 24 * MathF.Sin(0.5f + t * 2.4f);
                canvas.DrawLine(x, y, x - 7, y + length, leaflet);
                canvas.DrawLine(x, y, x + 7, y + length, leaflet);
            }
        }
    }
}
