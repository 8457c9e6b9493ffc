/*
 * Draws the recess while it is shown and there is at least one summary, with one SummaryLook for
 * each innings from the top down, and listens for the press that ends it. A press closes nothing
 * by itself: Skip sets the due time to zero, and the next OnFrame finds no time left, hides the
 * screen and invokes the callback.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Boards;

// One panel for each innings played. Nobody has to wait: a press ends the recess.
public sealed partial class SessionScreen
{
    protected override void OnShow(Ui ui)
    {
        if (!IsShown || summaries.Count == 0)
            return;
        const float height = 344;
        float age = ui.BeginPanel("recess"),
            y = summaries.Count == 1 ? 300 : 176;
        // The latest innings gives the ground its colour, while each panel below takes the badge
        // of its own side.
        ui.Ground(TeamBadge.Of(Host, summaries[^1].Flag).Dusk);
        ui.Header(SessionInfo.ToUpperInvariant(), InningsInfo, width: Space.Across);
        for (int i = 0; i < summaries.Count; i++, y += height + Space.Gap)
        {
            var (away, seen) = Ease.Enter(age, i * 3, 200);
            ui.Show(
                new SummaryLook(summaries[i], TeamBadge.Of(Host, summaries[i].Flag)),
                Space.Margin + away,
                y,
                Space.Across,
                height,
                seen
            );
        }
        ui.Write($"CONTINUES IN {TimeLeft} seconds..", Space.Margin, Space.Foot + Space.Large / 2, Face.Row, Tone.Muted);
        // The single | asks both inputs even when the first is pressed; || would leave out the
        // call to Back.
        bool skips = ui.NextButton("CONTINUE") | ui.Back();
        ui.EndPanel();
        if (skips)
            Skip();
    }

    readonly record struct SummaryLook(InningsSummary Innings, TeamBadge Team) : ILook
    {
        const float Head = 96,
            Middle = 908;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f), false);
            canvas.Save();
            // The clip holds the team's head inside the top band. Restore must come before the
            // names, which lie below it and would be cut away.
            canvas.ClipRect(new(0, 0, width, Head));
            TeamHead.Of(Team, Innings.TeamInfo, Innings.ScoreInfo).Paint(canvas, width, Head);
            canvas.Restore();
            Names(canvas, "BATTING", Innings.Batsmen, 36, 800);
            Names(canvas, "BOWLING", Innings.Bowlers, Middle, 780);
        }

        static void Names(SKCanvas canvas, string title, (string Name, string Data)[] rows, float x, float width)
        {
            float y = Head + 40;
            canvas.Write(title, x, y, Face.Label, Tone.Muted);
            foreach (var (name, data) in rows)
            {
                y += 68;
                canvas.Box(x, y + 33, width, 2, Tone.Line.Fade(0.6f));
                canvas.Write(name, x, y, Face.Head, Tone.Chalk, maxWidth: width - 240);
                canvas.Write(data, x + width, y, Face.Head, Tone.Chalk, Align.Right);
            }
        }
    }
}
