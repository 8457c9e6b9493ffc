using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The words on the big screens of a ground. They are few, and so large that they can be read behind the play.</summary>
/// <param name="Score">For example "142-3".</param>
public sealed record ScoreLines(string Team, string Score, string Striker, string StrikerRuns, string Partner, string PartnerRuns);

/// <summary>Paints the big screens. This takes a few milliseconds, so do it once a ball and not in every frame.</summary>
public static class ScoreScreen
{
    public const int Width = 768;
    public const int Height = 384;

    const int TotalHeight = 176;

    static readonly SKColor pale = new(176, 196, 226);

    public static PictureData Idle => idle.Value;

    static readonly Lazy<PictureData> idle = new(() =>
        Paint(canvas =>
        {
            canvas.Clear(new SKColor(14, 22, 62));
            using var stripe = new SKPaint
            {
                Color = new(255, 45, 116),
                StrokeWidth = 44,
                IsAntialias = true,
            };
            for (int i = 0; i < 3; i++)
                canvas.DrawLine(Width - 150 + i * 74, Height + 30, Width - 30 + i * 74, -30, stripe);
            SignWriter.Left(canvas, "ZORVANTA", 44, 236, 150, Width - 220, SKColors.White);
        })
    );

    public static PictureData Paint(ScoreLines lines, Rgba color) =>
        Paint(canvas =>
        {
            canvas.Clear(new SKColor(8, 16, 44));
            using var band = new SKPaint { Color = Deep(color) };
            canvas.DrawRect(0, 0, Width, TotalHeight, band);
            using var line = new SKPaint { Color = new(250, 104, 24) };
            canvas.DrawRect(0, TotalHeight, Width, 8, line);
            SignWriter.Left(canvas, lines.Team, 28, 134, 126, 320, SKColors.White);
            SignWriter.Right(canvas, lines.Score, Width - 28, 146, 160, 380, SKColors.White);
            Row(canvas, lines.Striker, lines.StrikerRuns, 266, SKColors.White);
            Row(canvas, lines.Partner, lines.PartnerRuns, 358, pale);
        });

    /// <summary>Shows a picture made for the interface's canvas across the whole screen. A little of its top and foot is lost.</summary>
    public static PictureData Paint(ILook poster) =>
        Paint(canvas =>
        {
            const float scale = (float)Width / Ui.Width;
            canvas.Translate(0, (Height - Ui.Height * scale) / 2);
            canvas.Scale(scale);
            poster.Paint(canvas, Ui.Width, Ui.Height);
        });

    public static PictureData Paint(Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(bitmap))
            paint(canvas);
        return new PictureData(Width, Height, bitmap.Bytes);
    }

    // White words must be readable on it, and it must not outshine the cricketers.
    static SKColor Deep(Rgba color)
    {
        const float brightest = 108;
        float brightness = 0.30f * color.R + 0.59f * color.G + 0.11f * color.B;
        float part = Math.Min(brightest / MathF.Max(brightness, 1), 1);
        return new((byte)(color.R * part), (byte)(color.G * part), (byte)(color.B * part));
    }

    static void Row(SKCanvas canvas, string name, string runs, float line, SKColor color)
    {
        SignWriter.Left(canvas, name, 28, line, 84, 560, color);
        SignWriter.Right(canvas, runs, Width - 28, line, 88, 150, color);
    }
}
