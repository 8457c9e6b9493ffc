/*
 * Paints a side's badge at the left, and beside it the name above two strength bars, which
 * PaintStrength draws on the same left and right edges.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Home;

/// <summary>A side's sign beside its name and its two strengths.</summary>
readonly record struct TeamSummaryLook(CareerSide Side) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        // The badge follows the height of the look up to 150, and the text column starts after it,
        // so a low look gives the text more width.
        float badgeSize = MathF.Min(height - Space.Near, 150);
        float left = badgeSize + Space.Wide;
        float middle = height / 2;
        canvas.Badge(Side.Badge, badgeSize / 2 + 4, middle, badgeSize);
        canvas.Write(Side.Name.ToUpperInvariant(), left, middle - 48, Face.Head, Tone.Chalk, maxWidth: width - left);
        PaintStrength(canvas, "BATTING", Side.Batting, left, middle + 8, width);
        PaintStrength(canvas, "BOWLING", Side.Bowling, left, middle + 50, width);
    }

    static void PaintStrength(SKCanvas canvas, string name, int rank, float left, float y, float right)
    {
        canvas.Write(name, left, y, Face.Label, Tone.Chalk.Fade(0.8f));
        // The bar starts 104 after the label's left edge and ends 56 before the right one, which
        // leaves room for the number. Ranks count out of ten: 7 fills 0.7 of it.
        canvas.Stitches(left + 104, y - 9, right - left - 160, 18, 10, rank / 10f, Tone.Chalk, Tone.Night.Fade(0.5f));
        canvas.Write($"{rank}", right, y, Face.Figure, Tone.Chalk, Align.Right);
    }
}
