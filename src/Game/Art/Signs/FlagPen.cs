using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The few shapes of which flags are made. The flag is 1.5 wide and 1 high.</summary>
sealed class FlagPen(SKCanvas canvas)
{
    public const float Width = 1.5f;
    public const float Height = 1;

    /// <summary>The whole flag in one colour.</summary>
    public FlagPen All(uint color) => Part(0, 0, Width, Height, color);

    public FlagPen Part(float x, float y, float width, float height, uint color)
    {
        canvas.Box(x, y, width, height, Color(color));
        return this;
    }

    /// <summary>Bands from top to bottom. A colour may be repeated for a wider band.</summary>
    public FlagPen Rows(params ReadOnlySpan<uint> colors)
    {
        for (int i = 0; i < colors.Length; i++)
            Part(0, (float)i / colors.Length, Width, 1f / colors.Length + 0.01f, colors[i]);
        return this;
    }

    /// <summary>Bands from the pole outwards.</summary>
    public FlagPen Columns(params ReadOnlySpan<uint> colors)
    {
        for (int i = 0; i < colors.Length; i++)
            Part(Width * i / colors.Length, 0, Width / colors.Length + 0.01f, Height, colors[i]);
        return this;
    }

    public FlagPen Disc(float x, float y, float radius, uint color)
    {
        using var paint = Brush.Fill(Color(color));
        canvas.DrawCircle(x, y, radius, paint);
        return this;
    }

    public FlagPen Ring(float x, float y, float radius, float width, uint color)
    {
        using var paint = Brush.Stroke(Color(color), width);
        canvas.DrawCircle(x, y, radius, paint);
        return this;
    }

    /// <param name="inner">How far the corners between the points lie from the middle, as a share of the radius.</param>
    public FlagPen Star(float x, float y, float radius, uint color, int points = 5, float inner = 0.4f)
    {
        using var star = Icon.StarPath(x, y, radius, points, inner);
        return Path(color, star);
    }

    /// <inheritdoc cref="Star"/>
    public FlagPen Stars(uint color, int points, float inner, params ReadOnlySpan<(float X, float Y, float Radius)> stars)
    {
        foreach (var (x, y, radius) in stars)
            Star(x, y, radius, color, points, inner);
        return this;
    }

    /// <summary>A shape with straight edges.</summary>
    public FlagPen Shape(uint color, params ReadOnlySpan<(float X, float Y)> corners)
    {
        using var shape = new SKPathBuilder();
        shape.MoveTo(corners[0].X, corners[0].Y);
        foreach (var (x, y) in corners[1..])
            shape.LineTo(x, y);
        shape.Close();
        using var path = shape.Detach();
        return Path(color, path);
    }

    /// <param name="data">SVG path data.</param>
    public FlagPen Svg(uint color, string data)
    {
        using var path = SKPath.ParseSvgPathData(data);
        return Path(color, path);
    }

    /// <summary>The same shape several times, turned around a point.</summary>
    /// <param name="data">SVG path data, as seen from that point.</param>
    public FlagPen Around(uint color, float x, float y, int times, string data)
    {
        for (int i = 0; i < times; i++)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(360f * i / times);
            Svg(color, data);
            canvas.Restore();
        }
        return this;
    }

    public FlagPen Line(uint color, float width, float x1, float y1, float x2, float y2)
    {
        using var paint = Brush.Stroke(Color(color), width);
        canvas.DrawLine(x1, y1, x2, y2, paint);
        return this;
    }

    /// <summary>The British flag in the upper quarter at the pole.</summary>
    public FlagPen UnionJack()
    {
        const float width = Width / 2;
        const float height = Height / 2;
        const uint blue = 0x012169;
        const uint red = 0xC8102E;
        const uint white = 0xFFFFFF;
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, width, height), SKClipOperation.Intersect, true);
        Part(0, 0, width, height, blue);
        Line(white, height * 0.2f, 0, 0, width, height).Line(white, height * 0.2f, 0, height, width, 0);
        Line(red, height * 0.07f, 0, 0, width, height).Line(red, height * 0.07f, 0, height, width, 0);
        Part(0, height * 0.34f, width, height * 0.32f, white).Part(width / 2 - height * 0.16f, 0, height * 0.32f, height, white);
        Part(0, height * 0.4f, width, height * 0.2f, red).Part(width / 2 - height * 0.1f, 0, height * 0.2f, height, red);
        canvas.Restore();
        return this;
    }

    static SKColor Color(uint rgb) => new(rgb | 0xFF000000);

    FlagPen Path(uint color, SKPath path)
    {
        using var paint = Brush.Fill(Color(color));
        canvas.DrawPath(path, paint);
        return this;
    }
}
