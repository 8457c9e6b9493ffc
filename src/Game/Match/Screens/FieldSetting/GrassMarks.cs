using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.FieldSetting;

/// <summary>Lines on the grass, drawn anew each frame. Their widths are canvas units, so that zooming doesn't change them.</summary>
sealed class GrassMarks(View view)
{
    const float Height = 0.8f;
    const float HatchStep = 12;
    const int RingDashes = 56;
    const int OvalPoints = 120;

    readonly List<Trail> strokes = [];
    int used;
    float groundPerUnit;

    /// <summary>Hides the last frame's lines.</summary>
    /// <param name="perUnit">How much of the ground one canvas unit covers in this frame.</param>
    public void Begin(float perUnit)
    {
        foreach (var stroke in strokes)
            stroke.Visible = false;
        used = 0;
        groundPerUnit = perUnit;
    }

    public void Clear()
    {
        view.Trails.RemoveAll(strokes.Contains);
        strokes.Clear();
    }

    public void Line(Vector3 start, Vector3 end, SKColor color, float width)
    {
        var points = Stroke(color, width);
        points.Add(start with { Y = Height });
        points.Add(end with { Y = Height });
    }

    /// <summary>The edge of the inner field.</summary>
    public void Ring(SKColor color)
    {
        for (int dash = 0; dash < RingDashes; dash++)
            Line(OnRing((dash - 0.3f) / RingDashes), OnRing((dash + 0.3f) / RingDashes), color, 5);
    }

    public void Oval(Vector3 middle, float halfWidth, float halfLength, SKColor color, float width)
    {
        var points = Stroke(color, width);
        for (int i = 0; i <= OvalPoints; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / OvalPoints);
            points.Add(middle + new Vector3(x * halfWidth, Height, z * halfLength));
        }
    }

    /// <summary>A hatched box between any two opposite corners.</summary>
    public void Zone(Vector3 corner, Vector3 opposite, SKColor color)
    {
        Vector3 low = Vector3.Min(corner, opposite);
        Vector3 high = Vector3.Max(corner, opposite);
        Line(low, low with { X = high.X }, color, 4);
        Line(low, low with { Z = high.Z }, color, 4);
        Line(high, high with { X = low.X }, color, 4);
        Line(high, high with { Z = low.Z }, color, 4);

        // Each line follows z = x + rise, so that the hatching of neighbouring zones meets.
        for (float rise = MathF.Ceiling((low.Z - high.X) / HatchStep) * HatchStep; rise < high.Z - low.X; rise += HatchStep)
        {
            float from = MathF.Max(low.X, low.Z - rise);
            float to = MathF.Min(high.X, high.Z - rise);
            Line(new(from, 0, from + rise), new(to, 0, to + rise), color.Fade(color.Alpha / 255f * 0.7f), 4);
        }
    }

    /// <summary>A point on the ring, which has two half circles and straight sides between them.</summary>
    /// <param name="part">The part of the way round.</param>
    static Vector3 OnRing(float part)
    {
        const float side = 2 * FieldRules.PitchEnd;
        const float half = side + MathF.PI * FieldRules.Ring;
        float way = (part + 1) % 1 * 2 * half;
        float along = way % half;
        var (sin, cos) = MathF.SinCos(MathF.Max(along - side, 0) / FieldRules.Ring);
        var place = new Vector3(cos * FieldRules.Ring, 0, MathF.Min(along, side) - FieldRules.PitchEnd + sin * FieldRules.Ring);
        return way < half ? place : -place;
    }

    List<Vector3> Stroke(SKColor color, float width)
    {
        if (used == strokes.Count)
        {
            strokes.Add(new() { Fades = false });
            view.Trails.Add(strokes[^1]);
        }
        var stroke = strokes[used++];
        stroke.Visible = true;
        stroke.Color = new(color.Red, color.Green, color.Blue, color.Alpha);
        stroke.Width = width * groundPerUnit;
        stroke.Points.Clear();
        return stroke.Points;
    }
}
