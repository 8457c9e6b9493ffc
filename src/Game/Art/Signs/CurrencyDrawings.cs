/*
 * Draws the game's currencies from flat shapes laid over each other, from the back to the front.
 * Each drawing moves and scales the canvas so that its shapes can use fixed coordinates around (0,
 * 0), about 50 units to each side, and restores the canvas afterwards. Disc and Facet paint in
 * those coordinates, so they rely on the caller's transform.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Signs;

/// <summary>What the player earns and spends, as poster drawings: coins, tokens and energy.</summary>
public static class CurrencyDrawings
{
    public static void Coin(this SKCanvas canvas, float x, float y, float radius)
    {
        SKColor gold = Tone.Coin;
        SKColor shade = gold.Darker(0.35f);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(radius / 50);
        // This darker disc, 5 units lower, shows only as a crescent below the face and gives the
        // coin its thickness. The drawing therefore reaches 1.1 radii below y.
        Disc(canvas, 5, 50, shade);
        Disc(canvas, 0, 50, gold);
        Disc(canvas, 0, 40, shade);
        // Covers the dark disc except for a sliver at the top, which makes the middle look sunken.
        Disc(canvas, 2, 39, gold.Darker(0.12f));
        // With corners of 39 this 78 x 78 square is a circle around (0, 2), the same as the sunken
        // disc, so the shine stays off the rim.
        using var round = new SKRoundRect(new SKRect(-39, -37, 39, 41), 39);
        canvas.Save();
        canvas.ClipRoundRect(round, SKClipOperation.Intersect, true);
        canvas.Slab(-34, -50, 34, 100, gold.Lighter(0.35f).Fade(0.7f));
        canvas.Slab(4, -50, 30, 100, gold.Lighter(0.35f).Fade(0.4f));
        // Drops only the clip. The scale still holds for the letter, which lies above the shine.
        canvas.Restore();
        using var letter = SKPath.ParseSvgPathData("M-8 -22 H24 L20 -6 H4 L0 10 H16 L12 25 H-20 L-16 10 H-12 L-8 -6 H-12 Z");
        using var stamp = Brush.Fill(shade);
        canvas.DrawPath(letter, stamp);
        canvas.Restore();
    }

    public static void CoinHeap(this SKCanvas canvas, float x, float y, float size, int coins)
    {
        // The coins from the back to the front, as shares of the size. The first places are the lowest.
        ReadOnlySpan<(float X, float Y)> places =
        [
            (0, 0.2f),
            (-0.28f, 0.22f),
            (0.28f, 0.22f),
            (-0.14f, -0.02f),
            (0.15f, -0.02f),
            (0, -0.24f),
        ];
        // Counts down so that the lowest coins are painted last and cover those above them. For 3
        // coins it paints places 2, 1 and 0; more than 6 look like 6, and 0 or fewer paint
        // nothing. The full heap stays within size, centred on (x, y).
        for (int i = Math.Min(coins, places.Length) - 1; i >= 0; i--)
            canvas.Coin(x + places[i].X * size, y + places[i].Y * size, size * 0.21f);
    }

    public static void Token(this SKCanvas canvas, float x, float y, float size)
    {
        var color = Tone.Token;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / 100);
        // The whole hexagon gets the darkest tone first. The next two facets cover its top and
        // left, and what remains is the right side in shadow.
        Facet(canvas, "M0 -50 L43 -25 V25 L0 50 L-43 25 V-25 Z", color.Darker(0.25f));
        Facet(canvas, "M0 -50 L43 -25 L0 0 L-43 -25 Z", color.Lighter(0.35f));
        Facet(canvas, "M-43 -25 L0 0 V50 L-43 25 Z", color);
        Facet(canvas, "M0 -26 L22 0 L0 26 L-22 0 Z", SKColors.White.Fade(0.92f));
        Facet(canvas, "M0 -26 L22 0 L0 26 Z", color.Lighter(0.5f));
        canvas.Restore();
    }

    public static void EnergyBolt(this SKCanvas canvas, float x, float y, float size)
    {
        var color = Tone.Good;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / 100);
        Facet(canvas, "M12 -50 L-32 8 H-4 L-12 50 L34 -12 H6 Z", color);
        // This facet and the next lie inside the bolt's outline, as shade and light, so a new
        // outline needs new facets too.
        Facet(canvas, "M34 -12 L-12 50 L-4 8 L16 -12 Z", color.Darker(0.35f));
        Facet(canvas, "M12 -50 L-32 8 H-18 L6 -30 Z", color.Lighter(0.5f));
        canvas.Restore();
    }

    static void Disc(SKCanvas canvas, float y, float radius, SKColor color)
    {
        using var paint = Brush.Fill(color);
        canvas.DrawCircle(0, y, radius, paint);
    }

    static void Facet(SKCanvas canvas, string outline, SKColor color)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = Brush.Fill(color);
        canvas.DrawPath(path, paint);
    }
}
