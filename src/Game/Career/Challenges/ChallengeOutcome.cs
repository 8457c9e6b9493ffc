/*
 * Holds the result that the end of a challenge shows. Its nested look paints the runs made as a
 * large figure, the runs wanted beside it, and a row of stitches filled in proportion.
 */
using SkiaSharp;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>How a challenge ended, besides success or failure.</summary>
/// <param name="Verdict">Such as "WITH 2 BALLS TO SPARE".</param>
readonly record struct ChallengeOutcome(string Title, string Verdict, TeamLine Side, int RunsMade, int RunsWanted)
{
    /// <summary>The runs that were made, of those that were wanted.</summary>
    public readonly record struct RunsLook(int Made, int Wanted, bool IsCompleted) : ILook
    {
        const int MostStitches = 24;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float slant = height * Space.Lean;
            // At least one stitch and at most 24, so 60 runs wanted still fit the row.
            int stitches = Math.Clamp(Wanted, 1, MostStitches);
            canvas.Slab(0, 0, width, height, Tone.Panel);
            // Write returns the width of the figure, so the text beside it moves along with the
            // number of digits.
            float end =
                slant
                + Space.Wide
                + canvas.Write($"{Made}", slant + Space.Wide, height * 0.36f, Face.Curtain with { Size = 200 }, Tone.Chalk);
            canvas.Write(
                $"OF {Wanted} RUNS",
                end + Space.Wide,
                height * 0.36f + 46,
                Face.Title,
                Tone.Muted,
                maxWidth: width - end - Space.Large
            );
            // Scales the runs to stitches: 15 of 60 fills 24 * 15 / 60 = 6. Max avoids a division
            // by zero when no runs are wanted.
            float done = stitches * (float)Made / Math.Max(Wanted, 1);
            canvas.Stitches(
                Space.Margin,
                height * 0.72f,
                width - slant - 96,
                40,
                stitches,
                done,
                IsCompleted ? Tone.Good : Tone.Danger,
                Tone.Line
            );
        }
    }
}
