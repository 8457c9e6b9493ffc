/*
 * Of reduces a team's card to four figures, and Paint sets them side by side in equal cells, each
 * with its value above its name. The benchmark's name and number are chosen by the same test, so
 * they belong together.
 */
using System.Globalization;
using SkiaSharp;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>Four figures that sum an innings up.</summary>
/// <param name="BenchmarkName">Whether <paramref name="Benchmark"/> is the target or the highest score.</param>
readonly record struct InningsFactsLook(string RunRate, int Fours, int Sixes, string BenchmarkName, int Benchmark) : ILook
{
    /// <param name="target">The target of a chase. Without one, the highest score takes its place.</param>
    public static InningsFactsLook Of(Score.Team team, int? target)
    {
        var cards = team.batsmenScore.Values;
        // Runs per over from balls faced: 150 runs off 120 balls give 150 * 6 / 120 = "7.50".
        // Before the first ball the rate is 0, which avoids dividing by zero.
        float rate = team.totalBallsFaced == 0 ? 0 : team.totalRunsSecured * (float)Score.BALLS_PER_OVER / team.totalBallsFaced;
        return new(
            rate.ToString("0.00", CultureInfo.InvariantCulture),
            cards.Sum(static card => card.fours),
            cards.Sum(static card => card.sixes),
            target == null ? "TOP SCORE" : "TARGET",
            target ?? cards.Max(static card => card.runs)
        );
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        (string Name, string Value)[] figures =
        [
            ("RUN RATE", RunRate),
            (BenchmarkName, $"{Benchmark}"),
            ("FOURS", $"{Fours}"),
            ("SIXES", $"{Sixes}"),
        ];
        for (int i = 0; i < figures.Length; i++)
        {
            var cell = new Box(0, 0, width, height).Column(i, figures.Length, gap: 4);
            // Long text is held to the cell's width less Space.Gap, so it stays clear of the
            // neighbours.
            float room = cell.Width - Space.Gap;
            canvas.Box(cell.Left, cell.Top, cell.Width, cell.Height, Tone.Panel.Fade(0.94f));
            canvas.Write(figures[i].Value, cell.MidX, cell.MidY - 18, Face.Head, Tone.Chalk, Align.Center, room);
            canvas.Write(figures[i].Name, cell.MidX, cell.MidY + 32, Face.Label, Tone.Muted, Align.Center, room);
        }
    }
}
