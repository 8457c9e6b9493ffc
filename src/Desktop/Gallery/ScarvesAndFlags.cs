/*
 * Paints a scarf or a flag onto one person in one pose of a SpectatorSheet. PutScarf and PutFlag
 * ask the place function where neck and fingers are, in pixels of that person's cell, and choose
 * the shape from that. Paint gives them an empty bitmap of the cell's size to draw on and hands it
 * to the sheet's Lay. The person must already be on the sheet, since Lay looks at his pixels to
 * keep a flag behind him.
 */
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Scarves and flags, painted onto photographed spectators where their necks and hands are.</summary>
sealed class ScarvesAndFlags(SpectatorSheet sheet, int person, int pose, Func<Figure, Bone, SKPoint> place)
{
    /// <summary>
    /// These are codes for SpectatorSheet.Lay and not colours to be seen: red is brightness, green
    /// above 128 means dyed, and blue isn't read. Dyed cloth thus has a brightness of 235 / 255 =
    /// 0.92 before Lay dims it, and white is undyed at 0.75.
    /// </summary>
    static readonly SKColor dyed = new(235, 255, 0);
    static readonly SKColor shaded = new(150, 255, 0);
    static readonly SKColor white = new(190, 0, 0);

    /// <summary>Around the neck, or stretched between raised hands.</summary>
    public void PutScarf(Figure figure)
    {
        SKPoint left = place(figure, Bone.LeftFingers);
        SKPoint right = place(figure, Bone.RightFingers);
        SKPoint neck = place(figure, Bone.Neck);
        if (AreRaised(left, right, neck))
            Paint(isBehind: false, canvas => Stripe(canvas, [left, Between(left, right, 5), right], 11));
        else
            Paint(isBehind: false, canvas =>
            {
                // Two ends of unequal length hang down, 44 and 36 pixels below the neck. The loop
                // around the neck is drawn last, so that it covers their upper ends.
                Stripe(canvas, [new(neck.X - 5, neck.Y + 5), new(neck.X - 7, neck.Y + 24), new(neck.X - 8, neck.Y + 44)], 9);
                Stripe(canvas, [new(neck.X + 5, neck.Y + 5), new(neck.X + 7, neck.Y + 20), new(neck.X + 7, neck.Y + 36)], 9);
                Stripe(canvas, [new(neck.X - 12, neck.Y - 1), new(neck.X, neck.Y + 7), new(neck.X + 12, neck.Y - 1)], 9);
            });
    }

    /// <summary>Three bands that hang from raised hands, behind the head.</summary>
    public void PutFlag(Figure figure)
    {
        // Somebody whose hands are not raised gets no flag, and the sheet is left as it was.
        SKPoint left = place(figure, Bone.LeftFingers);
        SKPoint right = place(figure, Bone.RightFingers);
        if (!AreRaised(left, right, place(figure, Bone.Neck)))
            return;
        Paint(isBehind: true, canvas =>
        {
            SKColor[] bands = [dyed, white, shaded];
            for (int i = 0; i < bands.Length; i++)
            {
                // The bands reach from 0 to 18, 18 to 36 and 36 to 54 pixels below the hands. One
                // band's lower edge is the same curve as the next one's upper edge, so they meet
                // without a gap.
                float top = i * 18;
                float bottom = top + 18;
                using var band = new SKPaint { Color = bands[i], IsAntialias = true };
                using var outline = new SKPathBuilder();
                outline.MoveTo(left.X, left.Y + top);
                outline.QuadTo(Between(left, right, top + 6), new(right.X, right.Y + top));
                outline.LineTo(right.X, right.Y + bottom);
                outline.QuadTo(Between(left, right, bottom + 6), new(left.X, left.Y + bottom));
                outline.Close();
                using var path = outline.Detach();
                canvas.DrawPath(path, band);
            }
        });
    }

    /// <summary>
    /// Y grows downwards, so a raised hand has the smaller one. With the neck at 60, hands at a
    /// height of 40 count as raised if they are 50 pixels apart, but not if they are 30 apart.
    /// </summary>
    static bool AreRaised(SKPoint left, SKPoint right, SKPoint neck) =>
        left.Y < neck.Y - 12 && right.Y < neck.Y - 12 && MathF.Abs(left.X - right.X) > 36;

    static SKPoint Between(SKPoint a, SKPoint b, float lower) => new((a.X + b.X) / 2, (a.Y + b.Y) / 2 + lower);

    // Dyed cloth with thin white stripes across, darker along its edges. More white would glitter all over the stands.
    static void Stripe(SKCanvas canvas, SKPoint[] way, float wide)
    {
        // The way has exactly three points: start, control point and end. The line only bends
        // towards the middle one, so a control point 5 pixels lower makes it sag by 2.5.
        using var line = new SKPathBuilder();
        line.MoveTo(way[0]);
        line.QuadTo(way[1], way[2]);
        using var path = line.Detach();
        using var cloth = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = wide,
            IsAntialias = true,
            Color = shaded,
        };
        canvas.DrawPath(path, cloth);
        // Two pixels less leave one pixel of the darker colour along either edge: a stripe 11 wide
        // gets a lighter middle of 9. The white dashes then go on top, 3 long with 9 between them.
        cloth.StrokeWidth = wide - 2;
        cloth.Color = dyed;
        canvas.DrawPath(path, cloth);
        (cloth.StrokeWidth, cloth.Color, cloth.PathEffect) = (wide - 2, white, SKPathEffect.CreateDash([3, 9], 0));
        canvas.DrawPath(path, cloth);
    }

    void Paint(bool isBehind, Action<SKCanvas> paint)
    {
        // It has the size of one cell because Lay reads a pixel for each place there. Lay drops
        // those with an alpha below 128, so smoothed edges come out hard. The canvas is closed
        // before the bitmap is read.
        using var cloth = new SKBitmap(SpectatorSheet.Width, SpectatorSheet.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        cloth.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(cloth))
            paint(canvas);
        sheet.Lay(person, pose, cloth, isBehind);
    }
}
