namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>What a match asks of its duel.</summary>
interface IMultiplayerGameManager
{
    /// <summary>Whether no more balls are bowled here, because the result is shown or awaited.</summary>
    bool IsResultShown();

    void PrepareForMultiplayerMatch() { }
    void SetPlayerTeamData(string teamType, string teamId) { }
    void SetOpponentTeamData(string teamType, string teamId) { }
    void EnableGameUI(bool enable) { }

    /// <summary>Sends the player's score to the other game.</summary>
    void UpdateScoreData(int score, int wickets, int balls, int runsPerOver);

    /// <summary>Lets both games show the scores that were sent.</summary>
    void RPC_Score() { }

    /// <summary>Called when the player's next ball is ready. The first one waits for the other player's.</summary>
    void StartTogether() { }

    /// <summary>Tells that the player's innings is over. The result is shown when the other's is too.</summary>
    void RPC_ShowResult();
}
