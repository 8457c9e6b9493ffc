/*
 * Paints one innings in one of two arrangements, chosen by the height it gets. A tall box has a
 * team card at the left, with batting above bowling beside it; a lower one has a team heading on
 * top and the two lists side by side below. Both cut their parts from the same remaining box, so
 * the order of the cuts makes the layout, and both end in PaintNames.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>An innings on the recess screen. If it has the page to itself, there is room for the team's flag or crest.</summary>
readonly record struct SummaryLook(SessionScreen.InningsSummary Innings, TeamBadge Team) : ILook
{
    const float HeadHeight = 96;
    const float CardWidth = 760;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        var rest = new Box(0, 0, width, height);
        canvas.Box(0, 0, width, height, Tone.Panel.Fade(0.94f));
        // SessionScreen shares the content height among its summaries: a single one gets all of it
        // and passes this test, while two get at most half each and don't.
        if (height > Layout.Content.Height / 2)
        {
            PaintCard(canvas, rest.CutLeft(CardWidth, gap: 0));
            rest = rest.Inset(Space.Margin, Space.Margin);
            PaintNames(canvas, "BATTING", Innings.Batsmen, rest.Row(0, 2, Space.Margin));
            PaintNames(canvas, "BOWLING", Innings.Bowlers, rest.Row(1, 2, Space.Margin));
            return;
        }
        TeamHeadLook.Of(Team, Innings.TeamInfo, Innings.ScoreInfo).Paint(canvas, width, rest.CutTop(HeadHeight, gap: 0).Height);
        rest = rest.Inset(Space.Wide, Space.Gap);
        PaintNames(canvas, "BATTING", Innings.Batsmen, rest.Column(0, 2, Space.Large));
        PaintNames(canvas, "BOWLING", Innings.Bowlers, rest.Column(1, 2, Space.Large));
    }

    void PaintCard(SKCanvas canvas, Box card)
    {
        var score = TeamHeadLook.Of(Team, Innings.TeamInfo, Innings.ScoreInfo);
        float lean = card.Height * Space.Lean;
        // The right edge leans, so the card's width at half height is its full width less half the
        // lean. With a lean of 100, the middle is (760 - 50) / 2 = 355.
        float middle = (card.Width - lean / 2) / 2;
        float room = card.Width - lean - Space.Margin;
        canvas.Slab(0, 0, card.Width, card.Height, Brush.Down(0, Team.First, card.Height, Team.First.Darker(0.8f)), leftLeans: false);
        canvas.Stripe(card.Width - lean - 22, 0, 22, card.Height, Team.Second);
        canvas.Lift(12);
        canvas.Badge(Team, middle, card.Height * 0.26f, 260);
        canvas.Restore();
        canvas.Write(Innings.TeamInfo, middle, card.Height * 0.55f, Face.Head, Tone.Chalk, Align.Center, room);
        // This line and the next step left by 16 and 24, because the leaning edge leaves less room
        // at the right farther down.
        canvas.Write(score.Score, middle - 16, card.Height * 0.71f, Face.Hero, Tone.Chalk, Align.Center, room);
        canvas.Write(score.Note, middle - 24, card.Height * 0.86f, Face.Action, Tone.Chalk.Fade(0.8f), Align.Center, room);
    }

    static void PaintNames(SKCanvas canvas, string title, (string Name, string Data)[] names, Box box)
    {
        // CutTop takes the title's strip off the box, so the rows below divide only what is left.
        canvas.Write(title, box.Left, box.CutTop(Space.Wide, gap: 0).MidY, Face.Row, Tone.Muted);
        for (int i = 0; i < names.Length; i++)
        {
            // A row is half of the box even if there is one name. A third name would land below
            // the box.
            var row = box.Row(i, 2, gap: 0);
            canvas.Box(row.Left, row.Bottom, row.Width, 2, Tone.Line.Fade(0.6f));
            // The data is written first, because its width decides how much room the name has.
            float data = canvas.Write(names[i].Data, row.Right, row.MidY, Face.Head, Tone.Chalk, Align.Right);
            canvas.Write(names[i].Name, row.Left, row.MidY, Face.Head, Tone.Chalk, maxWidth: row.Width - data - Space.Wide);
        }
    }
}
