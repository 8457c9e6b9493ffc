/*
 * Item and SpecialBat move the canvas to the middle of the drawing and scale it, so the private
 * methods can work in fixed units around 0, 0, with y growing downwards. The id picks the drawing.
 * Shape fills an outline, shades its right side and adds bands to a grip. Later shapes cover
 * earlier ones, so the order of the calls is the order of the layers.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>Drawings of what the match store sells. Each fills a square of 100 units around its middle.</summary>
static class KitDrawings
{
    static readonly SKColor wood = new(0xE8, 0xC3, 0x86);
    static readonly SKColor bark = new(0x8A, 0x5A, 0x33);
    static readonly SKColor iron = new(0x3A, 0x3D, 0x4C);
    static readonly SKColor straw = new(0xF0, 0xDC, 0xA8);

    /// <summary>
    /// A size of 228 scales by 2.28, so a point 50 units above the middle lands 114 above y.
    /// </summary>
    public static void Item(this SKCanvas canvas, int id, TeamBadge team, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / 100);
        switch (id)
        {
            case GameSceneStoreManager.ITEM_CAP:
                Cap(canvas, team);
                break;
            case GameSceneStoreManager.ITEM_HAT:
                Hat(canvas, team);
                break;
            case GameSceneStoreManager.ITEM_HELMET:
                canvas.Helmet(0, 0, 92, team.First, team.Second);
                break;
            case GameSceneStoreManager.ITEM_DRINK:
                Bottle(canvas);
                break;
            default:
                // Ids that have no case of their own count as coin bats. Both tables have three
                // entries, so an id outside ITEM_BAT1 to ITEM_BAT1 + 2 throws here.
                canvas.Bat(0, 0, 122, 38, grips[id - GameSceneStoreManager.ITEM_BAT1], stickers[id - GameSceneStoreManager.ITEM_BAT1]);
                break;
        }
        canvas.Restore();
    }

    public static void SpecialBat(this SKCanvas canvas, int id, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x, y);
        // The turn comes after the move, so the bat turns clockwise around its own middle. The
        // drawings stand upright with the grip at the bottom, which therefore ends up at the lower
        // left.
        canvas.RotateDegrees(38);
        canvas.Scale(size / 100);
        switch (id)
        {
            case 1:
                Trunk(canvas);
                break;
            case 2:
                Racket(canvas);
                break;
            case 3:
                canvas.Bat(0, 0, 122, 0, Tone.Ball, Tone.Xp);
                break;
            case 4:
                Pan(canvas);
                break;
            case 5:
                Shape(canvas, "M-4 58 H4 L5 34 Q12 0 12 -36 Q12 -58 0 -58 Q-12 -58 -12 -36 Q-12 0 -5 34 Z M-7 58 H7 V63 H-7 Z", wood, bark);
                break;
            // Takes id 6 and also any id that isn't listed above, so a new bat without a case gets
            // this drawing and no error.
            default:
                Shape(
                    canvas,
                    "M-4 60 H4 L4 22 Q20 -6 19 -34 Q17 -56 0 -56 Q-17 -56 -19 -34 Q-20 -6 -4 22 Z M-8 58 H8 V64 H-8 Z",
                    new(0xC9, 0x6A, 0x2B),
                    Tone.Coin
                );
                break;
        }
        canvas.Restore();
    }

    /// <summary>
    /// Both tables go by the distance from ITEM_BAT1: the id one above it gets Tone.Xp for the grip
    /// and Tone.Ball for the sticker.
    /// </summary>
    static readonly SKColor[] grips = [Tone.Danger, Tone.Xp, Tone.Token];
    static readonly SKColor[] stickers = [Tone.Coin, Tone.Ball, Tone.Good];

    static void Cap(SKCanvas canvas, TeamBadge team)
    {
        Shape(canvas, "M-42 14 Q-42 -36 0 -36 Q42 -36 42 14 Z", team.First, null);
        Shape(canvas, "M6 10 Q36 4 60 18 Q62 26 54 28 Q30 18 -42 22 V14 Z", team.First.Darker(0.35f), null);
        Shape(canvas, "M-6 -40 H6 V-34 H-6 Z", team.Second, null);
        canvas.Badge(team, -8, -8, 24);
    }

    static void Hat(SKCanvas canvas, TeamBadge team)
    {
        Shape(canvas, "M-58 22 Q0 2 58 22 Q40 38 0 38 Q-40 38 -58 22 Z", straw.Darker(0.15f), null);
        Shape(canvas, "M-30 20 L-26 -24 Q0 -36 26 -24 L30 20 Q0 30 -30 20 Z", straw, null);
        Shape(canvas, "M-30 20 L-29 8 Q0 18 29 8 L30 20 Q0 30 -30 20 Z", team.First, null);
    }

    static void Bottle(SKCanvas canvas)
    {
        Shape(canvas, "M-9 -52 H9 V-38 H-9 Z", Tone.Chalk, null);
        Shape(canvas, "M-16 -38 H16 Q24 -28 24 -18 V44 Q24 52 16 52 H-16 Q-24 52 -24 44 V-18 Q-24 -28 -16 -38 Z", Tone.Xp, null);
        Shape(canvas, "M-24 -2 H24 V28 H-24 Z", Tone.Chalk, null);
        // The label runs from -2 to 28, so its middle is 13, where the sign sits.
        Icon.Energy.Paint(canvas, 0, 13, 28, Tone.Ball);
    }

    static void Trunk(SKCanvas canvas)
    {
        Shape(canvas, "M-12 60 L-16 -50 Q0 -60 16 -50 L12 60 Q0 66 -12 60 Z", bark.Lighter(0.12f), null);
        using var ring = Brush.Stroke(bark.Darker(0.35f), 3);
        // Eight rings, at -36, -23 and so on down to 55. Each rises by 6 units from left to right.
        for (float y = -36; y < 56; y += 13)
            canvas.DrawLine(-14, y + 3, 14, y - 3, ring);
    }

    static void Racket(SKCanvas canvas)
    {
        Shape(canvas, "M-4 62 H4 V16 H-4 Z", Tone.Ball, null);
        canvas.Save();
        using (var hoop = new SKPathBuilder())
        {
            // This oval has its middle at 0, -23 and radii of 26 and 36, the same as the frame
            // drawn below. Change both together, or the strings no longer end at the frame.
            hoop.AddOval(new(-26, -59, 26, 13), SKPathDirection.Clockwise);
            using var inside = hoop.Detach();
            canvas.ClipPath(inside, SKClipOperation.Intersect, true);
        }
        using var strings = Brush.Stroke(Tone.Chalk.Fade(0.8f), 1.6f);
        for (float i = -20; i <= 20; i += 8)
        {
            canvas.DrawLine(i, -56, i, 10, strings);
            canvas.DrawLine(-24, i - 23, 24, i - 23, strings);
        }
        canvas.Restore();
        // Drawn after the clip is lifted, or the outer half of the stroke would be cut away. It
        // also covers the ends of the strings.
        using var frame = Brush.Stroke(Tone.Coin, 7);
        canvas.DrawOval(0, -23, 26, 36, frame);
    }

    static void Pan(SKCanvas canvas)
    {
        Shape(canvas, "M-5 64 H5 L4 6 H-4 Z", bark, null);
        using var rim = Brush.Fill(iron);
        using var floor = Brush.Fill(iron.Lighter(0.16f));
        canvas.DrawCircle(0, -22, 34, rim);
        // The lighter floor sits 2 units up and left of the rim's middle, so the rim looks thicker
        // at the lower right.
        canvas.DrawCircle(-2, -24, 26, floor);
    }

    /// <param name="bands">The colour of the bands around the grip, if there are any.</param>
    static void Shape(SKCanvas canvas, string svg, SKColor color, SKColor? bands)
    {
        using var path = SKPath.ParseSvgPathData(svg);
        canvas.Save();
        // The clip gives the shape its outline. What follows are plain boxes that may run past it.
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        var box = path.Bounds;
        canvas.Box(box.Left, box.Top, box.Width, box.Height, color);
        // The shade starts 12% of the width right of the middle and is cut off by the clip. On an
        // outline from -12 to 12 it starts at 2.88.
        canvas.Box(box.MidX + box.Width * 0.12f, box.Top, box.Width, box.Height, color.Darker(0.3f));
        // Bands lie at 36, 43, 50 and 57, so an outline needs its grip there. Without a colour the
        // loop doesn't run.
        for (float y = 36; bands is { } band && y < 58; y += 7)
            canvas.Box(-20, y, 40, 3, band);
        canvas.Restore();
    }
}
