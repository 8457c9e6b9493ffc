using Zorvanta.Protocol;

namespace Zorvanta.Game.Online;

/// <summary>What the match scene tells the game server. Nothing here waits. Only an event's result is kept until it has arrived.</summary>
public interface IGameClientManager
{
    void IsInterentAvailable(Action<bool> answer);
    void UpdateLiveEventMatchResult(string myTeamId, string winningTeamId);
    void UpdateMyCareerMatchResult(MyCareerUserData packed);

    /// <summary>Sends the account's totals after a duel. Nothing goes out for a guest.</summary>
    void PushCurUserDataToServer();
}
