/*
 * Paints strips of signs, flags and floodlights onto a canvas. Every method starts at the canvas's
 * origin and fills a strip Size pixels wide and as high as asked, divided into cells side by side.
 * Words go through SignWriter, which narrows them to fit their cell. The public counts say how
 * many cells a strip has, and the tables of words and colours must stay in step with them.
 */
using SkiaSharp;
using static Zorvanta.Game.Art.Grounds.Paints;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// What is written or waved around the field: sponsors' boards and cushions, flags and banners. Also the rows of floodlights.
/// </summary>
static class SignPaints
{
    /// <summary>
    /// Cushions and Banners index their own tables up to these counts, so a larger count needs more
    /// entries there.
    /// </summary>
    public const int CushionCount = 4;
    public const int BannerCount = 8;

    // Each flag of the fans stands twice in its row. A wider one would have flat pixels, and blur from afar.
    public const int FlagCount = 2 * 8;

    /// <summary>
    /// Flags pairs entry i with mark i of its own list. Both have eight entries, so flags i and i +
    /// 8 are alike; a list of another length would shift the pairs and break that.
    /// </summary>
    static readonly (SKColor Ground, SKColor Mark)[] fanColours =
    [
        (new(20, 40, 130), SKColors.White),
        (new(200, 30, 40), new(250, 196, 40)),
        (new(240, 120, 20), SKColors.White),
        (new(16, 110, 66), SKColors.White),
        (new(250, 196, 40), new(20, 40, 130)),
        (SKColors.White, new(200, 30, 40)),
        (new(120, 30, 140), new(250, 196, 40)),
        (new(20, 150, 190), SKColors.White),
    ];

    static readonly (string Words, SKColor Ground, SKColor Accent, SKColor Letters)[] sponsors =
    [
        ("HARBOUR BANK", new(8, 22, 72), new(34, 104, 236), new(232, 240, 255)),
        ("VOLT ENERGY", new(46, 14, 8), new(255, 104, 16), new(255, 190, 110)),
        ("KESTREL AIR", new(0, 42, 50), new(16, 176, 158), new(226, 255, 248)),
        ("NORTHSTAR TEA", new(58, 6, 22), new(226, 44, 62), new(255, 228, 190)),
        ("MANGO MOBILE", new(36, 16, 64), new(250, 170, 8), new(255, 206, 70)),
        ("LUMEN PAINTS", new(30, 14, 62), new(170, 70, 220), new(240, 226, 255)),
        ("ZORVANTA", new(10, 12, 30), new(255, 45, 120), SKColors.White),
        ("SUNDAR TYRES", new(18, 20, 24), new(224, 196, 24), new(250, 226, 70)),
    ];

