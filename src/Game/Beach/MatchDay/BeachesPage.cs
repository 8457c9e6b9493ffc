/*
 * Lets the player pick the beach for a match from a row of photo cards, below a line with the two
 * teams. OnOpened gathers the occasion, the teams and the cards, and DrawContent shows them and
 * reports a choice to the scene's MatchDayManager, which decides what comes next.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.SetUp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Beach.MatchDay;

/// <summary>Chooses the beach on which a match is played.</summary>
sealed class BeachesPage : BeachPage
{
    /// <summary>
    /// Matched to GroundAndSky.BeachNames by position. A further beach needs a note here too, or
    /// opening the page fails with an index out of range.
    /// </summary>
    static readonly string[] notes = ["Bathing huts and sails", "Lights over the water", "Boats under the lighthouse"];

    PhotoCard[] stadiumItems = [];
    PairingLook pairing;
    string occasion = "";

    protected override string Title => "BEACH";
    protected override string Note => occasion;

    MatchDayManager Manager => Require<MatchDayManager>();

    public override void GoBack() => Manager.CloseStadiumsPanel();

    protected override void OnOpened()
    {
        occasion = Manager.Occasion;
        pairing = Pairing.Of(Require<XMLGamePlayers>());
        // Beaches count from 1 and the array from 0, so the first card gets picture 1.
        stadiumItems = [.. GroundAndSky.BeachNames.Select((name, i) => new PhotoCard(BeachStyle.PictureOf(Host, i + 1), name, notes[i]))];
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        if (ui.Focus.IsNone)
            ui.Focus = stadiumItems[0].Title;
        // Cutting the pairing off the top shrinks content, so it must happen before the cards
        // divide the rest.
        using (Enter())
            ui.Show(pairing, content.CutTop(Pairing.Height, Space.Gap));
        ui.Write("Where shall the match be played?", Layout.Foot, Face.Action, Tone.Night, Align.Right);
        for (int i = 0; i < stadiumItems.Length; i++)
        {
            using var enter = Enter(order: 1 + i);
            // Passes on the beach's number, not the index: the third card, with i = 2, reports 3.
            if (stadiumItems[i].Show(ui, stadiumItems[i].Title, content.Column(i, stadiumItems.Length, Space.Gap)))
                Manager.OnStadiumsSelected(i + 1);
        }
    }
}
