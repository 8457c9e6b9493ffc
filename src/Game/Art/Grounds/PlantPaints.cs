/*
 * Paints three kinds of greenery from thousands of small ovals and strokes, each kind into a row
 * of its own. Every method first fills the whole clip, so the caller has to limit the canvas to
 * the row. Fixed seeds repeat the same picture, as long as the order of the random draws stays the
 * same.
 */
using SkiaSharp;
using static Zorvanta.Game.Art.Grounds.Paints;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Leaves, meadows and palms: rows of the paint sheet.</summary>
static class PlantPaints
{
    // Bright leaves reach farther out than the dark ones below, so that no dark line runs around the edge.
    public static void Leaves(SKCanvas canvas, int height)
    {
        // Clear replaces what is there, even with an alpha of 0, where DrawColor would blend and
        // change nothing.
        canvas.Clear(new SKColor(58, 84, 30, 0));
        var random = new Random(21);
        const int clumps = 8;
        const int leaves = 1900;
        float width = Size / (float)clumps;
        for (int i = 0; i < clumps; i++)
        for (int k = 0; k < leaves; k++)
        {
            // Leaves gather around a few branches, and reach the edge unevenly.
            float outer = k / (float)leaves;
            double angle = random.NextDouble() * Math.Tau;
            // Stays between 0.64 and 1, so no leaf's middle comes nearer than 8 to the side of its
            // clump. That is more than its half length of 5.4, which keeps clumps apart. The
            // shifts by i give them different outlines.
            double uneven = 0.82 + 0.11 * Math.Sin(angle * 3 + i * 2) + 0.07 * Math.Sin(angle * 8 + i);
            double reach = Math.Pow(random.NextDouble(), 0.6) * uneven * (0.66 + 0.34 * outer);
            float x = i * width + width / 2 + (float)(Math.Cos(angle) * reach * (width / 2 - 8));
            float y = height / 2f + (float)(Math.Sin(angle) * reach * (height / 2 - 6));
            float light = (0.50f + 0.55f * outer) * (1.22f - 0.55f * y / height);
            using var leaf = Fill(
                Times(new SKColor((byte)random.Next(88, 116), (byte)random.Next(112, 132), (byte)random.Next(50, 68)), light)
            );
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(random.Next(360));
            canvas.DrawOval(0, 0, 5.4f, 2.9f, leaf);
            canvas.Restore();
        }
    }

    public static void Meadow(SKCanvas canvas, int height)
    {
        canvas.DrawColor(new SKColor(88, 106, 48));
        var random = new Random(31);
        for (int i = 0; i < 14000; i++)
        {
            float x = random.NextSingle() * Size;
            float y = random.NextSingle() * height;
            float light = 0.84f + 0.3f * random.NextSingle();
            using var tuft = new SKPaint { Color = Times(new SKColor(94, 114, 50), light), StrokeWidth = 2.4f };
            canvas.DrawLine(x - 2, y, x + 2, y - 1.2f, tuft);
        }
    }

    public static void Palms(SKCanvas canvas, int height)
    {
        canvas.Clear(new SKColor(60, 90, 36, 0));
        var random = new Random(8);
        const int leaflets = 34;
        float width = Size / (float)Palm.FrondPatterns;
        float middle = height / 2f;
        using var stroke = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        for (int frond = 0; frond < Palm.FrondPatterns; frond++)
        {
            for (int i = 0; i < leaflets * 2; i++)
            {
                // The whole division i / 2 gives two leaflets the same root, one for each side: 0
                // and 1 start at 0, 66 and 67 at 1.
                float along = i / 2 / (leaflets - 1f);
                float x = width * (frond + 0.07f + 0.82f * along);
                float reach = (middle - 8) * MathF.Sin(0.45f + along * 2.45f) * (0.82f + 0.18f * random.NextSingle());
                stroke.Color = Times(new SKColor(92, 124, 46), 0.72f + 0.42f * random.NextSingle());
                stroke.StrokeWidth = 8.5f;
                canvas.DrawLine(x, middle, x + 14 + 24 * along, middle + (i % 2 == 0 ? reach : -reach), stroke);
            }
            // The rib comes last, to cover the roots of the leaflets. It shares their paint, so
            // colour and width have to be set again for the next frond.
            stroke.Color = new SKColor(140, 146, 66);
            stroke.StrokeWidth = 6;
            canvas.DrawLine(width * frond + 4, middle, width * (frond + 0.93f), middle, stroke);
        }
    }
}
