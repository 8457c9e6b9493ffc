/*
 * Paints two teams against each other, with a "V" on a plate at the centre. Paint splits the box
 * into two overlapping columns and hands each to PaintSide, which mirrors its layout by isRight.
 * The plate is drawn last, so that it covers the seam. The constructor that takes two badges
 * leaves the names empty, which selects the plain layout of PaintSide.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Looks;

/// <summary>Two sides on their own colours, parted by a leaning seam.</summary>
readonly record struct FaceOffLook(FaceOffLook.Side Left, FaceOffLook.Side Right) : ILook
{
    /// <param name="Name">It stands beside the badge, under the short one. Without it the short name stands under the badge.</param>
    public readonly record struct Side(TeamBadge Badge, string Short, string Name = "");

    public FaceOffLook(TeamBadge left, TeamBadge right)
        : this(new Side(left, left.Id), new Side(right, right.Id)) { }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        var whole = new Box(0, 0, width, height);
        // The lean comes off the gap, so the columns move together by the width of their slanted
        // inner edges.
        float gap = Space.Tight - height * Space.Lean;
        PaintSide(canvas, Left, whole.Column(0, 2, gap), isRight: false);
        PaintSide(canvas, Right with { Badge = Right.Badge.Beside(Left.Badge) }, whole.Column(1, 2, gap), isRight: true);
        var plate = whole.Centered(92, 80);
        canvas.Slab(plate.Left, plate.Top, plate.Width, plate.Height, Tone.Chalk);
        canvas.Write("V", plate.MidX - 2, plate.MidY, Face.Head, Tone.Night, Align.Center);
    }

    static void PaintSide(SKCanvas canvas, Side side, Box half, bool isRight)
    {
        var team = side.Badge;
        float slant = half.Height * Space.Lean;
        float outwards = isRight ? 1 : -1;
        var cloth = Brush.Down(0, team.First.Lighter(0.04f), half.Height, team.First.Darker(0.66f));
        canvas.Slab(half.Left, 0, half.Width, half.Height, cloth, leftLeans: isRight, rightLeans: !isRight);
        canvas.Stripe(isRight ? half.Left : half.Right - slant - 14, 0, 14, half.Height, team.Second);

        canvas.Lift(8);
        if (side.Name == "")
        {
            // At half height the slanted inner edge takes away half the slant, so the middle of
            // what is left lies a quarter of the slant outwards.
            float middle = half.MidX + outwards * slant / 4;
            canvas.Badge(team, middle, half.Height * 0.38f, half.Height * 0.58f);
            canvas.Write(side.Short, middle, half.Height * 0.82f, Face.Head, Tone.Chalk, Align.Center);
        }
        else
        {
            // The badge's centre is 124 from the outer edge and the words start 112 further in, at
            // 236. With a width of half.Width - 340 they end 104 short of the inner edge.
            float badgeX = half.MidX + outwards * (half.Width / 2 - 124);
            float wordsX = badgeX - outwards * 112;
            var align = isRight ? Align.Right : Align.Left;
            canvas.Badge(team, badgeX, half.MidY, 164);
            canvas.Write(side.Short, wordsX, half.MidY - 18, Face.Title, Tone.Chalk, align, half.Width - 340);
            canvas.Write(side.Name, wordsX, half.MidY + 40, Face.Row, Tone.Chalk, align, half.Width - 340);
        }
        canvas.Restore();
    }
}
