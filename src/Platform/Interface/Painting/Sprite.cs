using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>A look at one size in the window's pixels. A painter paints it once and from then on only moves the picture.</summary>
public sealed class Sprite(ILook look, int width, int height, int bleed, float scale, int stretch = 1, bool isOpaque = false)
{
    readonly Palette palette = Palette.Current;

    public int Width => width + 2 * bleed;
    public int Height => height + 2 * bleed;

    public int Stretch => stretch;

    public bool IsOpaque => isOpaque;

    /// <summary>Pictures of one kind are painted by the same code.</summary>
    public Type Kind => look.GetType();

    /// <summary>Room for a glow or a shadow on every side, in pixels.</summary>
    public int Bleed => bleed;

    /// <summary>The words on it, in canvas units from the corner of its box.</summary>
    public IReadOnlyList<Writing> Writings => field ??= Read();

    internal long LastFrame { get; set; }

    public void Paint(SKCanvas canvas)
    {
        canvas.Translate(bleed, bleed);
        canvas.Scale(scale);
        var before = Palette.Current;
        Palette.Current = palette;
        look.Paint(canvas, width / scale, height / scale);
        Palette.Current = before;
    }

    public override string ToString() => $"{look.GetType().Name} {width} x {height}";

    List<Writing> Read()
    {
        using var canvas = new WordCanvas((int)(width / scale) + 1, (int)(height / scale) + 1);
        look.Paint(canvas, width / scale, height / scale);
        return canvas.Writings;
    }
}
