namespace Zorvanta.Game.Online;

/// <summary>What the match scene tells the game server.</summary>
public interface IGameClientManager
{
    bool IsInterentAvailable();
    void UpdateLiveEventMatchResult(string myTeamId, string winningTeamId);
    void UpdateMyCareerMatchResult();

    /// <summary>Stands in where there is no server.</summary>
    sealed class Silent : IGameClientManager
    {
        public bool IsInterentAvailable() => false;

        public void UpdateLiveEventMatchResult(string myTeamId, string winningTeamId) { }

        public void UpdateMyCareerMatchResult() { }
    }
}
