using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>How a peak sits on an oval around the head. Lengths are the head's.</summary>
/// <param name="Width">Half the width of the oval.</param>
/// <param name="Depth">How far the oval reaches from its middle to the front.</param>
/// <param name="Middle">How far ahead the middle of the oval lies.</param>
/// <param name="Thickness">Half of it.</param>
/// <param name="Droop">How steeply it falls towards its rim. Below 0, it rises.</param>
/// <param name="Curl">How much its sides are bent down.</param>
/// <param name="Angle">How far around it reaches from the front to each side, in radians.</param>
readonly record struct BrimFit(
    float Height,
    float Width,
    float Depth,
    float Middle,
    float Length,
    float Thickness,
    float Droop,
    float Curl,
    float Angle
);

/// <summary>The peaks of caps and helmets, which are too thin to be measured as solids.</summary>
static class Brim
{
    public static Surface Peak(BrimFit fit, int level)
    {
        var (columns, rows) =
            level == 0 ? (21, 6)
            : level == 1 ? (17, 3)
            : (7, 3);
        var top = Surface.Sheet(columns, rows, false, (i, j) => Sheet(fit, i, j, columns, rows, 1));
        var under = Surface.Sheet(columns, rows, false, (i, j) => Sheet(fit, columns - 1 - i, j, columns, rows, -1));
        return Surface.Of(top, under);
    }

    static Vector3 Sheet(BrimFit fit, int column, int row, int columns, int rows, int side)
    {
        var u = column * 2f / (columns - 1) - 1;
        var v = row / (rows - 1f);
        // Top and underside meet at the rim.
        var isRim = row == rows - 1 || column == 0 || column == columns - 1;
        var half = new Vector3(0, isRim ? 0 : fit.Thickness * side, 0);
        return Head.FromHead(At(fit, u, v) + half);
    }

    static Vector3 At(BrimFit fit, float u, float v)
    {
        var (sin, cos) = MathF.SinCos(u * fit.Angle);
        var reach = fit.Length * MathF.Pow(MathF.Max(0, MathF.Cos(u * fit.Angle * 1.28f)), 0.62f) * v;
        var root = new Vector3(sin * fit.Width * 0.985f, 0, fit.Middle + cos * fit.Depth * 0.985f);
        var p = root + Vector3.Normalize(new Vector3(sin * 0.45f, 0, 1)) * reach;
        p.Y = fit.Height + 0.004f - fit.Droop * reach - p.X * p.X * fit.Curl * MathF.Min(1, v * 1.6f + 0.25f);
        return p;
    }
}
