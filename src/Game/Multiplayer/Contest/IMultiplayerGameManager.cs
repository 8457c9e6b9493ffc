namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>The other player's half of a duel.</summary>
interface IMultiplayerGameManager
{
    bool IsResultShown();

    void PrepareForMultiplayerMatch();
    void SetPlayerTeamData(string teamType, string teamId);
    void SetOpponentTeamData(string teamType, string teamId);
    void EnableGameUI(bool enable);

    void UpdateScoreData(int score, int wickets, int balls, int runsPerOver);
    void RPC_Score();

    /// <summary>The player's next ball is ready. His first one waits for the other's.</summary>
    void StartTogether();

    void RPC_ShowResult();
}
