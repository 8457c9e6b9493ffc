using SkiaSharp;

namespace Zorvanta.Platform.Interface;

public static partial class Brush
{
    /// <summary>From line to line, in parts of the size.</summary>
    public const float LineSpacing = 1.5f;

    /// <summary>Writes one line; y is the middle of its capitals. Text that is too long makes itself fit. Returns its width.</summary>
    public static float Write(
        this SKCanvas canvas,
        string text,
        float x,
        float y,
        TypeStyle style,
        SKColor color,
        Align align = Align.Left,
        float maxWidth = float.MaxValue
    )
    {
        if (text.Length == 0)
            return 0;
        var fit = TextFit.Of(text, style, maxWidth);
        float left = align switch
        {
            Align.Left => x,
            Align.Center => x - fit.Width / 2,
            _ => x - fit.Width,
        };
        float high = style.CapHeight * fit.Small;
        if (canvas is WordCanvas words)
        {
            words.Note(text, new(left, y - high / 2, left + fit.Width, y + high / 2), fit.WasCut);
            return fit.Width;
        }
        canvas.Save();
        canvas.Translate(left, y + high / 2);
        canvas.Scale(fit.Narrow * fit.Small, fit.Small);
        using var paint = Fill(color);
        using var line = SKTextBlob.CreateHorizontal(fit.Text, style.Font, style.Places(fit.Text).AsSpan(..^1), 0);
        if (line != null)
            canvas.DrawText(line, 0, 0, paint);
        canvas.Restore();
        return fit.Width;
    }

    /// <summary>Writes sentences in as many lines as the width asks for; y is the middle of the first line. Returns the y after the last.</summary>
    /// <param name="leans">Each line starts a little more to the left, along the edge of a slab.</param>
    public static float WriteLines(
        this SKCanvas canvas,
        string text,
        float x,
        float y,
        TypeStyle style,
        SKColor color,
        float width,
        Align align = Align.Left,
        bool leans = false
    )
    {
        float step = style.Size * LineSpacing;
        var lines = Wrap(text, style, width);
        if (canvas is WordCanvas words)
        {
            float left = align switch
            {
                Align.Left => x,
                Align.Center => x - width / 2,
                _ => x - width,
            };
            words.Note(text, new(left, y - step / 2, left + width, y + (lines.Count - 0.5f) * step), false);
            return y + lines.Count * step;
        }
        foreach (string line in lines)
        {
            canvas.Write(line, x, y, style, color, align, width);
            y += step;
            if (leans)
                x -= step * Space.Lean;
        }
        return y;
    }

    /// <summary>Says what a drawing reads. True when the canvas only collects words, and nothing needs to be drawn.</summary>
    public static bool Reads(this SKCanvas canvas, string text, float width, float height)
    {
        if (canvas is not WordCanvas words)
            return false;
        words.Note(text, new(0, 0, width, height), false);
        return true;
    }

    /// <summary>A key or a pad button as a small sign whose upper right corner is at (right, y).</summary>
    public static void KeySign(this SKCanvas canvas, string text, float right, float y, float size)
    {
        float scale = size / Face.Label.Size * 0.7f,
            width = MathF.Max(Face.Label.Measure(text) * scale + size * 0.5f, size);
        canvas.Box(right - width, y, width, size, Tone.Chalk, size * 0.2f);
        canvas.Save();
        canvas.Translate(right - width / 2, y + size / 2);
        canvas.Scale(scale);
        canvas.Write(text, 0, 0, Face.Label, Tone.Night, Align.Center);
        canvas.Restore();
    }

    /// <summary>Breaks text between words, and at its own line breaks, into lines of about the same length.</summary>
    public static IReadOnlyList<string> Wrap(string text, TypeStyle style, float width) => Typesetter.Of(style).Wrap(text, width);
}
