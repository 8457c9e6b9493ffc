/*
 * Paints a match of a bracket as a name with two team rows below it. Paint splits off the caption
 * and gives PaintSide a row for each team. PaintSide treats a side as undecided, still in or
 * beaten, judged from its Id and Winner, and picks its colours from that.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>One match of a bracket, below its name. The player's next one has a pink frame.</summary>
readonly record struct KnockoutMatchLook(string Name, Entrant TeamA, Entrant TeamB, string? Winner, bool IsNext) : ILook
{
    /// <summary>The height of the name.</summary>
    public const float Caption = 44;

    public static float Bleed => 12;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Write(Name, 0, Caption * 0.4f, Face.Row, IsNext ? Tone.Chalk : Tone.Muted);
        // At a height of 176, 132 is left for the sides, which makes two rows of 64 with a gap of
        // 4.
        var sides = new Box(0, Caption, width, height - Caption);
        PaintSide(canvas, TeamA, sides.Row(0, 2, 4));
        PaintSide(canvas, TeamB, sides.Row(1, 2, 4));
        if (IsNext)
            canvas.Box(-5, Caption - 5, width + 10, sides.Height + 10, Brush.Stroke(Tone.Ball, 5));
    }

    void PaintSide(SKCanvas canvas, Entrant team, Box box)
    {
        bool isKnown = team.Id != PlayOffsFixture.TBD;
        // Before there is a winner, both known teams count as still in.
        bool isStillIn = isKnown && (Winner == null || Winner == team.Id);
        canvas.Box(0, box.Top, box.Width, box.Height, isStillIn ? Tone.Raised : Tone.Panel);
        float colorWidth = box.Height * 1.34f;
        if (isKnown)
        {
            canvas.Slab(
                0,
                box.Top,
                colorWidth,
                box.Height,
                isStillIn ? team.Badge.First : team.Badge.First.Mix(Tone.Panel, 0.7f),
                leftLeans: false
            );
            canvas.Badge(team.Badge, colorWidth * 0.44f, box.MidY, box.Height * 0.76f);
        }
        if (team.IsMine)
            canvas.Box(0, box.Top, Space.Tight, box.Height, Tone.Ball);

        float left = isKnown ? colorWidth + Space.Tight : Space.Gap;
        var quietColor = isKnown ? Tone.Muted : Tone.Off.Lighter(0.15f);
        // Write returns the width it drew, so the name follows the Id however long that is.
        left += canvas.Write(team.Id, left, box.MidY, Face.Figure, isStillIn ? Tone.Chalk : quietColor) + Space.Near;
        // The last 64 are kept for the tick, which is centred 34 from the right edge and 36 wide,
        // so it begins 52 from that edge.
        canvas.Write(
            team.Name,
            left,
            box.MidY,
            Face.Row,
            isStillIn && team.IsMine ? Tone.Chalk : quietColor,
            maxWidth: box.Width - left - 64
        );
        if (Winner == team.Id)
            Icon.Check.Paint(canvas, box.Width - 34, box.MidY, 36, Tone.Good);
    }
}
