/*
 * Separates a match from the opponent's side of it: the match passes on teams, scores and the
 * result through this interface, and Silent accepts the same calls without doing anything, so
 * callers need no special case.
 */
namespace Zorvanta.Game.Multiplayer;

/// <summary>The other player's half of a duel.</summary>
public interface IMultiplayerGameManager
{
    bool IsResultShown();

    void PrepareForMultiplayerMatch();
    void SetPlayerTeamData(string teamType, string teamId);
    void SetOpponentTeamData(string teamType, string teamId);
    void EnableGameUI(bool enable);

    void UpdateScoreData(int score, int wickets, int balls, int runsPerOver);
    void RPC_Score();
    void RPC_ShowResult();

    /// <summary>Stands in where nobody plays against the player.</summary>
    sealed class Silent : IMultiplayerGameManager
    {
        /// <summary>
        /// Stays false for good, so nothing may wait for it to turn true when there is no opponent.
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
}
