using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>The few strokes of which every look is made.</summary>
public static class Brush
{
    public const float LineSpacing = 1.5f;

    public static SKPaint Fill(SKColor color) => new() { Color = color, IsAntialias = true };

    public static SKPaint Stroke(SKColor color, float width) =>
        new()
        {
            Color = color,
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Butt,
            StrokeJoin = SKStrokeJoin.Miter,
        };

    public static SKPaint Ramp(float x1, float y1, SKColor from, float x2, float y2, SKColor to) =>
        new()
        {
            IsAntialias = true,
            IsDither = true,
            Shader = SKShader.CreateLinearGradient(new(x1, y1), new(x2, y2), [from, to], SKShaderTileMode.Clamp),
        };

    public static SKPaint Down(float top, SKColor from, float foot, SKColor to) => Ramp(0, top, from, 0, foot, to);

    public static SKPaint Glow(float x, float y, float radius, SKColor color) =>
        new()
        {
            IsAntialias = true,
            IsDither = true,
            Shader = SKShader.CreateRadialGradient(new(x, y), radius, [color, color.Fade(0)], SKShaderTileMode.Clamp),
        };

    /// <summary>The signature shape: a box whose upright edges lean right.</summary>
    public static SKPath SlabPath(float x, float y, float width, float height, bool leftLeans = true, bool rightLeans = true)
    {
        float shift = height * Space.Lean;
        using var builder = new SKPathBuilder();
        builder.MoveTo(x + (leftLeans ? shift : 0), y);
        builder.LineTo(x + width, y);
        builder.LineTo(x + width - (rightLeans ? shift : 0), y + height);
        builder.LineTo(x, y + height);
        builder.Close();
        return builder.Detach();
    }

    public static void Slab(
        this SKCanvas canvas,
        float x,
        float y,
        float width,
        float height,
        SKPaint paint,
        bool leftLeans = true,
        bool rightLeans = true
    )
    {
        using var path = SlabPath(x, y, width, height, leftLeans, rightLeans);
        canvas.DrawPath(path, paint);
        paint.Dispose();
    }

    public static void Slab(
        this SKCanvas canvas,
        float x,
        float y,
        float width,
        float height,
        SKColor color,
        bool leftLeans = true,
        bool rightLeans = true
    ) => canvas.Slab(x, y, width, height, Fill(color), leftLeans, rightLeans);

    /// <summary>A thin leaning line from its foot at x upwards. A slab can't be this thin, because its width includes the lean.</summary>
    public static void Stripe(this SKCanvas canvas, float x, float y, float thickness, float height, SKColor color) =>
        canvas.Slab(x, y, thickness + height * Space.Lean, height, color);

    public static void Box(this SKCanvas canvas, float x, float y, float width, float height, SKPaint paint, float corner = 0)
    {
        canvas.DrawRoundRect(x, y, width, height, corner, corner, paint);
        paint.Dispose();
    }

    public static void Box(this SKCanvas canvas, float x, float y, float width, float height, SKColor color, float corner = 0) =>
        canvas.Box(x, y, width, height, Fill(color), corner);

    /// <summary>Until canvas.Restore(), everything drawn seems to stand above the surface and throws a soft shadow.</summary>
    public static void Lift(this SKCanvas canvas, float height, float strength = 0.45f)
    {
        float soft = height * 0.8f;
        using var shadow = SKImageFilter.CreateDropShadow(height * 0.5f, height, soft, soft, Tone.Night.Fade(strength));
        using var paint = new SKPaint { ImageFilter = shadow };
        canvas.SaveLayer(paint);
    }

    /// <summary>The second signature: a row of stitches, like a ball's seam. It shows energy, skill and progress.</summary>
    public static void Stitches(
        this SKCanvas canvas,
        float x,
        float y,
        float width,
        float height,
        int count,
        float filled,
        SKColor on,
        SKColor off,
        float gap = 4
    )
    {
        float shift = height * Space.Lean;
        float step = (width - shift + gap) / count;
        float stitch = step - gap + shift;
        for (int i = 0; i < count; i++)
        {
            float part = Math.Clamp(filled - i, 0, 1);
            float left = x + i * step;
            canvas.Slab(left, y, stitch, height, off);
            if (part > 0)
                canvas.Slab(left, y, shift + (stitch - shift) * part, height, on);
        }
    }

