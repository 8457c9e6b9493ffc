/*
 * Paints a blurred stadium as a backdrop in three steps: a sharp scene on a small bitmap, a
 * blurred copy of it, and that copy stretched over the box. A dark gradient and a faint slab then
 * go on top at full size, so they stay sharp.
 */
using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>A stadium at night in one colour, far out of focus, as a calm background for words.</summary>
readonly record struct StadiumLook(SKColor Color) : ILook
{
    /// <summary>
    /// PaintStadium's coordinates are written for this 192 x 108 grid, so a new size means moving
    /// the shapes too.
    /// </summary>
    const int Wide = 192;
    const int Tall = 108;

    public static int Stretch => 4;

    public static bool IsOpaque => true;

    /// <summary>Painted small and stretched, it is soft and forty times as fast.</summary>
    public void Paint(SKCanvas canvas, float width, float height)
    {
        using var sharp = Picture(PaintStadium);
        using var soft = Picture(distant =>
        {
            // Clamp repeats the border pixels. Otherwise the blur would mix in transparency at the
            // edges, and the look promises to be opaque.
            using var blur = SKImageFilter.CreateBlur(6, 6, SKShaderTileMode.Clamp);
            using var paint = new SKPaint { ImageFilter = blur };
            distant.DrawImage(sharp, 0, 0, SKSamplingOptions.Default, paint);
        });
        canvas.DrawImage(soft, new SKRect(0, 0, width, height), new SKSamplingOptions(SKCubicResampler.Mitchell), null);
        canvas.Box(0, 0, width, height, Brush.Down(0, Tone.Night.Fade(0.5f), height * 0.62f, Tone.Night.Fade(0.88f)));
        canvas.Slab(width * 0.72f, 0, width, height, Color.Fade(0.12f));
    }

    static SKImage Picture(Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(Wide, Tall);
        using var canvas = new SKCanvas(bitmap);
        paint(canvas);
        return SKImage.FromBitmap(bitmap);
    }

    void PaintStadium(SKCanvas canvas)
    {
        canvas.Box(0, 0, Wide, Tall, Color.Darker(0.55f));
        using (var stands = SKPath.ParseSvgPathData("M-10 32 Q60 56 202 18 V70 H-10 Z"))
        using (var crowd = Brush.Fill(Color.Darker(0.2f)))
            canvas.DrawPath(stands, crowd);
        // Covers the lower part of the stands, from 62 to 70, so it has to be drawn after them.
        canvas.Box(-10, 62, 212, 60, Color);

        ReadOnlySpan<(float X, float Y)> lamps = [(16, 24), (72, 34), (124, 26), (176, 12)];
        foreach (var (x, y) in lamps)
        {
            // The glow has faded to nothing 46 units from the lamp, so filling the whole picture
            // changes only that circle.
            canvas.Box(0, 0, Wide, Tall, Brush.Glow(x, y, 46, Color.Lighter(0.22f).Fade(0.7f)));
            canvas.Slab(x - 8, y - 4, 16, 7, Color.Lighter(0.5f));
        }
    }
}
