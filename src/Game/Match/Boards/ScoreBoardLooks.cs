/*
 * Paints the lines of a scorecard, each as a small value that draws itself on the canvas and in
 * the size it is given. The two headings hold the x of their columns as constants, and the batting
 * and bowling rows read the same constants, so a heading and its figures move together. Text sits
 * at half the height, so rows adapt to any height, but the columns are fixed and don't follow the
 * width.
 */
using System.Globalization;
using SkiaSharp;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Boards;

// The lines of the scorecard. Runs and wickets are strong; everything else stands back.

readonly record struct BattingHeadings : ILook
{
    /// <summary>
    /// Right edges of the columns: headings and figures are both written with Align.Right, so
    /// numbers of different length end at the same x.
    /// </summary>
    internal const float Runs = 840,
        Balls = 916,
        Fours = 986,
        Sixes = 1050,
        Rate = 1146;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Write("BATSMAN", 36, height / 2, Face.Label, Tone.Muted);
        foreach (var (name, x) in ((string, float)[])[("R", Runs), ("B", Balls), ("4s", Fours), ("6s", Sixes), ("SR", Rate)])
            canvas.Write(name, x, height / 2, Face.Label, Tone.Muted, Align.Right);
    }
}

readonly record struct BattingRow(ScoreBoard.ScoreBoardItem Item, SKColor Color) : ILook
{
    const float How = 400;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // An empty WicketInfo is what marks a man who hasn't batted. His row is fainter and ends
        // after the name, so no zeros stand for an innings he hasn't had.
        bool hasBatted = Item.WicketInfo != "";
        canvas.Slab(0, 0, width, height, Item.IsIn ? Tone.Raised : Tone.Panel.Fade(hasBatted ? 0.94f : 0.6f), false);
        if (Item.IsIn)
            canvas.Slab(0, 0, 14, height, Color, false);
        canvas.Write(Item.PlayerName, 36, height / 2, Face.Row, hasBatted ? Tone.Chalk : Tone.Muted, maxWidth: How - 56);
        if (!hasBatted)
            return;
        // 840 - 400 - 80 gives the text 360, so it ends by 760 and leaves 80 for the runs, which
        // grow leftwards from 840.
        canvas.Write(Initials.Of(Item.WicketInfo), How, height / 2, Face.Label, Tone.Muted, maxWidth: BattingHeadings.Runs - How - 80);
        canvas.Write($"{Item.Runs}", BattingHeadings.Runs, height / 2, Face.Figure, Tone.Chalk, Align.Right);
        Cell($"{Item.Balls}", BattingHeadings.Balls);
        Cell($"{Item.Fours}", BattingHeadings.Fours);
        Cell($"{Item.Sixers}", BattingHeadings.Sixes);
        Cell(Item.StrikeRate, BattingHeadings.Rate);

        void Cell(string text, float x) => canvas.Write(text, x, height / 2, Face.Row, Tone.Muted, Align.Right);
    }
}

/// <summary>Extras or the total.</summary>
readonly record struct SumRow(string Name, string Sum, bool IsStrong) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Night.Fade(0.7f), false);
        canvas.Write(Name, 36, height / 2, Face.Row, IsStrong ? Tone.Chalk : Tone.Muted);
        // The same x as How in BattingRow, written out here: change both together to keep the sums
        // under the dismissals.
        canvas.Write(Sum, 400, height / 2, IsStrong ? Face.Figure : Face.Row, IsStrong ? Tone.Chalk : Tone.Muted);
    }
}

readonly record struct BowlingHeadings : ILook
{
    internal const float Overs = 336,
        Maidens = 392,
        Runs = 454,
        Wickets = 504,
        Economy = 572;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Write("BOWLER", 24, height / 2, Face.Label, Tone.Muted);
        foreach (var (name, x) in ((string, float)[])[("O", Overs), ("M", Maidens), ("R", Runs), ("W", Wickets), ("ECON", Economy)])
            canvas.Write(name, x, height / 2, Face.Label, Tone.Muted, Align.Right);
    }
}

readonly record struct BowlingRow(string Name, int Overs, int Balls, int Maidens, int Runs, int Wickets, bool IsBowling) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        // Balls holds those beyond the full overs. With six to the over, 3 overs and 2 balls make
        // 20, and 25 runs from them an economy of 7.5. The cast keeps the fraction, and a bowler
        // without a ball gets 0 instead of a division by zero.
        int balls = Overs * Score.BALLS_PER_OVER + Balls;
        float economy = balls == 0 ? 0 : Runs * (float)Score.BALLS_PER_OVER / balls;
        canvas.Slab(0, 0, width, height, IsBowling ? Tone.Raised : Tone.Panel.Fade(0.94f), false);
        canvas.Write(Initials.Of(Name), 24, height / 2, Face.Row, Tone.Chalk, maxWidth: 250);
        Cell(Balls == 0 ? $"{Overs}" : $"{Overs}.{Balls}", BowlingHeadings.Overs);
        Cell($"{Maidens}", BowlingHeadings.Maidens);
        Cell($"{Runs}", BowlingHeadings.Runs);
        canvas.Write($"{Wickets}", BowlingHeadings.Wickets, height / 2, Face.Figure, Tone.Chalk, Align.Right);
        // The invariant culture keeps the point as decimal sign whatever the language of the
        // device.
        Cell(economy.ToString("0.0", CultureInfo.InvariantCulture), BowlingHeadings.Economy);

        void Cell(string text, float x) => canvas.Write(text, x, height / 2, Face.Row, Tone.Muted, Align.Right);
    }
}
