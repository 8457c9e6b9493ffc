/*
 * Paints the props of one spectator in one row of the crowd's sheet: scarf, flag, number card, cup
 * or phone. Put reads the places of hands and neck from the posed figure, chooses props by what
 * the fan brings and by the clip he is in, and hands a drawing routine to Paint. Paint runs it on
 * an empty bitmap and lays that on the sheet, before the person or behind him. The colours used
 * here are codes for brightness and dye, not final colours.
 */
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>What spectators carry, painted on their photographs where their necks and hands are.</summary>
sealed class FanGear(SpectatorSheet sheet, int person, int row, Func<Figure, Bone, SKPoint> placeOf)
{
    /// <summary>Places and sizes here are those of a person's picture with this height.</summary>
    public const float DesignHeight = 256;

    // Red is the brightness. Where there is also green, the cloth takes its owner's colour.
    static readonly SKColor dyed = new(220, 255, 0);
    /// <summary>
    /// The owner's colour again at a lower brightness, for the edges of scarves, a flag's last band
    /// and the numbers on cards.
    /// </summary>
    static readonly SKColor shaded = new(150, 255, 0);
    static readonly SKColor white = new(120, 0, 0);
    static readonly SKColor black = new(26, 0, 0);

    /// <summary>
    /// The item and the clip are looked at separately, so somebody with a scarf round his neck who
    /// drinks gets two layers, scarf first and cup second. A flag or card that isn't held up
    /// matches no case and stays out of the picture.
    /// </summary>
    public void Put(FanItem item, string clip, Figure figure)
    {
        SKPoint left = placeOf(figure, Bone.LeftFingers);
        SKPoint right = placeOf(figure, Bone.RightFingers);
        SKPoint neck = placeOf(figure, Bone.Neck);
        // These two clips are the ones that FanPoses picks for showing off; in the second, only
        // scarves and flags are brought out.
        bool holdsUp = clip is "fan_hold_up" or "fan_hold_before";
        switch (item)
        {
            case FanItem.Scarf when holdsUp:
                // The middle point only pulls the curve: with both hands at a height of 80 it lies
                // at 85, and the scarf sags to 82.5.
                Paint(canvas => Stripe(canvas, [left, Between(left, right, 5), right], 12));
                break;
            case FanItem.Scarf:
                Paint(canvas => HangScarf(canvas, neck));
                break;
            case FanItem.Flag when holdsUp:
                // In the first clip the flag goes behind the person, in the other one before him.
                Paint(canvas => Flag(canvas, left, right), isBehind: clip == "fan_hold_up");
                break;
            case FanItem.CardWithFour or FanItem.CardWithSix when holdsUp:
                Paint(canvas => Card(canvas, left, right, item == FanItem.CardWithFour ? "4" : "6"));
                break;
        }
        if (clip == "fan_drink")
            Paint(canvas => Cup(canvas, right));
        else if (clip.EndsWith("film", StringComparison.Ordinal))
            Paint(canvas => canvas.DrawRoundRect(right.X - 5, right.Y - 15, 9, 17, 2, 2, Fill(black)));
        else if (clip == "fan_read_phone")
            Paint(canvas => canvas.DrawRoundRect((left.X + right.X) / 2 - 5, right.Y - 7, 10, 8, 2, 2, Fill(black)));
    }

    static void HangScarf(SKCanvas canvas, SKPoint neck)
    {
        // The two ends hang to 44 and 36 below the neck, so they are uneven. The loop round the
        // neck comes last, because it has to cover their tops.
        Stripe(canvas, [new(neck.X - 5, neck.Y + 5), new(neck.X - 7, neck.Y + 24), new(neck.X - 8, neck.Y + 44)], 9);
        Stripe(canvas, [new(neck.X + 5, neck.Y + 5), new(neck.X + 7, neck.Y + 20), new(neck.X + 7, neck.Y + 36)], 9);
        Stripe(canvas, [new(neck.X - 12, neck.Y - 1), new(neck.X, neck.Y + 7), new(neck.X + 12, neck.Y - 1)], 9);
    }

