/*
 * Paints the glove in fixed coordinates made for Width by Height; only its shading follows the
 * size given, so callers show it at that size and subtract Tip to place the fingertip.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>A white glove that points upwards.</summary>
readonly record struct HandLook : ILook
{
    public const float Width = 132;
    public const float Height = 176;

    const string Outline =
        "M38 16 A13 13 0 0 1 64 16 V58 A11 11 0 0 1 86 62 V66 A10.5 10.5 0 0 1 107 70 V76 A9.5 9.5 0 0 1 126 80 V112 "
        + "C126 130 118 138 114 150 H52 C44 134 24 122 7 96 A11 11 0 0 1 24 83 L38 98 Z";
    const string Creases = "M64 58 V84 M86 64 V86 M107 74 V88";

    /// <summary>
    /// The finger's round end spans x 38 to 64, so its middle is 51; its top is at 16 - 13 = 3, 7
    /// above this point.
    /// </summary>
    public static readonly Vector2 Tip = new(51, 10);

    public static float Bleed => Space.Gap;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        using var outline = SKPath.ParseSvgPathData(Outline);
        using var creases = SKPath.ParseSvgPathData(Creases);
        using var glove = Brush.Ramp(0, 0, Tone.Chalk, width, height, Tone.Chalk.Mix(Tone.Muted, 0.5f));
        using var pen = Brush.Stroke(Tone.Night, 5);
        pen.StrokeJoin = SKStrokeJoin.Round;
        pen.StrokeCap = SKStrokeCap.Round;
        canvas.Lift(8);
        canvas.DrawPath(outline, glove);
        canvas.DrawPath(outline, pen);
        canvas.DrawPath(creases, pen);
        // The cuff comes after the hand, because it starts at 148 and covers the wrist's edge at
        // 150.
        canvas.Box(46, 148, 74, 24, Tone.Ball, 5);
        canvas.DrawRoundRect(46, 148, 74, 24, 5, 5, pen);
        canvas.Restore();
    }
}
