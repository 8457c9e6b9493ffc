/*
 * Paints two teams side by side, each on a gradient slab with its badge above its id. Paint splits
 * the area into two columns, has PaintSide fill each, and lays the small plate with the "V" over
 * the middle last, so that neither side covers it.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>Two sides on their own colours, parted by a leaning seam.</summary>
readonly record struct PairingLook(TeamBadge TeamA, TeamBadge TeamB) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        var whole = new Box(0, 0, width, height);
        float gap = Space.Tight - height * Space.Lean;
        PaintSide(canvas, TeamA, whole.Column(0, 2, gap), isRight: false);
        PaintSide(canvas, TeamB, whole.Column(1, 2, gap), isRight: true);
        var sign = whole.Centered(84, 76);
        canvas.Slab(sign.Left, sign.Top, sign.Width, sign.Height, Tone.Chalk);
        canvas.Write("V", sign.MidX - 2, sign.MidY, Face.Head, Tone.Night, Align.Center);
    }

    static void PaintSide(SKCanvas canvas, TeamBadge team, Box half, bool isRight)
    {
        // Only the inner edge of each side leans, so its middle is moved off the column's centre
        // by a quarter of the lean, in opposite directions left and right.
        float middle = half.MidX + (isRight ? 1 : -1) * half.Height * Space.Lean / 4;
        var cloth = Brush.Ramp(0, 0, team.First.Lighter(0.05f), 0, half.Height, team.First.Darker(0.7f));
        canvas.Slab(half.Left, 0, half.Width, half.Height, cloth, leftLeans: isRight, rightLeans: !isRight);
        canvas.Lift(8);
        canvas.Badge(team, middle, half.Height * 0.38f, half.Height * 0.58f);
        canvas.Restore();
        canvas.Write(team.Id, middle, half.Height * 0.82f, Face.Head, Tone.Chalk, Align.Center);
    }
}
