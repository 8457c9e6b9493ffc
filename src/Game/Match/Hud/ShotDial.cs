/*
 * Paints a round map with lit slices, a boundary ring and an arrow for the shot. Fielders are
 * separate looks, placed by the caller with Spot on the same dial. Spot knows nothing of IsTurned,
 * so the caller has to negate the places when the dial is turned.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Hud;

/// <summary>The field from above: the way of a shot, and lit, the ways in which it would have gone farthest.</summary>
/// <param name="Way">Degrees from behind the striker.</param>
/// <param name="IsTurned">The player looks from behind the striker.</param>
readonly record struct ShotDial(GoodWays Ways, float Way, bool IsTurned) : ILook
{
    const float Rim = 5;
    const float Dot = 11;

    /// <param name="place">From the middle of the field; 1 is the rope.</param>
    public static Box Spot(Box dial, Vector2 place)
    {
        // Whoever is beyond the rope is drawn on it: (3, 4) becomes (0.6, 0.8). The middle, with
        // length 0, is never normalized.
        if (place.Length() > 1)
            place = Vector2.Normalize(place);
        float reach = dial.Width / 2 - Rim;
        return dial.Centered(Dot, Dot).Moved(place.X * reach, place.Y * reach);
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        var middle = new SKPoint(width / 2, height / 2);
        // Must come before all painting, so that slices and arrow turn together.
        if (IsTurned)
            canvas.RotateDegrees(180, middle.X, middle.Y);
        using var grass = Brush.Fill(ScoreCorners.Glass);
        canvas.DrawCircle(middle, width / 2, grass);
        using var light = Brush.Fill(Tone.Good.Fade(0.42f));
        // Slice 0 begins at the top, and the others follow clockwise.
        for (int slice = 0; slice < GoodWays.Count; slice++)
            if (Ways.Has(slice))
                canvas.DrawArc(new(Rim, Rim, width - Rim, height - Rim), slice * GoodWays.Slice - 90, GoodWays.Slice, true, light);
        using var rope = Brush.Stroke(Tone.Chalk.Fade(0.6f), 2);
        canvas.DrawCircle(middle, width / 2 - Rim, rope);
        // Turns the canvas, so that PaintArrow need only draw straight up. Anything painted after
        // this would be turned as well.
        canvas.RotateDegrees(Way, middle.X, middle.Y);
        PaintArrow(canvas, middle, width / 2 - 2 * Rim);
    }

    static void PaintArrow(SKCanvas canvas, SKPoint tail, float length)
    {
        using var line = Brush.Stroke(Tone.Coin, 6);
        // The line stops 10 short of the tip, hidden under the head, which is 20 high. With a
        // length of 90 the line ends at 80 and the head covers 70 to 90.
        canvas.DrawLine(tail.X, tail.Y, tail.X, tail.Y - length + 10, line);
        using var tip = SKPath.ParseSvgPathData("M0 0 L10 20 H-10 Z");
        using var fill = Brush.Fill(Tone.Coin);
        canvas.Translate(tail.X, tail.Y - length);
        canvas.DrawPath(tip, fill);
    }

    public readonly record struct Fielder : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var dot = Brush.Fill(Tone.Chalk);
            canvas.DrawCircle(width / 2, height / 2, width / 2 - 1, dot);
        }
    }
}
