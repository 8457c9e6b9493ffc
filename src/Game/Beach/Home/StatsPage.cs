/*
 * Shows the totals from the beach's saved record as rows of tiles. OnOpened reads the record and
 * builds the rows, and DrawColumn only lays them out, so a figure stays as it was until the page
 * is opened again.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Beach.Home;

/// <summary>The player's lifetime statistics on the beach.</summary>
sealed class StatsPage : BeachHomePage
{
    /// <summary>
    /// The rows may differ in length. Empty until the page is first opened, in which case nothing
    /// is drawn.
    /// </summary>
    FigureLook[][] rows = [];

    protected override string Title => "STATISTICS";

    protected override void OnOpened()
    {
        var record = new PrefsStateSaver();
        rows =
        [
            [new("MATCHES", record.GetPrefsTotalMatches(), Icon.Calendar), new("WINS", record.GetPrefsTotalWins(), Icon.Trophy)],
            [new("RUNS", record.GetPrefsTotalScore(), Icon.Run), new("HIGH SCORE", record.GetPrefsHighestScore(), Icon.Star)],
            [
                new("FIFTIES", record.GetPrefsTotalFifties(), Icon.Bat),
                new("HUNDREDS", record.GetPrefsTotalHundreds(), Icon.Captain),
                new("WICKETS", record.GetPrefsTotalWickets(), Icon.Stumps),
            ],
        ];
    }

    protected override void DrawColumn(Ui ui, Box column)
    {
        // Each row divides the full width among its own tiles: two in the first two rows, three in
        // the last, which are therefore narrower. The rows enter one after another, with orders 0,
        // 2 and 4.
        for (int row = 0; row < rows.Length; row++)
        {
            using var enter = Enter(order: row * 2);
            for (int i = 0; i < rows[row].Length; i++)
            {
                var tile = column.Row(row, rows.Length).Column(i, rows[row].Length);
                // The sand goes first, as the figure is painted on top of it in the same box.
                ui.Show(new SandLook(), tile);
                ui.Show(rows[row][i], tile);
            }
        }
    }

    readonly record struct FigureLook(string Name, int Value, Icon Icon) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            Icon.Paint(canvas, Space.Wide + 20, 48, 40, Tone.Ball);
            canvas.Write(Name, Space.Wide + 56, 48, Face.Action, Tone.Raised);
            canvas.Write($"{Value}", width - Space.Wide, height * 0.62f, Face.Hero, Tone.Night, Align.Right, width - Space.Margin);
        }
    }
}