    static void Flag(SKCanvas canvas, SKPoint left, SKPoint right)
    {
        const float band = 15;
        SKColor[] bands = [dyed, white, shaded];
        // Three bands of 15 make a flag 45 high below the hands. The lower edge of one band has
        // the same points as the upper edge of the next, for instance 15 at the hands and 22 at
        // the pull in the middle, so no gap opens between them.
        for (int i = 0; i < bands.Length; i++)
        {
            using var outline = new SKPathBuilder();
            outline.MoveTo(left.X, left.Y + i * band);
            outline.QuadTo(Between(left, right, i * band + 7), new(right.X, right.Y + i * band));
            outline.LineTo(right.X, right.Y + (i + 1) * band);
            outline.QuadTo(Between(left, right, (i + 1) * band + 7), new(left.X, left.Y + (i + 1) * band));
            outline.Close();
            using var path = outline.Detach();
            canvas.DrawPath(path, Fill(bands[i]));
        }
    }

    static void Card(SKCanvas canvas, SKPoint left, SKPoint right, string number)
    {
        SKPoint middle = Between(left, right, 0);
        var card = SKRect.Create(middle.X - 17, middle.Y - 22, 34, 38);
        canvas.DrawRoundRect(card, 2, 2, Fill(white));
        using var font = new SKFont(Face.Cut(900, 100), 38);
        canvas.DrawText(number, middle.X, card.Bottom - 6, SKTextAlign.Center, font, Fill(shaded));
    }

    static void Cup(SKCanvas canvas, SKPoint hand)
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(hand.X - 5, hand.Y - 10);
        outline.LineTo(hand.X + 5, hand.Y - 10);
        outline.LineTo(hand.X + 3.5f, hand.Y + 5);
        outline.LineTo(hand.X - 3.5f, hand.Y + 5);
        outline.Close();
        using var path = outline.Detach();
        canvas.DrawPath(path, Fill(white));
    }

    static SKPoint Between(SKPoint a, SKPoint b, float lower) => new((a.X + b.X) / 2, (a.Y + b.Y) / 2 + lower);

    // Dyed cloth with pale stripes across, darker along its edges. More white would glitter all over the stands.
    static void Stripe(SKCanvas canvas, SKPoint[] curve, float width)
    {
        // One path is stroked three times, and the order matters. At a width of 12, the shaded
        // stroke is 12 wide and the dyed one 10, which leaves an edge of 1 on both sides; the pale
        // dashes then cover 4 of every 15 units along the cloth. The curve must have three points:
        // start, pull and end.
        using var line = new SKPathBuilder();
        line.MoveTo(curve[0]);
        line.QuadTo(curve[1], curve[2]);
        using var path = line.Detach();
        using var cloth = Fill(shaded);
        cloth.Style = SKPaintStyle.Stroke;
        cloth.StrokeWidth = width;
        canvas.DrawPath(path, cloth);
        (cloth.StrokeWidth, cloth.Color) = (width - 2, dyed);
        canvas.DrawPath(path, cloth);
        (cloth.Color, cloth.PathEffect) = (white, SKPathEffect.CreateDash([4, 11], 0));
        canvas.DrawPath(path, cloth);
    }

    static SKPaint Fill(SKColor color) => new() { Color = color, IsAntialias = true };

    void Paint(Action<SKCanvas> paint, bool isBehind = false)
    {
        using var cloth = new SKBitmap(SpectatorSheet.Width, SpectatorSheet.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        cloth.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(cloth))
        {
            // Drawing routines and placeOf share the units of DesignHeight, and this turns them
            // into the sheet's pixels. Sizes in the routines therefore stay as they are when the
            // sheet's height changes.
            canvas.Scale(SpectatorSheet.Height / DesignHeight);
            paint(canvas);
        }
        // The canvas is disposed before the bitmap is handed over, and the bitmap itself lives
        // only until this call returns.
        sheet.Lay(person, row, cloth, isBehind);
    }
}
