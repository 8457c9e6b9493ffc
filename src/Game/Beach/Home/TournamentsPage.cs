/*
 * Shows the beach league as a single card, and choosing it sends the league's format to
 * KVR_HomeManager, which loads the set-up.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Saving;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Beach.Home;

/// <summary>The beach's tournaments. There is one league, which is always open.</summary>
sealed class TournamentsPage : BeachHomePage
{
    const string League = "BEACH LEAGUE";

    PhotoCard card;

    protected override string Title => "TOURNAMENTS";

    /// <summary>
    /// Made anew on each opening, so the tag follows the tournament that is saved at that moment.
    /// </summary>
    protected override void OnOpened() =>
        card = new(Postcard.Of(Host, "beach_cup"), League, $"Eight nations play for the cup of the {TournamentKinds.Plc.Name}")
        {
            Tag = new SavedTournament(TournamentKinds.Plc).Tag,
        };

    protected override void DrawColumn(Ui ui, Box column)
    {
        using var enter = Enter(order: 1);
        // Gives the only card the focus when nothing has it, so that it can be chosen without
        // pointing at it first.
        if (ui.Focus.IsNone)
            ui.Focus = League;
        if (card.Show(ui, League, column))
            Require<KVR_HomeManager>().OnMatchFormatSelected(GameData.PLC);
    }
}
