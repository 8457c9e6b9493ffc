using Zorvanta.Protocol;

namespace Zorvanta.Game.Online;

/// <summary>What the match scene tells the game server.</summary>
public interface IGameClientManager
{
    bool IsInterentAvailable();
    void UpdateLiveEventMatchResult(string myTeamId, string winningTeamId);
    void UpdateMyCareerMatchResult(MyCareerUserData packed);
}
