/*
 * Connects the match with the two selection screens: it looks up the side's score, prepares the
 * screen, shows it, and passes the choice on through the caller's callbacks. Both methods return
 * as soon as the screen is shown, so the result comes later.
 */
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>Opens the selection screens when a side needs its next batsmen or bowler.</summary>
sealed class CricketerSelection : Component, ICricketerSelection
{
    ScoreController Score => Require<ScoreController>();

    public void SelectBatsmen(
        string teamId,
        bool enableSelection,
        bool enableManualSelection,
        Action<XMLGamePlayers.Player, XMLGamePlayers.Player> openers,
        Action<XMLGamePlayers.Player> newBatsman
    )
    {
        var screen = Require<BatsmanSelector>();
        // Both callbacks are set each time, because the screen itself finds out from the score
        // cards whether openers or a new batsman are needed.
        screen.BatsmenSelected = openers;
        screen.NewBatsmanSelected = newBatsman;
        screen.Reset();
        screen.InitializeBatsmenSelectionScreen(Score.GetTeam(teamId), enableManualSelection, enableSelection);
        screen.Show(true);
    }

    public void SelectBowler(string teamId, int maxOvers, bool enableSelection, Action<XMLGamePlayers.Player> selected)
    {
        var screen = Require<BowlerSelector>();
        // The rows must be cleared before the screen is initialized, which only adds to them.
        screen.Reset();
        screen.InitializeBowlerSelectionScreen(
            Score.GetTeam(teamId),
            Score.BowlerId,
            maxOvers,
            enableSelection,
            Selected,
            displayOnly: false
        );
        screen.Show(true);

        void Selected(XMLGamePlayers.Player bowler)
        {
            screen.Show(false);
            selected(bowler);
        }
    }

    /// <summary>
    /// A player without a bowler's card counts as not bowling.
    /// </summary>
    public bool IsBowling(int playerId) => Score.GetBowlerInfo().TryGetValue(playerId, out var card) && card.isBowling;
}
