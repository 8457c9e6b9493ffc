/*
 * Draws seven building parts, among them gables, windows and a clock tower, side by side into
 * equal cells of one row of a larger picture. PaintRow goes through a list of drawing methods, and
 * moves the origin and the clip to the next cell before it calls each one. So a piece draws from
 * (0, 0) and knows nothing of its column. The column constants have to match the order of that
 * list.
 */
using SkiaSharp;
using static Zorvanta.Game.Art.Grounds.Paints;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The single pieces of the pavilion, side by side in one row of the paint sheet.</summary>
static class PavilionPieces
{
    // The columns of the pieces, in the order in which PaintRow has them.
    public const int Gables = 0;
    public const int Casements = 2;
    public const int Clock = 4;
    public const int Ivy = 5;
    public const int Chimney = 6;

    /// <summary>
    /// One more than the pieces in PaintRow, which leaves the last column untouched. Changing it
    /// changes Cell, but not the fixed numbers inside the pieces.
    /// </summary>
    public const int Columns = 8;

    /// <summary>
    /// The pieces are laid out for a cell of 256: a casement has margins of 20 around 216, and the
    /// tip of a gable stands at 128.
    /// </summary>
    const float Cell = Size / (float)Columns;

    static readonly SKColor oak = new(74, 48, 38);
    static readonly SKColor stone = new(176, 160, 134);

    public static void PaintRow(SKCanvas canvas, int height)
    {
        Action<SKCanvas>[] pieces =
        [
            c => Gable(c, isCurved: false),
            c => Gable(c, isCurved: true),
            c => Casement(c, 0.95f),
            c => Casement(c, 0.5f),
            ClockTower,
            IvyWall,
            ChimneyStack,
        ];
        for (int i = 0; i < pieces.Length; i++)
        {
            canvas.Save();
            canvas.Translate(i * Cell, 0);
            // The clip comes after the shift, so it is given in the cell's own coordinates.
            // Without it, DrawColor in a piece would flood the whole sheet. Restore drops the
            // shift, the clip and whatever a piece did to the matrix.
            canvas.ClipRect(new(0, 0, Cell, height));
            pieces[i](canvas);
            canvas.Restore();
        }
    }

