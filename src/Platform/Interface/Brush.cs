using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>The few strokes that every look is made of.</summary>
public static partial class Brush
{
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

    /// <summary>A fill that runs from one colour at the first point to another at the second.</summary>
    public static SKPaint Ramp(float x1, float y1, SKColor from, float x2, float y2, SKColor to) =>
        new()
        {
            IsAntialias = true,
            IsDither = true,
            Shader = SKShader.CreateLinearGradient(new(x1, y1), new(x2, y2), [from, to], SKShaderTileMode.Clamp),
        };

    /// <summary>A fill that is strongest at a point and gone at the radius.</summary>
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

    /// <summary>Fills a slab and disposes of the paint.</summary>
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

    /// <summary>A leaning line from the foot at x upwards. (A slab's width includes its lean, so it can't be this thin.)</summary>
    public static void Stripe(this SKCanvas canvas, float x, float y, float thickness, float height, SKColor color) =>
        canvas.Slab(x, y, thickness + height * Space.Lean, height, color);

    /// <summary>Fills a box and disposes of the paint.</summary>
    public static void Box(this SKCanvas canvas, float x, float y, float width, float height, SKPaint paint, float corner = 0)
    {
        canvas.DrawRoundRect(x, y, width, height, corner, corner, paint);
        paint.Dispose();
    }

    public static void Box(this SKCanvas canvas, float x, float y, float width, float height, SKColor color, float corner = 0) =>
        canvas.Box(x, y, width, height, Fill(color), corner);

    /// <summary>Whatever is drawn until canvas.Restore() stands above the surface and throws a soft shadow.</summary>
    public static void Lift(this SKCanvas canvas, float height, float strength = 0.45f)
    {
        float soft = height * 0.8f;
        using var shadow = SKImageFilter.CreateDropShadow(height * 0.5f, height, soft, soft, Tone.Night.Fade(strength));
        using var paint = new SKPaint { ImageFilter = shadow };
        canvas.SaveLayer(paint);
    }

    /// <summary>The second signature: a row of stitches, like a ball's seam. Shows energy, skill and progress.</summary>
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
        float step = (width - shift + gap) / count,
            stitch = step - gap + shift;
        for (int i = 0; i < count; i++)
        {
            float part = Math.Clamp(filled - i, 0, 1),
                left = x + i * step;
            canvas.Slab(left, y, stitch, height, off);
            if (part > 0)
                canvas.Slab(left, y, shift + (stitch - shift) * part, height, on);
        }
    }

    /// <summary>The white frame that marks the focused control everywhere, 6 away from its edge.</summary>
    public static void FocusFrame(this SKCanvas canvas, float width, float height) => canvas.Frame(width, height, 8, true);

    /// <summary>The same for rows, which stand closer together and begin upright.</summary>
    public static void RowFrame(this SKCanvas canvas, float width, float height) => canvas.Frame(width, height, 5, false);

    static void Frame(this SKCanvas canvas, float width, float height, float away, bool leftLeans)
    {
        float side = away - 1 + 4 * Space.Lean,
            left = leftLeans ? side : away;
        using var frame = SlabPath(-left, -away, width + left + side, height + 2 * away, leftLeans);
        using var pen = Stroke(Tone.Chalk, 4);
        canvas.DrawPath(frame, pen);
    }

    /// <summary>
    /// Everything drawn until canvas.Restore() keeps only its brightness: black becomes the night,
    /// middle grey the given colour, white stays white. Any picture then belongs to the team.
    /// </summary>
    public static void BeginDuotone(this SKCanvas canvas, SKColor color)
    {
        var dark = color.Darker(0.85f);
        byte[] opaque = new byte[256],
            red = new byte[256],
            green = new byte[256],
            blue = new byte[256];
        for (int i = 0; i < 256; i++)
        {
            float light = Math.Clamp((i / 255f - 0.08f) * 1.45f, 0, 1);
            var tone = light < 0.5f ? dark.Mix(color, light * 2) : color.Mix(Tone.Chalk, (light - 0.5f) * 2);
            (opaque[i], red[i], green[i], blue[i]) = ((byte)i, tone.Red, tone.Green, tone.Blue);
        }
        const float r = 0.3f,
            g = 0.59f,
            b = 0.11f;
        using var brightness = SKColorFilter.CreateColorMatrix([r, g, b, 0, 0, r, g, b, 0, 0, r, g, b, 0, 0, 0, 0, 0, 1, 0]);
        using var map = SKColorFilter.CreateTable(opaque, red, green, blue);
        using var both = SKColorFilter.CreateCompose(map, brightness);
        using var paint = new SKPaint { ColorFilter = both };
        canvas.SaveLayer(paint);
    }
}
