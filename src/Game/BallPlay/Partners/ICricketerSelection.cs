using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Chooses the next batsmen and bowlers, or lets the player choose.</summary>
interface ICricketerSelection
{
    /// <summary>Answers with the opening pair, striker first, or with one new batsman.</summary>
    void SelectBatsmen(
        string teamId,
        bool enableSelection,
        bool enableManualSelection,
        Action<XMLGamePlayers.Player, XMLGamePlayers.Player> openers,
        Action<XMLGamePlayers.Player> newBatsman
    );

    void SelectBowler(string teamId, int maxOvers, bool enableSelection, Action<XMLGamePlayers.Player> selected);

    bool IsBowling(int playerId);
}