    // Only the triangle is seen.
    static void Gable(SKCanvas canvas, bool isCurved)
    {
        canvas.DrawColor(new SKColor(198, 180, 150));
        using var damp = new SKPaint { MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16), Color = new SKColor(96, 78, 68, 120) };
        canvas.DrawOval(60, 226, 60, 20, damp);
        canvas.DrawOval(204, 180, 34, 40, damp);
        canvas.DrawOval(128, 60, 50, 40, damp);
        using var beam = Stroke(oak, 9);
        for (int x = 44; x < Cell; x += 42)
            canvas.DrawLine(x, 0, x, Cell, beam);
        foreach (float y in (ReadOnlySpan<float>)[92, 170, 248])
            canvas.DrawLine(0, y, Cell, y, beam);
        for (int side = -1; side <= 1; side += 2)
            if (isCurved)
                canvas.DrawOval(128 + side * 84, 248, 50, 76, beam);
            else
                canvas.DrawLine(128 + side * 36, 170, 128 + side * 100, 248, beam);
        using var shade = Stroke(new SKColor(44, 28, 28, 150), 40);
        using var board = Stroke(new SKColor(206, 190, 160), 22);
        using var carving = Stroke(new SKColor(110, 74, 56), 6);
        // The widest stroke goes first, so that each leaves a rim of the one below: 9 of the shade
        // on either side of the board, 8 of the board beside the carving.
        foreach (var line in (ReadOnlySpan<SKPaint>)[shade, board, carving])
        {
            canvas.DrawLine(0, Cell, 128, 0, line);
            canvas.DrawLine(128, 0, Cell, Cell, line);
        }
    }

    static void Casement(SKCanvas canvas, float lamp)
    {
        canvas.DrawColor(new SKColor(66, 42, 34));
        using var glass = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new(110, 110),
                170,
                [Times(new SKColor(255, 222, 160), lamp), Times(new SKColor(170, 94, 54), lamp)],
                SKShaderTileMode.Clamp
            ),
        };
        canvas.DrawRect(20, 20, 216, 216, glass);
        Rect(canvas, 20, 20, 34, 216, Times(new SKColor(140, 66, 50), lamp));
        Rect(canvas, 202, 20, 34, 216, Times(new SKColor(140, 66, 50), lamp));
        for (int k = 1; k < 3; k++)
            Rect(canvas, 20 + k * 72 - 8, 20, 16, 216, new SKColor(82, 56, 44));
        Rect(canvas, 20, 96, 216, 12, new SKColor(82, 56, 44));
    }

    static void ClockTower(SKCanvas canvas)
    {
        PavilionPaints.Bricks(canvas, new(0, 0, Cell, Cell), 9, 24, 3);
        Quoins(canvas);
        for (int i = 0; i < 5; i++)
        {
            using var arch = Fill(new SKColor(34, 26, 32));
            canvas.DrawRoundRect(43 + i * 36, 14, 24, 52, 12, 12, arch);
            Rect(canvas, 40 + i * 36, 44, 30, 5, stone);
        }
        const float radius = 82;
        // From here on the middle of the dial is the origin, for the discs, the hours and the
        // hands. It is the Restore in PaintRow that undoes this.
        canvas.Translate(Cell / 2, 160);
        foreach (
            var (share, color) in (ReadOnlySpan<(float, SKColor)>)
                [(1.12f, new(60, 40, 38)), (1.06f, stone), (0.95f, new(50, 42, 48)), (0.90f, new(255, 238, 196))]
        )
        {
            using var disc = Fill(color);
            canvas.DrawCircle(0, 0, radius * share, disc);
        }
        var ink = new SKColor(34, 28, 40);
        string[] hours = ["XII", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X", "XI"];
        // Each hour is written at the top before the canvas turns on by 30 degrees. Twelve turns
        // make 360, so the canvas is upright again for the hands.
        foreach (string hour in hours)
        {
            SignWriter.Centered(canvas, hour, 0, -radius * 0.60f, 26, 26, ink);
            canvas.RotateDegrees(30);
        }
        using var hand = Stroke(ink, 9);
        using var longHand = Stroke(ink, 6);
        // The hands agree on twenty past six: 6 * 30 + 20 / 2 = 190 degrees for the short one, 20
        // * 6 = 120 for the long one.
        Hand(hand, 190, 0.46f);
        Hand(longHand, 120, 0.76f);
        using var boss = Fill(ink);
        canvas.DrawCircle(0, 0, 8, boss);

        void Hand(SKPaint paint, float turn, float length)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            canvas.DrawLine(-sin * 12, cos * 12, sin * radius * length, -cos * radius * length, paint);
        }
    }

    static void IvyWall(SKCanvas canvas)
    {
        PavilionPaints.Bricks(canvas, new(0, 0, Cell, Cell), 9, 24, 4);
        Quoins(canvas);
        for (int i = 0; i < 4; i++)
        {
            float x = 76 + i % 2 * 64;
            float y = i < 2 ? 30 : 150;
            using var surround = Fill(stone);
            using var glass = Fill(i is 1 or 2 ? new SKColor(250, 190, 112) : new SKColor(70, 72, 92));
            canvas.DrawRoundRect(x - 6, y - 8, 52, 88, 24, 24, surround);
            canvas.DrawRoundRect(x + 2, y, 36, 72, 17, 17, glass);
            Rect(canvas, x + 18, y, 4, 72, new SKColor(60, 44, 40));
            Rect(canvas, x, y + 30, 40, 4, new SKColor(60, 44, 40));
        }
        var random = new Random(17);
        for (int i = 0; i < 900; i++)
        {
            // The ivy is thick at the left corner, and thinner the higher it climbs.
            float up = random.NextSingle();
            // The product of two draws averages a quarter, which crowds the leaves to the left.
            // Their farthest reach shrinks from 150 at the foot to 50 at the top, and the sine
            // sways them by up to 8.
            float x = random.NextSingle() * random.NextSingle() * (150 - 100 * up) + 8 * MathF.Sin(up * 9);
            using var leaf = Fill(Times(new SKColor(62, 88, 46), 0.5f + 0.8f * random.NextSingle()));
            canvas.DrawCircle(x, Cell * (1 - up * 0.92f), 5, leaf);
        }
    }

    static void ChimneyStack(SKCanvas canvas)
    {
        PavilionPaints.Bricks(canvas, new(0, 0, Cell, Cell), 22, 62, 6);
        Rect(canvas, 0, 0, Cell, 34, stone);
        Rect(canvas, 0, 34, Cell, 12, new SKColor(48, 32, 32));
        Rect(canvas, 0, 70, Cell, 14, new SKColor(160, 96, 72));
    }

    static void Quoins(SKCanvas canvas)
    {
        for (int i = 0; i < 10; i++)
        {
            float wide = i % 2 == 0 ? 30 : 18;
            // The last digit of i * 37 runs 0, 7, 4, 1 and so on without repeating within ten
            // blocks, so neighbours differ in shade: 0.82, 1.03, 0.94, 0.85.
            var block = Times(stone, 0.82f + i * 37 % 10 * 0.03f);
            Rect(canvas, 0, i * 25.6f + 1, wide, 24, block);
            Rect(canvas, Cell - wide, i * 25.6f + 1, wide, 24, block);
        }
    }
}
