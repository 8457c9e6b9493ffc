/*
 * Draws cricket gear and a few scene props straight onto a canvas, as extension methods that take
 * a place, a size and colours. Nothing is kept between calls, and apart from two wood colours the
 * drawings share no state. Details are fractions of the given size, or lie in a space of 100 units
 * that is scaled to it, so a drawing keeps its proportions. Shapes are painted from back to front,
 * often with a clip that trims rough shading to an outline. Methods that move, turn or clip the
 * canvas restore it before they return.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Signs;

/// <summary>Things of cricket as small poster drawings. All sizes are canvas units.</summary>
public static class GearDrawings
{
    /// <summary>
    /// Used for the blade of the bat and for the bails. The darker tone is only for the shaded edge
    /// of the blade.
    /// </summary>
    static readonly SKColor wood = new(0xF2, 0xD6, 0xA0);
    static readonly SKColor woodShade = new(0xCB, 0x9E, 0x5E);

    /// <param name="turn">In degrees. Without one, the seam runs down the left side.</param>
    public static void Ball(this SKCanvas canvas, float x, float y, float radius, SKColor color, float turn = 0)
    {
        canvas.Save();
        // Everything after this turns with the ball, including the light and the shade, not just
        // the seam.
        canvas.RotateDegrees(turn, x, y);
        using var round = new SKPathBuilder();
        round.AddCircle(x, y, radius, SKPathDirection.Clockwise);
        using var outline = round.Detach();
        // The square, the lit disc, the seam circles and the outermost stitches all reach past the
        // ball, and this clip cuts them to its edge.
        canvas.ClipPath(outline, SKClipOperation.Intersect, true);
        canvas.Box(x - radius, y - radius, 2 * radius, 2 * radius, color.Darker(0.4f));
        // The lit disc is moved up and to the left, so the darker square behind it stays visible
        // as a crescent at the lower right. On the right, the light ends at 0.76 of the radius.
        using (var lit = Brush.Fill(color))
            canvas.DrawCircle(x - radius * 0.22f, y - radius * 0.2f, radius * 0.98f, lit);
        // The seam is part of a larger circle whose centre lies outside the ball. It crosses the
        // middle at x + 0.05 radius (1.55 - 1.5) and bends left to meet the edge at about x - 0.28
        // radius. Both threads and the stitches are measured from this circle.
        float seamX = x - radius * 1.5f;
        float seamRadius = radius * 1.55f;
        using var thread = Brush.Stroke(Tone.Chalk, radius * 0.07f);
        canvas.DrawCircle(seamX, y, seamRadius - radius * 0.13f, thread);
        canvas.DrawCircle(seamX, y, seamRadius + radius * 0.13f, thread);
        thread.StrokeWidth = radius * 0.06f;
        // The stitches lean a little across the seam.
        for (float degrees = -42; degrees <= 42; degrees += 7)
        {
            float inner = degrees * MathF.PI / 180;
            float outer = (degrees + 2.2f) * MathF.PI / 180;
            canvas.DrawLine(
                seamX + MathF.Cos(inner) * (seamRadius - radius * 0.1f),
                y + MathF.Sin(inner) * (seamRadius - radius * 0.1f),
                seamX + MathF.Cos(outer) * (seamRadius + radius * 0.1f),
                y + MathF.Sin(outer) * (seamRadius + radius * 0.1f),
                thread
            );
        }
        canvas.Restore();
    }

    /// <summary>A bat around its middle, (x, y). Without a turn, its toe points down.</summary>
    public static void Bat(this SKCanvas canvas, float x, float y, float length, float turn, SKColor grip, SKColor sticker)
    {
        // Half the width of the blade. For a length of 200, it is 15, with the top at y - 100, the
        // shoulder at y - 32 and the toe at y + 100.
        float half = length * 0.075f;
        float top = y - length / 2;
        float shoulder = y - length * 0.16f;
        float toe = y + length / 2;
        canvas.Save();
        canvas.RotateDegrees(turn, x, y);
        // The handle ends 0.02 of the length below the shoulder. The blade is painted later and
        // covers that end, so no gap can show between them.
        canvas.Box(x - half * 0.36f, top, half * 0.72f, length * 0.36f, grip, half * 0.3f);
        for (int i = 1; i < 7; i++)
            canvas.Box(x - half * 0.36f, top + i * length * 0.042f, half * 0.72f, length * 0.008f, grip.Darker(0.5f));
        using var blade = new SKPathBuilder();
        blade.MoveTo(x - half * 0.35f, shoulder);
        blade.LineTo(x + half * 0.35f, shoulder);
        blade.QuadTo(x + half, shoulder + half * 0.3f, x + half, shoulder + half * 1.2f);
        blade.LineTo(x + half, toe - half * 0.8f);
        blade.QuadTo(x + half * 0.8f, toe, x, toe);
        blade.QuadTo(x - half * 0.8f, toe, x - half, toe - half * 0.8f);
        blade.LineTo(x - half, shoulder + half * 1.2f);
        blade.QuadTo(x - half, shoulder + half * 0.3f, x - half * 0.35f, shoulder);
        blade.Close();
        using var outline = blade.Detach();
        using (var paint = Brush.Fill(wood))
            canvas.DrawPath(outline, paint);
        // The clip comes after the fill and lets the shade and the sticker be plain boxes: the
        // shade is wider than the space left beside it and runs on below the toe.
        canvas.ClipPath(outline, SKClipOperation.Intersect, true);
        canvas.Box(x + half * 0.3f, shoulder, half, length, woodShade);
        canvas.Box(x - half, shoulder + length * 0.1f, half * 2, length * 0.2f, sticker);
        // Repeats the sticker in a darker tone over the shaded strip, since the sticker has just
        // covered the shade there.
        canvas.Box(x + half * 0.3f, shoulder + length * 0.1f, half, length * 0.2f, sticker.Darker(0.3f));
        canvas.Restore();
    }

    /// <summary>Three stumps standing on y. Broken ones lean apart, and their bails fly.</summary>
    public static void Stumps(this SKCanvas canvas, float x, float y, float height, SKColor color, bool isBroken = false)
    {
        float width = height * 0.075f;
        float gap = height * 0.19f;
        for (int i = -1; i <= 1; i++)
        {
            canvas.Save();
            if (isBroken)
                canvas.RotateDegrees(i * 14 + (i == 0 ? -5 : 0), x + i * gap, y);
            canvas.Box(x + i * gap - width / 2, y - height, width, height, color, width * 0.4f);
            canvas.Box(x + i * gap + width * 0.1f, y - height, width * 0.4f, height, color.Darker(0.35f), width * 0.2f);
            canvas.Restore();
        }
        for (int i = 0; i < 2; i++)
        {
            float left = x - gap + i * gap;
            // The bail is 0.75 of a stump's width thick but starts only 0.7 above the top, so it
            // sinks in slightly and does not float.
            float up = y - height - width * 0.7f;
            canvas.Save();
            if (isBroken)
            {
                // Moving before turning keeps the flight sideways and up, and lets the pivot be
                // given at the bail's old place. For a height of 100, the left bail goes 20.9 left
                // and 24 up, the right one 20.9 right and 34 up.
                canvas.Translate((i * 2 - 1) * gap * 1.1f, -height * (0.24f + 0.1f * i));
                canvas.RotateDegrees(i == 0 ? -38 : 52, left + gap / 2, up);
            }
            canvas.Box(left, up, gap * 0.94f, width * 0.75f, wood, width * 0.3f);
            canvas.Restore();
        }
    }

    /// <summary>A plain cup in any metal. The cups of the finals are <see cref="TrophySigns"/>.</summary>
    public static void Cup(this SKCanvas canvas, float x, float y, float size, SKColor color)
    {
        canvas.Save();
        canvas.Translate(x, y);
        // From here on, numbers are hundredths of the size, measured from (x, y). The cup reaches
        // from about -50 at the rim to 52 at the foot.
        canvas.Scale(size / 100);
        SKColor shade = color.Darker(0.3f);
        SKColor light = color.Lighter(0.55f);
        using var handle = Brush.Stroke(shade, 6);
        using var ears = SKPath.ParseSvgPathData("M-28 -38 C-50 -42 -50 -8 -20 -4 M28 -38 C50 -42 50 -8 20 -4");
        canvas.DrawPath(ears, handle);
        using var cup = SKPath.ParseSvgPathData(
            "M-31 -44 H31 C31 -10 20 8 7 13 C5 18 5 22 8 28 C14 31 17 34 17 38 H-17 C-17 34 -14 31 -8 28 C-5 22 -5 18 -7 13 C-20 8 -31 -10 -31 -44 Z"
        );
        using (var gold = Brush.Fill(color))
            canvas.DrawPath(cup, gold);
        // This inner save limits the clip to the shading. The opening is an oval that rises to
        // -49.5, above the cup's outline at -44, and the foot lies below it, so both would be cut
        // off without the restore.
        canvas.Save();
        canvas.ClipPath(cup, SKClipOperation.Intersect, true);
        canvas.Slab(5, -50, 60, 100, shade, true, false);
        canvas.Slab(-27, -50, 20, 64, light);
        canvas.Slab(-3, -50, 13, 64, light.Fade(0.35f));
        canvas.Restore();
        using (var inside = Brush.Fill(color.Darker(0.55f)))
            canvas.DrawOval(0, -44, 31, 5.5f, inside);
        using (var rim = Brush.Stroke(light, 1.6f))
            canvas.DrawOval(0, -44, 31, 5.5f, rim);
        canvas.Box(-22, 38, 44, 6, shade, 1);
        canvas.Box(-27, 43, 54, 9, Tone.Night.Mix(color, 0.22f), 1.5f);
        canvas.Box(-9, 45.2f, 18, 4.6f, color, 0.6f);
        canvas.Restore();
    }

    /// <summary>A batting helmet seen from the side, looking right, or left when flipped.</summary>
    public static void Helmet(this SKCanvas canvas, float x, float y, float size, SKColor color, SKColor trim, bool isFlipped = false)
    {
        float scale = size / 100;
        canvas.Save();
        canvas.Translate(x, y);
        // A negative horizontal scale mirrors the drawing about x, because the origin has already
        // been moved there. Height is not affected.
        canvas.Scale(isFlipped ? -scale : scale, scale);
        using var face = SKPath.ParseSvgPathData("M-14 0 H30 L26 34 L8 42 L-12 30 Z");
        using (var skin = Brush.Fill(new(0x9A, 0x62, 0x42)))
            canvas.DrawPath(face, skin);
        using var shell = SKPath.ParseSvgPathData(
            "M-42 8 C-42 -30 -20 -44 4 -44 C28 -44 38 -26 38 -6 L-4 0 L-8 26 L-30 30 C-38 26 -42 18 -42 8 Z"
        );
        using (var paint = Brush.Fill(color))
            canvas.DrawPath(shell, paint);
        canvas.Save();
        canvas.ClipPath(shell, SKClipOperation.Intersect, true);
        canvas.Slab(-60, -50, 46, 90, color.Darker(0.35f));
        canvas.Slab(-6, -50, 26, 50, color.Lighter(0.25f));
        canvas.Restore();
        // Painted after the shell and outside its clip, as the peak juts out in front of it.
        using var peak = SKPath.ParseSvgPathData("M-4 0 L36 -14 L60 -4 L58 2 L-4 8 Z");
        using (var paint = Brush.Fill(trim))
            canvas.DrawPath(peak, paint);
        using var bars = Brush.Stroke(Tone.Chalk.Darker(0.15f), 3.4f);
        // The front ends step back through 44, 41, 38 and 35, which keeps them close to the
        // slanting bar drawn next, from 44 at the top to 34 at the bottom.
        for (int i = 0; i < 4; i++)
            canvas.DrawLine(-8, 12 + i * 8, 44 - i * 3, 10 + i * 8.5f, bars);
        canvas.DrawLine(44, 2, 34, 38, bars);
        canvas.DrawLine(22, 4, 20, 38, bars);
        canvas.Restore();
    }

    /// <summary>
    /// The point (x, y) is the top of the mast, not the middle of the drawing: the legs go down 0.6
    /// of the size, and the lamp panel reaches up 0.45.
    /// </summary>
    public static void Floodlight(this SKCanvas canvas, float x, float y, float size, SKColor mast)
    {
        using (var glow = Brush.Glow(x, y - size * 0.2f, size * 0.75f, Tone.Chalk.Fade(0.5f)))
            canvas.DrawCircle(x, y - size * 0.2f, size * 0.75f, glow);
        using var leg = Brush.Stroke(mast, size * 0.05f);
        canvas.DrawLine(x - size * 0.1f, y + size * 0.6f, x - size * 0.03f, y, leg);
        canvas.DrawLine(x + size * 0.1f, y + size * 0.6f, x + size * 0.03f, y, leg);
        for (int i = 0; i < 4; i++)
            canvas.DrawLine(x - size * 0.09f, y + size * (0.55f - 0.13f * i), x + size * 0.07f, y + size * (0.45f - 0.13f * i), leg);
        // Painted after the mast, so that it hides the upper ends of the legs.
        canvas.Slab(x - size * 0.42f, y - size * 0.45f, size * 0.84f, size * 0.5f, mast.Darker(0.4f));
        for (int row = 0; row < 3; row++)
        for (int column = 0; column < 5; column++)
        {
            // Each row starts a little further left than the one above, to follow the lean of the
            // panel. The third lamp of the second row lies exactly on x, in the middle of the
            // glow.
            float cx = x - size * 0.29f + column * size * 0.145f - (row - 1) * size * 0.031f;
            float cy = y - size * 0.35f + row * size * 0.15f;
            using var lamp = Brush.Fill(Tone.Chalk);
            canvas.DrawCircle(cx, cy, size * 0.05f, lamp);
        }
    }

    public static void Target(this SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        // Paints from the largest ring to the smallest, as each covers the middle of the one
        // before. The radii are 1, 0.75, 0.5 and 0.25 of the whole, and the innermost has the
        // given colour.
        for (int ring = 0; ring < 4; ring++)
        {
            using var paint = Brush.Fill(ring % 2 == 0 ? Tone.Chalk : color);
            canvas.DrawOval(x, y, radius * (1 - ring * 0.25f), radius * (1 - ring * 0.25f), paint);
        }
    }

    public static void Net(this SKCanvas canvas, float x, float y, float width, float height, SKColor color)
    {
        float lean = height * Space.Lean;
        using var thread = Brush.Stroke(color.Fade(0.55f), width * 0.007f);
        canvas.Save();
        using var frame = Brush.SlabPath(x, y, width, height);
        canvas.ClipPath(frame, SKClipOperation.Intersect, true);
        // Starts one height to the left, so that threads which begin outside the frame still fill
        // its lower left corner. The step is a twelfth of the width, so the loop needs a width
        // above zero to end.
        for (float s = -height; s < width + height; s += width / 12)
        {
            canvas.DrawLine(x + s, y, x + s + height, y + height, thread);
            canvas.DrawLine(x + s + lean, y + height, x + s + height, y, thread);
        }
        canvas.Restore();
        using var pole = Brush.Stroke(color, width * 0.035f);
        // The frame is drawn once the clip is gone, or the outer half of its line would be cut
        // away.
        canvas.DrawPath(frame, pole);
    }

    public static void Beach(this SKCanvas canvas, float x, float y, float size)
    {
        canvas.Save();
        // Cuts the sun off flat at 0.22 of the size below y, just above the first stripe of water
        // at 0.25.
        canvas.ClipRect(new SKRect(x - size, y - size, x + size, y + size * 0.22f));
        using (var sun = Brush.Down(y - size * 0.4f, Tone.Coin, y + size * 0.3f, Tone.Ball))
            canvas.DrawCircle(x, y, size * 0.42f, sun);
        canvas.Restore();
        // Each stripe is 0.14 of the size shorter and starts 0.07 further right, so all three stay
        // centred on x.
        for (int i = 0; i < 3; i++)
            canvas.Slab(
                x - size * (0.5f - 0.07f * i),
                y + size * (0.25f + 0.09f * i),
                size * (1 - 0.14f * i),
                size * 0.045f,
                Tone.Xp.Lighter(0.3f)
            );
        using var trunk = Brush.Stroke(Tone.Night, size * 0.045f);
        using var stem = SKPath.ParseSvgPathData(
            $"M{x + size * 0.3f} {y + size * 0.25f} Q{x + size * 0.3f} {y - size * 0.1f} {x + size * 0.16f} {y - size * 0.34f}"
        );
        canvas.DrawPath(stem, trunk);
        using var leaf = Brush.Fill(Tone.Night);
        for (int i = 0; i < 6; i++)
        {
            canvas.Save();
            // The leaves grow from the point where the stem ends, so both places must change
            // together.
            canvas.Translate(x + size * 0.16f, y - size * 0.34f);
            // The angles run from -200 to 20 degrees in steps of 44, evenly spread about -90,
            // which is straight up.
            canvas.RotateDegrees(-200 + i * 44);
            using var blade = SKPath.ParseSvgPathData(
                $"M0 0 Q{size * 0.16f} {-size * 0.12f} {size * 0.34f} {size * 0.05f} Q{size * 0.15f} {-size * 0.01f} 0 0 Z"
            );
            canvas.DrawPath(blade, leaf);
            canvas.Restore();
        }
    }
}
