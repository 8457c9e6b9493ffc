using Zorvanta.Protocol;

namespace Zorvanta.Game.Online;

/// <summary>
/// What the match scene tells the game server. Nothing here waits. An event's result and the career are kept until they have arrived.
/// </summary>
interface IGameClientManager
{
    /// <summary>Answers whether the game server can be reached.</summary>
    void IsInterentAvailable(Action<bool> answer);
    void UpdateLiveEventMatchResult(string myTeamId, string winningTeamId) { }
    void UpdateMyCareerMatchResult(MyCareerUserData packed) { }

    /// <summary>Sends the account's totals after a duel, but not for a guest.</summary>
    void PushCurUserDataToServer() { }
}
