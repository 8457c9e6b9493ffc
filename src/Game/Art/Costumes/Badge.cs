using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>The team's sign as it is sewn on chest, cap and helmet.</summary>
sealed class Badge
{
    const int Size = 64;

    // A flag is sewn on with a light edge. Otherwise it would be lost on a shirt of the same colour.
    const float Edge = 2.5f;

    readonly Vector4[]? threads;

    public Badge(Costume costume)
    {
        if (!Flags.Has(costume.Team) && !Crests.Ids.Contains(costume.Team))
            return;
        using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.TeamSign(costume.Team, TeamColors.Of(costume), Size / 2f, Size / 2f, Size * 0.9f);
            if (Flags.Has(costume.Team))
                Hem(canvas);
        }
        threads = Array.ConvertAll(bitmap.Pixels, Light);
    }

    static void Hem(SKCanvas canvas)
    {
        using var thread = new SKPaint
        {
            Color = SKColors.White,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = Edge,
            IsAntialias = true,
        };
        float height = Size * 0.9f * 0.72f;
        canvas.DrawRect(Edge / 2 + 1, (Size - height) / 2, Size - Edge - 2, height, thread);
    }

    /// <summary>The cloth with the badge on it, at a place as seen from the middle of the badge.</summary>
    public Vector3 On(Vector3 cloth, Vector2 at, float height)
    {
        at = new Vector2(at.X, -at.Y) / height * Size + new Vector2(Size / 2f - 0.5f);
        if (threads is null || at.X < 0 || at.Y < 0 || at.X >= Size - 1 || at.Y >= Size - 1)
            return cloth;
        var (x, y) = ((int)at.X, (int)at.Y);
        var i = y * Size + x;
        var thread = Vector4.Lerp(
            Vector4.Lerp(threads[i], threads[i + 1], at.X - x),
            Vector4.Lerp(threads[i + Size], threads[i + Size + 1], at.X - x),
            at.Y - y
        );
        return cloth * (1 - thread.W) + new Vector3(thread.X, thread.Y, thread.Z);
    }

    // Light times opacity, so that edges blend without a rim.
    static Vector4 Light(SKColor colour)
    {
        var shown = new Vector3(colour.Red, colour.Green, colour.Blue) / 255;
        return new Vector4(shown * shown * (colour.Alpha / 255f), colour.Alpha / 255f);
    }
}
