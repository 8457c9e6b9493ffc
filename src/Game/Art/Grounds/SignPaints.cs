using SkiaSharp;
using static Zorvanta.Game.Art.Grounds.Paints;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Sponsors, flags and lamps, as rows of the paint sheet.</summary>
static class SignPaints
{
    static readonly (string Words, SKColor Ground, SKColor Accent, SKColor Letters)[] sponsors =
    [
        ("HARBOUR BANK", new(14, 42, 128), new(30, 96, 220), SKColors.White),
        ("VOLT ENERGY", new(222, 74, 12), new(255, 168, 20), SKColors.White),
        ("KESTREL AIR", new(0, 108, 104), new(20, 190, 160), SKColors.White),
        ("NORTHSTAR TEA", new(150, 18, 38), new(236, 62, 62), new(255, 236, 190)),
        ("MANGO MOBILE", new(250, 178, 8), new(255, 222, 70), new(40, 24, 80)),
        ("LUMEN PAINTS", new(235, 238, 244), new(180, 60, 200), new(60, 26, 110)),
        ("ZORVANTA", new(12, 14, 30), new(250, 92, 20), SKColors.White),
        ("SUNDAR TYRES", new(20, 22, 24), new(228, 208, 24), new(246, 226, 40)),
    ];

    // Two sponsors a row, each with a slanted accent at its ends.
    public static void Boards(SKCanvas canvas, int height, int first)
    {
        const int width = Size / 2;
        for (int i = 0; i < 2; i++)
        {
            var (words, ground, accent, letters) = sponsors[first + i];
            int x = i * width;
            using var sheen = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(
                    new(0, 0),
                    new(0, height),
                    [Times(ground, 1.18f), Times(ground, 0.82f)],
                    SKShaderTileMode.Clamp
                ),
            };
            canvas.DrawRect(x, 0, width, height, sheen);
            for (int k = 0; k < 5; k++)
            {
                using var stripe = new SKPaint
                {
                    Color = accent,
                    IsAntialias = true,
                    StrokeWidth = 20 - k * 3,
                };
                canvas.DrawLine(x + 14 + k * 26, height + 4, x + 38 + k * 26, -4, stripe);
                canvas.DrawLine(x + width - 38 - k * 26, height + 4, x + width - 14 - k * 26, -4, stripe);
            }
            SignWriter.Centered(canvas, words, x + width / 2f, height * 0.82f, height * 0.90f, width * 0.66f, letters);
        }
    }

    // Colours that fans wave: stripes, sashes, discs and crosses. A cloth is drawn half as high as wide, and pressed together.
    public static void Flags(SKCanvas canvas, int height)
    {
        const float wide = Size / 8f;
        SKColor navy = new(20, 40, 130);
        SKColor red = new(200, 30, 40);
        SKColor gold = new(250, 196, 40);
        SKColor green = new(16, 110, 66);
        SKColor violet = new(120, 30, 140);
        SKColor sea = new(20, 150, 190);
        Action<SKColor>[] marks = [Sash, Disc, Stripes, Cross, Disc, Sash, Stripes, Cross];
        (SKColor Ground, SKColor Mark)[] cloths =
        [
            (navy, SKColors.White),
            (red, gold),
            (new(240, 120, 20), SKColors.White),
            (green, SKColors.White),
            (gold, navy),
            (SKColors.White, red),
            (violet, gold),
            (sea, SKColors.White),
        ];
        for (int i = 0; i < cloths.Length; i++)
        {
            Rect(canvas, i * wide, 0, wide, height, cloths[i].Ground);
            canvas.Save();
            canvas.ClipRect(new(i * wide, 0, (i + 1) * wide, height));
            canvas.Translate(i * wide, 0);
            canvas.Scale(wide / 3, height / 2f);
            marks[i](cloths[i].Mark);
            canvas.Restore();
        }

        void Sash(SKColor color) => Line(new(-0.3f, 2.2f), new(3.3f, -0.2f), 0.62f, color);

        void Stripes(SKColor color) => Line(new(0, 1), new(3, 1), 0.68f, color);

        void Cross(SKColor color)
        {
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

    // What fans have painted on old sheets.
    public static void Banners(SKCanvas canvas, int height)
    {
        string[] words = ["HIT IT HERE!", "SIX PLEASE", "HOWZAT!", "WE BELIEVE", "ONE MORE RUN", "HELLO MUM", "BOWL HIM OUT", "12TH MAN"];
        SKColor[] letters = [new(190, 30, 40), new(20, 50, 140), new(20, 20, 24), new(16, 100, 60)];
        const float wide = Size / 8f;
        for (int i = 0; i < words.Length; i++)
        {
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

    // Round lamps in a dark frame; a floodlight head shows several rows of them.
    public static void Lamps(SKCanvas canvas, int height)
    {
        canvas.DrawColor(new SKColor(26, 28, 34));
        using var glass = Fill(SKColors.White);
        using var ring = Fill(150, 160, 176);
        for (int x = height / 2; x < Size; x += height)
        {
            canvas.DrawCircle(x, height / 2f, height * 0.44f, ring);
            canvas.DrawCircle(x, height / 2f, height * 0.38f, glass);
        }
    }
}