    /// <summary>The white frame that marks the focused control everywhere.</summary>
    public static void FocusFrame(this SKCanvas canvas, float width, float height) => canvas.Frame(width, height, 8, true);

    /// <summary>The same for rows, which stand closer together and have an upright left edge.</summary>
    public static void RowFrame(this SKCanvas canvas, float width, float height) => canvas.Frame(width, height, 5, false);

    static void Frame(this SKCanvas canvas, float width, float height, float away, bool leftLeans)
    {
        float side = away - 1 + 4 * Space.Lean;
        float left = leftLeans ? side : away;
        using var frame = SlabPath(-left, -away, width + left + side, height + 2 * away, leftLeans);
        using var pen = Stroke(Tone.Chalk, 4);
        canvas.DrawPath(frame, pen);
    }

    /// <summary>
    /// Until canvas.Restore(), black becomes the night, middle grey the given colour, and white stays white. So any picture takes on the
    /// team's colour.
    /// </summary>
    public static void BeginDuotone(this SKCanvas canvas, SKColor color)
    {
        var dark = color.Darker(0.85f);
        byte[] opaque = new byte[256];
        byte[] red = new byte[256];
        byte[] green = new byte[256];
        byte[] blue = new byte[256];
        for (int i = 0; i < 256; i++)
        {
            float light = Math.Clamp((i / 255f - 0.08f) * 1.45f, 0, 1);
            var tone = light < 0.5f ? dark.Mix(color, light * 2) : color.Mix(Tone.Chalk, (light - 0.5f) * 2);
            opaque[i] = (byte)i;
            red[i] = tone.Red;
            green[i] = tone.Green;
            blue[i] = tone.Blue;
        }
        const float r = 0.3f;
        const float g = 0.59f;
        const float b = 0.11f;
        using var brightness = SKColorFilter.CreateColorMatrix([r, g, b, 0, 0, r, g, b, 0, 0, r, g, b, 0, 0, 0, 0, 0, 1, 0]);
        using var map = SKColorFilter.CreateTable(opaque, red, green, blue);
        using var both = SKColorFilter.CreateCompose(map, brightness);
        using var paint = new SKPaint { ColorFilter = both };
        canvas.SaveLayer(paint);
    }

    /// <summary>Writes one line, and returns its width; y is the middle of its capitals. Text that is too long is made to fit.</summary>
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

    /// <summary>Writes sentences in as many lines as they need, and returns the y after the last.</summary>
    /// <param name="leans">Whether each line starts a little farther left, along the edge of a slab.</param>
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

    /// <summary>
    /// Notes what a drawing says if the canvas only collects words. Returns whether it does, so that nothing needs to be drawn.
    /// </summary>
    public static bool TryNote(this SKCanvas canvas, string text, float width, float height)
    {
        if (canvas is not WordCanvas words)
            return false;
        words.Note(text, new(0, 0, width, height), false);
        return true;
    }

    /// <summary>A key or a pad button as a small sign, whose upper right corner is at (right, y).</summary>
    public static void KeySign(this SKCanvas canvas, string text, float right, float y, float size)
    {
        float scale = size / Face.Label.Size * 0.7f;
        float width = MathF.Max(Face.Label.Measure(text) * scale + size * 0.5f, size);
        canvas.Box(right - width, y, width, size, Tone.Chalk, size * 0.2f);
        canvas.Save();
        canvas.Translate(right - width / 2, y + size / 2);
        canvas.Scale(scale);
        canvas.Write(text, 0, 0, Face.Label, Tone.Night, Align.Center);
        canvas.Restore();
    }

    /// <summary>Breaks text between words and at its own line breaks, into lines of about the same length.</summary>
    public static IReadOnlyList<string> Wrap(string text, TypeStyle style, float width) => Typesetter.Of(style).Wrap(text, width);
}
