using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>Paints the interface into a picture in memory, for sheets and reviews on machines without a window.</summary>
public sealed class PicturePainter(SKBitmap picture) : IPainter
{
    public void Draw(ReadOnlySpan<Quad> quads)
    {
        using var canvas = new SKCanvas(picture);
        foreach (var quad in quads)
        {
            using var veil = new SKPaint { Color = SKColors.White.WithAlpha(quad.Seen) };
            canvas.Save();
            canvas.ClipRect(quad.Clip);
            canvas.Translate(quad.X, quad.Y);
            canvas.SaveLayer(new SKRect(0, 0, quad.Sprite.Width, quad.Sprite.Height), veil);
            canvas.ClipRect(new SKRect(0, 0, quad.Sprite.Width, quad.Sprite.Height));
            quad.Sprite.Paint(canvas);
            canvas.Restore();
            canvas.Restore();
        }
    }

    public void ForgetAll() { }
}
