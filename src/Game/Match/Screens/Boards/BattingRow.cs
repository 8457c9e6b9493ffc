/*
 * Paints the batting table one line at a time: the headings, a row for each batsman, and the
 * closing sums. The three looks share one set of column positions, measured from the left edge of
 * the row, so a heading stays over its figures when a column is moved. Each look centres its text
 * on half of the height it is given.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>A batsman's line of the scorecard.</summary>
readonly record struct BattingRow(ScoreBoardItem Item, SKColor Color) : ILook
{
    // Words begin at these places, and figures end there.
    const float NameAt = 36;
    /// <summary>
    /// Both the start of the dismissal text and the limit of the name, whose room is 400 - 36 less
    /// Space.Near.
    /// </summary>
    const float HowAt = 400;
    const float RunsAt = 836;
    const float BallsAt = 912;
    const float FoursAt = 982;
    const float SixesAt = 1046;
    const float RateAt = 1142;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // An empty WicketInfo is the mark of a batsman who hasn't been in. His row is fainter and
        // ends after the name, so no zeros appear for him.
        bool hasBatted = Item.WicketInfo != "";
        float y = height / 2;
        canvas.Slab(0, 0, width, height, Item.IsIn ? Tone.Raised : Tone.Panel.Fade(hasBatted ? 0.94f : 0.6f), leftLeans: false);
        if (Item.IsIn)
            canvas.Box(0, 0, Space.Tight, height, Color);
        canvas.Write(Item.PlayerName, NameAt, y, Face.Row, hasBatted ? Tone.Chalk : Tone.Muted, maxWidth: HowAt - NameAt - Space.Near);
        if (!hasBatted)
            return;
        // The text gets 836 - 400 - 72 = 364 units. The 72 are kept free because the runs are
        // aligned right and grow leftwards from RunsAt.
        canvas.Write(CardWords.Of(Initials.Of(Item.WicketInfo)), HowAt, y, Face.Label, Tone.Muted, maxWidth: RunsAt - HowAt - 72);
        canvas.Write($"{Item.Runs}", RunsAt, y, Face.Figure, Tone.Chalk, Align.Right);
        canvas.Write($"{Item.Balls}", BallsAt, y, Face.Row, Tone.Muted, Align.Right);
        canvas.Write($"{Item.Fours}", FoursAt, y, Face.Row, Tone.Muted, Align.Right);
        canvas.Write($"{Item.Sixers}", SixesAt, y, Face.Row, Tone.Muted, Align.Right);
        canvas.Write(Item.StrikeRate, RateAt, y, Face.Row, Tone.Muted, Align.Right);
    }

    public readonly record struct Headings : ILook
    {
        /// <summary>
        /// Aligned right at the same x as the figures below, so both end on one edge.
        /// </summary>
        static readonly (string Text, float X)[] figures =
        [
            ("R", RunsAt),
            ("B", BallsAt),
            ("4s", FoursAt),
            ("6s", SixesAt),
            ("SR", RateAt),
        ];

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Write("BATSMAN", NameAt, height / 2, Face.Label, Tone.Muted);
            foreach (var (text, x) in figures)
                canvas.Write(text, x, height / 2, Face.Label, Tone.Muted, Align.Right);
        }
    }

    /// <summary>Extras or the total.</summary>
    public readonly record struct Sum(string Title, string Value, bool IsStrong) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            var color = IsStrong ? Tone.Chalk : Tone.Muted;
            canvas.Slab(0, 0, width, height, Tone.Night.Fade(0.7f), leftLeans: false);
            canvas.Write(Title, NameAt, height / 2, Face.Row, color);
            // The value begins where the dismissals do and runs to the right, because it is a
            // phrase such as a total with its overs and wouldn't fit a figure's column.
            canvas.Write(Value, HowAt, height / 2, IsStrong ? Face.Figure : Face.Row, color);
        }
    }
}
