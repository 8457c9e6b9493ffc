/*
 * Paints one frame of an emoji in code, without image files. Paint scales the canvas so that the
 * face has radius 100 around the origin, draws rim and skin, and then calls the one method that
 * draws this emoji's features. Those methods get a strength from 0 to 1 and move, stretch or fade
 * their shapes with it. They may leave the canvas turned, shifted or clipped, because they are the
 * last step of Paint.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Multiplayer.Emojis;

/// <summary>One frame of an emoji. Its features are drawn on a face of radius 100, and grow stronger from frame to frame.</summary>
readonly record struct EmojiLook(Emoji Emoji, int Frame) : ILook
{
    public const int Frames = 4;

    public static readonly Icon Smile = new(
        nameof(Smile),
        "M12 1.5 a10.5 10.5 0 1 0 0.01 0 Z M8.4 7.2 a1.8 1.8 0 1 0 0.01 0 Z M15.6 7.2 a1.8 1.8 0 1 0 0.01 0 Z "
            + "M6.2 13.2 a5.9 5.9 0 0 0 11.6 0 Z"
    );

    static readonly SKColor ink = new(0x4A, 0x1D, 0x12);
    static readonly SKColor tongue = new(0xFF, 0x5C, 0x6C);

    public static float Bleed => 24;

    public bool HasRim { get; init; } = true;

    /// <summary>
    /// Frames 0, 1, 2 and 3 give 0, 1/3, 2/3 and 1. The float divisor keeps this from being an
    /// integer division.
    /// </summary>
    float Strength => Frame / (Frames - 1f);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        if (canvas.TryNote(Emoji.ToString(), width, height))
            return;
        // Only Fury changes its skin: the share of the danger colour grows from 0.55 in the first
        // frame to 1 in the last.
        var skin = Emoji == Emoji.Fury ? Tone.Coin.Mix(Tone.Danger, 0.55f + 0.45f * Strength) : Tone.Coin;
        canvas.Translate(width / 2, height / 2);
        // The rim's radius of 108 fills the width of 216 units, which leaves a ring of 8 units
        // around the face.
        canvas.Scale(width / 216);
        if (HasRim)
        {
            canvas.Lift(8, 0.5f);
            Oval(canvas, 0, 0, 108, 108, Tone.Chalk);
            canvas.Restore();
        }
        canvas.Box(-100, -100, 200, 200, Brush.Down(-100, skin.Lighter(0.35f), 100, skin.Darker(0.16f)), 100);
        Action<SKCanvas, float> features = Emoji switch
        {
            Emoji.Laugh => Laugh,
            Emoji.Wow => Wow,
            Emoji.Cool => Cool,
            Emoji.Wink => Wink,
            Emoji.Tears => Tears,
            _ => Fury,
        };
        features(canvas, Strength);
    }

    static void Laugh(SKCanvas canvas, float strength)
    {
        // The mouth starts at y = 10 and is jaw - 10 deep, so its lowest point lies at y = jaw,
        // from 62 to 82. The tongue is centred there, and the clip cuts off its lower half.
        float jaw = 62 + 20 * strength;
        canvas.RotateDegrees(-10 * strength);
        canvas.Translate(0, -8 * strength);
        OnBothSides(canvas, () => Line(canvas, "M58 -46 L24 -30 L58 -16"));
        // The invariant format keeps a decimal point in the path. A culture with decimal commas
        // would break the number in two.
        using var mouth = SKPath.ParseSvgPathData(FormattableString.Invariant($"M-62 10 H62 A62 {jaw - 10} 0 0 1 -62 10 Z"));
        canvas.ClipPath(mouth, antialias: true);
        canvas.Box(-62, 10, 124, 90, ink);
        canvas.Box(-52, 10, 104, 16, Tone.Chalk, 4);
        Oval(canvas, 0, jaw, 36, 24, tongue);
    }

    static void Wow(SKCanvas canvas, float strength)
    {
        OnBothSides(canvas, () =>
        {
            using var star = Icon.StarPath(38, -26, 26 + 10 * strength, 5, 0.48f);
            using var paint = Brush.Fill(Tone.Ball);
            canvas.DrawPath(star, paint);
        });
        Oval(canvas, 0, 46, 17 + 8 * strength, 20 + 14 * strength, ink);
    }

    static void Cool(SKCanvas canvas, float strength)
    {
        Line(canvas, "M-36 52 Q10 72 48 36");
        // The glasses slide down from 16 units above their place. The mouth is drawn before this
        // shift, so it stays put.
        canvas.Translate(0, -16 * (1 - strength));
        OnBothSides(canvas, () =>
        {
            Shape(canvas, "M0 -36 H96 V-22 H86 C86 24 14 28 10 -18 H0 Z", Tone.Night);
            Line(canvas, "M52 -22 L38 -4", Tone.Xp, 7);
        });
    }

    static void Wink(SKCanvas canvas, float strength)
    {
        canvas.RotateDegrees(10 * strength);
        Oval(canvas, -34, -22, 12, 19, ink);
        Line(canvas, "M-56 -54 Q-38 -68 -20 -58", width: 8);
        // The eye's half height shrinks from 19 to about 12 in frame 1. From frame 2 on a curved
        // line replaces it, before the height could fall below zero.
        if (strength < 0.5f)
            Oval(canvas, 34, -22, 12, 19 - 20 * strength, ink);
        else
            Line(canvas, "M16 -18 Q36 -34 56 -18");
        OnBothSides(canvas, () => Oval(canvas, 66, 16, 17, 11, tongue.Fade(0.5f * strength)));
        Line(canvas, "M-48 34 Q0 82 48 34");
    }

    static void Tears(SKCanvas canvas, float strength)
    {
        OnBothSides(canvas, () =>
        {
            canvas.Box(34, -16, 22, 46 + 50 * strength, Tone.Xp, 11);
            Line(canvas, "M20 -22 Q44 -6 66 -22");
            Line(canvas, "M22 -60 Q36 -44 62 -44", width: 8);
        });
        // The shift and the stretch come after the eyes and the tears, so they apply to the mouth
        // alone.
        canvas.Translate(0, 62);
        canvas.Scale(1, 0.7f + 0.4f * strength);
        Shape(canvas, "M-26 0 C-26 -46 26 -46 26 0 Q0 -8 -26 0 Z", ink);
    }

    static void Fury(SKCanvas canvas, float strength)
    {
        canvas.Translate(8 * strength - 4, 4 * strength);
        OnBothSides(canvas, () =>
        {
            Oval(canvas, 36, -10, 12, 14, ink);
            Line(canvas, "M66 -44 L16 -20", width: 13);
        });
        canvas.Box(-48, 28, 96, 38, ink, 19);
        // The teeth start at -39, -19, 1 and 21 and are 18 wide, so the row ends at 39 and leaves
        // 9 units of mouth on either side.
        for (int tooth = 0; tooth < 4; tooth++)
            canvas.Box(-39 + tooth * 20, 35, 18, 24, Tone.Chalk, 6);
    }

    /// <summary>
    /// Paints once as given and once mirrored at x = 0, so callers describe the right half only.
    /// The second flip restores the canvas for whatever is drawn next.
    /// </summary>
    static void OnBothSides(SKCanvas canvas, Action paint)
    {
        paint();
        canvas.Scale(-1, 1);
        paint();
        canvas.Scale(-1, 1);
    }

    static void Oval(SKCanvas canvas, float x, float y, float across, float down, SKColor color)
    {
        using var paint = Brush.Fill(color);
        canvas.DrawOval(x, y, across, down, paint);
    }

    static void Shape(SKCanvas canvas, string svg, SKColor color) => Draw(canvas, svg, Brush.Fill(color));

    static void Line(SKCanvas canvas, string svg, SKColor? color = null, float width = 11)
    {
        var pen = Brush.Stroke(color ?? ink, width);
        pen.StrokeCap = SKStrokeCap.Round;
        pen.StrokeJoin = SKStrokeJoin.Round;
        Draw(canvas, svg, pen);
    }

    /// <summary>
    /// Takes ownership of the paint and disposes it, so callers must pass a new one each time.
    /// </summary>
    static void Draw(SKCanvas canvas, string svg, SKPaint paint)
    {
        using var path = SKPath.ParseSvgPathData(svg);
        canvas.DrawPath(path, paint);
        paint.Dispose();
    }
}
