/*
 * Paints the splash picture back to front: a night fill, a wide glow in the ball's colour, a paler
 * one to the upper left, then the ball with its seam. Every size comes from the height and only
 * the horizontal centre from the width, so the ball stays round on a window of any shape.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>A pink ball under floodlights.</summary>
readonly record struct SplashLook : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Box(0, 0, width, height, Tone.Night);
        float x = width / 2;
        float y = height * 0.47f;
        float radius = height * 0.17f;
        canvas.Box(0, 0, width, height, Brush.Glow(x, y, height * 0.75f, Tone.Ball.Fade(0.22f)));
        canvas.Box(0, 0, width, height, Brush.Glow(x - radius, y - radius, height * 0.4f, Tone.Chalk.Fade(0.10f)));
        PaintBall(canvas, x, y, radius);
    }

    static void PaintBall(SKCanvas canvas, float x, float y, float radius)
    {
        using var leather = new SKPaint
        {
            IsAntialias = true,
            IsDither = true,
            Shader = SKShader.CreateTwoPointConicalGradient(
                new(x - radius * 0.42f, y - radius * 0.45f),
                radius * 0.05f,
                new(x, y),
                radius * 1.08f,
                [Tone.Ball.Lighter(0.45f), Tone.Ball, Tone.Ball.Darker(0.72f)],
                [0, 0.42f, 1],
                SKShaderTileMode.Clamp
            ),
        };
        canvas.DrawCircle(x, y, radius, leather);
        // The turn applies to the seam alone: the ball is already drawn, so its highlight stays at
        // the upper left.
        canvas.Save();
        canvas.RotateDegrees(-24, x, y);
        // The seam has two curved rows of short stitches.
        for (int row = -1; row <= 1; row += 2)
        for (int i = -13; i <= 13; i++)
        {
            // Dividing by 14 keeps this within 13/14, so the root below never falls under about
            // 0.37 and the end stitches still show.
            float up = i / 14f;
            float edge = MathF.Sqrt(1 - up * up);
            // At the middle the rows lie 0.145 and 0.255 of the radius right of the centre; both
            // offsets shrink towards the ends, which bends the rows.
            float across = x + (row * 0.055f + 0.20f) * edge * radius;
            using var thread = Brush.Stroke(Tone.Chalk.Fade(0.35f + 0.65f * edge), radius * 0.022f);
            canvas.DrawLine(
                across - row * radius * 0.035f,
                y + up * radius * 0.97f,
                across + row * radius * 0.035f,
                y + (up + 0.035f) * radius * 0.97f,
                thread
            );
        }
        canvas.Restore();
    }
}
