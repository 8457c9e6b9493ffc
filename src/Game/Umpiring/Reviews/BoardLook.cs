/*
 * Paints the decision board for one sign and one beat: a verdict on moving stripes, a ball for a
 * blank board, or the words for a pending decision above a row of running lights. The picture
 * depends on nothing but these two values, so DecisionBoard can keep each one under its BoardLook.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>One picture of the decision board, which is twice as wide as high.</summary>
/// <param name="Beat">Counts from 0 up to <see cref="Beats"/> again and again, and moves the picture.</param>
readonly record struct BoardLook(BoardSign Sign, int Beat) : ILook
{
    public const int Beats = 8;

    const float Width = 768;
    const float Height = 384;

    static readonly TypeStyle verdict = Face.Curtain with { Size = 280 };

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // The layout below is drawn for 768 by 384. The scale comes from the width alone, so the
        // target must have the same shape.
        canvas.Scale(width / Width);
        if (Sign is BoardSign.Out or BoardSign.NotOut)
        {
            PaintVerdict(canvas);
            return;
        }
        canvas.Box(0, 0, Width, Height, Brush.Down(0, Tone.Raised, Height, Tone.Night));
        if (Sign == BoardSign.Blank)
        {
            PaintBall(canvas);
            return;
        }
        canvas.Write("DECISION", Width / 2, 100, Face.Hero, Tone.Chalk, Align.Center);
        canvas.Write("PENDING", Width / 2 - 12, 218, Face.Hero, Tone.Coin, Align.Center);
        const float step = 64;
        for (int i = 0; i < Beats; i++)
        {
            // Counts how far a light lies behind the leading one. At beat 2, light 2 gives 0,
            // light 1 gives 1 and light 3 gives 7. Adding Beats keeps the remainder from being
            // negative.
            int behind = (Beat - i + Beats) % Beats;
            canvas.Slab((Width - Beats * step) / 2 + i * step + 2, 306, step - 4, 30, Tone.Ball.Mix(Tone.Line, MathF.Min(behind / 3f, 1)));
        }
    }

    void PaintBall(SKCanvas canvas) => canvas.Ball(Width / 2, Height / 2, 150, Tone.Ball, Beat * 360f / Beats);

    void PaintVerdict(SKCanvas canvas)
    {
        var color = (Sign == BoardSign.Out ? GameData.COLOR_RED : GameData.COLOR_GREEN).ToSkia();
        canvas.Box(0, 0, Width, Height, Brush.Down(0, color.Lighter(0.08f), Height, color.Darker(0.25f)));
        const float step = 128;
        // A beat moves the stripes by 16, so eight beats move them by one whole step of 128 and
        // the jump back to beat 0 can't be seen. Starting two steps outside keeps the left edge
        // covered.
        for (float x = Beat * step / Beats - 2 * step; x < Width; x += step)
            canvas.Stripe(x, 0, step / 2, Height, Tone.Chalk.Fade(0.07f));
        canvas.Write(Sign == BoardSign.Out ? "OUT" : "NOT OUT", Width / 2 - 12, Height / 2, verdict, Tone.Chalk, Align.Center, Width - 90);
    }
}
