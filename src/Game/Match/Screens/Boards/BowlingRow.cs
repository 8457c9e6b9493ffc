/*
 * Turns a bowler's card into one painted line, with headings that use the same column positions.
 * Of folds overs and odd balls into a single count of balls, and Paint derives both the overs text
 * and the economy from that count, so the two can't disagree.
 */
using System.Globalization;
using SkiaSharp;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>A bowler's line of the scorecard.</summary>
readonly record struct BowlingRow(string Name, int Balls, int Maidens, int Runs, int Wickets, bool IsBowling) : ILook
{
    // Where the figures end.
    const float OversAt = 330;
    const float MaidensAt = 380;
    const float RunsAt = 442;
    const float WicketsAt = 492;
    const float EconomyAt = 568;

    /// <summary>
    /// With six balls to an over, 3 overs and 2 balls become 3 * 6 + 2 = 20.
    /// </summary>
    public static BowlingRow Of(Score.BowlersInfo card) =>
        new(card.name, card.overs * Score.BALLS_PER_OVER + card.balls, card.maidens, card.runs, card.wickets, card.isBowling);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // The way back from the count: 20 balls give 3 overs and 2 balls, written "3.2". That is a
        // notation and not a decimal fraction, so it mustn't be used for arithmetic.
        var (overs, balls) = Math.DivRem(Balls, Score.BALLS_PER_OVER);
        // 25 runs off 20 balls make 25 * 6 / 20 = 7.5. The cast keeps the fraction, and a bowler
        // without a counted ball gets 0 instead of a division by zero.
        float economy = Balls == 0 ? 0 : Runs * (float)Score.BALLS_PER_OVER / Balls;
        float y = height / 2;
        canvas.Slab(0, 0, width, height, IsBowling ? Tone.Raised : Tone.Panel.Fade(0.94f), leftLeans: false);
        canvas.Write(Initials.Of(Name), Space.Gap, y, Face.Row, Tone.Chalk, maxWidth: 250);
        // Whole overs are written without ".0".
        canvas.Write(balls == 0 ? $"{overs}" : $"{overs}.{balls}", OversAt, y, Face.Row, Tone.Muted, Align.Right);
        canvas.Write($"{Maidens}", MaidensAt, y, Face.Row, Tone.Muted, Align.Right);
        canvas.Write($"{Runs}", RunsAt, y, Face.Row, Tone.Muted, Align.Right);
        canvas.Write($"{Wickets}", WicketsAt, y, Face.Figure, Tone.Chalk, Align.Right);
        // The invariant culture keeps the point as decimal sign on every device.
        canvas.Write(economy.ToString("0.0", CultureInfo.InvariantCulture), EconomyAt, y, Face.Row, Tone.Muted, Align.Right);
    }

    public readonly record struct Headings : ILook
    {
        static readonly (string Text, float X)[] figures =
        [
            ("O", OversAt),
            ("M", MaidensAt),
            ("R", RunsAt),
            ("W", WicketsAt),
            ("ECON", EconomyAt),
        ];

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Write("BOWLER", Space.Gap, height / 2, Face.Label, Tone.Muted);
            foreach (var (text, x) in figures)
                canvas.Write(text, x, height / 2, Face.Label, Tone.Muted, Align.Right);
        }
    }
}
