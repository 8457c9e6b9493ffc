using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Headless;

/// <summary>Paints each kind of picture of the interface once beforehand, because the first time takes ten times as long.</summary>
sealed class FirstStrokes : IPainter, IDisposable
{
    readonly HashSet<Type> known = [];
    readonly SKBitmap scrap = new(256, 64);

    public void Draw(ReadOnlySpan<Quad> quads)
    {
        foreach (var quad in quads)
        {
            if (!known.Add(quad.Sprite.Kind))
                continue;
            using var canvas = new SKCanvas(scrap);
            quad.Sprite.Paint(canvas);
        }
    }

    public void ForgetAll() { }

    public void Dispose() => scrap.Dispose();
}
