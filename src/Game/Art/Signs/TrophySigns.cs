using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Bodies.Equipment;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The trophies as poster drawings, made from the same models as the cups that a winning side lifts.</summary>
public static class TrophySigns
{
    // Trophies are seen a little from above, and lit from the upper left.
    const float TiltRadians = 0.2f;

    static readonly Vector3 light = Vector3.Normalize(new(-0.8f, 0.45f, 0.6f));

    /// <summary>Paints a trophy of the trophy table centred on (x, y), as tall as the size.</summary>
    public static void Trophy(this SKCanvas canvas, string name, float x, float y, float size)
    {
        // Triangles have hard edges. Painted larger and then made smaller, they become smooth.
        const int finer = 3;
        const int most = 2400;
        int pixels = Math.Clamp((int)(size * canvas.TotalMatrix.ScaleX * finer), 64, most);
        using var large = new SKBitmap(pixels, pixels);
        using (var distant = new SKCanvas(large))
            PaintMesh(distant, name, pixels);
        using var picture = SKImage.FromBitmap(large);
        canvas.DrawImage(
            picture,
            SKRect.Create(x - size / 2, y - size / 2, size, size),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
            null
        );
    }

    static void PaintMesh(SKCanvas canvas, string name, float size)
    {
        var cup = Trophies.Of(name).Handmade!(0);
        var turn = Matrix4x4.CreateRotationX(TiltRadians);
        var points = Array.ConvertAll(cup.Points, p => Vector3.Transform(p, turn));
        var normals = Array.ConvertAll(cup.Normals(), n => Vector3.Transform(n, turn));
        float top = points.Max(static p => p.Y);
        float bottom = points.Min(static p => p.Y);
        float scale = size / (top - bottom);

        var colors = new SKColor[points.Length];
        for (int i = 0; i < colors.Length; i++)
        {
            float lit = Trophies.IsMetal(name, cup.Points[i]) ? Mirrored(normals[i]) : 0.5f + MathF.Max(Vector3.Dot(normals[i], light), 0);
            colors[i] = Shown(Trophies.Colour(name, cup.Points[i]) * lit);
        }

        // What lies behind is painted first.
        var faces = new List<(float Depth, int First)>();
        for (int i = 0; i < cup.Indices.Length; i += 3)
        {
            var (a, b, c) = (points[cup.Indices[i]], points[cup.Indices[i + 1]], points[cup.Indices[i + 2]]);
            if (Vector3.Cross(b - a, c - a).Z > 0)
                faces.Add((a.Z + b.Z + c.Z, i));
        }
        faces.Sort();
        int[] corners = [.. faces.SelectMany(f => cup.Indices.AsSpan(f.First, 3).ToArray())];
        var places = Array.ConvertAll(corners, i => new SKPoint(size / 2 + points[i].X * scale, (top - points[i].Y) * scale));
        using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, places, Array.ConvertAll(corners, i => colors[i]));
        using var paint = new SKPaint();
        canvas.DrawVertices(mesh, SKBlendMode.Dst, paint);
    }

    /// <summary>The light that polished metal shows here. The lamps are those of the figures' shader.</summary>
    static float Mirrored(Vector3 normal)
    {
        var ray = Vector3.Reflect(-Vector3.UnitZ, normal);
        float sky = Ease.Cross(Ease.Part(ray.Y, -0.7f, 1.1f));
        float Lamp(float side, float width) => Ease.Cross(1 - Ease.Part(MathF.Abs(ray.X - side), width * 0.3f, width * 0.7f));
        return 0.1f + 0.42f * sky + (2.6f * Lamp(-0.62f, 0.3f) + 1.2f * Lamp(0.8f, 0.2f)) * (0.3f + 0.7f * sky);
    }

    /// <summary>Bright light runs softly into white.</summary>
    static SKColor Shown(Vector3 light)
    {
        var shown = Vector3.SquareRoot(Vector3.One - Vector3.Exp(-2 * light)) * 255;
        return new((byte)shown.X, (byte)shown.Y, (byte)shown.Z);
    }
}
