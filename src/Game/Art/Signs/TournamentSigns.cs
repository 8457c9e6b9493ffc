/*
 * Paints a tournament's medal from its colours and sign. Emblem works in hundredths of the size
 * around (0, 0) and goes from back to front: wreath, rim, field, sign. NamedEmblem calls it first
 * and then lays a ribbon over the lower part, under a transform of its own because Emblem restores
 * the canvas.
 */
using SkiaSharp;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The emblems of the tournaments. They are medals in a wreath, so that nobody takes one for a club's crest.</summary>
static class TournamentSigns
{
    const int LeavesASide = 7;

    static readonly TypeStyle ribbonWords = Face.Head with { Size = 24 };

    /// <summary>The emblem with the tournament's short name on a ribbon below it.</summary>
    public static void NamedEmblem(this SKCanvas canvas, Competition competition, float x, float y, float size)
    {
        canvas.Emblem(competition, x, y, size);
        if (competition.ShortName == "")
            return;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / 100);
        // The ribbon spans 22 to 50, so its middle is 36, the height at which the name is written.
        canvas.Slab(-34, 22, 68, 28, Tone.Chalk);
        canvas.Write(competition.ShortName, 0, 36, ribbonWords, Tone.Night, Align.Center);
        canvas.Restore();
    }

    public static void Emblem(this SKCanvas canvas, Competition competition, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / 100);
        using var accent = Brush.Fill(competition.Accent);
        PaintWreath(canvas, accent);
        using (var rim = Brush.Fill(Tone.Chalk))
            canvas.DrawCircle(0, 0, 35, rim);
        using (var field = Brush.Down(-32, competition.Main.Lighter(0.1f), 32, competition.Main.Darker(0.55f)))
            canvas.DrawCircle(0, 0, 32, field);

        // The sign's grid shrinks to 68 units, and the move by -50 counts in grid units, which
        // centres it. In the opposite order its middle would land on (-16, -16).
        canvas.Scale(0.68f);
        canvas.Translate(-50, -50);
        using var sign = SKPath.ParseSvgPathData(CrestSigns.PathOf(competition.Sign));
        sign.FillType = SKPathFillType.EvenOdd;
        canvas.DrawPath(sign, accent);
        canvas.Restore();
    }

    static void PaintWreath(SKCanvas canvas, SKPaint paint)
    {
        using var leaf = SKPath.ParseSvgPathData("M0 0 C4 -4 11 -4 16 0 C11 4 4 4 0 0 Z");
        foreach (int side in new[] { 1, -1 })
            for (int i = 0; i < LeavesASide; i++)
            {
                canvas.Save();
                canvas.Scale(side, 1);
                // Seven leaves go from -4 to -124 degrees, up the right side from the bottom; side
                // -1 mirrors them.
                canvas.RotateDegrees(-4 - i * 20);
                canvas.Translate(0, 38.5f);
                canvas.RotateDegrees(26);
                canvas.DrawPath(leaf, paint);
                canvas.Restore();
            }
        canvas.DrawCircle(0, -43, 3.5f, paint);
    }
}
