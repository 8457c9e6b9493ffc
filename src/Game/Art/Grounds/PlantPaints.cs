using SkiaSharp;
using static Zorvanta.Game.Art.Grounds.Paints;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Leaves, fronds and long grass, as rows of the paint sheet.</summary>
static class PlantPaints
{
    // Clumps of foliage, dark inside and bright where the light comes from above.
    public static void Leaves(SKCanvas canvas, int height)
    {
        canvas.Clear(new SKColor(58, 84, 30, 0));
        var random = new Random(21);
        const int clumps = 8;
        float width = Size / (float)clumps;
        for (int i = 0; i < clumps; i++)
        for (int k = 0; k < 1500; k++)
        {
            // Leaves gather around a few branches and reach the edge unevenly.
            double angle = random.NextDouble() * Math.Tau;
            double reach = Math.Sqrt(random.NextDouble()) * (0.88 + 0.07 * Math.Sin(angle * 4 + i * 2) + 0.07 * Math.Sin(angle * 9 + i));
            float x = i * width + width / 2 + (float)(Math.Cos(angle) * reach * (width / 2 - 10));
            float y = height / 2f + (float)(Math.Sin(angle) * reach * (height / 2 - 8));
            float light = (0.42f + 0.75f * k / 1500f) * (1.12f - 0.5f * y / height);
            using var leaf = Fill(
                Times(new SKColor((byte)random.Next(72, 112), (byte)random.Next(112, 140), (byte)random.Next(34, 54)), light)
            );
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(random.Next(360));
            canvas.DrawOval(0, 0, 7.5f, 3.6f, leaf);
            canvas.Restore();
        }
    }

    // Longer grass on the banks.
    public static void Meadow(SKCanvas canvas, int height)
    {
        canvas.DrawColor(new SKColor(84, 104, 44));
        var random = new Random(31);
        for (int i = 0; i < 9000; i++)
        {
            float x = random.NextSingle() * Size;
            float y = random.NextSingle() * height;
            float light = 0.7f + 0.6f * random.NextSingle();
            using var blade = new SKPaint { Color = Times(new SKColor(98, 122, 50), light), StrokeWidth = 1.6f };
            canvas.DrawLine(x, y, x + 3 - 6 * random.NextSingle(), y - 7, blade);
        }
    }

    // Palm fronds from the stalk on the left to the tip: a rib along the middle, with leaflets on both sides.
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
                float along = i / 2 / (leaflets - 1f);
                float x = width * (frond + 0.07f + 0.82f * along);
                float reach = (middle - 8) * MathF.Sin(0.45f + along * 2.45f) * (0.82f + 0.18f * random.NextSingle());
                stroke.Color = Times(new SKColor(92, 124, 46), 0.72f + 0.42f * random.NextSingle());
                stroke.StrokeWidth = 8.5f;
                canvas.DrawLine(x, middle, x + 14 + 24 * along, middle + (i % 2 == 0 ? reach : -reach), stroke);
            }
            (stroke.Color, stroke.StrokeWidth) = (new SKColor(140, 146, 66), 6);
            canvas.DrawLine(width * frond + 4, middle, width * (frond + 0.93f), middle, stroke);
        }
    }
}
