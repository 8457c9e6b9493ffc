/*
 * Answers that there is no internet, and drops the results of live events and career matches
 * without queueing them for later.
 */
using Zorvanta.Game.Online;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Recipes.StandIns;

/// <summary>Stands in where there is no server.</summary>
sealed class NoServer : Component, IGameClientManager
{
    public bool IsInterentAvailable() => false;

    public void UpdateLiveEventMatchResult(string myTeamId, string winningTeamId) { }

    public void UpdateMyCareerMatchResult(MyCareerUserData packed) { }
}
