/*
 * Shows the fixtures as a scrolling list with a bar that marks the position. InitData builds the
 * rows, and Show draws those that the list hands it, adding their control state.
 */
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>Every match before the bracket, with its result.</summary>
sealed class FixturesTab(TournamentViewData viewData) : ITournamentTab
{
    const float BarWidth = 8;

    readonly ScrollList list = new("fixture") { Size = 72 };
    FixtureRowLook[] rows = [];

    public string Name => "FIXTURES";

    public void InitData()
    {
        rows =
        [
            .. viewData.Tournament.Fixtures.Select(fixture => new FixtureRowLook(
                fixture.matchNum,
                viewData.EntrantOf(fixture.teamA),
                viewData.EntrantOf(fixture.teamB),
                ResultLabel.GetMatchResult(fixture, " Won"),
                fixture.Winner
            )),
        ];
        // Show uses the list's indexes on rows, so both must have the same length.
        list.Count = rows.Length;
    }

    public void Show(Ui ui, Box box)
    {
        var bar = box.CutRight(BarWidth);
        foreach (var row in list.Rows(ui, box))
            ui.Show(rows[row.Index] with { Control = row.State }, row);

        // The list sets no gap, so 40 rows of 72 make 2880. With 720 visible the marker takes a
        // quarter of the bar, and at Position 1440 it starts halfway down.
        float length = list.Count * list.Size;
        ui.Show(new PlainLook(Tone.Panel), bar);
        ui.Show(
            new PlainLook(Tone.Muted),
            bar.AtTop(bar.Height * list.VisibleLength / length).Moved(0, bar.Height * list.Position / length)
        );
    }
}
