/*
 * Draws the bowlers as a scrolling list beside a card of the chosen one, as long as the selector
 * is shown. It works on the items and the total that InitializeBowlerSelectionScreen has prepared.
 * Input found while drawing is passed on at the end, to OnOK for the button or to ItemSelected for
 * a row.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Selection;

// The list of bowlers, and the chosen one in full.
public sealed partial class BowlerSelector
{
    readonly ScrollList rows = new("bowlers") { Size = SelectionPage.RowHeight };

    protected override void OnShow(Ui ui)
    {
        if (!IsShown)
            return;
        ui.BeginPanel("bowlers");
        var team = TeamBadge.Of(Host, Flag);
        ui.Ground(team.Dusk);
        ui.Header("SELECT BOWLER", Country, team.First, 1100);
        ui.Show(new ChoiceRow.Heading("BOWLERS", "BOWLING STYLE", "O|M|R|W|ECON"), SelectionPage.Rows);
        rows.Count = items.Count;
        BowlerSelectorItem? pressed = null;
        foreach (var row in rows.Rows(ui, Space.Margin, SelectionPage.Top, SelectionPage.Width, SelectionPage.Height))
        {
            var item = items[row.Index];
            if (row.WasClicked)
                pressed = item;
            ui.Show(
                new ChoiceRow(
                    Role.Of(item.Profile),
                    item.Profile.name,
                    item.Style,
                    (int)item.Profile.bowlingSkill,
                    item.Figures,
                    item.Mark,
                    team.First,
                    row.State
                ),
                row
            );
        }
        var shown = bowlerItem ?? items[0];
        SelectionPage.ShowPlayer(ui, PlayerCard.Of(Host, team, shown.Profile, shown.Style));
        // Stands below the last row and in line with the names: five bowlers at a row height of 66
        // put it 5 * 66 + 28 = 358 under Top.
        ui.Write(TotalOvers, Space.Margin + 96, SelectionPage.Top + items.Count * rows.Size + 28, Face.Figure, Tone.Muted);
        // The button needs no condition here, because OnOK falls back to the first item when no
        // bowler is chosen.
        if (SelectionPage.Confirmed(ui, countdown))
            OnOK();
        else if (pressed != null)
            ItemSelected(pressed);
        ui.EndPanel();
    }
}
