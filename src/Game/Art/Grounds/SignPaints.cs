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

    public static void Flags(SKCanvas canvas, int height)
    {
        SKColor[][] cloths =
        [
            [new(24, 60, 170), SKColors.White],
            [new(200, 30, 40), new(250, 200, 40)],
            [new(240, 120, 20), SKColors.White, new(20, 130, 60)],
            [new(16, 100, 60), SKColors.White],
            [new(250, 190, 20), new(20, 30, 90)],
            [SKColors.White, new(200, 30, 40)],
            [new(120, 30, 140), new(250, 200, 40)],
            [new(20, 150, 190), SKColors.White],
        ];
        float width = Size / (float)cloths.Length;
        for (int i = 0; i < cloths.Length; i++)
        for (int band = 0; band < cloths[i].Length; band++)
            Rect(canvas, i * width, band * height / (float)cloths[i].Length, width, height, cloths[i][band]);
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
