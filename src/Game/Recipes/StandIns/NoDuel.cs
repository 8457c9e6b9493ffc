/*
 * Fills the place of the multiplayer manager in a match without a rival. Team data, scores and
 * remote calls are dropped, and nothing is stored.
 */
using Zorvanta.Game.Multiplayer;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Recipes.StandIns;

/// <summary>Stands in where nobody plays against the player.</summary>
sealed class NoDuel : Component, IMultiplayerGameManager
{
    /// <summary>
    /// Stays false even after RPC_ShowResult, which leaves no trace here.
    /// </summary>
    public bool IsResultShown() => false;

    public void PrepareForMultiplayerMatch() { }

    public void SetPlayerTeamData(string teamType, string teamId) { }

    public void SetOpponentTeamData(string teamType, string teamId) { }

    public void EnableGameUI(bool enable) { }

    public void UpdateScoreData(int score, int wickets, int balls, int runsPerOver) { }

    public void RPC_Score() { }

    public void RPC_ShowResult() { }
}
