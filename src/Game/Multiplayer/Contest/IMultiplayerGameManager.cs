namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>What a match asks of its duel.</summary>
interface IMultiplayerGameManager
{
    bool IsResultShown();

    void PrepareForMultiplayerMatch() { }
    void SetPlayerTeamData(string teamType, string teamId) { }
    void SetOpponentTeamData(string teamType, string teamId) { }
    void EnableGameUI(bool enable) { }

    void UpdateScoreData(int score, int wickets, int balls, int runsPerOver);
    void RPC_Score() { }

    /// <summary>Called when the player's next ball is ready. The first one waits for the other player's.</summary>
    void StartTogether() { }

    void RPC_ShowResult();
}
