/*
 * Draws the record tab: a grid of totals, the batting style as meters, and a column for each of
 * the last five innings. The totals and the style are worked out when the tab is built, while the
 * innings are read from the career at every drawing. CareerHome therefore builds a new tab
 * whenever it is brought up to date.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Home;

/// <summary>The career in figures: its totals, how he gets his runs, and his last five innings.</summary>
sealed class RecordTab(MyCareerState career)
{
    /// <summary>
    /// Four by three has to hold all the figures. They fill the grid in the order of the array, so
    /// another figure needs another row.
    /// </summary>
    const int Columns = 4;
    const int Rows = 3;

    /// <summary>
    /// The four marked IsFirst make up the top row and are painted on a light ground.
    /// </summary>
    readonly FigureLook[] figures =
    [
        new("RUNS", $"{career.runs_scored}", IsFirst: true),
        new("AVERAGE", $"{BattingFigures.Average(career):0.00}", IsFirst: true),
        new("STRIKE RATE", $"{BattingFigures.StrikeRate(career):0.00}", IsFirst: true),
        new("HIGH SCORE", career.highestScoreDisp is "" ? "0 (0)" : career.highestScoreDisp, IsFirst: true),
        new("MATCHES", $"{career.matches_played}"),
        new("FIFTIES", $"{career.fifties}"),
        new("HUNDREDS", $"{career.centuries}"),
        new("MoM AWARDS", $"{career.momawards_won}"),
        new("FOURS", $"{career.fours}"),
        new("SIXES", $"{career.sixes}"),
        new("TOURNAMENTS WON", $"{career.tournaments_won}"),
        new("INTERNATIONAL RANK", career.runs_scored > 0 ? $"{career.international_rank}" : "-"), // The rank goes by his runs.
    ];

    readonly MeterLook[] style = StyleOf(career);

    public void Draw(Ui ui, Box box)
    {
        var grid = box.CutTop(324);
        for (int i = 0; i < figures.Length; i++)
            ui.Show(figures[i], grid.Cell(i, Columns, Rows, Space.Tight));

        var shares = PlateLook.Show(ui, box.Column(0, 2), "BATTING STYLE", "% OF HIS RUNS");
        for (int i = 0; i < style.Length; i++)
            ui.Show(style[i], shares.Row(i, style.Length, 0));

        var chart = PlateLook.Show(ui, box.Column(1, 2), "LAST 5 INNINGS");
        int[] scores = career.last5InningsInfo.last5InningsScore;
        bool[] outs = career.last5InningsInfo.last5InningsOut;
        // The slots fill from index 0, so after three matches the last two get -1 and are drawn as
        // not yet played. Both arrays are read with the same index, so outs must be at least as
        // long as scores.
        for (int i = 0; i < scores.Length; i++)
            ui.Show(new InningsLook(i < career.matches_played ? scores[i] : -1, outs[i]), chart.Column(i, scores.Length));
    }

    static MeterLook[] StyleOf(MyCareerState career)
    {
        var (defensive, balanced, aggressive) = BattingFigures.Style(career);
        // The share is a fraction of 1 and is shown in percent: 0.254 becomes "25.4". The meter
        // itself gets the fraction.
        static MeterLook Meter(string name, float share, SKColor color) => new(name, $"{share * 100:0.0}", share, color);
        return [Meter("DEFENSIVE", defensive, Tone.Xp), Meter("BALANCED", balanced, Tone.Good), Meter("AGGRESSIVE", aggressive, Tone.Ball)];
    }

    readonly record struct FigureLook(string Name, string Figure, bool IsFirst = false) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Box(0, 0, width, height, IsFirst ? Tone.Chalk : Tone.Panel.Fade(0.92f));
            canvas.Write(Name, Space.Gap, 26, Face.Label, IsFirst ? Tone.Line : Tone.Muted, maxWidth: width - 2 * Space.Gap);
            canvas.Write(Figure, Space.Gap, 68, Face.Head, IsFirst ? Tone.Night : Tone.Chalk, maxWidth: width - 2 * Space.Gap);
        }
    }

    /// <summary>A column as high as the score; a hundred fills it. A negative score is an innings that he hasn't played yet.</summary>
    readonly record struct InningsLook(int Score, bool IsOut) : ILook
    {
        const float Caption = 44;
        const float Least = 0.01f;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float room = height - Caption;
            // With a room of 200, a score of 45 gives a column of 90, and 150 is held at 200. A
            // score of 0 would give 2 and is raised to 3, so that even a duck or an innings not
            // yet played leaves a visible line.
            float column = MathF.Max(room * Math.Clamp(Score / 100f, Least, 1), 3);
            // The order of the cases matters, as each one takes what those above have left: 9 is
            // still red, 10 to 29 orange, and 30 or more green.
            var color = Score switch
            {
                < 0 => Tone.Line,
                0 => SKColors.Red,
                < 10 => GameData.COLOR_RED.ToSkia(),
                < 30 => GameData.COLOR_ORANGE.ToSkia(),
                _ => GameData.COLOR_GREEN.ToSkia(),
            };
            canvas.Box(0, 0, width, room, Tone.Raised.Fade(0.5f));
            canvas.Box(0, room - column, width, column, Brush.Down(room - column, color.Lighter(0.15f), room, color));
            // The star marks an innings that ended not out, so 45 reads "45*".
            string text =
                Score < 0 ? "-"
                : IsOut ? $"{Score}"
                : $"{Score}*";
            canvas.Write(text, width / 2, room + Caption / 2 + 4, Face.Figure, Tone.Chalk, Align.Center);
        }
    }
}
