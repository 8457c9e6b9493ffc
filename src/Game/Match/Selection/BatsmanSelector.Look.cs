/*
 * Draws the batsman selection page and turns its presses into calls on the selector. Nothing is
 * drawn until Show has been called with true. The rows come from the list that
 * InitializeBatsmenSelectionScreen fills, and a press ends in OnOK or ItemSelected, which may
 * change what the next drawing shows.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Selection;

// The side's batsmen, and the one who comes next in full.
public sealed partial class BatsmanSelector
{
    readonly ScrollList rows = new("batsmen") { Size = SelectionPage.RowHeight };

    protected override void OnShow(Ui ui)
    {
        if (!IsShown)
            return;
        ui.BeginPanel("batsmen");
        var team = TeamBadge.Of(Host, Flag);
        ui.Ground(team.Dusk);
        ui.Header("SELECT BATSMEN", Country, team.First, 1100);
        ui.Show(new ChoiceRow.Heading("BATSMEN", "BATTING STYLE", ""), SelectionPage.Rows);
        rows.Count = items.Count;
        BatsmanSelectorItem? pressed = null;
        foreach (var row in rows.Rows(ui, Space.Margin, SelectionPage.Top, SelectionPage.Width, SelectionPage.Height))
        {
            var item = items[row.Index];
            if (row.WasClicked)
                pressed = item;
            ui.Show(
                new ChoiceRow(
                    Role.Of(item.Profile),
                    item.Name,
                    item.Style,
                    (int)item.Profile.battingSkill,
                    item.PlayerInfo,
                    item.Mark,
                    team.First,
                    row.State
                ),
                row
            );
        }
        // With nobody chosen or at the crease the card shows the first item, so the list must not
        // be empty while the page is shown.
        var shown = newBatsman ?? strikerItem ?? nonStrikerItem ?? items[0];
        SelectionPage.ShowPlayer(ui, PlayerCard.Of(Host, team, shown.Profile, shown.Style));
        // Presses are acted on after the rows are drawn, and OK goes before a row if both come at
        // once.
        if (SelectionPage.Confirmed(ui, countdown, CanConfirm))
            OnOK();
        else if (pressed != null)
            ItemSelected(pressed);
        ui.EndPanel();
    }
}