    // The boards are dark, so that their letters shine.
    public static void Boards(SKCanvas canvas, int height, int first)
    {
        const int width = Size / 2;
        for (int i = 0; i < 2; i++)
        {
            // Two neighbours of the table share a strip, so first may be 0 to 6; 7 would read past
            // the end.
            var (words, ground, accent, letters) = sponsors[first + i];
            int x = i * width;
            var edge = Times(accent, 0.55f);
            // The gradient is laid out in canvas pixels, so it has to start at this board's own x.
            // Starting at 0, the second board would lie wholly beyond its end and be one flat
            // colour.
            using var glow = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(
                    new(x, 0),
                    new(x + width, 0),
                    [edge, ground, ground, edge],
                    [0, 0.26f, 0.74f, 1],
                    SKShaderTileMode.Clamp
                ),
            };
            canvas.DrawRect(x, 0, width, height, glow);
            // Painted after the gradient, which would cover them. Two boards side by side meet in
            // a dark bar 10 pixels wide.
            Rect(canvas, x, 0, 5, height, new SKColor(10, 11, 16));
            Rect(canvas, x + width - 5, 0, 5, height, new SKColor(10, 11, 16));
            SignWriter.Centered(canvas, words, x + width / 2f, height * 0.72f, height * 0.62f, width * 0.66f, letters);
        }
    }

    /// <summary>The cushions that lie on the rope.</summary>
    public static void Cushions(SKCanvas canvas, int height)
    {
        const int width = Size / CushionCount;
        SKColor pink = new(214, 24, 98);
        SKColor navy = new(20, 30, 84);
        (string Words, SKColor Ground, SKColor Letters)[] pieces =
        [
            ("ZORVANTA", SKColors.White, pink),
            ("KESTREL AIR", SKColors.White, navy),
            ("ZORVANTA", pink, SKColors.White),
            ("MANGO MOBILE", SKColors.White, navy),
        ];
        for (int i = 0; i < CushionCount; i++)
        {
            var (words, ground, letters) = pieces[i];
            Rect(canvas, i * width, 0, width, height, ground);
            // One darker seam on the left is enough, because the next cushion's seam marks the
            // right side.
            Rect(canvas, i * width, 0, 3, height, Times(ground, 0.6f));
            SignWriter.Centered(canvas, words, (i + 0.5f) * width, height * 0.76f, height * 0.72f, width * 0.8f, letters);
        }
    }

    public static void Flags(SKCanvas canvas, int height)
    {
        const float wide = Size / (float)FlagCount;
        Action<SKColor>[] marks = [Sash, Disc, Stripes, Cross, Disc, Sash, Stripes, Cross];
        for (int i = 0; i < FlagCount; i++)
        {
            var (ground, mark) = fanColours[i % fanColours.Length];
            Rect(canvas, i * wide, 0, wide, height, ground);
            // Clip, shift and scale add up on a canvas, so each flag restores them before the
            // next. The clip comes before the shift because it is given in pixels of the whole
            // strip.
            canvas.Save();
            canvas.ClipRect(new(i * wide, 0, (i + 1) * wide, height));
            canvas.Translate(i * wide, 0);
            // From here a flag is 3 wide and 2 high, whatever its pixels, and the marks below use
            // those units. Unless the cell is 3:2 the two scales differ, and the disc becomes an
            // ellipse in pixels.
            canvas.Scale(wide / 3, height / 2f);
            marks[i % marks.Length](mark);
            canvas.Restore();
        }

        // Both ends lie outside the flag, so the clip trims them and the band runs right into the
        // corners. Y grows downwards, so it climbs from the lower left to the upper right.
        void Sash(SKColor color) => Line(new(-0.3f, 2.2f), new(3.3f, -0.2f), 0.62f, color);

        // One band 0.68 high leaves 0.66 of the ground above and below it, which makes three
        // nearly equal stripes.
        void Stripes(SKColor color) => Line(new(0, 1), new(3, 1), 0.68f, color);

        void Cross(SKColor color)
        {
            // The upright stands at 1.05 rather than at the middle, 1.5, as on Nordic flags.
            Line(new(0, 1), new(3, 1), 0.36f, color);
            Line(new(1.05f, 0), new(1.05f, 2), 0.36f, color);
        }

        void Disc(SKColor color)
        {
            using var fill = Fill(color);
            canvas.DrawCircle(1.5f, 1, 0.6f, fill);
        }

        void Line(SKPoint from, SKPoint to, float width, SKColor color)
        {
            using var stroke = new SKPaint
            {
                Color = color,
                IsAntialias = true,
                StrokeWidth = width,
            };
            canvas.DrawLine(from, to, stroke);
        }
    }

    public static void Banners(SKCanvas canvas, int height)
    {
        string[] words = ["HIT IT HERE!", "SIX PLEASE", "HOWZAT!", "WE BELIEVE", "ONE MORE RUN", "HELLO MUM", "BOWL HIM OUT", "12TH MAN"];
        SKColor[] letters = [new(190, 30, 40), new(20, 50, 140), new(20, 20, 24), new(16, 100, 60)];
        const float wide = Size / (float)BannerCount;
        for (int i = 0; i < BannerCount; i++)
        {
            // Banners 1, 4 and 7 are yellow. The letters repeat after four instead of three, so of
            // the banners that share a letter colour only 2 and 6 also share their sheet.
            var sheet = i % 3 == 1 ? new SKColor(250, 206, 60) : new SKColor(232, 228, 216);
            Rect(canvas, i * wide, 0, wide, height, sheet);
            SignWriter.Centered(
                canvas,
                words[i],
                (i + 0.5f) * wide,
                height * 0.84f,
                height * 0.88f,
                wide * 0.9f,
                letters[i % letters.Length]
            );
        }
    }

    public static void Lamps(SKCanvas canvas, int height)
    {
        canvas.DrawColor(new SKColor(26, 28, 34));
        using var glass = Fill(SKColors.White);
        using var ring = Fill(150, 160, 176);
        // Each lamp sits in a square as wide as the strip is high: at a height of 64 the centres
        // are 32, 96, 160 and so on. The height must be above zero, or the loop would not end.
        for (int x = height / 2; x < Size; x += height)
        {
            // The ring goes first and the smaller glass over it, which leaves a rim of 6% of the
            // height.
            canvas.DrawCircle(x, height / 2f, height * 0.44f, ring);
            canvas.DrawCircle(x, height / 2f, height * 0.38f, glass);
        }
    }
}
